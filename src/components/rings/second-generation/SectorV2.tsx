import { Path } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { degToRads } from "@/core/geometry";
import { sectorPath } from "../sectorPath";
import { useRingGeometry } from "./SvgContainer";

interface SectorAngles {
  /** In degrees from where the ring starts. */
  startAngle: number;
  endAngle: number;
  isCounterclockwise?: boolean;
  /** Where the ring starts, counter-clockwise from three o'clock. */
  initialOrientationAngle?: number;
}

export interface SectorV2Props extends SectorAngles {
  fill?: string;
  /** What stays free at each end. */
  gap?: number;
  /** Marks it with a rim. */
  isSelected?: boolean;
}

/** The ends of a sector, counter-clockwise from three o'clock. */
export function regularAngles(sector: SectorAngles): {
  deltaAngle: number;
  _startAngle: number;
  _endAngle: number;
} {
  const { startAngle, endAngle, isCounterclockwise = true, initialOrientationAngle = 0 } = sector;
  const direction = isCounterclockwise ? 1 : -1;
  return {
    deltaAngle: endAngle - startAngle,
    _startAngle: initialOrientationAngle + direction * startAngle,
    _endAngle: initialOrientationAngle + direction * endAngle,
  };
}

const RIM = 4;

/** A piece of the ring's band, for a `Drawing`. */
export function SectorV2({ fill, gap = 2, isSelected = false, ...angles }: SectorV2Props) {
  const { cm } = useTheme();
  const { centerOfSvg: center, innerRadius, outerRadius } = useRingGeometry();
  const { deltaAngle, _startAngle, _endAngle } = regularAngles(angles);
  if (deltaAngle === 0) return null;
  const band = {
    startAngle: degToRads(Math.max(_startAngle, _endAngle)),
    endAngle: degToRads(Math.min(_startAngle, _endAngle)),
    center,
    gap,
  };
  return (
    <>
      <Path d={sectorPath({ ...band, innerRadius, outerRadius })} fill={fill} />
      {isSelected && (
        <Path
          d={sectorPath({ ...band, innerRadius: outerRadius, outerRadius: outerRadius + RIM })}
          fill={cm.onsurfacevariant}
        />
      )}
    </>
  );
}
