import type { DeviceRecord } from "../state";

type Shape = [colour: string, path: string];

/**
 * Coordinates count from the top left corner of a frame 320 wide and 180 high; what lies outside
 * is cut off.
 */
interface Scene {
  /** Colours of the far background from top to bottom. */
  light: [top: string, bottom: string];
  /**
   * Painted in this order, so later shapes cover earlier ones: the ground comes first, small
   * details last.
   */
  shapes: Shape[];
}

const room: Scene = {
  light: ["#EBD9C2", "#DCC3A4"],
  shapes: [
    ["#B98F68", "M0 138h320v42H0z"],
    ["#CFA47A", "M40 150l190-4 60 34H0z"],
    ["#F7FAFC", "M196 22h84v66h-84z"],
    ["#A9CFE3", "M201 27h35v56h-35zM241 27h34v56h-34z"],
    ["#5F7F72", "M34 104q0-12 12-12h98q12 0 12 12v10h10q8 0 8 8v26H16v-26q0-8 8-8h10z"],
    ["#7A9A8C", "M36 114h58v18H36zM98 114h58v18H98z"],
    ["#E0A458", "M110 96h26v18h-26z"],
    ["#4A3B32", "M286 96h4v46h-4z"],
    ["#F2C879", "M274 70h28l8 28h-44z"],
  ],
};

const nursery: Scene = {
  light: ["#D9E4EE", "#C4D3E2"],
  shapes: [
    ["#C9B49A", "M0 140h320v40H0z"],
    ["#F6E7B4", "M262 44a20 20 0 1 0 14 34 24 24 0 0 1-14-34z"],
    ["#F4F1EC", "M70 96h150v10H70zM70 136h150v10H70zM70 84h8v74h-8zM212 84h8v74h-8z"],
    ["#E7C7CF", "M80 116q40-14 86 0t46 2v18H80z"],
    [
      "#F4F1EC",
      "M92 104h5v34h-5zM112 104h5v34h-5zM132 104h5v34h-5zM152 104h5v34h-5zM172 104h5v34h-5zM192 104h5v34h-5z",
    ],
  ],
};

const garden: Scene = {
  light: ["#A8CBE6", "#E3EDF2"],
  shapes: [
    ["#8FB07C", "M0 96q80-26 170-8t150-6v98H0z"],
    ["#6F9760", "M0 128q120-20 320 0v52H0z"],
    ["#E6D7C3", "M34 78h88v52H34z"],
    ["#9C5B45", "M24 80l54-36 54 36z"],
    ["#F5E3A3", "M48 92h18v18H48zM90 92h18v18H90z"],
    ["#7A5A41", "M222 104h9v34h-9zM279 100h7v28h-7z"],
    ["#4E7D4F", "M226 38q30 22 22 50-8 20-22 20t-22-20q-8-28 22-50z"],
    ["#5F8F5B", "M282 56q22 16 16 36-6 14-16 14t-16-14q-6-20 16-36z"],
  ],
};

const driveway: Scene = {
  light: ["#59636E", "#8A949E"],
  shapes: [
    ["#6C757E", "M0 104h320v76H0z"],
    ["#9AA3AB", "M110 104h96l90 76H40z"],
    ["#4A535C", "M14 40h100v66H14z"],
    ["#7D868F", "M26 60h76v46H26zM26 72h76v2H26zM26 86h76v2H26z"],
    ["#2F373F", "M150 132q2-22 26-24l12-18q4-6 14-6h40q10 0 15 7l12 17q21 2 21 24v10H150z"],
    ["#B9C2CA", "M192 106l8-14h18v14zM224 106V92h18l9 14z"],
    ["#1D2329", "M166 142a13 13 0 0 0 26 0 13 13 0 0 0-26 0zM246 142a13 13 0 0 0 26 0 13 13 0 0 0-26 0z"],
    ["#F4F7FA", "M283 122h8v7h-8z"],
  ],
};

const lake: Scene = {
  light: ["#F1C9A5", "#F7E6CF"],
  shapes: [
    ["#8B93A8", "M0 88l54-34 46 24 60-40 62 42 42-20 56 30v20H0z"],
    ["#86A8BC", "M0 100h320v80H0z"],
    ["#A9C4D1", "M40 116h70v3H40zM180 126h90v3h-90zM90 140h60v3H90z"],
    ["#7B5D48", "M196 180l24-50h30l40 50z"],
    ["#5F4636", "M214 124h6v22h-6zM250 124h6v26h-6z"],
  ],
};

const INDOORS = new Set(["camera", "pet_camera"]);

/**
 * The order of the checks decides: a "camera" of model "HR-CH-1" gets the lake, though its type is
 * in INDOORS. A type that no check knows ends up in the garden.
 */
function sceneOf({ device_type, model }: DeviceRecord): Scene {
  if (device_type === "babymonitor_camera") return nursery;
  if (device_type === "floodlight") return driveway;
  if (model === "HR-CH-1") return lake;
  return INDOORS.has(device_type) ? room : garden;
}

/** A small drawing of what a camera would see. */
export function thumbnail(device: DeviceRecord): string {
  const { light, shapes } = sceneOf(device);
  // A gradient runs from left to right by default; `x2="0" y2="1"` turns it to run from top to
  // bottom, as `light` is ordered.
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" preserveAspectRatio="xMidYMid slice">' +
    `<linearGradient id="l" x2="0" y2="1"><stop stop-color="${light[0]}"/><stop offset="1" stop-color="${light[1]}"/></linearGradient>` +
    '<path fill="url(#l)" d="M0 0h320v180H0z"/>' +
    `${shapes.map(([colour, path]) => `<path fill="${colour}" d="${path}"/>`).join("")}</svg>`;
  // Without the encoding, the first "#" of a colour would begin the URL's fragment and cut the
  // drawing off.
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}
