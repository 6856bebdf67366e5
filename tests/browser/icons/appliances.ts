/*
 * Lists, for the status pictures of devices, points at which the drawing is known: fully painted
 * under full, half painted under half, and empty under clear. Each point is a pair of x and y in
 * the picture's own grid, and the grids differ in size, so points can't be carried from one
 * picture to another without checking. Pictures of one device in different states are told apart
 * by points that change their list. The bulb's middle at (32, 27), for example, is clear when it
 * is off and full when it is on. The import is of a type only and loads nothing at run time.
 */
import type { Probes } from "./probe";

/** Every crossed picture on the 64 grid: the bar in the middle, the gap beside it. */
const crossed = {
  full: [
    [32, 32],
    [14, 14],
    [50, 50],
  ],
  clear: [
    [37, 32],
    [32, 37],
  ],
} as const;
/**
 * The same cross for pictures on a smaller grid, whose middle is (12, 12). The full points lie on
 * the diagonal from the upper left to the lower right, and the clear ones two units beside its
 * middle, where the larger cross has five. A picture that takes the wrong one of the two would be
 * probed in the wrong places: (32, 32) lies outside a grid this small. Both crosses are shared by
 * the entries that spread them, and the constant assertion keeps the type checker from letting one
 * entry change the points of all.
 */
const crossedSmall = {
  full: [
    [12, 12],
    [5, 5],
    [19, 19],
  ],
  clear: [
    [14, 12],
    [12, 14],
  ],
} as const;

/**
 * An entry names only the lists it needs: the high energy usage has just full points, the filling
 * food bowl no full ones. Crossed pictures spread the shared points first and add half points for
 * the faded drawing behind the bar. A full or clear list written after the spread would replace
 * the shared one, not extend it. Points in halfAccent appear only for the microphone when on or
 * off. Points are often chosen in pairs across an edge: the pause picture is full at x 15 and 27
 * but clear at 21, which proves an outline with a hollow inside.
 */
export const appliances: Probes = {
  devicesStatusAppliancesDiffuserOff: {
    full: [
      [10, 45],
      [32, 56.7],
    ],
    half: [[32, 48.5]],
    clear: [
      [32, 38.7],
      [32, 20],
    ],
  },
  devicesStatusAppliancesDiffuserOn: {
    full: [
      [32, 10],
      [32, 52],
    ],
    half: [
      [14, 10],
      [50, 10],
      [30, 22],
    ],
    clear: [[32, 42]],
  },
  devicesStatusAppliancesDiffuserDisabled: { ...crossed, half: [[10, 45]] },
  devicesStatusAppliancesHumidifierOff: {
    full: [[10, 45]],
    half: [[32, 46.2]],
    clear: [
      [32, 38],
      [32, 20],
    ],
  },
  devicesStatusAppliancesHumidifierOn: {
    full: [
      [32, 10],
      [32, 52],
    ],
    half: [
      [14, 9],
      [52, 9],
      [50, 20],
      [10, 21.5],
      [40, 29.3],
    ],
    clear: [[32, 42]],
  },
  devicesStatusAppliancesHumidifierDisabled: { ...crossed, half: [[10, 45]] },
  devicesStatusAppliancesPurifierOff: {
    full: [[12.67, 32]],
    half: [[32, 23.33]],
    clear: [
      [32, 40],
      [32, 15],
    ],
  },
  devicesStatusAppliancesPurifierOn: {
    full: [
      [14, 32],
      [32, 55],
    ],
    half: [
      [32, 20],
      [32, 9],
    ],
    clear: [
      [22, 23.33],
      [26.7, 20],
    ],
  },
  devicesStatusAppliancesPurifierDisabled: {
    ...crossed,
    half: [
      [12.67, 32],
      [42, 23.33],
    ],
  },

  devicesStatusBatteryFull: {
    half: [
      [5.75, 12],
      [12, 3],
    ],
    full: [[12, 13]],
  },
  devicesStatusBattery50: { half: [[5.75, 12]], full: [[12, 15]], clear: [[12, 10]] },
  devicesStatusBatteryLow: { half: [[5.75, 12]], full: [[14, 18]], clear: [[12, 14]] },
  devicesStatusBatteryCharging: { half: [[5.75, 12]], full: [[12, 13]], clear: [[8, 17]] },
  devicesStatusBatteryEmpty: {
    ...crossedSmall,
    half: [
      [12, 3],
      [5.75, 15],
    ],
  },
  devicesStatusBatteryFullHeader: {
    full: [
      [9, 24],
      [23, 24],
      [39, 24],
    ],
    clear: [[11, 24]],
  },
  devicesStatusBattery50Header: {
    full: [
      [18, 24],
      [39, 24],
    ],
    clear: [[30, 24]],
  },
  devicesStatusBatteryLowHeader: {
    full: [
      [13.5, 28],
      [39, 24],
    ],
    clear: [[25, 24]],
  },
  devicesStatusBatteryChargingHeader: {
    full: [
      [24, 24],
      [9, 24],
      [39, 24],
    ],
    clear: [
      [14, 24],
      [22, 15],
    ],
  },
  devicesStatusBatteryEmptyHeader: {
    full: [
      [24, 24],
      [39, 24],
    ],
    clear: [
      [12, 15],
      [28, 24],
    ],
  },

  devicesStatusBrightness: {
    full: [
      [53, 32],
      [32, 53],
      [11, 32],
    ],
    half: [[32, 20.7]],
    clear: [[32, 32]],
  },
  devicesStatusEnergyUsageEmpty: { full: [[12.25, 6]], clear: [[12, 12]] },
  devicesStatusEnergyUsageLow: { full: [[13, 18]], half: [[12.25, 6]], clear: [[12, 12]] },
  devicesStatusEnergyUsageMedium: {
    full: [
      [12, 13],
      [13, 18],
    ],
    half: [[12.25, 6]],
    clear: [[10, 9]],
  },
  devicesStatusEnergyUsageHigh: {
    full: [
      [12, 12],
      [12, 6],
      [12, 18],
    ],
  },
  devicesStatusEnergyUsageAttention: {
    full: [
      [18.25, 16],
      [18.25, 20.75],
    ],
    half: [[12.25, 6]],
    clear: [[12, 12]],
  },
  devicesStatusEnergyUsageNoData: { ...crossedSmall, half: [[11.75, 18]] },
  devicesStatusEnergyUsageOutage: {
    full: [
      [18, 18],
      [15.5, 15.5],
    ],
    half: [[12.25, 6]],
    clear: [[11.75, 18]],
  },
  devicesStatusFilterStandard: {
    full: [
      [6, 32],
      [43, 29],
      [43, 39],
      [43, 49],
    ],
    half: [
      [16, 21],
      [24, 21],
      [16, 43],
    ],
    clear: [
      [43, 33],
      [24, 43],
    ],
  },
  devicesStatusFilterCorecontrol: {
    full: [
      [6, 32],
      [58, 42],
      [38, 52],
    ],
    half: [
      [48, 21],
      [24, 43],
    ],
    clear: [
      [32, 43],
      [58, 33],
    ],
  },

  devicesStatusDoorbellCameraOn: {
    full: [
      [14, 30],
      [32, 7.5],
    ],
    half: [[32, 19]],
    clear: [
      [21.5, 39],
      [32, 39],
      [32, 48],
      [32, 33.7],
    ],
  },
  devicesStatusDoorbellCameraOff: {
    full: [
      [13, 40],
      [32, 57],
    ],
    half: [
      [32, 19],
      [32, 7.5],
      [21.5, 39],
      [32, 39],
      [32, 48],
    ],
    clear: [[32, 42.5]],
  },
  devicesStatusDoorbellCameraDisabled: {
    ...crossed,
    half: [
      [13, 40],
      [32, 48],
      [21.5, 39],
    ],
  },
  devicesStatusGarageDoorOpenerIdle: {
    full: [
      [7.3, 30],
      [32, 12.7],
      [32, 51.3],
    ],
    half: [[32, 42.7]],
    clear: [[32, 30]],
  },
  devicesStatusGarageDoorOpenerOpen: {
    full: [
      [32, 12.7],
      [7.3, 40],
    ],
    half: [[20, 20]],
    clear: [
      [32, 22.7],
      [32, 40],
    ],
  },
  devicesStatusGarageDoorOpenerOpening: {
    full: [
      [32, 50],
      [26, 42],
      [12, 51.3],
    ],
    half: [[20, 20]],
    clear: [
      [27, 51.3],
      [26, 44],
    ],
  },
  devicesStatusGarageDoorOpenerClosing: {
    full: [
      [32, 36],
      [26, 43.4],
      [12, 51.3],
    ],
    half: [[20, 20]],
    clear: [[26, 41]],
  },
  devicesStatusGarageDoorOpenerDisabled: {
    ...crossed,
    half: [
      [7.3, 40],
      [30, 51.3],
    ],
  },
  devicesStatusImageNoThumbnail: {
    full: [
      [28, 35],
      [18, 45],
      [28, 25.7],
    ],
    half: [
      [51.5, 42],
      [5.5, 15],
      [46, 18],
    ],
    clear: [[28, 46]],
  },

  devicesStatusFoodstatusFull: {
    full: [
      [32, 15],
      [32, 25],
    ],
    half: [
      [32, 31.3],
      [32, 44],
    ],
    clear: [[32, 37]],
  },
  devicesStatusFoodstatusLow: {
    full: [[32, 25]],
    half: [
      [32, 31.3],
      [32, 44],
    ],
    clear: [[32, 15]],
  },
  devicesStatusFoodstatusFilling: {
    half: [
      [32, 31.3],
      [32, 44],
    ],
    clear: [
      [32, 20],
      [32, 37],
    ],
  },
  devicesStatusFoodstatusEmpty: {
    full: [
      [32, 13],
      [17, 15.5],
      [47, 15.5],
    ],
    half: [[32, 31.3]],
    clear: [[32, 24]],
  },
  devicesStatusFoodstatusError: {
    full: [
      [32, 28],
      [22, 18],
      [42, 38],
    ],
    half: [
      [32, 44],
      [32, 54],
    ],
    clear: [[32, 35]],
  },
  devicesStatusFoodQuantity: {
    full: [
      [12, 17.5],
      [11.5, 2.75],
    ],
    half: [
      [12, 10.75],
      [4.75, 18],
      [12, 12.3],
    ],
    clear: [
      [8, 18],
      [12, 7],
    ],
  },
  devicesStatusFountainOn: {
    full: [
      [32, 32],
      [13.33, 18],
      [50.67, 18],
    ],
    half: [
      [18, 46],
      [32, 56.7],
    ],
    clear: [[32, 46]],
  },
  devicesStatusFountainOff: {
    ...crossed,
    half: [
      [18, 48],
      [50.67, 18],
    ],
  },

  devicesStatusLightsCeilingLampOff: {
    half: [
      [32, 8],
      [32, 13],
      [32, 35],
    ],
    full: [[32, 49]],
    clear: [
      [32, 27],
      [32, 43],
    ],
  },
  devicesStatusLightsCeilingLampOn: {
    full: [
      [32, 27],
      [32, 45],
    ],
    half: [
      [32, 56.7],
      [11.5, 43],
    ],
    clear: [
      [32, 38.5],
      [32, 53],
    ],
  },
  devicesStatusLightsCeilingLampDisabled: { ...crossed, half: [[32, 8]] },
  devicesStatusLightsDeskLampsOff: {
    half: [
      [18, 53],
      [29, 50],
    ],
    full: [
      [49, 26.33],
      [26, 12.5],
    ],
    clear: [
      [29, 53.6],
      [40.33, 26.33],
    ],
  },
  devicesStatusLightsDeskLampsOn: {
    full: [
      [29, 53.6],
      [49, 26.33],
    ],
    half: [[51.7, 37.7]],
    clear: [
      [29, 19.5],
      [40.33, 26.33],
    ],
  },
  devicesStatusLightsDeskLampsDisabled: {
    ...crossed,
    half: [
      [29, 50],
      [49, 26.33],
    ],
  },
  devicesStatusLightsFloodlightOff: {
    half: [[8.5, 4]],
    full: [
      [10.3, 10.3],
      [13.6, 13.6],
    ],
    clear: [[8.5, 9.5]],
  },
  devicesStatusLightsFloodlightOn: {
    half: [
      [8.5, 4],
      [15.5, 15.5],
    ],
    full: [
      [10.3, 10.3],
      [13, 13],
    ],
    clear: [[14.5, 14.5]],
  },
  devicesStatusLightsFloodlightDisabled: { ...crossedSmall, half: [[8.5, 3.5]] },
  devicesStatusLightsLedStripOff: {
    half: [
      [43, 15.67],
      [32.33, 31.67],
      [20.83, 47.67],
    ],
    full: [[38.2, 10]],
    clear: [[43, 11]],
  },
  devicesStatusLightsLedStripOn: {
    full: [[43, 10]],
    half: [
      [30, 8],
      [55, 13],
      [9, 50],
      [34, 55],
    ],
    clear: [
      [43, 15.67],
      [32.33, 31.67],
      [20.83, 47.67],
    ],
  },
  devicesStatusLightsLedStripDisabled: {
    ...crossed,
    half: [
      [43, 15.67],
      [20.83, 47.67],
    ],
  },
  devicesStatusLightsLightbulbOff: {
    full: [
      [19, 27],
      [32, 15],
      [32, 43],
    ],
    half: [
      [32, 50],
      [32, 57],
    ],
    clear: [
      [32, 27],
      [32, 46.5],
    ],
  },
  devicesStatusLightsLightbulbOn: {
    full: [[32, 27]],
    half: [
      [32, 7],
      [11, 27],
      [32, 50],
      [32, 57],
    ],
    clear: [[32, 11]],
  },
  devicesStatusLightsLightbulbDisabled: {
    ...crossed,
    half: [
      [32, 50],
      [32, 57],
    ],
  },
  devicesStatusLightsSolarlightOff: {
    half: [
      [32, 12],
      [20, 16],
      [32, 7],
    ],
    full: [
      [32, 49],
      [19, 37],
    ],
    clear: [
      [20, 12],
      [20, 22],
      [32, 34],
    ],
  },
  devicesStatusLightsSolarlightOn: {
    full: [
      [20, 12],
      [20, 22],
      [32, 42],
    ],
    half: [[32, 57]],
    clear: [
      [32, 12],
      [20, 16],
    ],
  },
  devicesStatusLightsSolarlightDisabled: { ...crossed, half: [[45, 7]] },

  devicesStatusMediaControlsNext: {
    full: [
      [10, 32],
      [54, 10],
    ],
    clear: [
      [20, 32],
      [46, 15],
    ],
  },
  devicesStatusMediaControlsPause: {
    full: [
      [15, 32],
      [27, 32],
      [37, 32],
      [49, 32],
    ],
    clear: [
      [21, 32],
      [32, 32],
      [43, 32],
    ],
  },
  devicesStatusMediaControlsPlay: {
    full: [[14, 32]],
    clear: [
      [25, 32],
      [56, 32],
      [46, 15],
    ],
  },
  devicesStatusMediaControlsPrevious: {
    full: [
      [54, 32],
      [10, 10],
    ],
    clear: [
      [44, 32],
      [18, 15],
    ],
  },
  devicesStatusMediaControlsStop: {
    full: [
      [13, 32],
      [51, 32],
    ],
    clear: [[32, 32]],
  },
  devicesStatusMicrophoneOff: {
    full: [
      [22, 22],
      [32, 7.3],
    ],
    halfAccent: [
      [15.33, 27],
      [32, 50],
      [32, 56.7],
    ],
    clear: [[32, 22]],
  },
  devicesStatusMicrophoneOn: {
    full: [
      [22, 22],
      [32, 22],
    ],
    halfAccent: [[32, 56.7]],
    clear: [[26.3, 22]],
  },
  devicesStatusMicrophoneDisabled: {
    ...crossed,
    half: [
      [32, 56.7],
      [32, 50],
      [42, 15],
    ],
  },
  devicesStatusMistlevelMistLow: {
    full: [
      [39.33, 50],
      [22, 52],
    ],
    half: [[30.5, 40]],
    clear: [
      [45.33, 41],
      [30.5, 15],
    ],
  },
  devicesStatusMistlevelMistMedium: {
    full: [
      [39.33, 40],
      [22, 50],
    ],
    half: [
      [30.67, 40],
      [21, 7],
    ],
    clear: [[45.33, 27]],
  },
  devicesStatusMistlevelMistHigh: {
    full: [
      [37.33, 40],
      [24, 50],
    ],
    half: [
      [30.67, 40],
      [45, 55],
      [18, 57],
    ],
    clear: [[43.33, 27]],
  },
  devicesStatusMistlevelMistDisabled: {
    ...crossed,
    half: [
      [22, 50],
      [30.67, 50],
      [39.33, 55],
    ],
  },
  devicesStatusMusicSyncTypeEnergy: {
    full: [
      [12, 12],
      [4.5, 4.5],
      [19.5, 19.5],
    ],
    half: [
      [8.5, 8.5],
      [12, 6],
      [18, 12],
    ],
    clear: [[12, 9]],
  },
  devicesStatusMusicSyncTypeRhythm: {
    full: [
      [8, 4.5],
      [16, 19.5],
    ],
    half: [
      [4, 12],
      [12, 12],
      [20, 12],
    ],
    clear: [
      [12, 5],
      [6, 12],
    ],
  },
  devicesStatusMusicSyncTypeRoll: {
    full: [
      [12, 4],
      [4, 12],
      [12, 15.25],
    ],
    half: [
      [17.66, 17.66],
      [9.2, 10.4],
    ],
    clear: [[12, 12]],
  },
  devicesStatusMusicSyncTypeSpectrum: {
    full: [
      [12, 12],
      [16, 16],
      [8, 8],
    ],
    half: [
      [4, 4],
      [20, 20],
    ],
    clear: [[14, 14]],
  },
  devicesStatusMusicSync: {
    full: [[8.25, 12]],
    half: [
      [14.75, 15],
      [18.25, 12],
      [21.25, 15],
    ],
    clear: [
      [6, 19.5],
      [16.5, 15],
    ],
  },

  devicesStatusPetAppliancesPetCamOff: {
    full: [
      [10, 30],
      [32, 7.3],
    ],
    half: [
      [32, 18.67],
      [32, 42],
      [32, 56.7],
    ],
    clear: [
      [32, 36],
      [32, 49],
    ],
  },
  devicesStatusPetAppliancesPetCamOn: {
    full: [[12, 30]],
    half: [
      [32, 18.67],
      [32, 35],
      [28, 52],
    ],
    clear: [
      [32, 48],
      [32, 38.6],
    ],
  },
  devicesStatusPetAppliancesPetCamDisabled: {
    ...crossed,
    half: [
      [10, 40],
      [54, 30],
      [20, 56.7],
    ],
  },
  devicesStatusPetAppliancesPetFeederOff: {
    full: [
      [10, 30],
      [32, 7.3],
    ],
    half: [
      [32, 15.3],
      [32, 19.5],
      [32, 42],
    ],
    clear: [
      [32, 30],
      [32, 49],
    ],
  },
  devicesStatusPetAppliancesPetFeederOn: {
    full: [
      [12, 30],
      [32, 10],
    ],
    half: [
      [32, 35],
      [28, 52],
    ],
    clear: [
      [32, 15.3],
      [32, 48],
      [32, 38.6],
    ],
  },
  devicesStatusPetAppliancesPetFeederDisabled: {
    ...crossed,
    half: [
      [10, 40],
      [54, 30],
      [43, 15.3],
    ],
  },
  devicesStatusPetAppliancesPetFountainOff: {
    full: [[32, 7.3]],
    half: [
      [32, 27],
      [32, 44.7],
      [32, 56.7],
    ],
    clear: [
      [32, 50],
      [32, 38],
    ],
  },
  devicesStatusPetAppliancesPetFountainOn: {
    full: [
      [12, 20],
      [32, 9],
      [25.33, 22.3],
    ],
    half: [
      [32, 36],
      [32, 50],
      [25.33, 16],
    ],
    clear: [[28.7, 39]],
  },
  devicesStatusPetAppliancesPetFountainDisabled: {
    ...crossed,
    half: [
      [32, 56.7],
      [32, 7.3],
    ],
  },
};
