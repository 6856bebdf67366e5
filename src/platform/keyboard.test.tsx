/*
 * Sends keyboard events to `useKeyboardHeight` and reads its answer from a rendered text.
 */
import { act, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { DeviceEventEmitter, Text } from "react-native";
import { useKeyboardHeight } from "./keyboard";

const Height = () => <Text>{useKeyboardHeight()}</Text>;

test("Android's keyboard takes its navigation bar's place, too", () => {
  renderThemed(<Height />);
  act(() => void DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates: { height: 300 } }));
  // The event's 300 and the bottom inset of 34, which is added only while the keyboard shows.
  screen.getByText("334");
  act(() => void DeviceEventEmitter.emit("keyboardDidHide"));
  screen.getByText("0");
});
