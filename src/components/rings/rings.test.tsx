/*
 * Exercises the rings through what a user or an owner notices: texts, accessibility values and
 * callbacks. Most cases render a Ring variant, or one of its parts, and then drag a simulated
 * finger over the canvas or send accessibility actions. Places are given from the ring's centre
 * with y growing downwards, so the side passed to fingerOnRing has to fit the ring that is drawn.
 * Timers are faked around each case, which lets the countdown jump through time. Two cases check
 * the geometry functions directly, without rendering.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { putFingerOn } from "@tests/support/finger";
import { renderThemed } from "@tests/support/renderThemed";
import { createRef, useState } from "react";
import { View } from "react-native";
import { Path } from "react-native-svg";
import { CameraControl, type CameraControlSegment } from "./CameraControl";
import { CenterUi } from "./CenterUi";
import { bandPath } from "./CircularProgressBar";
import { DragCanvas } from "./DragCanvas";
import type { PlacedColor } from "./hueCoordinates";
import { Ring } from "./Ring";
import { followFinger, START_ANGLES } from "./sliderLap";
import { type CountDownHandle, TimerRunning } from "./TimerRunning";

type Place = readonly [x: number, y: number];

// The countdown cases rely on this: the fake clock drives both setInterval and Date.now.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** On the ring that shows; its places count from the ring's centre. */
function fingerOnRing(side: number) {
  // The canvas is looked up when this is called, so it has to be called after rendering.
  const [canvas] = screen.UNSAFE_getByType(DragCanvas).findAllByType(View);
  if (!canvas) throw new Error("There is no ring");
  const { down, move, lift, lose } = putFingerOn(canvas);
  const at = ([x, y]: Place): Place => [side / 2 + x, side / 2 + y];
  const drag = (from: Place, ...way: Place[]) => {
    down(at(from));
    for (const place of way) move(at(place));
    lift(at(way.at(-1) ?? from));
  };
  // The finger lifts at the last place of the way, or where it went down if there is none, which
  // makes a drag with one place a tap. With down and lose alone a touch can be left open or taken
  // away.
  return { down: (place: Place) => down(at(place)), lose, drag };
}

// Columns are the handle's angle, the finger's angle, and the angle and progress reached. Angles
// grow counter-clockwise while progress runs clockwise from 270, so 90 gives 180 and 300 gives
// 330. In the second row the finger crosses the start from progress 20 to 330, and the handle
// stays at 0 instead of leaping almost a lap ahead.
test.each([
  ["moves with the finger", 180, 90, 90, 180],
  ["stops at the start when it is drawn back", 250, 300, 270, 0],
  ["stops at the end when it is pushed on", 280, 240, 270.2, 360],
  ["leaves the end when the finger comes back", 270.2, 300, 300, 330],
])("a slider's handle %s", (_what, handle, finger, angle, progress) => {
  const reached = followFinger(handle, finger, START_ANGLES.bottom);
  expect(reached.angle).toBeCloseTo(angle);
  expect(reached.progress).toBe(progress);
});

test("a progress band of a whole lap stays drawable, and grows clockwise from the top", () => {
  const band = { startAngle: 0, initialOrientationAngle: 90, isCounterclockwise: false, thickness: 10 };
  // An SVG arc whose two ends coincide isn't drawn, so a whole lap stops at 359.99 degrees and
  // ends at x 49.99, just left of its start at 50. The flags 1 1 ask for the long way round,
  // clockwise.
  expect(bandPath(100, { ...band, endAngle: 359.99 })).toMatch(/^M 50\S* \S+ A 50 50 0 1 1 49\.99/);
  // A quarter lap ends at three o'clock, 100 50, and steps inwards by the thickness of 10 to 90
  // 50. Its first flag is 0, for the short way.
  expect(bandPath(100, { ...band, endAngle: 90 })).toMatch(/A 50 50 0 0 1 100 50\S* L 90 50/);
});

test("a ring that nobody knows says so", () => {
  // @ts-expect-error The compiler knows the names.
  renderThemed(<Ring variant="DEFAULT" />);
  expect(screen.getByText("DEFAULT variant doesn't exist")).toBeOnTheScreen();
});

// A string given to getByText has to match a whole text, so "75" and "%" are found only if they
// are drawn as two texts. The degree sign stays with its number.
test.each([
  ["75%", {}, ["75", "%"]],
  ["75%", { centerContentUnit: "lx" }, ["75", "lx"]],
  ["75%", { showSpecialCharacter: false }, ["75%"]],
  ["64°", {}, ["64°"]],
])("the middle shows %s with %j as %j", (centerContent, options, texts) => {
  renderThemed(<CenterUi centerContent={centerContent} variant="text" {...options} />);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});

test("a slider is drawn from its handle only, and follows its owner while no finger is on it", () => {
  const onDragEnd = jest.fn();
  const slider = (value: number) => <Ring onDragEnd={onDragEnd} value={value} variant="slider" />;
  const { rerender } = renderThemed(slider(50));
  const level = () => screen.getByRole("adjustable").props["aria-valuenow"];
  const finger = fingerOnRing(370);
  // At 50 percent the handle is at the top, so a finger that goes down at three o'clock misses it
  // and nothing is reported.
  finger.drag([130, 0], [0, -130]);
  expect(onDragEnd).not.toHaveBeenCalled();
  finger.drag([0, -130], [130, 0]);
  // Progress runs clockwise from the bottom, so three o'clock is 270 degrees of the lap, or 75
  // percent.
  expect(onDragEnd).toHaveBeenCalledWith({
    xPosition: 130,
    yPosition: 0,
    angle: 270,
    percentage: 75,
    eventType: "onDragEnd",
  });
  // The value prop is still 50 here; the slider keeps what the finger set until its owner passes a
  // new value.
  expect(level()).toBe(75);
  rerender(slider(25));
  expect(level()).toBe(25);

  fireEvent(screen.getByRole("adjustable"), "accessibilityAction", {
    nativeEvent: { actionName: "increment" },
  });
  // The step goes to the next full five percent, from the owner's 25 to 30.
  expect(onDragEnd).toHaveBeenLastCalledWith(expect.objectContaining({ percentage: 30 }));
});

test("a full slider stays full when a key asks for more", () => {
  renderThemed(<Ring value={99.9} variant="slider" />);
  fireEvent(screen.getByRole("adjustable"), "accessibilityAction", {
    nativeEvent: { actionName: "increment" },
  });
  // Takes the first and the last point out of the path. The step from 99.9 leads to 100, where
  // equal points would make the arc vanish.
  const [, start, end] = /^M (.+) A .+ 1 1 (.+)$/.exec(screen.UNSAFE_getByType(Path).props.d) ?? [];
  expect(start).toBeDefined();
  expect(end).not.toBe(start);
});

test("a level in the middle follows the finger, whoever listens, and nobody else while it is down", () => {
  const wheel = (value: number) => <Ring sliders={[{ value, minValue: 1 }]} variant="color_picker" />;
  const { rerender } = renderThemed(wheel(50));
  const { down, lose } = fingerOnRing(382.5);
  down([0, -46.75]);
  expect(screen.getByText(/^75/)).toBeOnTheScreen();
  rerender(wheel(20));
  // The owner's 20 arrives while the finger is down and must not pull the level away from it.
  expect(screen.getByText(/^75/)).toBeOnTheScreen();
  // Once the touch is lost, the owner's next value counts again.
  lose();
  rerender(wheel(30));
  expect(screen.getByText(/^30/)).toBeOnTheScreen();
});

test("a colour wheel picks hue by direction and strength by distance, and a level in its middle", () => {
  const onDragEnd = jest.fn();
  const onSlideEnd = jest.fn();
  renderThemed(
    <Ring onDragEnd={onDragEnd} sliders={[{ value: 50, minValue: 1, onSlideEnd }]} variant="color_picker" />,
  );
  const { drag } = fingerOnRing(382.5);
  // Straight up is 270 degrees clockwise from three o'clock, and the hue 270 at full strength is
  // #8000ff.
  drag([0, -180]);
  // Where the finger goes down decides what it moves. This drag starts on the band, so it still
  // picks a colour at the centre, where everything is white.
  drag([0, -130], [0, 0]);
  drag([0, 0], [0, -46.75]);
  // Far below the middle the level stops at minValue, 1, and not at 0.
  drag([0, 0], [0, 150]);
  expect(onDragEnd.mock.calls.map(([{ hex, pickerType }]) => [hex, pickerType])).toEqual([
    ["#8000ff", "color"],
    ["#ffffff", "color"],
  ]);
  expect(onSlideEnd.mock.calls).toEqual([[{ isStop: true, value: 75 }], [{ isStop: true, value: 1 }]]);
});

// The names stand 30 degrees apart. #ff0004 has a hue of about 359, which rounds to the twelfth
// step and wraps round to red; #1133cc has about 229, nearest to 240. #fffdf6 is too pale to be
// given a hue.
test.each([
  ["#ff0004", "Red"],
  ["#7fff00", "Lime green"],
  ["#1133cc", "Blue"],
  ["#fffdf6", "White"],
])("a screen reader calls %s %s", (color, name) => {
  renderThemed(<Ring color={color} variant="color_picker" />);
  expect(screen.getByRole("adjustable").props["aria-valuetext"]).toBe(name);
});

test("a colour that passes as white takes on a hue with the first step", () => {
  const onDragEnd = jest.fn();
  renderThemed(<Ring color="#fffffe" onDragEnd={onDragEnd} variant="color_picker" />);
  fireEvent(screen.getByRole("adjustable"), "accessibilityAction", {
    nativeEvent: { actionName: "increment" },
  });
  // #fffffe has the hue 60, and the result has the hue 70 at full strength. Had the step kept the
  // pale saturation, the colour would still pass as white.
  expect(onDragEnd).toHaveBeenCalledWith(expect.objectContaining({ hex: "#d4ff00" }));
});

/**
 * An owner that feeds the reported colours back as initialColors. It drops pure white, so a colour
 * that becomes white leaves the wheel.
 */
function Wheel() {
  const [colors, setColors] = useState(["#ff0000", "#0000ff"]);
  const keep = (all: PlacedColor[]) =>
    setColors(all.map((each) => each.colors.hex).filter((hex) => hex !== "#ffffff"));
  return (
    <Ring
      initialColors={colors}
      limit={3}
      onCreateSelector={(_created, all) => keep(all)}
      onDragEnd={(_color, { updatedSelectors }) => keep(updatedSelectors)}
      variant="multiple_color_picker"
    />
  );
}

test("keys and screen readers change, add and remove the colours of a wheel", () => {
  renderThemed(<Wheel />);
  const shown = () =>
    screen
      .getAllByRole("adjustable")
      .map(({ props }) => `${props.accessibilityLabel}: ${props["aria-valuetext"]}`);
  const ask = (name: string, actionName: string) =>
    fireEvent(screen.getByLabelText(name), "accessibilityAction", { nativeEvent: { actionName } });
  // Three steps take the hue from 240 for blue into the range of sky blue, which is centred on
  // 210.
  for (let turn = 0; turn < 3; turn += 1) ask("Color 2", "decrement");
  expect(shown()).toEqual(["Color 1: Red", "Color 2: Sky blue"]);
  ask("Add color", "activate");
  expect(shown()).toEqual(["Color 1: Red", "Color 2: Sky blue", "Color 3: Magenta"]);
  // Three colours reach the limit, so the button for adding goes away.
  expect(screen.queryByLabelText("Add color")).toBeNull();
  ask("Color 1", "remove");
  // The labels count places, so the remaining colours move up by one.
  expect(shown()).toEqual(["Color 1: Sky blue", "Color 2: Magenta"]);
});

test("a temperature is picked by wandering over the ring, warm at the top", () => {
  const onDragEnd = jest.fn();
  const onValuesChange = jest.fn();
  const history = [2700, 4000, 6500].map((degrees) => ({ degrees, segmentColor: `#00${degrees}` }));
  const values = [false, true, false];
  renderThemed(
    <Ring {...{ onDragEnd, onValuesChange, values }} temperatureColors={history} variant="temp_picker" />,
  );
  // The three segments run clockwise from the top, 120 degrees each. The finger starts in the
  // first, crosses the second and lifts in the third, at about 330 degrees.
  fingerOnRing(340).drag([130, 0], [-65, 112], [-65, -112]);
  // One call, although the finger crossed several segments.
  expect(onValuesChange.mock.calls).toEqual([[[false, false, true]]]);
  expect(onDragEnd).toHaveBeenCalledWith(
    expect.objectContaining({ index: 2, degrees: 6500, hex: "#006500" }),
  );
});

test("a ring's button is pressed once and lights up only when its owner says so", () => {
  const onPress = jest.fn();
  const segment = { segmentColor: "#111111", textColor: "#222222", label: "Interval", onPress };
  const ring = (values: boolean[]) => <Ring segments={[segment]} values={values} variant="buttons" />;
  const { rerender } = renderThemed(ring([]));
  const button = () => screen.getByRole("radio", { name: "Interval" });
  fireEvent.press(button());
  expect(onPress).toHaveBeenCalledTimes(1);
  // The press alone doesn't check the button, because values is still empty.
  expect(button()).not.toBeChecked();
  rerender(ring([true]));
  expect(button()).toBeChecked();
});

test.each([
  [50, 76],
  [100, 46],
  [177.65, 0],
  [300, 0],
])("a slide in the middle that is touched at %d says %d percent", (y, value) => {
  const onSlideEnd = jest.fn();
  renderThemed(<CenterUi slides={[{ initialValue: 40, onSlideEnd }]} variant="slider" />);
  // A side of 0 adds no offset, so these places count from the canvas's corner. The result depends
  // on where the finger lifts and not on the initial 40: 50 lower on the canvas is 30 percent
  // less, and below the slide it stays at 0.
  fingerOnRing(0).drag([85, 90], [85, y]);
  expect(onSlideEnd.mock.calls).toEqual([[{ isStop: true, value }]]);
});

describe("a countdown", () => {
  const show = (countDown: number) => {
    const handle = createRef<CountDownHandle>();
    const onFinish = jest.fn();
    renderThemed(<TimerRunning countDown={countDown} onFinish={onFinish} ref={handle} />);
    return { handle, onFinish, text: () => screen.getByRole("timer").props.accessibilityLabel };
  };

  // A length of 0 falls back to an hour, parts of a second are cut off, and the hours are left out
  // when there are none.
  test.each([
    [0, "01:00:00"],
    [36_000, "10:00:00"],
    [45.7, "00:45"],
  ])("of %d seconds shows %s", (seconds, text) => {
    expect(show(seconds).text()).toBe(text);
  });

  test("counts the seconds that passed while the phone slept, and ends once", async () => {
    const { handle, onFinish, text } = show(100);
    await act(async () => {
      await handle.current?.startCountDown();
      // The second start must do nothing; two intervals would have counted down to 96 instead of
      // 98.
      await handle.current?.startCountDown();
      jest.advanceTimersByTime(2000);
    });
    expect(text()).toBe("01:38");
    act(() => {
      // Moves the clock without firing the interval, as sleep does. The next tick then finds 61
      // seconds gone, and 98 becomes 37.
      jest.setSystemTime(Date.now() + 60_000);
      jest.advanceTimersByTime(1000);
    });
    expect(text()).toBe("00:37");
    expect(onFinish).not.toHaveBeenCalled();
    // More ticks than the 37 seconds left: the count stops at 0 and the end is still told once.
    act(() => jest.advanceTimersByTime(60_000));
    expect(text()).toBe("00:00");
    expect(onFinish).toHaveBeenCalledTimes(1);
  });
});

describe("a camera's pad", () => {
  const show = () => {
    const reports: string[] = [];
    const colors = { segmentColor: "#111111", textColor: "#222222" };
    const segment = (name: string, disabled = false): CameraControlSegment => ({
      ...colors,
      highlightState: colors,
      onPress: () => reports.push(name),
      onPressRelease: () => reports.push(`${name} stops`),
      disabled,
    });
    const { unmount } = renderThemed(
      <CameraControl
        centerButtonOnPress={() => reports.push("home")}
        dialRadius={200}
        segments={[segment("down"), segment("left"), segment("up"), segment("right", true)]}
      />,
    );
    return { reports, unmount, ...fingerOnRing(200) };
  };

  test("turns it for as long as the finger is down, wherever it goes", () => {
    const { reports, drag } = show();
    // The finger passes the centre and ends on another segment, yet "left" runs until it lifts.
    drag([-60, 0], [0, 0], [0, 60]);
    // The right segment is disabled, so nothing is reported.
    drag([60, 0]);
    drag([0, 0]);
    // A press that begins on the centre button and lifts elsewhere doesn't count, which leaves one
    // "home" from the tap before.
    drag([0, 0], [0, 60]);
    expect(reports).toEqual(["left", "left stops", "home"]);
  });

  test("never leaves it turning when the touch is taken away or the pad closes", () => {
    const { reports, down, lose, unmount } = show();
    down([0, -60]);
    lose();
    down([0, 60]);
    // The finger is still down here, so unmounting itself has to send the stop.
    unmount();
    expect(reports).toEqual(["up", "up stops", "down", "down stops"]);
  });
});

test("what no page shows yet draws and reports", () => {
  const onCreateSelector = jest.fn();
  const onSegmentClick = jest.fn();
  const { rerender } = renderThemed(
    <Ring initialColors={["#ff0000"]} onCreateSelector={onCreateSelector} variant="multiple_color_picker" />,
  );
  // The drag begins in the corner, 210 from the centre and so outside the wheel, and drops a new
  // selector straight below the centre. That direction is the hue 90, which #bcff78 has at about
  // half strength.
  fingerOnRing(382.5).drag([148, -149], [0, 130]);
  expect(onCreateSelector.mock.calls[0][1].map((each: PlacedColor) => each.colors.hex)).toEqual([
    "#ff0000",
    "#bcff78",
  ]);
  rerender(
    <Ring chartSeries={[{ value: 1 }, { value: 3 }]} onSegmentClick={onSegmentClick} variant="pie_chart" />,
  );
  expect(screen.getByText("75.0%")).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId("pieChart_draw_1"));
  // The share is 3 of 1 + 3, and the id is the slice's place in the series.
  expect(onSegmentClick).toHaveBeenCalledWith({ id: 1, value: 3, percent: 0.75 });
  // Without an expectation, this fails only if drawing either version throws.
  for (const version of [1, 2]) rerender(<Ring variant="cycle" version={version} />);
});
