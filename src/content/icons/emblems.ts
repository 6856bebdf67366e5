/*
 * Generates SVG text directly for four pictures, where other icons describe layers and leave the
 * rest to the kit. Each generator receives the requested size and look, takes out what it handles
 * itself, and hands the size to svg together with a viewBox that matches its coordinates.
 */
import { attribute, type IconGenerator, markup, svg } from "./kit/compile";
import { rotate, type Shape, stroke } from "./kit/shapes";

/**
 * Turned about (28.7, 27.8), the middle of the rectangle. The lower edge is left open between x =
 * 21.6 and 33; after the turn this gap lies at about 18 to 28, and the post at x = 22.97 passes
 * through it.
 */
const cctvHousing = (): Shape =>
  rotate(
    stroke(
      "M21.6 36.2H10.8A2 2 0 0 1 8.8 34.2V21.4A2 2 0 0 1 10.8 19.4H46.6A2 2 0 0 1 48.6 21.4V34.2A2 2 0 0 1 46.6 36.2H33",
      3.94,
      "flat",
    ),
    30,
    [28.7, 27.8],
  );

const cctvPost = (): Shape => stroke("M22.97 24.28V51.2A1.96 1.96 0 0 1 21 53.16H5.25", 3.94, "flat");

const cctv: IconGenerator = ({ color, opacity, ...size }) => {
  // The post carries the opacity a second time: it stands behind the housing.
  const strength = opacity ?? 1;
  // The housing gets no opacity of its own, since the group around both already applies it. With
  // 0.5 the housing shows at 0.5 and the post at 0.5 times 0.5, which is 0.25. Without a given
  // opacity both are 1, and a given 0 is kept.
  const content =
    markup([cctvHousing()], { fill: color }) + markup([cctvPost()], { fill: color, opacity: strength });
  return svg(size, { viewBox: "0 0 63 63", fill: "none" }, `<g opacity="${strength}">${content}</g>`);
};

/** Lightens the top of a picture, so that text on it can be read. */
const liveviewTileOverlay: IconGenerator = ({ width = "100%", height = "100%" }) =>
  svg(
    { width, height },
    { viewBox: "0 0 100 100", preserveAspectRatio: "none", fill: "none" },
    '<defs><linearGradient id="liveviewTileFade" x1="0%" y1="0%" x2="0%" y2="100%" gradientUnits="userSpaceOnUse"><stop offset="0" stop-color="white" stop-opacity="0.75"/><stop offset="0.734003" stop-color="white" stop-opacity="0.20"/><stop offset="1" stop-color="white" stop-opacity="0"/></linearGradient></defs><rect width="100%" height="100%" rx="2" fill="url(#liveviewTileFade)"/>',
  );

/**
 * The four fills are part of the mark, so a colour from the caller does not change them.
 */
const googleLogo: IconGenerator = (size) =>
  svg(
    size,
    { viewBox: "0 0 24 24" },
    [
      [
        "#4285F4",
        "M22.56 12.25c0-.78-.07-1.53-.2-2.25H12v4.26h5.92c-.26 1.37-1.04 2.53-2.21 3.31v2.77h3.57c2.08-1.92 3.28-4.74 3.28-8.09z",
      ],
      [
        "#34A853",
        "M12 23c2.97 0 5.46-.98 7.28-2.66l-3.57-2.77c-.98.66-2.23 1.06-3.71 1.06-2.86 0-5.29-1.93-6.16-4.53H2.18v2.84C3.99 20.53 7.7 23 12 23z",
      ],
      [
        "#FBBC05",
        "M5.84 14.09c-.22-.66-.35-1.36-.35-2.09s.13-1.43.35-2.09V7.07H2.18C1.43 8.55 1 10.22 1 12s.43 3.45 1.18 4.93l3.66-2.84z",
      ],
      [
        "#EA4335",
        "M12 5.38c1.62 0 3.06.56 4.21 1.64l3.15-3.15C17.45 2.09 14.97 1 12 1 7.7 1 3.99 3.47 2.18 7.07l3.66 2.84c.87-2.6 3.3-4.53 6.16-4.53z",
      ],
    ]
      .map(([fill, outline]) => `<path d="${outline}" fill="${fill}"/>`)
      .join(""),
  );

/**
 * Drawn for a box of 256 by 315 and so tied to the viewBox below. It holds two outlines in one
 * path, which therefore share one fill.
 */
const APPLE_MARK =
  "M213.8 167.03c.45 47.58 41.74 63.41 42.2 63.62-.35 1.11-6.6 22.56-21.76 44.71-13.1 19.16-26.7 38.24-48.13 38.63-21.05.39-27.82-12.48-51.89-12.48-24.06 0-31.58 12.09-51.5 12.87-20.69.79-36.44-20.71-49.65-39.79-27-39.03-47.63-110.3-19.92-158.4 13.76-23.9 38.35-39.02 65.05-39.41 20.31-.39 39.48 13.66 51.89 13.66 12.41 0 35.7-16.89 60.19-14.41 10.25.43 39.02 4.14 57.5 31.18-1.49.93-34.33 20.05-33.98 59.82M174.24 50.2c10.98-13.29 18.37-31.79 16.35-50.2-15.83.64-34.96 10.55-46.31 23.83-10.17 11.76-19.08 30.59-16.68 48.63 17.64 1.37 35.66-8.96 46.64-22.26";

/**
 * The colour is taken out of the size and goes through attribute, because it is placed into the
 * markup text by hand here.
 */
const appleLogo: IconGenerator = ({ color, ...size }) =>
  svg(
    size,
    { viewBox: "0 0 256 315", preserveAspectRatio: "xMidYMid" },
    `<path d="${APPLE_MARK}" fill="${attribute(color)}"/>`,
  );

/** Icons whose markup follows rules of its own. */
export const emblems = { cctv, liveviewTileOverlay, googleLogo, appleLogo };
