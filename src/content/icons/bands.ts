import { type IconGenerator, svg } from "./kit/compile";

/** Strips of colour that stand for a light's scene. They are two units high on a grid 650 wide. */

const WIDTH = 650;
/** Far more than shows: where the strip is narrower than its grid, the whole picture shrinks. */
const HEIGHT = 40;

type Stop = readonly [offset: number, color: string];

const band =
  (...content: string[]): IconGenerator =>
  ({ width = 500, height = 2 }) =>
    svg({ width, height }, { viewBox: `0 0 ${WIDTH} 2`, fill: "none" }, content.join(""));

/** A strip from one sixteenth of the width to another. */
const strip = (fill: string, from = 0, to = 16) =>
  `<rect x="${(from * WIDTH) / 16}" y="0" width="${((to - from) * WIDTH) / 16}" height="${HEIGHT}" fill="${fill}"/>`;

const blend = (id: string, ...stops: readonly Stop[]) => {
  const points = stops.map(([offset, color]) => `<stop offset="${offset}" stop-color="${color}"/>`).join("");
  return `<defs><linearGradient id="${id}" x1="0" y1="0" x2="${WIDTH}" y2="0" gradientUnits="userSpaceOnUse">${points}</linearGradient></defs>${strip(`url(#${id})`)}`;
};

export const bands = {
  musicBand: band(blend("musicColors", [0, "#F3C01D"], [0.5, "#FFEEB8"], [1, "#FBC410"])),
  nightBand: band(
    blend(
      "nightColors",
      [0.0889649, "#0822BD"],
      [0.270833, "#1A4BA8"],
      [0.5, "white"],
      [0.703125, "#3996FF"],
      [0.864583, "#808080"],
    ),
  ),
  rainbowBand: band(
    blend(
      "rainbowColors",
      [0.0889649, "#00E0FF"],
      [0.249759, "#0047FF"],
      [0.418979, "#FF00E5"],
      [0.597703, "#FF0000"],
      [0.75202, "#FFE600"],
      [0.909595, "#00FF75"],
    ),
  ),
  readingBand: band(strip("#FFEEB8")),
  cocktailBand: band(blend("cocktailColors", [0.0889649, "#CD22FF"], [0.909595, "#FF2D3B"])),
  leisureBand: band(
    blend(
      "leisureColors",
      [0.0889649, "#F7BD35"],
      [0.385417, "#FB4422"],
      [0.671875, "#F7BD35"],
      [0.911458, "#FB4422"],
    ),
  ),
  softBand: band(strip("#FFA742")),
  blinkingBand: band(strip("#FC1D1D", 0, 5), strip("#18E120", 5, 10), strip("#7F97ED", 10)),
  raveBand: band(strip("#E42418")),
  natureBand: band(strip("#5ACE58", 0, 8), strip("#BFF28C", 8)),
  whiteBand: band(strip("#EDEDED")),
};
