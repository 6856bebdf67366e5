/*
 * Renders the controls of several appliances and checks which callbacks their buttons reach and
 * which texts they show. Most state comes in as props, so a test that needs the next state
 * rerenders with it instead of expecting a press to bring it about.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { CoreControlAirPurifier } from "./CoreControlAirPurifier";
import { CoreControlDiffuserLight } from "./CoreControlDiffuserLight";
import { CoreControlDiffuserToggle } from "./CoreControlDiffuserToggle";
import { CoreControlOutletV2 } from "./CoreControlOutletV2";
import { CoreControlPetFeeder } from "./CoreControlPetFeeder";
import { CoreControlPetFountain } from "./CoreControlPetFountain";
import { CoreControlSiren } from "./CoreControlSiren";

// In force before a control is rendered, so timers that it starts are fake ones and stand still,
// as no test here advances them.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("a diffuser is turned on first, then its mist", () => {
  const [onPress, onMistActive] = [jest.fn(), jest.fn()];
  const { rerender } = renderThemed(<CoreControlDiffuserToggle {...{ onPress, onMistActive }} />);
  fireEvent.press(screen.getByTestId("center_ui_button_diffuser_toggle"));
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(<CoreControlDiffuserToggle active {...{ onPress, onMistActive }} />);
  fireEvent.press(screen.getByText("Activate mist"));
  rerender(<CoreControlDiffuserToggle active mistActive {...{ onPress, onMistActive }} />);
  fireEvent.press(screen.getByText("Deactivate mist"));
  expect(onMistActive.mock.calls).toEqual([[true], [false]]);
  // Still the one call from the first press: once the diffuser is on, the presses on the mist
  // texts must not switch the diffuser itself.
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([
  { mistActive: false, asked: [[true]] },
  { mistActive: true, asked: [] },
])("choosing how the mist comes starts it, unless it runs: $mistActive", ({ mistActive, asked }) => {
  const [onPress, onMistActive, onMistModeChange] = [jest.fn(), jest.fn(), jest.fn()];
  renderThemed(
    <CoreControlDiffuserToggle active {...{ mistActive, onMistActive, onMistModeChange, onPress }} />,
  );
  fireEvent.press(screen.getByLabelText("Interval"));
  expect(onMistModeChange.mock.calls).toEqual([["interval"]]);
  // The whole list of calls is compared, so the empty list demands that a running mist isn't asked
  // to start again.
  expect(onMistActive.mock.calls).toEqual(asked);
});

test("a running fountain is cleaned and changes its pump, but isn't turned off from the middle", () => {
  const [onPress, setCleaning, setMode] = [jest.fn(), jest.fn(), jest.fn()];
  renderThemed(
    <CoreControlPetFountain active cleaning cleaningTime={12} {...{ onPress, setCleaning, setMode }} />,
  );
  // This press lands on the text in the middle and must not reach onPress. The two after it go to
  // buttons found by their labels.
  fireEvent.press(screen.getByText("12 min remaining"));
  fireEvent.press(screen.getByLabelText("UV light"));
  fireEvent.press(screen.getByLabelText("Continuous"));
  expect(onPress).not.toHaveBeenCalled();
  expect(setCleaning).toHaveBeenCalledWith(false);
  expect(setMode).toHaveBeenCalledWith("continuous");
});

test("a purifier tells the speed that each of its buttons stands for", () => {
  const setMode = jest.fn();
  renderThemed(<CoreControlAirPurifier active mode={1} setMode={setMode} />);
  expect(screen.getByLabelText("Low")).toBeChecked();
  // The mode stays 1 throughout, so the press on "Low" also shows that choosing the current speed
  // again is still reported.
  for (const speed of ["Low", "Medium", "High"]) fireEvent.press(screen.getByLabelText(speed));
  expect(setMode.mock.calls).toEqual([[1], [2], [3]]);
});

test.each([
  ["FOOD_LOW", "2 cups", true],
  ["IN_PROGRESS", "In progress..", true],
  ["FOOD_JAM", "Check feeder", false],
] as const)("a feeder that says %s shows it, and feeds only when it can", (status, text, canFeed) => {
  renderThemed(<CoreControlPetFeeder cups={2} onPress={jest.fn()} progress={40} status={status} />);
  // getByText throws when nothing matches, so this line is a check in itself.
  screen.getByText(text);
  // Feeding shows up as one button more: two are found when the feeder can feed, and one when it
  // reports a jam.
  expect(screen.getAllByRole("button")).toHaveLength(canFeed ? 2 : 1);
});

test("a diffuser's light takes its colour from the wheel", () => {
  const [setColor, setCurrentView] = [jest.fn(), jest.fn()];
  renderThemed(
    <CoreControlDiffuserLight
      color="#ff0000"
      currentView="colors"
      enableWhite
      {...{ setColor, setCurrentView }}
    />,
  );
  // The accessibility action moves the wheel without a drag and its coordinates. One increment
  // turns pure red, #ff0000, by about ten degrees of hue, which brings green to 2a.
  fireEvent(screen.getByLabelText("Colors"), "accessibilityAction", {
    nativeEvent: { actionName: "increment" },
  });
  expect(setColor).toHaveBeenCalledWith("#ff2a00");
  fireEvent.press(screen.getByLabelText("White"));
  expect(setCurrentView).toHaveBeenCalledWith("white");
});

// The rows cover a time below a minute, exactly one minute in the singular, and several: 300 / 60
// = 5.
test.each([
  [30, "30 seconds."],
  [60, "1 minute."],
  [300, "5 minutes."],
])("a siren of %d seconds says %s", (duration, text) => {
  renderThemed(<CoreControlSiren active={false} duration={duration} onPress={jest.fn()} />);
  screen.getByText(text);
});

test("a siren that sounds can be silenced before the press that started it is answered", () => {
  // The promise never settles, so the first press stays unanswered for the whole test. A button
  // that waited for the answer would swallow the second press, and the count would stay at one.
  const onPress = jest.fn(() => new Promise(() => {}));
  const { rerender } = renderThemed(<CoreControlSiren active={false} onPress={onPress} />);
  fireEvent.press(screen.getByText("Turn on"));
  rerender(<CoreControlSiren active onPress={onPress} />);
  fireEvent.press(screen.getByText("Turn off"));
  expect(onPress).toHaveBeenCalledTimes(2);
});

test("a plug's nightlight is switched while the plug can be reached", () => {
  const onNightlightToggle = jest.fn();
  const plug = (online: boolean) => <CoreControlOutletV2 hasNightlight {...{ online, onNightlightToggle }} />;
  const { rerender } = renderThemed(plug(false));
  fireEvent.press(screen.getByLabelText("Nightlight"));
  expect(onNightlightToggle).not.toHaveBeenCalled();
  rerender(plug(true));
  // Nothing is rendered anew between the two presses, so the change from true to false shows that
  // the control keeps track of the nightlight itself.
  for (const _press of [1, 2]) fireEvent.press(screen.getByLabelText("Nightlight"));
  expect(onNightlightToggle.mock.calls).toEqual([[true], [false]]);
});
