import { polar2Canvas } from "@/core/geometry";

export interface SectorShape {
  /** In radians, counter-clockwise on the screen from three o'clock. The piece runs clockwise from start to end. */
  startAngle: number;
  endAngle: number;
  outerRadius: number;
  innerRadius: number;
  /** On both axes. */
  center: number;
  /** What stays free at each end. */
  gap?: number;
}

/** The outline of one piece of a ring. */
export function sectorPath(sector: SectorShape): string {
  const { startAngle, endAngle, outerRadius, innerRadius, center, gap = 0 } = sector;
  const at = (radius: number, angle: number, indent: number) => {
    const place = { theta: angle + indent / radius, radius };
    const { x, y } = polar2Canvas(place, { x: center, y: center });
    return `${x} ${y}`;
  };
  const span = startAngle - endAngle + (endAngle < startAngle ? 0 : 2 * Math.PI);
  const isLarge = span > Math.PI ? 1 : 0;
  return [
    `M ${at(outerRadius, startAngle, -gap)}`,
    `A ${outerRadius} ${outerRadius} 0 ${isLarge} 1 ${at(outerRadius, endAngle, gap)}`,
    `L ${at(innerRadius, endAngle, gap)}`,
    `A ${innerRadius} ${innerRadius} 0 ${isLarge} 0 ${at(innerRadius, startAngle, -gap)}`,
    "Z",
  ].join(" ");
}
