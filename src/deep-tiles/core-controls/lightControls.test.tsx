/*
 * Checks the dimmer, the motion message and the rings for colour and temperature through texts,
 * roles and accessibility actions. step moves a ring by one and value reads what it announces, so
 * no test has to imitate a drag. The tests of the colour light share their handlers and a show
 * helper whose defaults they override.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { getTemperaturesRange } from "@/core/colors";
import { CoreControlColorTempLight } from "./CoreControlColorTempLight";
import { CoreControlDimmableLight } from "./CoreControlDimmableLight";
import { MotionMessage } from "./MotionActivation";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const step = (name: string, actionName: "increment" | "decrement" = "increment") =>
  fireEvent(screen.getByLabelText(name), "accessibilityAction", { nativeEvent: { actionName } });
const value = (name: string) => screen.getByLabelText(name).props["aria-valuetext"];

test("a dimmer that is off takes one press in its middle, and shows no level", () => {
  const onPress = jest.fn();
  const { rerender } = renderThemed(<CoreControlDimmableLight active={false} onPress={onPress} value={60} />);
  expect(screen.queryByRole("adjustable")).toBeNull();
  fireEvent.press(screen.getByText("Turn on"));
  expect(onPress).toHaveBeenCalledTimes(1);

  // Leaving active out counts as on. The level is shown rounded, so 59.7 is found as "60".
  rerender(<CoreControlDimmableLight onPress={onPress} value={59.7} />);
  expect(screen.getByText("60")).toBeOnTheScreen();
  fireEvent.press(screen.getByText("60"));
  // Still one: while the dimmer is on, a press on the level in its middle must not switch it.
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each<[string, Parameters<typeof MotionMessage>[0], string[]]>([
  ["off", { isLightOn: true }, ["Motion activation for the light is OFF."]],
  [
    "on, with the light off",
    { isLightOn: false, isActivated: true, duration: "2 minutes" },
    ["Motion activation for the light is ON.", "When triggered, the light will turn on for 2 minutes."],
  ],
  [
    "on, with the light on",
    { isLightOn: true, isActivated: true, duration: "2 minutes" },
    ["Motion activation is OFF until the light is\nturned off again."],
  ],
])("says that motion activation is %s", (_state, props, lines) => {
  renderThemed(<MotionMessage {...props} />);
  // The emphasised word sits in a nested text, and getByText matches the sentence as joined, so
  // the parts must fit together with their spaces.
  for (const line of lines) expect(screen.getByText(line)).toBeOnTheScreen();
});

const segmentTemperatures = getTemperaturesRange();
/**
 * The first is written in capitals while the tests select "#ff0000", so the chosen colour differs
 * in case from its entry in the list.
 */
const colors = [{ segmentColor: "#FF0000" }, { segmentColor: "#00ff00" }];

describe("a light's colours and temperatures", () => {
  // Shared by all tests of this group and not reset in it, so they check for a matching or a last
  // call rather than a count.
  const handlers = {
    onDragEnd: jest.fn(),
    onHistoryColorSelected: jest.fn(),
    onHistoryTempSelected: jest.fn(),
  };
  // The given props come last and win over the defaults, even over active.
  const show = (props: Partial<Parameters<typeof CoreControlColorTempLight>[0]>) =>
    renderThemed(
      <CoreControlColorTempLight
        active
        colors={colors}
        enableHistory
        enableTempColor
        segmentTemperatures={segmentTemperatures}
        temperaturesHistory={segmentTemperatures.slice(0, 1)}
        {...handlers}
        {...props}
      />,
    );

  test("are picked on a ring of their own each", () => {
    show({ selectedColor: "#ff0000" });
    step("Colors");
    expect(handlers.onDragEnd).toHaveBeenLastCalledWith(
      expect.objectContaining({ pickerType: "color", hex: "#ff2a00" }),
    );
    // A new mount instead of a rerender, so that no state of the colour ring carries over into the
    // temperature ring.
    screen.unmount();
    show({ variant: "temperature", selectedTemp: 12 });
    expect(value("Temperature")).toBe("2700 K");
    step("Temperature");
    expect(handlers.onDragEnd).toHaveBeenLastCalledWith(
      expect.objectContaining({ index: 13, degrees: 3175 }),
    );
  });

  test("can be picked again, as soon as there are two", () => {
    show({ selectedColor: "#ff0000", toggleHistory: true });
    expect(value("Colors")).toBe("Red");
    // With two colours in the list, one step from red arrives at the second, #00ff00.
    step("Colors");
    expect(handlers.onHistoryColorSelected).toHaveBeenCalledWith({ hex: "#00ff00", pickerType: "color" });
    expect(screen.getByRole("button", { name: "History" })).toBeEnabled();
    screen.unmount();
    show({ variant: "temperature" });
    // The default history holds a single temperature, from slice(0, 1), so there is nothing to
    // choose between and the button is disabled.
    expect(screen.getByRole("button", { name: "History" })).toBeDisabled();
  });

  test("give way to one button while the light is off", () => {
    const onPress = jest.fn();
    show({ active: false, onPress });
    expect(screen.getAllByRole("button")).toHaveLength(1);
    fireEvent.press(screen.getByText("Turn on"));
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});
