/*
 * Puts a finger, a key action or a press on the rings and compares what they report. Places are
 * given as hours of a dial and turned into canvas points by `at`, `touch` renders a ring and
 * returns the finger, and `listen` or `pickSeveral` collect the reports as short strings. Such a
 * string holds the event and the value, so one comparison covers order, number and content of the
 * reports. Two tests go on to the stored history, which is written only after the handler's answer
 * has been awaited.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import { putFingerOn } from "@tests/support/finger";
import { renderThemed } from "@tests/support/renderThemed";
import { type ReactElement, useState } from "react";
import { Animated } from "react-native";
import { TempPicker } from "../TempPicker";
import { pressRingButton, type RingButton } from "./ButtonsRingV2";
import { TextCenterUiV2 } from "./CenterUiV2";
import { ringGeometry } from "./geometry";
import { getColorHistoryItemsByDeviceId, getTemperatureHistoryItemsByDeviceId } from "./history";
import type { SelectorEvent } from "./MultipleColorPickerV2";
import { RingV2 } from "./RingV2";
import type { RingChangeEvent } from "./ringChange";
import { SingleSliderCenterUiV2 } from "./SliderCenterUiV2";

// What glides stays where it is.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const { centerOfSvg: center, innerRadius, outerRadius } = ringGeometry();
/**
 * Halfway across the band, so that a touch without a radius of its own lands on the ring and not
 * on its edge.
 */
const MIDDLE = (innerRadius + outerRadius) / 2;

/** A place at an hour of the dial. */
const at = (hour: number, radius = MIDDLE): readonly [number, number] => {
  // An hour is 30 degrees, clockwise from twelve. Hour 3 gives sine 1 and cosine 0, a point
  // straight to the right of the centre; fractions such as 4.8 work as well.
  const angle = (hour * Math.PI) / 6;
  return [center + radius * Math.sin(angle), center - radius * Math.cos(angle)];
};

/**
 * The finger goes on the view found by its `collapsable` prop. The search throws when nothing
 * matches, so a ring whose touch area loses that prop fails here and not at a later expectation.
 */
function touch(ring: ReactElement) {
  renderThemed(ring);
  return putFingerOn(screen.UNSAFE_getByProps({ collapsable: false }));
}

/** Listens, and answers every report. */
function listen(answer: unknown) {
  const reports: string[] = [];
  const onChange = ({ eventType, value }: RingChangeEvent) => {
    // The answer goes back to the ring, where only `true` lets a pick into the history.
    reports.push(`${eventType} ${value}`);
    return answer;
  };
  return { reports, onChange };
}

/**
 * Plays the owner of a level: what the slider reports comes back as its `value`, so the next move
 * starts from the level reached before. A report without a second argument is written as "drag".
 */
function Dimmer({ start, reports }: { start: number; reports: string[] }) {
  const [level, setLevel] = useState(start);
  const follow = (value: number, event = "drag") => {
    setLevel(value);
    reports.push(`${event} ${value.toFixed(0)}`);
  };
  return <RingV2.SliderV2 onValueChange={follow} value={level} />;
}

// A level is the way from six o'clock, clockwise, with 100 for twelve hours. From 20, hour 7 gives
// 8.3, written as 8. Hour 5 would be 91.7, but coming from below 25 a finger above 75 counts as 0,
// and so does hour 4 with 83.3. Hour 9 is 25 and is taken again. The second row is the mirror
// image at the upper end.
test.each([
  { start: 20, way: [7, 5, 4, 9], expected: ["drag 8", "drag 0", "drag 0", "onDragEnd 25"] },
  { start: 80, way: [5, 7, 8, 3], expected: ["drag 92", "drag 100", "drag 100", "onDragEnd 75"] },
])("a level of $start stops at the bottom of the ring", ({ start, way, expected }) => {
  const reports: string[] = [];
  const finger = touch(<Dimmer reports={reports} start={start} />);
  // Level 20 lies at hour 8.4. The drag has to begin near the handle, and going down there reports
  // nothing yet.
  finger.down(at(6 + (start * 12) / 100));
  for (const hour of way.slice(0, -1)) finger.move(at(hour));
  finger.lift(at(way[way.length - 1]));
  expect(reports).toEqual(expected);
});

test("a level that was set elsewhere can be taken on from there, and only at its handle", () => {
  const onValueChange = jest.fn();
  const { rerender } = renderThemed(<RingV2.SliderV2 onValueChange={onValueChange} value={10} />);
  rerender(<RingV2.SliderV2 onValueChange={onValueChange} value={90} />);
  const finger = putFingerOn(screen.UNSAFE_getByProps({ collapsable: false }));
  // Hour 10 would be level 33, far from the handle at 90, so neither the touch nor its lift may
  // report.
  finger.down(at(10));
  finger.lift(at(10));
  expect(onValueChange).not.toHaveBeenCalled();
  // Level 90 lies at 6 + 10.8 hours, which is 4.8 on the dial. Hour 4.5 then means 87.5, and a
  // precision of 0 allows a difference below 0.5.
  finger.down(at(4.8));
  finger.move(at(4.5));
  expect(onValueChange).toHaveBeenCalledWith(expect.closeTo(87.5, 0));
});

// "yes" is truthy but not `true`, so its list stays empty. Each case has its own identifier, since
// a shared one would show the colour stored by the other.
test.each([true, "yes"])("a colour enters the history when the answer is true: %p", async (answer) => {
  const { reports, onChange } = listen(answer);
  const finger = touch(<RingV2.ColorPickerV2 onChange={onChange} uniqueId={`lamp ${answer}`} />);
  finger.down(at(3));
  finger.move(at(0, outerRadius));
  finger.lift(at(6, outerRadius));
  // On the outer edge the hue runs counter-clockwise from red at three o'clock: 90 degrees at
  // twelve is #80ff00, 270 at six is #8000ff. The touch at hour 3 alone reports nothing.
  expect(reports).toEqual(["onDrag #80ff00", "onDragEnd #8000ff"]);
  await waitFor(async () =>
    expect(await getColorHistoryItemsByDeviceId(`lamp ${answer}`)).toEqual(
      answer === true ? [{ color: "#8000ff" }] : [],
    ),
  );
});

test("a temperature is picked on either side, warm above and cool below", async () => {
  const { reports, onChange } = listen(true);
  const finger = touch(<RingV2.TemperaturePickerV2 maxTemperature={7000} onChange={onChange} />);
  for (const hour of [12, 3, 9, 6]) {
    finger.down(at(hour));
    finger.lift(at(hour));
  }
  expect(reports).toEqual(
    [2700, 4600, 4600, 6500].flatMap((kelvin) => [`onTap ${kelvin}`, `onDragEnd ${kelvin}`]),
  );
  // Newest first: six o'clock is segment 4, three o'clock 0 and twelve o'clock 12. The pick at
  // nine is missing because its 4600 kelvin was already stored from three o'clock. No identifier
  // was given, so the ring's default one is read.
  await waitFor(async () =>
    expect(
      (await getTemperatureHistoryItemsByDeviceId("temp_picker_V2_test_id")).map(({ index }) => index),
    ).toEqual([4, 0, 12]),
  );
});

test("the newest colour lies left of twelve o'clock, and the middle is none", () => {
  const { reports, onChange } = listen(false);
  const colorHistory = ["#000001", "#000002", "#000003", "#000004"].map((color) => ({ color }));
  const finger = touch(<RingV2.ColorHistory colorHistory={colorHistory} onChange={onChange} />);
  // The second place is well inside the inner radius, where a touch must not pick a colour.
  for (const place of [at(10.5), at(1, innerRadius / 2)]) {
    finger.down(place);
    finger.lift(place);
  }
  expect(reports).toEqual(["onDrag #000001", "onDragEnd #000001"]);
});

test("a key's first step on a ring without a choice picks the first value", () => {
  const picked = jest.fn();
  const history = ["#000001", "#000002", "#000003"].map((color) => ({ color }));
  const temperatures = history.map(({ color }) => ({ segmentColor: color }));
  for (const ring of [
    <RingV2.ColorHistory colorHistory={history} key="history" onChange={({ value }) => picked(value)} />,
    <RingV2.TemperaturePickerV2 key="white" onChange={({ value }) => picked(value)} />,
    <TempPicker key="segments" onDragEnd={({ hex }) => picked(hex)} temperatureColors={temperatures} />,
  ]) {
    renderThemed(ring);
    fireEvent(screen.getByRole("adjustable"), "accessibilityAction", {
      nativeEvent: { actionName: "increment" },
    });
    // The next ring has to be the only adjustable element, or the lookup by role would throw.
    screen.unmount();
  }
  // One call per ring, with a single argument. For the temperature ring the first value is the
  // warm end at twelve o'clock, not segment 0, which is 4600 kelvin.
  expect(picked.mock.calls).toEqual([["#000001"], [2700], ["#000001"]]);
});

test("waves that start again wait for the next sound", () => {
  const swell = jest.spyOn(Animated, "spring");
  const waves = (decibels: number, active: boolean) => (
    <RingV2.Waves active={active} color="#000000" decibels={decibels} />
  );
  const { rerender } = renderThemed(waves(30, false));
  rerender(waves(200, false));
  // Becoming active with an unchanged loudness must not set off a swell; only the change to 100
  // does.
  rerender(waves(200, true));
  expect(swell).not.toHaveBeenCalled();
  rerender(waves(100, true));
  expect(swell).toHaveBeenCalledTimes(1);
});

test("the level in the middle goes no lower than the lamp does", () => {
  const reports: string[] = [];
  const finger = touch(
    <RingV2.Default>
      <SingleSliderCenterUiV2
        minValue={10}
        onValueChange={(level, phase) => reports.push(`${phase} ${level}`)}
        value={60}
      />
    </RingV2.Default>,
  );
  // The level follows the height of the touch, not the earlier value of 60: the centre is 50, the
  // top of the inner circle 100. The bottom would be 0 and is raised to `minValue`. The owner
  // never hands a new value back, so the "100%" on the screen comes from the control itself.
  finger.down([center, center]);
  finger.move([center, center - innerRadius]);
  expect(screen.getByText("100%")).toBeTruthy();
  finger.lift([center, center + innerRadius]);
  expect(reports).toEqual(["start 50", "drag 100", "stop 10"]);
});

test("a press in the middle is one button that says all", () => {
  const onPress = jest.fn();
  renderThemed(
    <RingV2.SliderV2 onValueChange={jest.fn()} value={40}>
      <TextCenterUiV2
        bottomContent="Turn off"
        centerContent="40"
        centerContentUnit="%"
        onPress={onPress}
        topContent="Brightness"
      />
    </RingV2.SliderV2>,
  );
  // The unit joins the number without a space, while the three parts are separated by commas.
  fireEvent.press(screen.getByRole("button", { name: "Brightness, 40%, Turn off" }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Digits are the active states from left to right. Toggled buttons switch on beside the others;
// otherwise a press switches the others off, and pressing the active one leaves none.
test.each([
  { isToggled: true, before: "101", pressed: 1, after: "111" },
  { isToggled: false, before: "100", pressed: 2, after: "001" },
  { isToggled: false, before: "100", pressed: 0, after: "000" },
])("$before becomes $after", ({ isToggled, before, pressed, after }) => {
  const colors = { segmentColor: "", textColor: "" };
  const buttons = [...before].map(
    (state): RingButton => ({ ...colors, highlightState: colors, active: state === "1" }),
  );
  const states = pressRingButton(buttons, pressed, isToggled).map(({ active }) => Number(active));
  expect(states.join("")).toBe(after);
});

function pickSeveral(colors: readonly string[]) {
  const reports: string[] = [];
  // A removed colour comes without an item, which is written as "undefined".
  const report = (index: number, item: { color: string } | undefined, event: SelectorEvent) =>
    reports.push(`${event} ${index} ${item?.color}`);
  return {
    reports,
    finger: touch(<RingV2.MultipleColorPickerV2 colors={colors} onSelectorChange={report} />),
  };
}

test("a colour is dropped in the middle, but never the last one", () => {
  // The middle deletes one of two colours. A lone colour stays and takes on the white of the
  // centre instead.
  for (const [colors, end] of [
    [["#ff0000", "#0000ff"], "delete 0 undefined"],
    [["#ff0000"], "leave 0 #ffffff"],
  ] as const) {
    const { reports, finger } = pickSeveral(colors);
    finger.down(at(3, outerRadius));
    finger.lift([center, center]);
    expect(reports).toEqual([end]);
    screen.unmount();
  }
});

test("keys and screen readers change, add and remove colours, but never the last one", () => {
  const { reports } = pickSeveral(["#ff0000", "#0000ff"]);
  const ask = (name: string, actionName: string) =>
    fireEvent(screen.getByLabelText(name), "accessibilityAction", { nativeEvent: { actionName } });
  // One step turns the hue by ten degrees, from 240 for #0000ff to 250 for #2b00ff. The test only
  // records the reports and keeps giving two colours, so the added one gets index 2 even after the
  // removal.
  ask("Color 2", "increment");
  ask("Color 2", "remove");
  ask("Add color", "activate");
  expect(reports).toEqual(["leave 1 #2b00ff", "delete 1 undefined", "create 2 #ffc000"]);
  screen.unmount();
  pickSeveral(["#ff0000"]);
  expect(screen.getByLabelText("Color 1").props.accessibilityActions).toHaveLength(2);
});

test("a handle from the corner adds a colour", () => {
  const { reports, finger } = pickSeveral(["#ff0000", "#0000ff"]);
  // The handle for a new colour lies outside the ring, halfway between twelve and three. Let go at
  // twelve, it takes the hue of 90 degrees found there.
  finger.down(at(1.5, outerRadius + 40));
  finger.lift(at(0, outerRadius));
  expect(reports).toEqual(["create 2 #80ff00"]);
});
