/*
 * Lists, for a set of icons, which points of the drawing must show a tone and which must stay
 * empty. An entry groups its points by tone, and a tone may be a strength of the main colour, the
 * second colour or a fixed hex colour. Points are x then y in the icon's own grid units, so the
 * numbers cannot be compared between icons with different grids. Drawings that appear under two
 * names share one constant, which keeps both names held to the same points. The module has no
 * logic, and its entries are merged with those of its sibling modules before the tests run.
 */
import type { Probes } from "./probe";

/**
 * Shared by `fineTuning` and `scene`. The rows at y 5, 12 and 19 each pair a full point with a
 * clear one: full at x 16 and clear at 8, then full at 5 and clear at 16, then full at 18 and
 * clear at 10. A picture mirrored about x = 12 would swap the first pair and fail. `as const`
 * keeps each pair a two-number tuple; without it the pairs widen to `number[]`, which `Probes`
 * does not accept.
 */
const sliders = {
  full: [
    [16, 5],
    [8, 2.75],
    [5, 12],
    [18, 19],
  ],
  clear: [
    [8, 5],
    [16, 12],
    [10, 19],
  ],
} as const;
/**
 * Works as the counterpart of `lockUnlockUnlocked`. Here (12, 16) must be full and (8, 16) clear,
 * while the unlocked entry demands exactly the reverse at those two points, so neither drawing can
 * pass for the other. Keep the two entries in step: if one of these points moves in one entry
 * only, that direct contrast is lost, although both icons may still pass.
 */
const padlock = {
  full: [
    [12, 16],
    [5.75, 16],
    [12, 2.75],
  ],
  clear: [[8, 16]],
} as const;
/**
 * Shared by `lockUnlockMiniLock` and `minilock`. All three points lie on the line x = 12, so
 * reading downwards gives full at 5.75, clear at 8.5 and full at 15. The clear point in the middle
 * proves that there is a gap between the two parts; a shape filled from top to bottom would
 * satisfy both full points and fail only there.
 */
const smallPadlock = {
  full: [
    [12, 15],
    [12, 5.75],
  ],
  clear: [[12, 8.5]],
} as const;
/**
 * Shared by `devices` and `devicesIcon`, so a change here affects what is demanded of both. Down
 * the line x = 12 the tones alternate: full at 2.75, clear at 4.75 and full at 6.75. A solid disc
 * fails at 4.75, and a drawing with nothing inside its outline fails at 6.75. The points (13, 11)
 * and (10, 13) lie on opposite sides of the centre and want opposite tones, which pins down the
 * asymmetry of the inner part.
 */
const cameraLens = {
  full: [
    [12, 2.75],
    [12, 6.75],
    [13, 11],
  ],
  clear: [
    [12, 4.75],
    [10, 13],
  ],
} as const;
/**
 * The two lower full points mirror each other about x = 12, since 3.75 and 20.25 are both 8.25
 * away from it, so a drawing that lacks one side fails. The clear points at (12, 7.5) and (12, 18)
 * demand that both the upper and the lower part are hollow; with the full points alone, a filled
 * silhouette would pass as well.
 */
const person = {
  full: [
    [12, 2.75],
    [3.75, 21],
    [20.25, 21],
  ],
  clear: [
    [12, 7.5],
    [12, 18],
  ],
} as const;
/**
 * Shared by `sendHelpResting` and `sendHelpRequestInitiated`. The point (12, 9) must be full here
 * but clear in `sendHelpCanceled`, although both want (12, 12) full, so that one point separates
 * the two states. The clear point (9, 9) has no full partner at (15, 9), so only the left side is
 * checked for emptiness at that height.
 */
const helpShield = {
  full: [
    [12, 12],
    [12, 9],
    [15, 12],
    [12, 21.2],
  ],
  clear: [[9, 9]],
} as const;

/**
 * Related icons are told apart by the same or mirrored points. The three wifi strengths all probe
 * (12, 16), (12, 12) and (12, 8), and a weaker signal turns them from full to half, starting with
 * the one at y 8. `rotationCounterClockwise` takes the points of `rotationClockwise` at 24 - x:
 * 20.25 becomes 3.75 and 6.8 becomes 17.2. The bands use long, flat grids, and where their colour
 * changes, points stand on either side of the change, as 200 and 210 do in `blinkingBand`. The
 * annotation gives the pairs written in place their tuple type, so they need no `as const`.
 */
export const general: Probes = {
  edit: {
    full: [
      [16, 21],
      [15.1, 12.3],
    ],
    clear: [[13.4, 10.6]],
  },
  settings: {
    full: [[15.25, 12]],
    clear: [
      [12, 12],
      [17.2, 12],
      [2.5, 2.5],
    ],
  },
  loading: {
    full: [
      [12, 21.25],
      [12, 2.75],
      [20.25, 5],
      [3.75, 19],
    ],
    clear: [[12, 12]],
  },
  power: {
    full: [
      [12, 7],
      [3.75, 12],
    ],
    clear: [
      [12, 16],
      [10, 4],
    ],
  },
  checkmark: {
    full: [
      [15, 10.8],
      [5.5, 14.8],
    ],
    clear: [[12, 8]],
  },
  filterStandard: {
    full: [
      [12, 6.75],
      [12, 11.75],
      [12, 16.75],
    ],
    clear: [
      [12, 9],
      [4.5, 11.75],
    ],
  },
  filterBadge: {
    accent: [[16, 8]],
    full: [
      [5, 6.75],
      [12, 16.75],
    ],
    clear: [[8.65, 6.75]],
  },
  filterNumberedBadge: { accent: [[16, 2.5]], "#ffffff": [[18.7, 8]], full: [[12, 16.75]] },
  sdcard: {
    full: [
      [10.75, 7.5],
      [13.75, 7.5],
      [16.75, 7.5],
      [3.75, 15],
    ],
    clear: [
      [5, 4],
      [12, 15],
    ],
  },
  reset: {
    full: [
      [21.75, 12],
      [3, 5.5],
    ],
    clear: [[12, 12]],
  },
  fineTuning: sliders,
  rotationClockwise: {
    full: [
      [12, 21.25],
      [20.25, 13],
      [6.8, 4.8],
    ],
    clear: [[12, 13]],
  },
  rotationCounterClockwise: {
    full: [
      [12, 21.25],
      [3.75, 13],
      [17.2, 4.8],
    ],
    clear: [[12, 13]],
  },
  replace: {
    full: [
      [10, 7],
      [21, 7],
      [14, 17],
      [3, 17],
    ],
    clear: [
      [12, 12],
      [2.5, 7],
      [21.5, 17],
    ],
  },
  history: {
    full: [
      [12, 9],
      [9, 13],
      [3.75, 6],
      [21.25, 12],
    ],
    clear: [[8, 9]],
  },
  shopFill: {
    full: [
      [12, 15],
      [12, 2.75],
    ],
    clear: [
      [7.9, 12],
      [16.1, 12],
      [12, 5.5],
    ],
  },
  shopStandard: {
    full: [
      [7.9, 12],
      [16.1, 12],
      [12, 2.75],
    ],
    clear: [[12, 15]],
  },
  date: {
    full: [
      [7, 13],
      [12, 17],
      [17, 13],
      [12, 9.25],
    ],
    clear: [
      [9.5, 13],
      [12, 6.5],
    ],
  },
  wifiStrongSignal: {
    full: [
      [12, 16],
      [12, 12],
      [12, 8],
    ],
    clear: [
      [12, 14],
      [12, 10],
    ],
  },
  wifiMediumSignal: {
    full: [
      [12, 16],
      [12, 12],
    ],
    half: [[12, 8]],
  },
  wifiWeakSignal: {
    full: [[12, 16]],
    half: [
      [12, 12],
      [12, 8],
    ],
  },
  wifiError: {
    full: [
      [18, 11],
      [18, 16],
    ],
    half: [
      [12, 16],
      [12, 12],
      [12, 8],
    ],
    clear: [[16.5, 11]],
  },
  doNotDisturb: {
    full: [
      [16, 16],
      [5.75, 12],
      [5, 16.75],
    ],
    clear: [
      [16, 13.5],
      [12, 9],
      [9.4, 16.75],
    ],
  },
  liveFeed: {
    full: [
      [12, 8.25],
      [12.75, 11.25],
      [2.9, 12],
    ],
    clear: [
      [12, 14],
      [5.8, 12],
    ],
  },

  email: {
    full: [
      [12, 4.75],
      [12, 19.25],
      [12, 13.7],
    ],
    clear: [
      [12, 9],
      [12, 17],
    ],
  },
  phone: {
    full: [[5, 2.75]],
    clear: [
      [5.5, 6],
      [17, 6],
      [5, 19],
    ],
  },
  profileChange: {
    full: [
      [11, 2.75],
      [6.25, 7.5],
      [21.2, 16],
      [13.8, 19],
    ],
    clear: [[11, 7.5]],
  },
  profile: person,
  chat: {
    full: [
      [6.5, 8.5],
      [10.5, 8.5],
      [14.5, 8.5],
      [10, 2.75],
    ],
    clear: [
      [8.5, 8.5],
      [12.5, 5],
    ],
  },
  custom: {
    full: [
      [10, 6.75],
      [10, 10.75],
      [8, 14.75],
      [2.75, 12],
      [17.25, 6],
    ],
    clear: [[10, 9]],
  },
  detections: {
    full: [
      [12, 16],
      [12, 9],
      [6.75, 16],
      [2.75, 5.5],
      [21.25, 5.5],
    ],
    clear: [
      [12, 5.5],
      [9, 16],
    ],
  },
  devices: cameraLens,
  homeRegular: {
    full: [
      [12, 2.9],
      [4.75, 16],
      [12, 14.75],
    ],
    clear: [
      [12, 18],
      [7, 17],
    ],
  },
  homeActive: {
    full: [
      [12, 2.9],
      [7, 17],
      [12, 10],
    ],
    clear: [[12, 18]],
  },
  homePrioritized: {
    accent: [[18, 6]],
    full: [
      [4.75, 16],
      [19.25, 16],
    ],
    clear: [
      [7, 17],
      [16, 11],
    ],
  },
  deviceGroup: {
    full: [
      [12, 3.25],
      [12, 15.25],
    ],
    clear: [
      [5.5, 7],
      [18.5, 7],
      [12, 18],
    ],
  },

  linkOut: {
    full: [
      [4.75, 13],
      [16, 8],
      [21 - 0.75, 6],
    ],
    clear: [
      [8, 10],
      [14, 6.75],
    ],
  },
  expand: {
    full: [
      [5.75, 9],
      [9, 5.75],
      [18.25, 15],
      [15, 18.25],
    ],
    clear: [[12, 12]],
  },
  minimize: {
    full: [
      [10.25, 7],
      [7, 10.25],
      [13.75, 17],
      [17, 13.75],
    ],
    clear: [
      [12, 12],
      [6, 6],
    ],
  },
  subtract: {
    full: [
      [12, 12],
      [5, 12],
    ],
    clear: [[12, 9]],
  },
  undefinedOverflow: {
    full: [
      [7, 12],
      [12, 12],
      [17, 12],
      [12, 2.75],
    ],
    clear: [[9.5, 12]],
  },
  list: {
    full: [
      [15, 5.5],
      [15, 12],
      [15, 18.5],
      [2.75, 12],
    ],
    clear: [[4.5, 12]],
  },
  qrCode: {
    full: [
      [2.75, 5],
      [21.25, 19],
      [15, 7.5],
    ],
    clear: [
      [16.5, 7.5],
      [7.5, 16.5],
      [16.5, 16.5],
    ],
  },
  guidance: {
    full: [
      [6.75, 12],
      [12.25, 17.3],
      [16.5, 4],
    ],
    clear: [[9, 18]],
  },
  shoppingBasket: {
    full: [
      [12, 8.75],
      [8, 12],
      [16, 12],
      [12, 2.75],
    ],
    clear: [
      [12, 12],
      [12, 6],
    ],
  },
  people: {
    full: [
      [9.5, 4.75],
      [2.8, 20],
      [18.25, 7.5],
    ],
    clear: [[9.5, 8.5]],
  },
  scene: sliders,
  imageFile: {
    full: [
      [12, 15.75],
      [17.5, 6.5],
      [2.75, 12],
    ],
    clear: [
      [12, 18.5],
      [5, 5],
    ],
  },
  videoFile: {
    full: [
      [12, 3.75],
      [12, 7.75],
      [12, 15.75],
    ],
    clear: [
      [12, 12],
      [12, 5.75],
      [12, 18],
    ],
  },
  locationRegular: {
    full: [
      [12, 2.75],
      [5.75, 9],
      [12, 21],
      [12, 7.25],
    ],
    clear: [
      [12, 9.5],
      [12, 15],
    ],
  },
  locationArriveAt: {
    full: [
      [5, 11],
      [15, 2.75],
      [21.25, 9],
    ],
    clear: [
      [15, 15],
      [15, 9.5],
    ],
  },
  locationDepartFrom: {
    full: [
      [14, 11],
      [9, 2.75],
      [2.75, 9],
    ],
    clear: [
      [9, 15],
      [9, 9.5],
    ],
  },
  lockUnlockLocked: padlock,
  lockUnlockUnlocked: {
    full: [
      [8, 16],
      [12.5, 2.75],
    ],
    clear: [[12, 16]],
  },
  lockUnlockMiniLock: smallPadlock,
  notificationRegular: {
    full: [
      [19, 5],
      [11, 8],
      [11, 11],
      [11, 14],
      [3.75, 12],
    ],
    clear: [[20.25, 8.7]],
  },
  notificationNew: {
    "#ff640a": [[19, 5]],
    full: [
      [11, 8],
      [3.75, 12],
    ],
  },
  sendHelpResting: helpShield,
  sendHelpActive: {
    full: [
      [12, 10],
      [12, 15],
      [12, 21.2],
    ],
    clear: [
      [12, 13.5],
      [9, 12],
    ],
  },
  sendHelpCanceled: {
    full: [
      [12, 12],
      [10, 10],
      [14, 10],
    ],
    clear: [[12, 9]],
  },
  sendHelpResolved: {
    full: [
      [11.8, 14.6],
      [14.5, 12.2],
    ],
    clear: [[12, 10]],
  },
  temperature: {
    full: [
      [8.5, 10.75],
      [16, 4],
      [15, 8],
      [16, 12],
    ],
    clear: [
      [8.5, 7],
      [8.5, 17.5],
    ],
  },
  humidity: {
    full: [
      [8.5, 10.75],
      [17, 13.3],
    ],
    clear: [
      [8.5, 7],
      [17, 11],
    ],
  },
  weather: {
    full: [
      [12, 19.25],
      [15, 4.75],
    ],
    clear: [[12, 15]],
  },
  signIn: {
    full: [
      [6, 12],
      [21.25, 12],
    ],
    clear: [[18, 12]],
  },
  signOut: {
    full: [
      [14, 12],
      [2.75, 12],
    ],
    clear: [[6, 12]],
  },
  thenArrow: {
    full: [
      [10, 12],
      [18, 12],
    ],
    clear: [[12, 9]],
  },
  untilArrow: {
    full: [
      [10, 12],
      [18.25, 12],
      [18.25, 8],
    ],
    clear: [[16.3, 12]],
  },

  policeBadge: {
    full: [
      [9, 5.75],
      [9, 12],
    ],
    clear: [[9, 7.2]],
  },
  fireBadge: {
    full: [
      [9, 12],
      [9, 19.2],
    ],
    clear: [[3.5, 10]],
  },
  medicalBadge: {
    full: [
      [10, 12],
      [10, 4.75],
      [0.75, 10],
    ],
    clear: [
      [22, 22],
      [5, 8],
    ],
  },
  sendHelpRequestInitiated: helpShield,
  minilock: smallPadlock,
  devicesIcon: cameraLens,
  alertTriangle: {
    full: [
      [10, 9],
      [10, 14],
      [10, 17.2],
    ],
    clear: [
      [10, 4.5],
      [10, 12.5],
    ],
  },
  cctv: {
    full: [
      [23, 45],
      [10, 53.2],
    ],
    clear: [[32, 28]],
  },
  errorBadge: {
    "#e65232": [[15, 40]],
    "#bf2e0e": [[43.5, 84]],
    "#ffffff": [
      [43.6, 30],
      [43.6, 56],
    ],
  },
  googleLogo: {
    "#4285f4": [[18, 12]],
    "#34a853": [[12, 20.8]],
    "#fbbc05": [[3.2, 12]],
    "#ea4335": [[12, 3.2]],
    clear: [[8, 12]],
  },
  appleLogo: {
    full: [
      [110, 180],
      [155, 30],
    ],
    clear: [[250, 110]],
  },

  musicBand: { "#f3c01d": [[0, 1]], "#fbc410": [[649.5, 1]] },
  nightBand: { "#0822bd": [[20, 1]], "#808080": [[640, 1]] },
  rainbowBand: { "#00e0ff": [[20, 1]], "#00ff75": [[640, 1]] },
  readingBand: {
    "#ffeeb8": [
      [20, 1],
      [640, 1],
    ],
  },
  cocktailBand: { "#cd22ff": [[20, 1]], "#ff2d3b": [[640, 1]] },
  leisureBand: { "#f7bd35": [[20, 1]], "#fb4422": [[640, 1]] },
  softBand: {
    "#ffa742": [
      [20, 1],
      [640, 1],
    ],
  },
  blinkingBand: {
    "#fc1d1d": [
      [10, 1],
      [200, 1],
    ],
    "#18e120": [
      [210, 1],
      [400, 1],
    ],
    "#7f97ed": [
      [410, 1],
      [640, 1],
    ],
  },
  raveBand: {
    "#e42418": [
      [20, 1],
      [640, 1],
    ],
  },
  natureBand: {
    "#5ace58": [
      [20, 1],
      [320, 1],
    ],
    "#bff28c": [
      [330, 1],
      [640, 1],
    ],
  },
  whiteBand: {
    "#ededed": [
      [20, 1],
      [640, 1],
    ],
  },
};
