/*
 * Draws every tab as a single full layer on the 24 grid, so shapes differ only by outline and gaps
 * and never by strength. Most lines are 1.5 units wide, and parts that should look joined are made
 * to overlap or touch. Motifs made for the 64 grid are scaled by 0.375, which is 24 / 64. The note
 * head and the clock hands are exported because the status icons place them in layers of their
 * own.
 */
import { full, icon24, type Picture } from "./kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  frame,
  line,
  mirror,
  oval,
  path,
  poly,
  ring,
  rotate,
  type Shape,
  scale,
  stroke,
  without,
} from "./kit/shapes";
import { drop, garageRoof, mirrorBall, outletBolt, smallMeal, sparkles, sunBeside, wisp } from "./motifs";

/** The tabs at the foot of a device's control page. */

const petal = (degrees: number): Shape =>
  rotate(
    stroke(
      "M12 10.2C9.6 8.4 8.4 7.2 8.4 5.9C8.4 4.3 10 3.75 12 3.75C14 3.75 15.6 4.3 15.6 5.9C15.6 7.2 14.4 8.4 12 10.2",
      1.5,
    ),
    degrees,
    [12, 13],
  );

/**
 * Both wall switches use this plate, so a change to it has to suit the dimmer as well as the
 * rocker.
 */
const switchPlate = frame(4, 2, 20, 22, 1.5, 2);

/**
 * The outer radii exceed the inner ones by 1.5 both ways, which matches the usual line width. The
 * head reaches 3 units to the right of x, so a stem whose right edge is at x + 3 lines up with it.
 */
export const noteHead = (x: number, y: number): Shape => without(oval(x, y, 3, 2.5), oval(x, y, 1.5, 1));

const sideRay = bar(3.75, 5.75, 5.55, 7.55, 1.5);

/**
 * Both hands are one bent line, so they share a proper corner at (12.25, 13.75). It comes without
 * the ring, so that a caller can put the hands in a different layer.
 */
export const clockHands = (): Shape =>
  line(
    [
      [12.25, 7.75],
      [12.25, 13.75],
      [8.75, 13.75],
    ],
    1.5,
  );
export const clock = (): Shape[] => [ring(12, 12, 10, 8.5), clockHands()];

export const tabBar = {
  // The petals are turned by thirds of a circle about (12, 13), the centre of the disc, so moving
  // the hub means changing the point inside petal too.
  devicesTabBarAir: () => icon24(full(disc(12, 13, 2), petal(0), petal(120), petal(240))),
  devicesTabBarCamera: () =>
    icon24(
      full(
        ring(12, 10, 7, 5.5),
        ring(12, 10, 4, 2.5),
        stroke(
          "M7.6 17.05L5.75 19.9C5.55 20.6 5.9 21.25 6.6 21.25H17.4C18.1 21.25 18.45 20.6 18.25 19.9L16.4 17.05C13.8 18.6 10.2 18.6 7.6 17.05",
          1.5,
        ),
      ),
    ),
  // The window's outline stops at (22, 8.75) and (9, 20.25) to leave its lower right to the tree.
  // The tree's lines end 1.5 from the centres of the rings, in the middle of their bands from 1 to
  // 2, so they join without showing inside.
  devicesTabBarAutomations: () =>
    icon24(
      full(
        frame(2, 2, 22, 7, 1.5, 1),
        stroke("M22 8.75H2.75V19C2.75 19.8 3.2 20.25 4 20.25H9", 1.5, "flat"),
        box(5, 14, 11, 16, 0.5),
        ring(16.5, 13, 2, 1),
        ring(13, 20, 2, 1),
        ring(20, 20, 2, 1),
        line(
          [
            [16.5, 14.5],
            [16.5, 16.5],
          ],
          1,
          "flat",
        ),
        line(
          [
            [13, 18.5],
            [13, 16.5],
            [20, 16.5],
            [20, 18.5],
          ],
          1,
          "flat",
        ),
      ),
    ),
  // The sun is placed on the 64 grid and then scaled: 44.8 * 0.375 = 16.8, beside the slider that
  // runs from y 14 to 19.
  devicesTabBarDimmerSwitch: () =>
    icon24(
      full(
        switchPlate,
        frame(7, 5, 17, 13, 1.5, 1),
        box(11.25, 14, 12.75, 19, [0, 0, 0.75, 0.75]),
        ...sunBeside(44.8).map((shape) => scale(shape, 0.375)),
      ),
    ),
  devicesTabBarFeeder: () =>
    icon24(
      full(
        stroke(
          "M5.4 11.75H18.6L20.2 19C20.3 19.7 19.9 20.25 19.2 20.25H4.8C4.1 20.25 3.7 19.7 3.8 19Z M5.4 11.75L3.8 19",
          1.5,
        ),
        disc(12, 16.5, 1.5),
        stroke(
          "M5.75 9.25C5.75 7.2 7 6.3 8.3 6.5C8.6 4.6 10.1 3.75 11.8 3.75C13.7 3.75 15 4.8 15.3 6.5C16.9 6.1 18.25 7.2 18.25 9.25",
          1.5,
        ),
      ),
    ),
  // The arcs leave two gaps: from 182 to 238 degrees, at the upper left, for the corner of the
  // arrow, and from 0 to 112, at the lower right, for the meal.
  devicesTabBarFeedingHistory: () =>
    icon24(
      full(
        arc(12, 12, 10, 8.5, -122, 0),
        arc(12, 12, 10, 8.5, 112, 182),
        line(
          [
            [3.75, 4.25],
            [3.75, 7.25],
            [6.75, 7.25],
          ],
          1.5,
        ),
        ...smallMeal(),
      ),
    ),
  // The raised door's line starts at y 5, inside the top bar from 4 to 5.5, which hides its ends.
  devicesTabBarGarageDoorOpener: () =>
    icon24(
      full(
        garageRoof(),
        box(2, 4, 22, 5.5, [0.75, 0.75, 0, 0]),
        line(
          [
            [3.7, 5],
            [2.85, 11.25],
            [21.15, 11.25],
            [20.3, 5],
          ],
          1.5,
        ),
        bar(10.5, 8.5, 13.5, 8.5, 1),
        box(2, 13, 3.5, 20),
        box(20.5, 13, 22, 20),
        box(2, 18.5, 22, 20),
      ),
    ),
  // The bulb is a filled path less a smaller one, leaving a wall of about 1.5: the top goes from y
  // 2 to 3.5, the left side from x 6 to 7.5. Reshape both paths together, or the wall becomes
  // uneven.
  devicesTabBarLight: () =>
    icon24(
      full(
        without(
          path(
            "M12 2C8.6 2 6 4.6 6 7.9C6 10 7 11.3 8.1 12.5C8.9 13.4 9.2 14.2 9.3 16H14.7C14.8 14.2 15.1 13.4 15.9 12.5C17 11.3 18 10 18 7.9C18 4.6 15.4 2 12 2Z",
          ),
          path(
            "M12 3.5C9.4 3.5 7.5 5.4 7.5 7.9C7.5 9.5 8.2 10.4 9.2 11.5C10 12.4 10.5 13.2 10.7 14.5H13.3C13.5 13.2 14 12.4 14.8 11.5C15.8 10.4 16.5 9.5 16.5 7.9C16.5 5.4 14.6 3.5 12 3.5Z",
          ),
        ),
        box(9, 17, 15, 19, 1),
        path("M10 20H14A2 2 0 0 1 10 20Z"),
      ),
    ),
  // These are the positions of the medium mist in status/media.ts, scaled down after they are
  // built; the ground at 57 comes to about 21.4.
  devicesTabBarMist: () =>
    icon24(
      full(...[wisp(16, 31, 57), wisp(32, 7, 57), wisp(48, 20, 57)].map((shape) => scale(shape, 0.375))),
    ),
  // The right edges of the heads, 6 + 3 and 18 + 3, match those of the stems at 9 and 21. The
  // stems end at the heads' middle height, so they merge with the rings.
  devicesTabBarMusic: () =>
    icon24(
      full(
        noteHead(6, 19.5),
        noteHead(18, 17.5),
        box(7.5, 5, 9, 19.5),
        box(19.5, 2.6, 21, 17.5),
        without(
          poly([7.5, 4.6], [21, 2], [21, 8.8], [7.5, 11.7]),
          poly([9, 5.8], [19.5, 3.8], [19.5, 7.6], [9, 9.9]),
        ),
      ),
    ),
  // The lower half's sides start at y 13, within the upper frame's bottom edge from 12.5 to 14, so
  // that edge closes the shape.
  devicesTabBarOnOffSwitch: () =>
    icon24(
      full(
        switchPlate,
        frame(7, 5, 17, 14, 1.5, 1),
        bar(12, 8.75, 12, 10.25, 1.5),
        stroke("M7.75 13V18.25H16.25V13", 1.5, "flat"),
        disc(12, 15.75, 0.9),
      ),
    ),
  devicesTabBarOverflow: () =>
    icon24(full(ring(12, 12, 10, 8.5), disc(7, 12, 1), disc(12, 12, 1), disc(17, 12, 1))),
  // The arches are named because each is used twice, once as drawn and once reflected about x 12.
  // Both start on that line, inside the column from 11.25 to 12.75, so the two sides meet there.
  devicesTabBarPetFountain: () => {
    const inner = stroke("M12 9.5C12 7.6 13 6.6 14.2 6.6C15.6 6.6 16.1 8 16.1 10.4", 1.5);
    const outer = stroke("M12 7.5C12 4.6 13.6 2.75 15.7 2.75C18 2.75 19 4.8 19 7.6", 1.5);
    return icon24(
      full(
        box(11.25, 7, 12.75, 14),
        inner,
        outer,
        mirror(inner, 12),
        mirror(outer, 12),
        ...[5, 19].map((x) => drop(x, 9.6, 12.6, 2.1)),
        frame(6, 15, 18, 19.5, 1.5, [2, 2, 0, 0]),
        box(6, 20.5, 18, 22, 0.5),
      ),
    );
  },
  // The arc leaves out 0 to 66 degrees, the lower right, which is where the bolt goes.
  devicesTabBarPower: () =>
    icon24(
      full(
        arc(12, 12, 10, 8.5, 66, 360),
        box(8, 8, 9.5, 14, 0.75),
        box(14.5, 8, 16, 14, 0.75),
        disc(12, 16, 1),
        outletBolt(),
      ),
    ),
  // Only the left ray is defined, and its reflection about x 12 gives the right one. The base is a
  // line with both ends turned down.
  devicesTabBarSiren: () =>
    icon24(
      full(
        stroke("M5.75 18V13.5C5.75 10.2 8.4 7.75 12 7.75C15.6 7.75 18.25 10.2 18.25 13.5V18", 1.5, "flat"),
        box(11.25, 2, 12.75, 6, 0.75),
        sideRay,
        mirror(sideRay, 12),
        line(
          [
            [2.75, 22],
            [2.75, 19.75],
            [21.25, 19.75],
            [21.25, 22],
          ],
          1.5,
          "flat",
        ),
      ),
    ),
  devicesTabBarScenes: () => icon24(full(...mirrorBall(), ...sparkles())),
  // The columns stop at y 18, leaving 1.5 units above the axis at 19.5. The last one has no right
  // side: its top runs on to x 21 and ends there, so the chart seems to continue.
  devicesTabBarStats: () =>
    icon24(
      full(
        box(3, 2, 4.5, 22, 0.5),
        box(2, 19.5, 22, 21, 0.5),
        line(
          [
            [6.75, 18],
            [6.75, 12.75],
            [10.25, 12.75],
            [10.25, 18],
          ],
          1.5,
          "flat",
        ),
        line(
          [
            [12.75, 18],
            [12.75, 8.75],
            [16.25, 8.75],
            [16.25, 18],
          ],
          1.5,
          "flat",
        ),
        line(
          [
            [18.75, 18],
            [18.75, 3.75],
            [21, 3.75],
          ],
          1.5,
          "flat",
        ),
      ),
    ),
  devicesTabBarTimer: () => icon24(full(...clock())),
} satisfies Record<string, () => Picture>;
