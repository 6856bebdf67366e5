import { polar2Canvas } from "@/common/geometry";

export interface SectorShape {
  /** In radians, counter-clockwise on the screen from three o'clock. The piece runs clockwise from start to end. */
  startAngle: number;
  endAngle: number;
  outerRadius: number;
  innerRadius: number;
  /** On both axes. */
  center: number;
}

/** The outline of one piece of a ring. */
export function sectorPath({ startAngle, endAngle, outerRadius, innerRadius, center }: SectorShape): string {
  const at = (radius: number, theta: number) => {
    const { x, y } = polar2Canvas({ theta, radius }, { x: center, y: center });
    return `${x} ${y}`;
  };
  const span = startAngle - endAngle + (endAngle < startAngle ? 0 : 2 * Math.PI);
  const isLarge = span > Math.PI ? 1 : 0;
  return [
    `M ${at(outerRadius, startAngle)}`,
    `A ${outerRadius} ${outerRadius} 0 ${isLarge} 1 ${at(outerRadius, endAngle)}`,
    `L ${at(innerRadius, endAngle)}`,
    `A ${innerRadius} ${innerRadius} 0 ${isLarge} 0 ${at(innerRadius, startAngle)}`,
    "Z",
  ].join(" ");
}
