/*
 * Draws a lamp's brightness, a bolt that fills with the energy used, and two air filters. The bolt
 * comes solid, as an outline, or as both, joined at a level; where a badge needs the lower right
 * corner, an open line replaces it. In the standard filter, slats and frame give way to a round
 * badge.
 */
import { full, half, icon24, icon64, type Picture, slash } from "../kit/picture";
import { bar, box, leftOf, line, path, rim, ring, rotate, type Shape, stroke } from "../kit/shapes";
import { exclamation } from "../motifs";

/** Brightness, the use of energy and the air filter. */

const bolt = path(
  "M13 3V9H18A1 1 0 0 1 19 10V13.6C19 13.9 18.9 14.1 18.7 14.3L12.75 21.6C12.2 22.3 11 21.9 11 21V15H6A1 1 0 0 1 5 14V10.4C5 10.1 5.1 9.9 5.3 9.7L11.25 2.4C11.8 1.7 13 2.1 13 3Z",
);
/**
 * `filledTo` cuts this and the solid bolt along the same height in opposite directions, so the
 * halves meet. The level is a y and grows downwards: 11.5 fills more than 15.
 */
const boltOutline = rim(bolt, 1.5);

/** Solid below the level, an outline above it. */
const filledTo = (level: number) => () =>
  icon24(full(leftOf(bolt, [1, level], [0, level])), half(leftOf(boltOutline, [0, level], [1, level])));

/**
 * Left open at both ends, so that a path can be continued from (11, 14.25), as the attention state
 * does. It runs 0.75 inside the solid bolt's sides, and a stroke of 1.5 therefore keeps the size.
 */
const upperBolt = "M18.25 12V9.75H12.25V3.2L5.75 10.4V14.25H11";

const slat = (x: number, top: number): Shape => box(x - 2, top, x + 2, top + 18, 2);

/** The badge in the corner keeps a circle of radius 20 around (43, 43) clear. */
const clearFrom = (x: number) => 43 - Math.sqrt(20 ** 2 - (x - 43) ** 2);
/**
 * For x 40 the edges are 38 and 42, and the slat ends at 43 − √375 ≈ 23.6 on the left and 43 −
 * √399 ≈ 23.0 on the right. Both edges must lie within 20 of 43, or the root has no real value;
 * the slat at 24 would break this.
 */
const shortenedSlat = (x: number): Shape =>
  path(`M${x - 2} 14A2 2 0 0 1 ${x + 2} 14V${clearFrom(x + 2)}A20 20 0 0 0 ${x - 2} ${clearFrom(x - 2)}Z`);

export const energy = {
  devicesStatusBrightness: () =>
    icon64(
      full(
        ...Array.from({ length: 8 }, (_, index) => rotate(bar(50, 32, 56.67, 32, 4), index * 45, [32, 32])),
      ),
      half(ring(32, 32, 13.33, 9.33)),
    ),
  devicesStatusEnergyUsageEmpty: () => icon24(full(boltOutline)),
  devicesStatusEnergyUsageLow: filledTo(15),
  devicesStatusEnergyUsageMedium: filledTo(11.5),
  devicesStatusEnergyUsageHigh: () => icon24(full(bolt)),
  devicesStatusEnergyUsageAttention: () =>
    icon24(
      full(...exclamation(18.25, 14, 21.5, 1.5, 0.5)),
      half(stroke(`${upperBolt}H11.75V20.8L13.6 18.5`, 1.5, "flat")),
    ),
  devicesStatusEnergyUsageNoData: () => slash(icon24(half(boltOutline))),
  devicesStatusEnergyUsageOutage: () =>
    icon24(
      full(bar(14.75, 14.75, 21.25, 21.25, 1.5), bar(21.25, 14.75, 14.75, 21.25, 1.5)),
      half(stroke(upperBolt, 1.5, "flat")),
    ),
  // The badge's radius is 16 and the cleared circle's is 20, so 4 stays free. The frame ends on
  // that circle too, at (60, 32.46) and (27.8, 56).
  devicesStatusFilterStandard: () =>
    icon64(
      half(slat(16, 12), slat(24, 12), ...[32, 40, 48].map(shortenedSlat), slat(16, 34)),
      full(
        path(
          "M60 32.46V10A6 6 0 0 0 54 4H10A6 6 0 0 0 4 10V54A6 6 0 0 0 10 60H32.46A20 20 0 0 1 27.8 56H10A2 2 0 0 1 8 54V10A2 2 0 0 1 10 8H54A2 2 0 0 1 56 10V27.8A20 20 0 0 1 60 32.46Z",
        ),
        ring(43, 43, 16, 12),
        box(41, 35, 45, 44, 1),
        box(41, 47, 45, 51, 1),
      ),
    ),
  devicesStatusFilterCorecontrol: () =>
    icon64(
      half(...[16, 24, 32, 40, 48].map((x) => slat(x, 12)), slat(16, 34), slat(24, 34)),
      full(
        stroke("M58 30V10A4 4 0 0 0 54 6H10A4 4 0 0 0 6 10V54A4 4 0 0 0 10 58H32", 4, "flat"),
        line(
          [
            [52, 36],
            [58, 42],
            [52, 48],
          ],
          4,
        ),
        line(
          [
            [44, 46],
            [38, 52],
            [44, 58],
          ],
          4,
        ),
      ),
    ),
} satisfies Record<string, () => Picture>;
