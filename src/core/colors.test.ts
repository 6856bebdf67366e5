/*
 * Compares the colour helpers with fixed results, mostly in one table of single calls, then covers
 * the shades of a pale colour and the colour-temperature ring. The values cluster around
 * thresholds, rounding and unusual input such as short forms, alpha digits and text that is no
 * colour. The last test goes through local storage and is therefore asynchronous.
 */
import {
  addAlpha,
  darkenColor,
  darkenPressedColor,
  getColorContrast,
  getColorContrastOnBoth,
  getColorHue,
  getTemperatureIndex,
  getTemperaturesRange,
  getTempIndexFromLocalStorage,
  hexToHSLA,
  hexToHsl,
  hexToRgb,
  hexToRoundedHSL,
  hslToHex,
  hsv2FullColorSchema,
  isColorBright,
  isColorDark,
  isValidHex,
  normalizeHex,
  pickTextColorBasedOnBgColorAdvanced,
  rgbaToString,
  saveTempIndexToLocalStorage,
} from "./colors";

// The calls run while the table is built, so one that throws stops the whole file from loading
// instead of failing its own case. Neighbouring greys pin the thresholds: #808080 has brightness
// 128 and takes black text, #7F7F7F has 127 and takes white. #3366CC has channels 51, 102 and 204,
// so its HSV saturation is 153 / 204 = 75, but its HSL saturation is 60. Darkening by 40
// truncates: 238 becomes 142.8, then 142, or "8e". Four shades of lightness 50 take 40, 60 and 30
// in turn and are then sorted.
test.each([
  ["digits of a prefixed colour", normalizeHex("0x#33 66cc"), "3366cc"],
  ["a valid colour", isValidHex("#33aaCC"), true],
  ["a colour with alpha is not plain", isValidHex("#3366CCff"), false],
  ["channels without #", hexToRgb("3366cc"), { r: 51, g: 102, b: 204 }],
  ["no colour is black", hexToRgb("blue"), { r: 0, g: 0, b: 0 }],
  ["text of a record", rgbaToString({ r: 1, g: 2, b: 3, a: 0.5 }), "1, 2, 3, 0.5"],
  ["text of none", rgbaToString(undefined), ""],
  ["alpha of none", addAlpha("#000000"), "#000000FF"],
  ["alpha of a half", addAlpha("#000000", 0.5), "#00000080"],
  ["a tiny alpha keeps two digits", addAlpha("#000000", 0.02), "#00000005"],
  ["no opacity", addAlpha("#000000", 0), "#00000000"],

  ["hue, saturation, value", hexToHsl("#3366CC"), [220, 75, 0.8]],
  ["hue, saturation, value of none", hexToHsl("x"), [0, 0, 0]],
  ["hue, saturation, lightness", hexToRoundedHSL("#3366CC"), [220, 60, 50]],
  ["hue, saturation, lightness of a design token", hexToRoundedHSL("#3366CCff"), null],
  ["style text of a design token", hexToHSLA("#3366CC80"), "hsla(220, 60%, 50%, 1)"],
  ["style text of none", hexToHSLA("x"), ""],
  ["red from its hue", hslToHex(0, 100, 50), "#ff0000"],
  ["green from its hue", hsv2FullColorSchema(120).hex, "#00ff00"],
  ["violet from its hue", hsv2FullColorSchema(280, 100).hex, "#aa00ff"],
  ["grey from its value", hsv2FullColorSchema(0, 0, 50).hex, "#808080"],
  ["a full turn", hsv2FullColorSchema(360).hex, "#ff0000"],

  ["text on the darkest bright colour", getColorContrast("#808080"), "#000000"],
  ["text on the brightest dark colour", getColorContrast("#7F7F7F"), "#ffffff"],
  ["text on a short form", getColorContrast("#fff", "light", "dark"), "dark"],
  ["text on nothing", getColorContrast("", "light", "dark"), "light"],
  ["nothing counts as dark", isColorDark(""), true],
  ["bright", isColorBright("#F0F0F0"), true],
  ["bright with alpha is not told", isColorBright("#F0F0F0ff"), false],
  ["dark text by luminance", pickTextColorBasedOnBgColorAdvanced("#767676", "light", "dark"), "dark"],
  [
    "dark text on a light colour with alpha",
    pickTextColorBasedOnBgColorAdvanced("#ECECECFF", "light", "dark"),
    "dark",
  ],
  [
    "text across orange and its shade",
    getColorContrastOnBoth(["#FFB347", "#996B2A"], "light", "dark"),
    "dark",
  ],
  [
    "text across violet and its shade",
    getColorContrastOnBoth(["#8A5CFF", "#523799"], "light", "dark"),
    "light",
  ],
  ["light text by luminance", pickTextColorBasedOnBgColorAdvanced("#757575", "light", "dark"), "light"],

  ["darkened a lot", darkenColor("#FFEEB8", -40), "#998e6e"],
  ["darkened a little", darkenColor("#808080", -10), "#737373"],
  ["nothing darkened", darkenColor(undefined, -10), ""],
  ["pressed", darkenPressedColor("#FF0000ff"), "hsla(0, 100%, 42%, 1)"],

  ["four shades", getColorHue("#3366CC", 4), ["#1f3d7a", "#2952a3", "#3366cc", "#5c85d6"]],
  ["one shade", getColorHue("#3366CC", 0), ["#3366cc"]],
  ["shades of none", getColorHue("#3366CCff", 4), []],
])("%s", (_case, actual, expected) => {
  expect(actual).toEqual(expected);
});

// Lightness 93 is rounded to the base 90, which leaves eight darker levels and no lighter one.
// That makes nine different shades, and the three still wanted repeat level 10, so the darkest
// occurs four times.
test("a pale colour runs out of shades and repeats its darkest", () => {
  const shades = getColorHue("#EEEEEE", 12);
  expect(shades).toHaveLength(12);
  expect(shades.filter((shade) => shade === shades[0])).toHaveLength(4);
});

describe("colour-temperature ring", () => {
  // Built once with the default range and shared by the tests below, which only read it.
  const ring = getTemperaturesRange();

  test("rises from the warmest slot to the coolest on both sides", () => {
    // Slot 12 is the warmest and slot 4 the coolest. Slot 0 lies four steps from the warmest,
    // which gives 3175 + 475 * 3 = 4600, and so does slot 8 on the other side.
    expect(ring.map(({ degrees }) => degrees)).toEqual([
      4600, 5075, 5550, 6025, 6500, 6025, 5550, 5075, 4600, 4125, 3650, 3175, 2700, 3175, 3650, 4125,
    ]);
    expect([ring[12], ring[0], ring[8], ring[4]].map(({ segmentColor }) => segmentColor)).toEqual([
      "#FFEEB8",
      "#FFFDF6",
      "#FFFDF6",
      "#E9F7FE",
    ]);
  });

  test("a light's own range moves the ends only", () => {
    const own = getTemperaturesRange(2200, 9000);
    // The upper end is capped at the default maximum, so 9000 gives 6500. Slot 11 keeps its fixed
    // 3175 although the minimum has moved.
    expect([own[12].degrees, own[11].degrees, own[4].degrees]).toEqual([2200, 3175, 6500]);
  });

  // A band is 475 K wide, its lower end included and its upper end not: 2700 up to 3174 belongs to
  // slot 12, and 6975 is just past the coolest band. Temperatures between the ends occur on both
  // sides of the ring, and the lower slot number wins, so 3175 gives 11 and not 13.
  test.each([
    [2699, -1],
    [2700, 12],
    [3174, 12],
    [3175, 11],
    [4600, 0],
    [6500, 4],
    [6975, -1],
  ])("%i K lies in slot %i", (kelvin, slot) => {
    expect(getTemperatureIndex(kelvin, ring)).toBe(slot);
  });

  // The device's id is part of the storage key, so a device without a saved slot reads as
  // undefined.
  test("remembers the slot of each device", async () => {
    await saveTempIndexToLocalStorage("lamp", 7);
    expect(await getTempIndexFromLocalStorage("lamp")).toBe(7);
    expect(await getTempIndexFromLocalStorage("other")).toBeUndefined();
  });
});
