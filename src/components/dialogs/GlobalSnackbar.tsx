import { View } from "react-native";
import { Snackbar } from "../snackbar/Snackbar";
import { useDialogs } from "./DialogsProvider";

/** Shows the first snackbar of the queue. Its action ends it like its close button does. */
export function GlobalSnackbar() {
  const { snackbarQueue, dequeueSnackbar } = useDialogs();
  const [first] = snackbarQueue;
  if (!first) return <View />;
  const { action, onDismiss, onCloseButtonClick, ...snackbar } = first.entry;
  const thenNext =
    <Args extends unknown[]>(callback?: ((...args: Args) => void) | null) =>
    (...args: Args) => {
      callback?.(...args);
      dequeueSnackbar();
    };
  return (
    <View>
      <Snackbar
        key={first.id}
        {...snackbar}
        action={action && { ...action, onPress: thenNext(action.onPress) }}
        onDismiss={thenNext(onDismiss)}
        onCloseButtonClick={thenNext(onCloseButtonClick)}
      />
    </View>
  );
}
