/*
 * Checks the time arithmetic and the navigation between clips with plain values, then the rendered
 * strip with presses, a drag and new props. Three clips of a minute each, ten minutes apart from
 * 10:00, serve most of the navigation cases and the strip. Expected times are written as seconds
 * since midnight, the unit that the functions under test use.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { clipAt, directionsFrom, stepFromClip, stepFromTime } from "./navigation";
import { TimeLine } from "./TimeLine";
import { type Clip, filterClips, getFormattedTime, hourMarkers, offsetOf, timeAt } from "./timeScale";

/**
 * The date carries no zone, so JavaScript reads it as local time and the hours come out the same
 * wherever the tests run.
 */
const at = (time: string, duration = 60): Clip => ({
  created: `2026-03-04T${time}`,
  duration,
  type: ["motion"],
});
const clips = [at("10:00:00"), at("10:10:00"), at("10:20:00")];
const seconds = (hours: number, minutes = 0) => hours * 3600 + minutes * 60;

// The last clip begins at 15:00, so the limit is 54000 - 21600 = 32400, which is 9:00. The clip of
// 8:00 falls out and that of 12:00 stays.
test("the strip reaches back six hours from the last clip", () => {
  const day = [at("08:00:00"), at("12:00:00"), at("15:00:00")];
  expect(filterClips(day, 21600)).toEqual(day.slice(1));
  expect(filterClips([])).toEqual([]);
});

// 39600 - 36000 is 3600 seconds, times 0.2 is 720 points. Back again, 360 / 0.2 is 1800 seconds
// after 36000.
test("a second is a fifth of a point, from the start of the range", () => {
  expect(offsetOf(39600, 36000)).toBe(720);
  expect(timeAt(360, 36000)).toBe(37800);
});

// The margins add hours on both sides that depend on the window's width, hence arrayContaining.
// Hour -1 becomes 82800 seconds within the day, which is hour 23 and reads "11 PM".
test("every hour has its own name, also before midnight and after the next one", () => {
  const names = (min: number, max: number) => hourMarkers({ min, max }).map(({ label }) => label);
  expect(names(seconds(-1), seconds(1))).toEqual(expect.arrayContaining(["11 PM", "0 AM", "1 AM"]));
  expect(names(seconds(11), seconds(13))).toEqual(expect.arrayContaining(["11 AM", "12 PM", "1 PM"]));
  expect(names(seconds(23), seconds(25))).toEqual(expect.arrayContaining(["11 PM", "0 AM"]));
});

// In the last row 58 + 2.7 is cut to 60 seconds, which the date carries over into the next minute.
test.each([
  ["00:05:09", 0, "0:05:09 AM"],
  ["12:00:00", 0, "12:00:00 PM"],
  ["23:59:59", 0, "11:59:59 PM"],
  ["10:00:58", 2.7, "10:01:00 AM"],
])("%s and %d seconds are %s", (time, extra, text) => {
  expect(getFormattedTime(`2026-03-04T${time}`, extra)).toBe(text);
});

// 10:01:00 is both the end of the first clip and the start of the second; searching from the back
// finds the second.
test("a time belongs to the later of two clips that meet in it, and to none between them", () => {
  const meeting = [at("10:00:00"), at("10:01:00")];
  expect(clipAt(meeting, seconds(10, 1))).toEqual([1, 0]);
  expect(clipAt(meeting, seconds(10) + 30.5)).toEqual([0, 30.5]);
  expect(clipAt(meeting, seconds(11))).toEqual([-1, 0]);
});

test.each([
  ["inside the first clip", seconds(10), { prev: false, next: true }],
  ["between clips", seconds(10, 5), { prev: true, next: true }],
  ["from the last clip's start", seconds(10, 20), { prev: true, next: false }],
])("%s, one can go %j", (_case, time, directions) => {
  expect(directionsFrom(clips, time)).toEqual(directions);
});

// Back from the first clip would be index -1, so the index is left out. At 9:00 no clip lies
// before, which counts as index 0, so a step on gives 1. At 11:00 it gives 3, one past the last
// clip.
test("steps end at the first and the last clip", () => {
  const both = { prev: true, next: true };
  expect(stepFromClip(clips, clips[1], 1)).toEqual({ index: 2, directions: { prev: true, next: false } });
  expect(stepFromClip(clips, clips[0], -1)).toEqual({ directions: both });
  expect(stepFromTime(clips, seconds(9), -1)).toEqual({ index: 0, directions: { prev: false, next: true } });
  expect(stepFromTime(clips, seconds(9), 1).index).toBe(1);
  expect(stepFromTime(clips, seconds(11), 1).index).toBe(3);
});

// The steps build on one another: each rerender changes the clip that is playing, and each check
// looks only at the latest call of the same mock.
test("the strip asks for clips that are tapped, dragged under the line, stepped to, or next in turn", () => {
  const asked = jest.fn();
  const timeline = (playing?: Clip) => <TimeLine clips={clips} initialClip={playing} onScrollEnds={asked} />;
  const { rerender } = renderThemed(timeline());
  fireEvent.press(screen.getByRole("button", { name: "10:10:00 AM" }));
  expect(asked).toHaveBeenLastCalledWith(1, 0);

  rerender(timeline({ ...clips[1], currentSecond: 5 }));
  screen.getByText("10:10:05 AM");
  fireEvent.press(screen.getByTestId("pressable_control_left"));
  expect(asked).toHaveBeenLastCalledWith(0, 0);

  // The range starts at 10:00, so 10:20:10 lies 1210 seconds in, at an offset of 242 points. That
  // is ten seconds into the third clip.
  fireEvent(screen.UNSAFE_getByProps({ horizontal: true, disableIntervalMomentum: true }), "scrollEndDrag", {
    nativeEvent: { contentOffset: { x: offsetOf(seconds(10, 20) + 10, seconds(10)) } },
  });
  expect(asked).toHaveBeenLastCalledWith(2, 10);

  // With 59.8 of 60 seconds played, the next clip is asked for from its start without any press.
  rerender(timeline({ ...clips[0], currentSecond: 59.8 }));
  expect(asked).toHaveBeenLastCalledWith(1, 0);
});
