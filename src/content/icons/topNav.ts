/*
 * Composes ten pictures on demand, a solid and an outlined one for each of five tabs. Coordinates
 * that both variants of an icon need stand in shared tables, so the figure keeps its place when a
 * tab changes state.
 */
import { full, icon24, type Picture } from "./kit/picture";
import { bar, box, disc, frame, path, ring, type Shape, together, without } from "./kit/shapes";
import { clock } from "./tabBar";

/** The five tabs at the foot of the home screen: solid for the one that is open, in outline for the others. */

const tiles: readonly (readonly [number, number, number, number])[] = [
  [2, 2, 11, 9],
  [2, 11, 11, 22],
  [13, 2, 22, 13],
  [13, 15, 22, 22],
];

const nodes: readonly (readonly [number, number])[] = [
  [12, 6],
  [6, 18],
  [18, 18],
];

/**
 * Sets both bar ends `reach` away from the node centres, along the line between them. With 3.5, dx
 * is about 1.57 and dy 3.13, so the ends stop within the outlined ring's band from 2.5 to 4 and
 * stay out of its hollow.
 */
const links = (reach: number): Shape[] => {
  const slope = Math.hypot(6, 12);
  const [dx, dy] = [(6 / slope) * reach, (12 / slope) * reach];
  return [
    bar(12 - dx, 6 + dy, 6 + dx, 18 - dy, 1.5, "flat"),
    bar(12 + dx, 6 + dy, 18 - dx, 18 - dy, 1.5, "flat"),
  ];
};

const hands = together(
  box(11.5, 7, 13, 14.5, [0.75, 0.75, 0, 0]),
  path("M8.75 13H11.5V14.5H8.75A0.75 0.75 0 0 1 8.75 13Z"),
);

/**
 * Continues from the point (15, 12.2), so the path before it must end there.
 */
const shoulders = "C18.6 12.8 21 16.6 21 22H3C3 16.6 5.4 12.8 9 12.2Z";

export const topNav = {
  topNavAccountFill: () => icon24(full(disc(12, 7.5, 5.5), path(`M9 12.2H15${shoulders}`))),
  topNavAccountOutline: () =>
    icon24(
      full(
        ring(12, 7.5, 5.5, 4),
        path(
          "M8.6 11.8C5.2 13 3 16.9 3 21.25A0.75 0.75 0 0 0 4.5 21.25C4.5 17.4 6.3 14.3 9.1 13.2C10.9 13.8 13.1 13.8 14.9 13.2C17.7 14.3 19.5 17.4 19.5 21.25A0.75 0.75 0 0 0 21 21.25C21 16.9 18.8 13 15.4 11.8L12 12.3Z",
        ),
      ),
    ),
  topNavRulesFill: () => icon24(full(...nodes.map(([x, y]) => disc(x, y, 4)), ...links(3.5))),
  topNavRulesOutline: () => icon24(full(...nodes.map(([x, y]) => ring(x, y, 4, 2.5)), ...links(3.5))),
  topNavHomeFill: () => icon24(full(...tiles.map((tile) => box(...tile, 1)))),
  topNavHomeOutline: () => icon24(full(...tiles.map((tile) => frame(...tile, 1.5, 1)))),
  topNavActivityFill: () => icon24(full(without(disc(12, 12, 10), hands))),
  topNavActivityOutline: () => icon24(full(...clock())),
  // The off-centre spot is a hole here and a solid dot in the outlined variant.
  topNavDevicesFill: () => icon24(full(ring(12, 12, 10, 6), without(disc(12, 12, 4.5), disc(13, 11, 1.5)))),
  topNavDevicesOutline: () => icon24(full(ring(12, 12, 10, 8.5), ring(12, 12, 6, 4.5), disc(13, 11, 1.5))),
} satisfies Record<string, () => Picture>;
