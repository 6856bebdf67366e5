/*
 * Checks first how placed colours are laid out over a strip's segments, as plain functions, and
 * then the rendered strip controls: painting selected segments, picking a temperature that is
 * accepted or refused, and holding the page's scrolling during a drag. Colours stand as single
 * letters in the layout tests, so that a whole strip reads as one word.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { putFingerOn } from "@tests/support/finger";
import { renderThemed } from "@tests/support/renderThemed";
import { act, createRef } from "react";
import { ScrollView } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { ringGeometry } from "@/components/rings/second-generation/geometry";
import { CoreControlLightSegmented } from "./CoreControlLightSegmented";
import { CoreControlSegmentedLight } from "./CoreControlSegmentedLight";
import { arrangeSelectors, type StripPattern, spreadSelectors, toSelector } from "./stripSelectors";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const step = (name: string) =>
  fireEvent(screen.getByLabelText(name), "accessibilityAction", {
    nativeEvent: { actionName: "increment" },
  });

// Pattern 1 cuts ten colours to its limit of 8 and repeats nothing; pattern 2 lays its colours out
// twice. Pattern 3 repeats them over 16 segments, so the last one, index 15, gets A again. Pattern
// 4 takes two colours, which is why C never shows: A on each third segment from 0, B on the
// others.
test.each<[StripPattern, string, string]>([
  [1, "ABCDEFGHIJ", "ABCDEFGH"],
  [2, "ABC", "ABCABC"],
  [3, "ABC", "ABCABCABCABCABCA"],
  [4, "ABC", "ABBABBABBABBABBA"],
  [4, "A", "AAAAAAAAAAAAAAAA"],
  [4, "", "________________"],
])("pattern %i lays %s out as %s", (pattern, placed, arranged) => {
  // With nothing placed the index is a remainder by zero, NaN, which finds no colour: 16 empty
  // segments, written as "_".
  const segments = arrangeSelectors([...placed].map(toSelector), pattern);
  expect(segments.map((segment) => segment?.colors.hex ?? "_").join("")).toBe(arranged);
});

test("painting begins with a colour on each segment", () => {
  const segments = spreadSelectors([..."ABC"].map(toSelector), 1);
  // Three colours don't fill 16 segments, so each is repeated floor(15 / 3) + 1 = 6 times, which
  // makes 18 entries.
  expect(segments.map((segment) => segment?.colors.hex).join("")).toBe("AAAAAABBBBBBCCCCCC");
});

test("a strip's selected segments are painted, the others stay", () => {
  const onDragEnd = jest.fn();
  renderThemed(
    <CoreControlSegmentedLight
      color="#ff0000"
      colors={[]}
      editMode
      onDragEnd={onDragEnd}
      temperatures={[]}
    />,
  );
  fireEvent.press(screen.getByTestId("segment-3"));
  step("Colors");
  const [report, segments] = onDragEnd.mock.lastCall;
  expect(report.hex).toBe("#ff2a00");
  // Segments count from 0, so the slice holds the pressed one, index 3, between its two
  // neighbours, which must keep their red.
  expect(segments.slice(2, 5)).toEqual(["#ff0000", "#ff2a00", "#ff0000"].map(toSelector));
});

test("a strip of the second generation tells its temperature, and is off without any ring to drag", async () => {
  const onChange = jest.fn().mockResolvedValue(true);
  const handlers = { onChange, onSlide: jest.fn() };
  const { rerender } = renderThemed(<CoreControlLightSegmented active temperature={2700} {...handlers} />);
  await act(async () => undefined);
  await act(async () => step("Temperature"));
  expect(onChange).toHaveBeenCalledWith(expect.objectContaining({ mode: "temperature", value: 3175 }));
  // The same strip without `active`: no adjustable element may be left.
  rerender(<CoreControlLightSegmented temperature={2700} {...handlers} />);
  expect(screen.queryByRole("adjustable")).toBeNull();
  expect(screen.getByText("LED tuner")).toBeOnTheScreen();
});

test("a temperature that the strip refuses leaves the mark where it is", async () => {
  // Slot 13 already stands for 3175 K, so mounting has no reason to rewrite it, and a 13 at the
  // end means that the refused step to 3650 K wasn't stored.
  await LocalStorage.set("temperature_strip", 13);
  const handlers = { onChange: jest.fn().mockResolvedValue(false), onSlide: jest.fn() };
  renderThemed(<CoreControlLightSegmented active temperature={3175} uniqueId="strip" {...handlers} />);
  await act(async () => undefined);
  await act(async () => step("Temperature"));
  expect(handlers.onChange).toHaveBeenCalledWith(expect.objectContaining({ value: 3650 }));
  expect(screen.getByLabelText("Temperature").props["aria-valuetext"]).toBe("3175 K");
  expect(await LocalStorage.get("temperature_strip")).toBe(13);
});

test("the page stands still while a colour of the strip is dragged", async () => {
  const setNativeProps = jest.fn();
  const page = createRef<ScrollView>();
  // Has the prototype of a real ScrollView without being mounted, and records what is set on it.
  page.current = Object.assign(Object.create(ScrollView.prototype), { setNativeProps });
  const handlers = { onChange: jest.fn().mockResolvedValue(true), onSlide: jest.fn() };
  renderThemed(
    <CoreControlLightSegmented
      active
      colors={["#ff0000", "#0000ff"]}
      scrollViewRef={page}
      variant="color"
      {...handlers}
    />,
  );
  await act(async () => undefined);
  const { centerOfSvg: center, outerRadius } = ringGeometry();
  const [wheel] = screen.UNSAFE_root.findAll((view: { props: object }) => "onTouchStart" in view.props);
  const finger = putFingerOn(wheel);
  // Touches the rightmost point of the ring's outer edge; the finger is lifted at the top, since y
  // grows downwards.
  finger.down([center + outerRadius, center]);
  expect(setNativeProps).toHaveBeenLastCalledWith({ scrollEnabled: false });
  await act(async () => finger.lift([center, center - outerRadius]));
  expect(setNativeProps).toHaveBeenLastCalledWith({ scrollEnabled: true });
});
