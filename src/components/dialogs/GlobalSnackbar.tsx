import { useMemo } from "react";
import { View } from "react-native";
import { Snackbar } from "../snackbar/Snackbar";
import { useDialogs } from "./DialogsProvider";

/** Shows the first snackbar of the queue. Its action ends it like its close button does. */
export function GlobalSnackbar() {
  const { snackbarQueue, dequeueSnackbar } = useDialogs();
  const [first] = snackbarQueue;

  // Made once for each entry, because new callbacks would start its time anew.
  const snackbar = useMemo(() => {
    if (!first) return undefined;
    const { action, onDismiss, onCloseButtonClick, ...rest } = first.entry;
    const thenNext =
      <Args extends unknown[]>(callback?: ((...args: Args) => void) | null) =>
      (...args: Args) => {
        callback?.(...args);
        dequeueSnackbar();
      };
    return {
      ...rest,
      action: action && { ...action, onPress: thenNext(action.onPress) },
      onDismiss: thenNext(onDismiss),
      onCloseButtonClick: thenNext(onCloseButtonClick),
    };
  }, [first, dequeueSnackbar]);

  return <View>{snackbar && <Snackbar key={first?.id} {...snackbar} />}</View>;
}
