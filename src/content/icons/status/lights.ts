/*
 * Draws six lights, each as an object with one function for off and one for on. Off is mostly
 * outlines; on fills them and adds a glow in a half layer. `crossed` makes the disabled state from
 * the off function, except where a lamp needs settings of its own to stay legible. Shapes used by
 * both states are made once, at loading, so a change to one shows in all states of that lamp.
 */
import { full, half, icon24, icon64, type Picture, slash } from "../kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  flip,
  leftOf,
  line,
  mirror,
  path,
  poly,
  rim,
  ring,
  type Shape,
  stroke,
  together,
  without,
} from "../kit/shapes";

/** Six kinds of light: lit with a glow, switched off in outline, and out of reach. */

const crossed = (off: () => Picture) => () => slash(off());

/** The light that shines over the bulb. */
export const archedGlow = stroke("M11 27A21 20 0 0 1 53 27", 4);

/**
 * The switched-on lamp uses it solid. For the switched-off one a hollow is cut out that ends at y
 * 33, 4 above the lower edge.
 */
const shadeOutline = path(
  "M58 37H6L17 16H23.5C24.3 13.2 26.6 11.6 29.33 11.2V5H34.67V11.2C37.4 11.6 39.7 13.2 40.5 16H47Z",
);
const ceilingLamp = {
  // The bulb is the band between two half ellipses, 13 by 11 and 9 by 7, which makes it 4 thick.
  // Filling the outer one gives the lit bulb.
  off: () =>
    icon64(
      half(without(shadeOutline, poly([19.42, 20], [44.58, 20], [51.38, 33], [12.62, 33]))),
      full(path("M19 40H23A9 7 0 0 0 41 40H45A13 11 0 0 1 19 40Z")),
    ),
  on: () =>
    icon64(
      half(stroke("M11.5 42A20.5 14.67 0 0 0 52.5 42", 4)),
      full(shadeOutline, path("M19 40H45A13 11 0 0 1 19 40Z")),
    ),
};

const deskLampBase = box(16, 48, 42.67, 59, [5.4, 5.4, 0, 0]);
/**
 * Foot and elbow stay put, and only the upper end varies: it stops at (19.4, 29.1) before the
 * outlined head, but runs on in the same direction to (25.6, 22.5) when the lamp is lit.
 */
const deskLampArm = (x: number, y: number): Shape =>
  line(
    [
      [27, 48.5],
      [13.5, 35.5],
      [x, y],
    ],
    4,
  );
/**
 * A half circle: its ends are 31.24 apart, a hair more than twice the radius, and SVG enlarges a
 * radius that is too small to span them.
 */
const deskLampHead = path("M24 33A15.6 15.6 0 0 1 48 13Z");
/** The part of the bulb that looks out from under the rim of the lamp's head; with a gap, what is beyond that. */
const deskLampBulb = (gap = 0): Shape =>
  leftOf(arc(40.33, 26.33, 10.67, 6.67, -85, 185), [48 + gap, 13 + gap], [24 + gap, 33 + gap]);
const deskLamp = {
  // A gap moves the line that cuts the bulb right and down by that much; 4 puts it about 5.6 away
  // from the head's rim. Left out, it is 0, and the bulb begins at the rim.
  off: (gap?: number) =>
    icon64(
      half(without(deskLampBase, box(20, 52.17, 38.67, 55)), deskLampArm(19.4, 29.1)),
      full(without(deskLampHead, path("M25.07 26.91A11.6 11.6 0 0 1 41.81 12.95Z")), deskLampBulb(gap)),
    ),
  // The head isn't `deskLampHead` here but a path with a bay of radius 6, into which the arm, 4
  // wide, reaches without touching.
  on: () =>
    icon64(
      half(arc(39.27, 25.27, 19.73, 15.5, -36, 126)),
      full(
        deskLampBase,
        deskLampArm(25.6, 22.5),
        deskLampBulb(),
        path("M29.44 27.1A6 6 0 0 0 21 18.66C21.8 15.8 23.5 13.1 26 11A15.6 15.6 0 0 1 48 13L29.9 28.1Z"),
      ),
    ),
};

const floodlightStem = together(box(7.75, 2, 9.25, 8, 0.75), box(4, 2, 13, 3.2, 0.6));
const floodlightHead = poly([8.79, 14], [13.79, 9], [19.12, 9], [8.79, 19.33]);
/**
 * The bay is a circle of radius 2.25 around (8.5, 7.25), the middle of the stem's round end. That
 * end has a radius of 0.75, so 1.5 stays free around it.
 */
const floodlightHousing = path(
  "M14 7.64L7.64 14L5.12 11.48A4.5 4.5 0 0 1 5.9 4.5H7.15V5.45A2.25 2.25 0 1 0 9.85 5.45V4.5H10.71A4.5 4.5 0 0 1 11.48 5.12Z",
);
const floodlight = {
  off: () =>
    icon24(
      half(floodlightStem),
      full(
        // The stem closes it: with a gap on both sides it would look like a spanner.
        stroke(
          "M9.5 5.25H10.48A3.75 3.75 0 0 1 10.95 5.65L12.94 7.64L7.64 12.94L5.65 10.95A3.75 3.75 0 0 1 6.12 5.25H7.5",
          1.5,
          "flat",
        ),
        rim(floodlightHead, 1.2),
      ),
    ),
  // The beam runs parallel to the head's front: x + y is 28.12 there and 30.96 on the beam, which
  // puts its middle 2 away.
  on: () =>
    icon24(
      full(floodlightHead, floodlightHousing),
      half(floodlightStem),
      half(bar(11.06, 19.9, 19.9, 11.06, 1.5)),
    ),
};

/**
 * The course of the strip, moved sideways: down, over to the left in two arcs of radius 14, and down again. Two of them
 * enclose the strip; further out they make its glow.
 */
const stripSide = (aside: number, top: number, bottom: number): string => {
  // Moving sideways widens one arc by as much as it tightens the other, so the sides stay
  // parallel. Both radii must stay above 0, hence `aside` between -14 and 14; the glow's 13 leaves
  // a radius of 1.
  const [outer, inner] = [14 + aside, 14 - aside];
  // The arcs turn by 50 degrees around (29, 16.2) and (34.93, 47.77); 0.643 and 0.766 are the
  // cosine and sine. With `aside` 0 the straight part runs from (38.0, 26.9) to (25.9, 37.1) and
  // touches both arcs without a kink.
  return `M${43 + aside} ${top}V16.2A${outer} ${outer} 0 0 1 ${29 + outer * 0.643} ${16.2 + outer * 0.766}L${34.93 - inner * 0.643} ${47.77 - inner * 0.766}A${inner} ${inner} 0 0 0 ${20.93 + aside} 47.77V${bottom}`;
};
const stripOutline = (halfWidth: number, top: number, bottom: number): string => {
  const [outer, inner] = [14 + halfWidth, 14 - halfWidth];
  // Goes down the right side and back up the left. On the way back the radii have changed places
  // and the arcs turn the other way; the last step returns to the start, which closes the line.
  return `${stripSide(halfWidth, top, bottom)}H${20.93 - halfWidth}V47.77A${outer} ${outer} 0 0 1 ${34.93 - outer * 0.643} ${47.77 - outer * 0.766}L${29 + inner * 0.643} ${16.2 + inner * 0.766}A${inner} ${inner} 0 0 0 ${43 - halfWidth} 16.2V${top}H${43 + halfWidth}`;
};
/**
 * They sit on the middle of the course; the second is halfway along its straight part.
 */
const stripLights = [disc(43, 15.67, 2.67), disc(32, 31.98, 2.67), disc(20.83, 47.67, 2.67)];
const ledStrip = {
  // The stroke adds half its width: 4.85 + 2.075 ≈ 6.93, and the ends come to 5 and 59. That is
  // the size of the filled strip in `on`, so switching doesn't make it jump.
  off: () => icon64(full(stroke(stripOutline(4.85, 7.07, 56.93), 4.15)), half(...stripLights)),
  on: () =>
    icon64(
      half(stroke(stripSide(-13, 6, 53), 4, "flat")),
      half(stroke(stripSide(13, 11, 58), 4, "flat")),
      full(without(path(stripOutline(6.93, 5, 59)), ...stripLights)),
    ),
};

/**
 * The hollow of the switched-off bulb starts at x 21, which leaves a wall of 4; `archedGlow` ends
 * 4 outside the glass.
 */
const glass = path(
  "M26.5 45C26.3 41.5 24 39 21.5 36.5C18.6 33.8 17 30.7 17 27.5A15 14.5 0 0 1 47 27.5C47 30.7 45.4 33.8 42.5 36.5C40 39 37.7 41.5 37.5 45Z",
);
const bulbBase = [
  half(box(26, 48, 38, 52, 1.2)),
  half(path("M27 55H37A4 4 0 0 1 33 59H31A4 4 0 0 1 27 55Z")),
];
const lightbulb = {
  off: () =>
    icon64(
      full(
        without(
          glass,
          path(
            "M30 41C29.4 38.2 27.2 36 24.6 33.6C22.3 31.5 21 29.5 21 27.5A11 10.5 0 0 1 43 27.5C43 29.5 41.7 31.5 39.4 33.6C36.8 36 34.6 38.2 34 41Z",
          ),
        ),
      ),
      ...bulbBase,
    ),
  on: () => icon64(full(glass), ...bulbBase, half(archedGlow)),
};

/**
 * Cuts at y 32, 3 below the panel. The globe's middle is at 36, so more than half of it shows.
 */
const globeBelow = (shape: Shape) => leftOf(shape, [1, 32], [0, 32]);
const onBothSides = (...shapes: Shape[]) => [...shapes, ...shapes.map((shape) => mirror(shape, 32))];
const solarlight = {
  // The panes end at x 30 and go on at 34 in the mirror image, which leaves bars of 4 between
  // them. The lit panel is the reverse: its panes are solid, and the same cross stays empty.
  off: () =>
    icon64(
      half(
        without(
          poly([13.33, 5], [50.67, 5], [58.67, 29], [5.33, 29]),
          ...onBothSides(
            poly([16.22, 9], [30, 9], [30, 14], [14.55, 14]),
            poly([13.22, 18], [30, 18], [30, 25], [10.89, 25]),
          ),
        ),
      ),
      full(globeBelow(ring(32, 36, 15, 11))),
    ),
  // Flipped about y 32, the arch hangs below the globe, its ends at y 37 instead of 27.
  on: () =>
    icon64(
      half(flip(archedGlow, 32)),
      full(globeBelow(disc(32, 36, 15))),
      full(
        ...onBothSides(
          poly([13.33, 5], [30, 5], [30, 14], [10.33, 14]),
          poly([9, 18], [30, 18], [30, 29], [5.33, 29]),
        ),
      ),
    ),
};

export const lights = {
  devicesStatusLightsCeilingLampDisabled: crossed(ceilingLamp.off),
  devicesStatusLightsCeilingLampOff: ceilingLamp.off,
  devicesStatusLightsCeilingLampOn: ceilingLamp.on,
  // Without the gap, what the bar leaves of the head and of the bulb makes a tangle.
  devicesStatusLightsDeskLampsDisabled: () => slash(deskLamp.off(4)),
  devicesStatusLightsDeskLampsOff: deskLamp.off,
  devicesStatusLightsDeskLampsOn: deskLamp.on,
  devicesStatusLightsFloodlightDisabled: crossed(floodlight.off),
  devicesStatusLightsFloodlightOff: floodlight.off,
  devicesStatusLightsFloodlightOn: floodlight.on,
  devicesStatusLightsLedStripDisabled: crossed(ledStrip.off),
  devicesStatusLightsLedStripOff: ledStrip.off,
  devicesStatusLightsLedStripOn: ledStrip.on,
  devicesStatusLightsLightbulbDisabled: crossed(lightbulb.off),
  devicesStatusLightsLightbulbOff: lightbulb.off,
  devicesStatusLightsLightbulbOn: lightbulb.on,
  // Of the lamp's ring only a crumb would be left beyond the bar.
  devicesStatusLightsSolarlightDisabled: () => slash(solarlight.off(), { smallest: 20 }),
  devicesStatusLightsSolarlightOff: solarlight.off,
  devicesStatusLightsSolarlightOn: solarlight.on,
} satisfies Record<string, () => Picture>;
