/*
 * Renders the segment picker and the pattern selector with a theme, then presses and queries them
 * as a user or screen reader would.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { LedStripPatternSelect } from "./LedStripPatternSelect";
import { LedStripSegmentEdit } from "./LedStripSegmentEdit";

test("a tap selects a segment, another one lets it go", () => {
  let selected = [3, 7];
  // Stands in for a state setter: it applies the change to the list above, which goes from [3, 7]
  // to [7] and then to [7, 3].
  const setSelected = jest.fn((change: (previous: number[]) => number[]) => {
    selected = change(selected);
  });
  // The default strip has 15 segments, so segment 0 isn't drawn, and 99 matches none. Neither may
  // break the drawing.
  renderThemed(<LedStripSegmentEdit selectedSegments={[0, 3, 99]} setSelectedSegments={setSelected} />);
  fireEvent.press(screen.getByTestId("segment-3"));
  fireEvent.press(screen.getByTestId("segment-3"));
  expect(selected).toEqual([7, 3]);
  expect(screen.queryByTestId("segment-0")).toBeNull();
  expect(screen.getByRole("checkbox", { name: "Segment 3", checked: true })).toBe(
    screen.getByTestId("segment-3"),
  );
});

// Names are looked up in lower case, so both spellings read alike; 0 has no name and is shown as
// it is.
test.each([
  { selectedEffect: "Breathing", text: "Cycles • Breathing" },
  { selectedEffect: "breathing", text: "Cycles • Breathing" },
  { selectedEffect: 0, text: "Cycles • 0" },
])("the effect $selectedEffect reads $text", ({ selectedEffect, text }) => {
  const onPress = jest.fn();
  renderThemed(
    <LedStripPatternSelect selectedEffect={selectedEffect} selectedMode="cycle" onPress={onPress} />,
  );
  fireEvent.press(screen.getByTestId(`pattern_select_${text}}`));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("mode and effect are chosen apart", () => {
  const [onPressPattern, onPressMotion] = [jest.fn(), jest.fn()];
  // Any mode but "single" gives two selectors; the effect, left out here, defaults to Solid.
  renderThemed(
    <LedStripPatternSelect mode="multiple" onPressMotion={onPressMotion} onPressPattern={onPressPattern} />,
  );
  fireEvent.press(screen.getByText("Solid"));
  expect([onPressPattern, onPressMotion].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});
