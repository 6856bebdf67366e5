/*
 * States which points of each sensor and camera icon must be full, half, quarter, empty or of a
 * fixed colour, as texts for `readProbes`. Common pieces, such as a diagonal stroke or a frame of
 * corners, are written once and extended by template strings with what is particular to an icon.
 * The states of one device often reuse a point with a different tone, and this is what keeps them
 * distinguishable. Changing a common piece changes the demands on each icon built from it.
 */
import type { Probes } from "./probes";

/**
 * Opens most of the disarmed and disabled entries. The stroke runs along x = y through (5, 5),
 * (12, 12) and (19, 19), and the clear points 2 units to the right of and below its middle require
 * a gap on both sides. It ends without a separator, so whatever follows has to begin with "; ".
 */
const crossed = "full 12,12 5,5 19,19; clear 14,12 12,14";
/**
 * The same kind of stroke for a grid with larger numbers, where the middle is (32, 32) and the
 * gaps are probed 5 units away. Choose between the two by the icon's own grid: with the smaller
 * one, the points would fall into the upper left part of a large drawing.
 */
const crossedLarge = "full 32,32 14,14 50,50; clear 37,32 32,37";
/**
 * The points (5, 2.75) and (2.75, 5) are the two arms of one corner, and (21.25, 19) and (17.5,
 * 21.25) those of the opposite one. The clear point (12, 2.75) lies halfway along the top, so a
 * closed frame, which would satisfy all four full points, is rejected.
 */
const brackets = "full 5,2.75 2.75,5 21.25,19 17.5,21.25; clear 12,2.75";

/**
 * Each state serves an alarm icon and a siren icon. Off and on are separated at two points: (12,
 * 20.5) goes from half to full, and (12, 14) from clear to half. The on state also wants half
 * strength at (4.6, 6.6) and (19.4, 6.6), which mirror each other about x = 12, so both sides have
 * to be drawn.
 */
const beacon = {
  off: "full 12,7.75 5.75,16; half 12,20.5; clear 12,14",
  on: "full 12,7.75 12,20.5; half 12,14 12,4 4.6,6.6 19.4,6.6; clear 12,9.25",
  disarmed: `${crossed}; half 16.4,9.6 8,20.5`,
};
/**
 * Each text serves two icon names, one from the `devicesStatusSensorsSmartDetection` group and one
 * from the `devicesStatusSmartDetection` group. The frame is full and the subject inside it half,
 * so a subject drawn as strongly as its frame fails. The clear points mark gaps within or beside
 * the subject: for `person`, (12, 11.75) must be empty between the half points at y 8 and y 16.
 */
const subjects = {
  paw: `${brackets}; half 9.75,7.5 12,15 17.5,12`,
  package: `${brackets}; half 9,8 17,8 9,14; clear 14.5,14 9,10.25`,
  person: `${brackets}; half 12,8 12,16; clear 12,11.75`,
  alert: `${brackets}; half 12,10 12,16.5 6.2,12 17.8,12; clear 9,12`,
  car: `${brackets}; half 12,14.5 6.2,17.5; clear 12,9 8,13.5 12,17.5`,
};

/** What sensors and cameras report, and what they watch. */
export const sensors: Probes = {
  devicesStatusSensorsAlarmOff: beacon.off,
  devicesStatusSensorsAlarmOn: beacon.on,
  devicesStatusSensorsAlarmDisarmed: beacon.disarmed,
  devicesStatusSirenOff: beacon.off,
  devicesStatusSirenOn: beacon.on,
  devicesStatusSirenDisabled: beacon.disarmed,
  devicesStatusSensorsCoArmed: "full 6,12 14,12 18,12 16,8; clear 9,12 16,12",
  devicesStatusSensorsCoDetected: "full 6,15 14,15 18,15; half 10,2.9; clear 16,15",
  devicesStatusSensorsCoDisarmed: `${crossed}; half 18,9.5 6,15`,
  devicesStatusSensorsFireArmed: "full 12,21.25; clear 12,18 5,3",
  devicesStatusSensorsFireDetected: "full 12,18 12,21; half 4,7.5 5.5,3.5 20,3.5 19.5,7.5",
  devicesStatusSensorsFireDisarmed: `${crossed}; half 12,21.25`,
  devicesStatusSensorsMotionArmed: "full 12,5.75 5.75,12; half 14.5,9.5; clear 12,14 20.5,7.75",
  devicesStatusSensorsMotionDetected: "full 9,16 3,12; half 20,7.75 20,11.75 20,16.25; clear 11.5,9.5 20,10",
  devicesStatusSensorsMotionDisarmed: `${crossed}; half 16.4,7.6`,
  devicesStatusSensorsWaterArmed: "full 12,3.5 12,21.25 6.75,15.5; clear 12,15",
  devicesStatusSensorsWaterDetected: "full 12,12 12,21; half 4.5,4.5 19.5,4.5 3.5,11; clear 15.5,15.8 12,19",
  devicesStatusSensorsWaterDisarmed: `${crossed}; half 12,21.25`,

  devicesStatusSoundOn: "full 3.5,12 12,12; half 18.25,12 21.25,12; clear 6,12 19.75,12",
  devicesStatusSoundOff: "full 2.75,12 7.25,12 14.25,12; clear 5,12 11,12",
  devicesStatusSoundDisabled: `${crossed}; half 2.75,14 14.25,6`,
  devicesStatusSmartcamCctvOn: "full 13,11; half 8.75,14 4,20.25 20.07,15.6; clear 7.5,11 19,15",
  devicesStatusSmartcamCctvOff: "full 12.8,7.65; half 8.75,12 4,20.25; clear 13,11 20.07,15.6",
  devicesStatusSmartcamCctvDisabled: `${crossed}; half 8.75,17 4,20.25; clear 12,15`,
  devicesStatusSmartcamCctvPrivacy: "full 12,9; half 18,14.25 8.75,14; clear 16.3,13 7.5,11",
  devicesStatusSmartcamCctvRecording: "full 13,11; half 8.75,14 20.07,15.6; #ff640a 20.5,3.5",
  devicesStatusSmartcamStandardOn: "full 12,3.75 12,20; half 12,12; clear 13,9 12,5.25",
  devicesStatusSmartcamStandardOff: "full 12,3.75 12,21.25; half 12,6.75; clear 12,10 12,20",
  devicesStatusSmartcamStandardDisabled: `${crossed}; half 14.3,7.7 16.4,5.6 8,21.25; clear 9.2,12.6`,
  devicesStatusSmartcamStandardPrivacy: "full 12,3.75 12,20; half 12,10; clear 12,12",
  devicesStatusSmartcamStandardRecording: "full 12,3.75 12,20; half 12,12; #ff640a 20.5,3.5",
  devicesStatusCameraOffline: "quarter 23.3,45.3 10.7,54; clear 37,32 32,37",
  devicesStatusCameraLoading: "half 32,7.3 32,56.7 54,15 46,21.3; clear 32,32",
  devicesStatusCameraPrivacy: "half 32,32 14,14 50,50; quarter 39,25 25,39; clear 37,32 32,37",

  devicesStatusSensorsSmartDetectionAnimal: subjects.paw,
  devicesStatusSensorsSmartDetectionPackage: subjects.package,
  devicesStatusSensorsSmartDetectionPerson: subjects.person,
  devicesStatusSensorsSmartDetectionGeneric: subjects.alert,
  devicesStatusSensorsSmartDetectionVehicle: subjects.car,
  devicesStatusSmartDetectionPet: subjects.paw,
  devicesStatusSmartDetectionPackage: subjects.package,
  devicesStatusSmartDetectionPerson: subjects.person,
  devicesStatusSmartDetectionAlert: subjects.alert,
  devicesStatusSmartDetectionCar: subjects.car,
  devicesStatusSmartScaleOff: "full 7,32 32,57; half 17.5,24 32,24; clear 25,23 32,45",
  devicesStatusSmartScaleOn: "full 7,32 32,45; half 25,23; clear 17.5,24 32,24",
  devicesStatusSmartScaleDisabled: `${crossedLarge}; full 7,40; half 46.5,20`,

  devicesStatusSensorsDoorClosed: "full 5.75,12 12,2.75; half 15,12; clear 12,12",
  devicesStatusSensorsDoorOpen: "full 5.75,12 18.25,12; half 9,12; clear 11.9,12 16,12",
  devicesStatusSensorsDoorDisarmed: `${crossed}; half 5.75,15 18.25,8`,
  devicesStatusSensorsGaragedoorClosed: "full 2.75,12 12,2 12,4.75 12,19.25; half 12,16 12,8.5; clear 12,10",
  devicesStatusSensorsGaragedoorOpen: "full 12,4.75 2.75,15; half 8,8 2.9,9.5; clear 12,8.5 12,13",
  devicesStatusSensorsGaragedoorDisarmed: `${crossed}; half 2.75,15 15,4.75`,
  devicesStatusSensorsGenericClosed: "full 2.75,12; half 17,12; clear 12,12",
  devicesStatusSensorsGenericOpen: "full 21.25,12 16,2.75; half 7,12 10,3; clear 10.5,12 16,12",
  devicesStatusSensorsGenericDisarmed: `${crossed}; half 2.75,15 15,2.75`,
  devicesStatusSensorsWindowsClosed: "full 3.75,12 12,2.75 12,21; half 12,11.4 13,14.5; clear 12,13.8 8,8",
  devicesStatusSensorsWindowsOpen: "full 3.75,8 12,12 2.5,12 12,21.25; half 8,7; clear 15.4,8 12,16",
  devicesStatusSensorsWindowsDisarmed: `${crossed}; half 3.75,15 17,6.4`,
  devicesStatusSensorsGenericsensorArmed: "full 6.75,16 12,9 12,3.75; half 12,16; clear 12,5.5 8.5,16",
  devicesStatusSensorsGenericsensorDetected:
    "full 8,16 12,5.5; half 6.75,5.75 17.25,5.75 2.75,5.5; clear 12,16",
  devicesStatusSensorsGenericsensorDisarmed: `${crossed}; half 6.75,18 13.75,5.5`,
};
