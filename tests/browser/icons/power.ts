/*
 * Describes the expected look of icons as short texts that `readProbes` later splits into tones
 * and points. Icons that differ only by a digit are generated: `numbered` joins a common face with
 * the points that `digitAt` shifts into place, and the results are spread into `power` beside the
 * handwritten entries. Fragments are joined with "; " and points with a single space, because the
 * reader splits at exactly these. A tone may occur several times in one text, so fragments can be
 * appended without merging them.
 */
import type { Probes } from "./probes";

/**
 * The full points lie on the diagonal x = y, and the two clear ones sit 5 units to its right and
 * below it. They demand a gap on both sides of the stroke, so that it stands out from whatever it
 * crosses.
 */
const crossed = "full 32,32 14,14 50,50; clear 37,32 32,37";
/**
 * Used for both the off state and one disabled state, which therefore have to look alike at these
 * points.
 */
const outletOff = `${crossed}; half 7.3,40 40.7,24 31,44 53.7,38.5`;
/**
 * The stroke reaches further here, from 9 to 55 instead of 14 to 50. The half points (39, 25) and
 * (25, 39) mirror each other across it, so the drawing must continue on both sides.
 */
const crossedEye = "full 32,32 9,9 55,55; clear 37,32 32,37; half 39,25 25,39";

/** Digits in a cell 6 wide and 10 high. */
const DIGITS = [
  "full 3,1 1,5 5,5 3,9; clear 3,5",
  "full 5,5 3,1; clear 1,5",
  "full 3,1 5,3 3,5 1,7 3,9; clear 1,3 5,7",
  "full 3,1 3,5 3,9 5,3 5,7; clear 1,3 1,7",
  "full 1,3 5,3 3,5 5,7; clear 3,1 3,8",
  "full 3,1 1,3 3,5 5,7 3,9; clear 5,3 1,7",
  "full 3,1 1,3 1,7 5,7 3,9; clear 5,3 3,7",
  "full 3,1 5,3 5,7; clear 1,4 3,7",
  "full 3,1 3,5 3,9 1,3 5,7; clear 3,3 3,7",
  "full 3,1 1,3 5,3 5,7 3,9; clear 3,3 1,7",
];
/**
 * The pattern takes a single digit on each side of the comma, so coordinates in `DIGITS` must be
 * whole numbers from 0 to 9. Digit 1 at left 15 and top 12 turns "5,5 3,1" into "20,17 18,13". A
 * face must not pass through here: in "37,32" only "7,3" would match.
 */
const digitAt = (digit: number, left: number, top: number): string =>
  DIGITS[digit].replace(/(\d),(\d)/g, (_point, x, y) => `${left + Number(x)},${top + Number(y)}`);

/**
 * Each name is the prefix followed by the digit, as in `devicesStatusPoweroutlet1`. `placeOf` is
 * asked for each digit separately, which lets the status outlets put their 1 at x 15 and the other
 * digits at 16.
 */
const numbered = (
  prefix: string,
  face: string,
  digits: readonly number[],
  placeOf: (digit: number) => readonly [x: number, y: number],
): Probes =>
  Object.fromEntries(
    digits.map((digit) => [prefix + digit, `${face}; ${digitAt(digit, ...placeOf(digit))}`]),
  );

/** Outlets, switches, plans and the levels of appliances. */
export const power: Probes = {
  ...numbered(
    "devicesStatusPoweroutlet",
    "full 2.75,12 12,2.75; half 8.75,11 15.25,9.5 12,16; clear 15.25,11.5 21.25,11",
    [0, 1, 2, 3, 4, 5, 6, 7, 8],
    (digit) => [digit === 1 ? 15 : 16, 12],
  ),
  ...numbered(
    "devicesControlsPoweroutlet",
    "full 3,16 16,3 11,15 21,15 16,21.5; clear 16,16",
    [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    () => [24, 20],
  ),
  devicesStatusPowerPoweroutletDisabled: `${crossed}; half 7.3,45 37.3,26 31,41.2; clear 25.5,33 25.5,39`,
  devicesStatusPowerPoweroutletOff: outletOff,
  devicesStatusPoweroutletDisabled: outletOff,
  devicesStatusPowerPoweroutletOn: "full 10,10 32,9; half 32,20; clear 32,15.3 26.7,30 37.3,30 32,40",
  devicesStatusPoweroutletGeneral: "full 21.25,12 12,21.25; half 8.75,11 15.25,13 12,16; clear 12,12",
  devicesStatusPoweroutletPowered: "full 2.75,12 12,2.75; half 15.25,13 12,16 20.5,15; clear 17.5,19.5",
  devicesControlsPoweroutletGeneral: "full 29,16 16,29 11,15 21,15 16,21.5; clear 16,16",
  devicesControlsPoweroutletUsb: "full 29,16 16,18 16,24 20.5,12.5 11.5,15.5 16,8; clear 20,20 11,11",

  devicesStatusPowerPowerstripOn:
    "full 8,32 32,10; half 50.7,24 44.7,16 50.7,38; clear 20,18 20,26 20,38 20,46",
  devicesStatusPowerPowerstripOff:
    "full 7.3,32; half 20,18 20,46 44.7,16 44.7,25 50.7,38; clear 50.7,26 13,32",
  devicesStatusPowerPowerstripDisabled: `${crossed}; half 7.3,40 20,46 44.7,16; clear 23,17`,
  devicesStatusSwitchesDimmerOn: "full 13,45 32,55; half 32,20; clear 32,40 17.3,20 41.7,42",
  devicesStatusSwitchesDimmerOff: "full 12.7,32; half 32,44 32,25 41.7,22; clear 22,25",
  devicesStatusSwitchesDimmerDisabled: `${crossed}; half 12.7,40 22,45 32,18`,
  devicesStatusSwitchesOnOffOn: "full 13,45 32,49; half 24,24; clear 32,24 17.3,24 32,44",
  devicesStatusSwitchesOnOffOff: "full 13,45; half 21,39 32,39 32,31 32,20; clear 26,39 27,20",
  devicesStatusSwitchesOnOffDisabled: `${crossed}; half 13,45 21,45 32,49; clear 25,44`,

  devicesStatusPrivacyOff: "full 32,22 34,30; half 32,12 8,32; clear 32,34 32,17",
  devicesStatusPrivacyOn: crossedEye,
  devicesStatusScenes: "full 12,13 12,3 12,21.5; half 20.5,4.5 3.5,20.5; clear 10.5,11.2 4,6",
  devicesStatusSchedule: "full 16,10.75 16,15; half 8,19.25 2.75,12 12,8.25 7,4; clear 6,14 16,9.5",
  devicesStatusScheduledMeal: "full 16,13 16,16.75 16,21.25; half 2.75,12 12,8.25; clear 16,19 9,19.25",
  devicesStatusSensitivity: "full 12,12 7.25,12 16.75,12; half 3.75,12 20.25,12; clear 9.3,12",
  devicesStatusTimer: "full 12,2.75; half 12.25,9 9,13.75; clear 12,17",

  devicesStatusSpeed: "full 12,5.65 12,8.15 2.75,14.9 13.5,13.4; half 21.25,14.9; clear 12,6.9 19,14.9",
  devicesStatusSpeedgaugeLow: "full 4,14.9 10,14.9; half 12,5.65 21.25,14.9; clear 12,7.9",
  devicesStatusSpeedgaugeMedium: "full 12,6.9 12,12.5; half 4,14.9 21.25,14.9; clear 19,14.9",
  devicesStatusSpeedgaugeHigh: "full 20,14.9 14,14.9; half 4,14.9 12,6.9; clear 12,12",
  devicesStatusWindspeedLow: "full 12,12 12.75,6 16.6,4; half 11,2.8 8.7,3.4; clear 15.5,6 6,5",
  devicesStatusWindspeedMedium: "full 12,12 12.75,6; half 9.6,3 6.6,4.5; clear 15.5,6 4,7",
  devicesStatusWindspeedHigh: "full 12,12 12.75,6; half 7.4,4 9.4,7.5; clear 15.5,6 11.5,2.8",
  devicesStatusUvLightActivated: "full 32,8 8,22 56,22 19.2,50; half 32,16 32,50 16,22 13,44.7; clear 32,22",
  devicesStatusUvLightDeactivated: `${crossed}; half 45,16 13,44.7 32,50 56,22`,
  devicesStatusWaterLevelFull: "full 32,40 24,40 32,27; half 18,41.4 32,56.5; clear 32,20",
  devicesStatusWaterLevelLow: "full 32,47; half 18,41.4 32,10; clear 32,38",
  devicesStatusWaterLevelEmpty: `${crossed}; half 18,41.4 32,10`,
};
