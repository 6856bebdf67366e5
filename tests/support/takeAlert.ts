import { act } from "@testing-library/react-native";
import { Alert } from "react-native";

/** The last alert since somebody asked: its texts, and a way to press its buttons. `Alert.alert` has to be mocked. */
export function takeAlert(settle: () => Promise<unknown>) {
  const [title, message, buttons = []] = jest.mocked(Alert.alert).mock.calls.splice(0).at(-1) ?? [];
  return {
    title,
    message,
    async press(text: string) {
      act(() => buttons.find((button) => button.text === text)?.onPress?.());
      await settle();
    },
  };
}
