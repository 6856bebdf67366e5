/*
 * Draws badges for emergency services and warnings, and lends further names to pictures that
 * belong to other icon sets. Most drawings here take their colour from the layer role, but the
 * error badge brings fixed colours. Motifs made for another grid are moved to fit the smaller one
 * before they are coloured. Borrowed entries are the very functions of their sets, so a change
 * there shows here as well.
 */
import { general, smallPadlock } from "./general";
import { fixed, full, icon24, onGrid, type Picture, withOwnFills } from "./kit/picture";
import { box, disc, frame, move, oval, path, stroke, together } from "./kit/shapes";
import { warningTriangle } from "./marks";
import { flame, plus, shield, star } from "./motifs";
import { topNav } from "./topNav";

/** Emergency services, sign-in providers and marks that are laid over a picture. */

const badgeGrid = onGrid(18, 20);

export const badges = {
  policeBadge: () =>
    badgeGrid(
      full(
        stroke(
          "M4.3 0.9C5.7 2.3 7.3 2.9 9 2.9C10.7 2.9 12.3 2.3 13.7 0.9L16.5 4C15.3 5.9 15.4 7.6 16.4 9.3C17.9 11.9 17.2 15.1 14.6 16.6C12.7 17.7 10.7 17.5 9 19.2C7.3 17.5 5.3 17.7 3.4 16.6C0.8 15.1 0.1 11.9 1.6 9.3C2.6 7.6 2.7 5.9 1.5 4L4.3 0.9",
          1.5,
        ),
        box(6, 5, 12, 6.5, 0.75),
        star(9, 12.2, 4.2),
      ),
    ),
  // The shield moves by half the difference between a grid of 24 by 24 and this one of 18 by 20:
  // (24 - 18) / 2 = 3 and (24 - 20) / 2 = 2.
  fireBadge: () => badgeGrid(full(move(shield(), -3, -2), move(flame(), 5, 4))),
  medicalBadge: () =>
    icon24(
      full(
        frame(0, 0, 20, 20, 1.5, 3),
        box(4, 4, 16, 5.5, 0.75),
        // Makes the bar the clip of a patient's chart; alone it would be the head of a calendar.
        box(7, 1, 13, 4.5),
        plus(10, 12, 8, 2),
      ),
    ),
  sendHelpRequestInitiated: general.sendHelpResting,
  minilock: smallPadlock,
  devicesIcon: topNav.topNavDevicesOutline,
  // The same centring for a grid of 20 by 18, which shifts by 2 and 3. Every shape of the triangle
  // has to move by the same amount to keep the mark in place.
  alertTriangle: () =>
    withOwnFills(onGrid(20, 18)(full(...warningTriangle().map((shape) => move(shape, -2, -3))))),
  // Layers go from back to front. The dark disc lies 6 units lower than the light one of the same
  // radius, and the box from 4 to 83 fills the sides between them, so a dark rim shows from 80 to
  // 86 below the light face. The white mark comes last, or the discs would cover it.
  errorBadge: () =>
    withOwnFills(
      onGrid(88)(
        fixed("#BF2E0E", together(disc(43.5, 46.5, 39.5), box(4, 40.5, 83, 46.5))),
        fixed("#E65232", oval(43.5, 40.5, 39.5, 39.5)),
        fixed(
          "white",
          path(
            "M43.6 18C46.6 18 48.8 20.3 48.6 23.3L46.8 41.8C46.6 43.6 45.3 44.7 43.6 44.7C41.9 44.7 40.6 43.6 40.4 41.8L38.6 23.3C38.4 20.3 40.6 18 43.6 18Z",
          ),
          disc(43.6, 55.94, 5.6),
        ),
      ),
    ),
} satisfies Record<string, () => Picture>;
