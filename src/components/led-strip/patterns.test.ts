/*
 * Checks how chosen colours are laid out over a strip and how they are found again in a finished
 * one. The first tables and tests compare stripes and blocks as short strings of letters, the
 * later ones look at the computed colours of gradients. Unless a test gives another number, a
 * strip has 15 segments.
 */
import { calcColorArrayByPattern, getLedStripSegments, getOriginalColors } from "./patterns";

const RED = "#FF0000";
const GREEN = "#00FF00";
const BLUE = "#0000FF";
/**
 * The ends are the given texts in upper case; those between are computed and so in lower case. The
 * first step is 1/14 of the way: red 255 falls to 236 (ec), blue rises to 18 (12).
 */
const RED_TO_BLUE =
  `${RED} #ec0012 #da0024 #c80036 #b60048 #a3005b #91006d #7f007f #6d0091 #5b00a3 #4800b6 #3600c8 #2400da #1200ec ${BLUE}`.split(
    " ",
  );

/** "r" for red and so on, "-" for no colour. */
const short = (colors: readonly string[]) =>
  colors.map((color) => ({ [RED]: "r", [GREEN]: "g", [BLUE]: "b", "": "-" })[color] ?? "?").join("");

// A missing pattern means "multicolor". Left-over segments go to the first colours: four colours
// share 15 as 4, 4, 4 and 3. Stripes repeat at most five colours, so the sixth, blue, doesn't
// appear, and "pinStripes" uses just the first two.
test.each([
  { pattern: undefined, colors: [RED], expected: "rrrrrrrrrrrrrrr" },
  { pattern: "thinStripes", colors: [RED], expected: "r-r-r-r-r-r-r-r" },
  { pattern: "wideStripes", colors: [RED], expected: "rrr---rrr---rrr" },
  { pattern: "pinStripes", colors: [RED], expected: "r--r--r--r--r--" },
  { pattern: "wideStripes", colors: [RED, BLUE], expected: "rrrbbbrrrbbbrrr" },
  { pattern: "multicolor", colors: [RED, BLUE], expected: "rrrrrrrrbbbbbbb" },
  { pattern: "noPattern", colors: [RED, GREEN, BLUE, RED], expected: "rrrrggggbbbbrrr" },
  { pattern: "pinStripes", colors: [RED, BLUE, GREEN], expected: "rbbrbbrbbrbbrbb" },
  { pattern: "thinStripes", colors: [RED, RED, RED, RED, RED, BLUE], expected: "rrrrrrrrrrrrrrr" },
  { pattern: "thinStripes", colors: [], expected: "---------------" },
  { pattern: "gradient", colors: [], expected: "---------------" },
  { pattern: "multicolor", colors: [], expected: "" },
])("$pattern of $colors", ({ pattern, colors, expected }) => {
  expect(short(getLedStripSegments(colors, pattern).colors)).toBe(expected);
});

test("a strip with an even number of segments has narrower stripes", () => {
  expect(short(calcColorArrayByPattern([RED, BLUE], "wideStripes", 8).colorsArray)).toBe("rrbbrrbb");
});

// A single colour is set at both ends, hence 13 computed copies between two given ones. With
// three, green stands at 5 + floor(5 / 2) = 7. It is found again because it differs from the
// midpoint of its neighbours.
test("colours run into each other, and are found again", () => {
  const colorsOf = (colors: string[]) => calcColorArrayByPattern(colors, "gradient").colorsArray;
  expect(colorsOf([RED, BLUE])).toEqual(RED_TO_BLUE);
  expect(colorsOf([RED])).toEqual([RED, ...Array(13).fill("#ff0000"), RED]);
  expect(getOriginalColors(RED_TO_BLUE)).toEqual([RED, BLUE]);

  const three = colorsOf([RED, GREEN, BLUE]);
  expect([three[1], three[7]]).toEqual(["#da2400", GREEN]);
  expect(getOriginalColors(three)).toEqual([RED, GREEN, BLUE]);
  expect(getOriginalColors(calcColorArrayByPattern([RED], "thinStripes").colorsArray, "thinStripes")).toEqual(
    [RED],
  );
});

// Seven colours share 15 segments as 3, 2, 2, 2, 2, 2, 2. The second starts at 3 and stands in the
// middle of its two, at 4; the last is put at the end, 14.
test.each([
  [5, [0, 4, 7, 10, 14]],
  [7, [0, 4, 6, 8, 10, 12, 14]],
  [8, [0, 3, 5, 7, 9, 11, 13, 14]],
  [14, [0, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14]],
  [15, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14]],
])("%i colours fill the strip, each at its place", (count, places) => {
  // The number at the end makes each colour different, so that indexOf finds its own place and not
  // that of a twin.
  const colors = Array.from({ length: count }, (_, index) => `#${index % 2 ? "00ff" : "ff00"}${index + 10}`);
  const strip = calcColorArrayByPattern(colors, "gradient").colorsArray;
  expect(strip).toHaveLength(15);
  expect(colors.map((color) => strip.indexOf(color))).toEqual(places);
});
