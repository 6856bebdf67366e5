/*
 * Renders light controls and drives them by accessibility actions instead of touches, then checks
 * what they report, what they show and, for the lamp, which slot of the temperature ring
 * LocalStorage holds. Fake timers run around each test.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act } from "react";
import { LocalStorage } from "@/common/localStorage";
import { CoreControlColorTemperatureLight } from "./CoreControlColorTemperatureLight";
import { CoreControlDimmable } from "./CoreControlDimmable";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const step = (name: string, actionName: "increment" | "decrement" = "increment") =>
  fireEvent(screen.getByLabelText(name), "accessibilityAction", { nativeEvent: { actionName } });

const shownTemperature = () => screen.getByLabelText("Temperature").props["aria-valuetext"];

test("a dimmer of the second generation follows the finger by itself, down to its lowest level", () => {
  const onChange = jest.fn();
  renderThemed(<CoreControlDimmable active brightness={3} minValue={2} onChange={onChange} />);
  step("Brightness", "decrement");
  // The two values differ on purpose: a step down from 3 reports 0 to the owner, while the dimmer
  // shows its minimum of 2, although the brightness prop is still 3.
  expect(onChange).toHaveBeenCalledWith(0, "onDragEnd");
  expect(screen.getByText("2")).toBeOnTheScreen();
});

test("a lamp shows its own temperature, not the one that was picked for another lamp of its kind", async () => {
  // Index 0 stands for another temperature than 2700 K, so mounting has to replace it with 12.
  await LocalStorage.set("temperature_bulbs", 0);
  const onChange = jest.fn().mockResolvedValue(true);
  const features = { history: true, colors: true, temperature: true, scenes: false };
  renderThemed(
    <CoreControlColorTemperatureLight
      active
      onChange={onChange}
      onSlide={jest.fn()}
      supportedFeatures={features}
      temperature={2700}
      uniqueId="bulbs"
      variant="temperature"
    />,
  );
  // Lets the promises of the storage settle before anything is read.
  await act(async () => undefined);
  expect(shownTemperature()).toBe("2700 K");
  expect(await LocalStorage.get("temperature_bulbs")).toBe(12);
  // Correcting the stored slot is no pick, so the owner hears nothing.
  expect(onChange).not.toHaveBeenCalled();

  await act(async () => step("Temperature"));
  expect(onChange).toHaveBeenCalledWith(
    expect.objectContaining({ mode: "temperature", value: 3175, eventType: "onDragEnd" }),
  );
  expect(shownTemperature()).toBe("3175 K");
});
