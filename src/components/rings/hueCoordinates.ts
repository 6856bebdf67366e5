import { type ColorRecord, hexToHsl, hsv2FullColorSchema } from "@/core/colors";
import { cartesian2Polar, degToRads, type Point, polar2Canvas, radiansToDeg } from "@/core/geometry";

/** Of the band of hues, in a canvas whose centre is the same on both axes. */
export interface HueBand {
  center: number;
  innerRadius: number;
  outerRadius: number;
}

export interface PlacedColor extends Point {
  colors: ColorRecord;
}

/**
 * The colour in a direction, clockwise from three o'clock in radians, at a distance from the centre. Inside the band's
 * inner edge everything is white.
 */
export function placeColor(theta: number, radius: number, band: HueBand): PlacedColor {
  const degrees = radiansToDeg(theta);
  const saturation = ((radius - band.innerRadius) / (band.outerRadius - band.innerRadius)) * 100;
  return {
    ...polar2Canvas({ theta: -theta, radius }, { x: band.center, y: band.center }),
    colors: hsv2FullColorSchema(degrees < 0 ? degrees + 360 : degrees, saturation),
  };
}

export const readTouch = ({ x, y }: Point, { center }: HueBand) =>
  cartesian2Polar({ x: x - center, y: y - center });

/** Where a colour lies. Its brightness plays no part. */
export function findColor(hex: string, band: HueBand): PlacedColor {
  const [hue, saturation] = hexToHsl(hex);
  const radius = band.innerRadius + (saturation / 100) * (band.outerRadius - band.innerRadius);
  return {
    ...polar2Canvas({ theta: degToRads(360 - hue), radius }, { x: band.center, y: band.center }),
    colors: hsv2FullColorSchema(hue, saturation),
  };
}
