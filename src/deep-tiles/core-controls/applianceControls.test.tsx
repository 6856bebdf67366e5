import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { CoreControlDiffuserToggle } from "./CoreControlDiffuserToggle";

test("a diffuser is turned on first, then its mist", () => {
  const [onPress, onMistActive] = [jest.fn(), jest.fn()];
  const { rerender } = renderThemed(<CoreControlDiffuserToggle {...{ onPress, onMistActive }} />);
  fireEvent.press(screen.getByText("Turn on"));
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(<CoreControlDiffuserToggle active {...{ onPress, onMistActive }} />);
  fireEvent.press(screen.getByText("Activate mist"));
  rerender(<CoreControlDiffuserToggle active mistActive {...{ onPress, onMistActive }} />);
  fireEvent.press(screen.getByText("Deactivate mist"));
  expect(onMistActive.mock.calls).toEqual([[true], [false]]);
  expect(onPress).toHaveBeenCalledTimes(1);
});
