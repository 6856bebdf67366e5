import { Path } from "react-native-svg";
import { hsv2FullColorSchema } from "@/core/colors";
import { radiansToDeg } from "@/core/geometry";
import { type SectorShape, sectorPath } from "./sectorPath";

export interface SectorProps extends SectorShape {
  /** Instead of the hue that lies at the start angle. */
  overrideColor?: string;
  /** Fills the piece alone; its outline keeps the colour. */
  fill?: string;
}

/** One piece of a ring, inside a drawing. */
export function Sector({ overrideColor, fill, ...shape }: SectorProps) {
  const color = overrideColor ?? hsv2FullColorSchema(Math.abs(radiansToDeg(shape.startAngle))).hex;
  return <Path d={sectorPath(shape)} fill={fill ?? color} stroke={color} />;
}
