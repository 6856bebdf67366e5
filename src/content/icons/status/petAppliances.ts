/*
 * Draws each appliance in an off and an on state, and makes the disabled one by slashing the off
 * picture. Off pictures are mostly outlines, with a paw as the mark; in the on pictures the bodies
 * are filled, and food or water appears. Trays, heap, lens, dispenser and base are built once at
 * the top, and the states place or cut them at the same coordinates. Symmetric parts are drawn for
 * the left side only and reflected about x 32.
 */
import { full, half, icon64, type Picture, slash } from "../kit/picture";
import {
  arc,
  box,
  disc,
  mirror,
  move,
  path,
  rim,
  ring,
  type Shape,
  scale,
  stroke,
  without,
} from "../kit/shapes";
import { paw } from "../marks";
import { drop, heap } from "../motifs";

/** The pet's camera, its feeder and its fountain. */

const onBothSides = (...shapes: Shape[]) => [...shapes, ...shapes.map((shape) => mirror(shape, 32))];

/** A paw on the middle line, with its top at `y`: it tells whom the appliance is for. */
const pawFrom = (y: number, size: number): Shape[] =>
  paw().map((shape) => move(scale(shape, size), 32 - 7 * size, y));

/**
 * Both trays are cut from this outline. The empty one loses its inside and so has room for a paw;
 * the full one stays solid but for a round hole.
 */
const trayOutline = path(
  "M20.68 40H43.32L48.6 54.4C49.4 56.8 48 58.67 45.6 58.67H18.4C16 58.67 14.6 56.8 15.4 54.4Z",
);
/**
 * The paw is scaled before it is moved, so the offset itself is not scaled. At size 0.68 it moves
 * to x 27.24, and a point 7 units into the unscaled paw lands on 27.24 + 4.76 = 32, the middle
 * line.
 */
const trayPaw = pawFrom(44.8, 0.68);
const emptyTray = without(trayOutline, path("M23.5 44H40.5L44.4 54.67H19.6Z"));
const fullTray = without(trayOutline, disc(32, 48, 2.67));
/**
 * The heap shrinks about the middle line: the unscaled one in petFood.ts starts 18.67 left of x
 * 32, and 18.67 * 0.5716 = 10.67, hence 21.33.
 */
const food = move(scale(heap(), 0.5716), 21.33, 26.67);

const lens = disc(32, 18.67, 5.33);
/**
 * The lens ring has an outer radius of 13.33, so the housing's clearance of 17.33 leaves a gap of
 * 4 around it. The housing's lower ends stop short of the tray, which stands in the opening
 * between them.
 */
const cameraOff = () =>
  icon64(
    full(
      ring(32, 18.67, 13.33, 9.33),
      // The housing stays clear of a circle of radius 17.33 around the lens.
      ...onBothSides(
        path(
          "M13.1 53.2C10.2 52.9 8 50.7 8 48V10.67A5.33 5.33 0 0 1 13.33 5.33H20.94A17.33 17.33 0 0 0 17.4 9.33H13.33A1.33 1.33 0 0 0 12 10.67V48A1.33 1.33 0 0 0 13.33 49.33H14.5Z",
        ),
      ),
    ),
    half(lens),
    half(emptyTray, ...trayPaw),
  );

/**
 * Drawn as a half layer when the feeder is off, but cut out of the filled body when it is on, so
 * its outline has to stay closed.
 */
const dispenser = path(
  "M20.67 13.33H43.33A2 2 0 0 1 43.33 17.33H40C38.6 19.9 35.6 21.33 32 21.33C28.4 21.33 25.4 19.9 24 17.33H20.67A2 2 0 0 1 20.67 13.33Z",
);
const feederOff = () =>
  icon64(
    full(
      path(
        "M13.1 53.2C10.2 52.9 8 50.7 8 48V10.67A5.33 5.33 0 0 1 13.33 5.33H50.67A5.33 5.33 0 0 1 56 10.67V48C56 50.7 53.8 52.9 50.9 53.2L49.5 49.33H50.67A1.33 1.33 0 0 0 52 48V10.67A1.33 1.33 0 0 0 50.67 9.33H13.33A1.33 1.33 0 0 0 12 10.67V48A1.33 1.33 0 0 0 13.33 49.33H14.5Z",
      ),
    ),
    half(dispenser),
    half(emptyTray, ...pawFrom(23.4, 1.05)),
  );

/**
 * Seen as a 4 unit rim when off and as a solid block when on. The rim's inside starts at y 46.67,
 * which is why the small paw there begins at 47.1.
 */
const base = box(21.33, 42.67, 42.67, 58.67, 2.67);
/**
 * The basin's flat ends stop at x 18.67 and 45.33, leaving 2.66 units to the base on either side.
 */
const fountainOff = () =>
  icon64(
    full(
      stroke(
        "M18.67 51.33H17.2A2.2 2.2 0 0 1 15 49.3L10.85 7.33H53.15L49 49.3A2.2 2.2 0 0 1 46.8 51.33H45.33",
        4,
        "flat",
      ),
    ),
    half(rim(base, 4), ...pawFrom(47.1, 0.52)),
    half(drop(32, 16, 32, 10.67)),
  );
/**
 * Both strokes begin on x 32, so each meets its own reflection there and the two sides form a
 * single column.
 */
const jet = onBothSides(
  stroke("M32 38V22.67A6.67 6.67 0 0 0 18.67 22.67V24.67", 4),
  stroke("M32 33.33A4 4 0 0 0 24 33.33", 4),
);
/** The basin as far as the jet and the base leave it free, and what the jet's arches enclose. */
const basinAroundJet = [
  path(
    "M10.66 5.33H53.34A2 2 0 0 1 55.34 7.5L51.2 48.9A5 5 0 0 1 46.3 53.33H45.33V42.67A2.67 2.67 0 0 0 42.67 40H36.67V36.6A4.67 4.67 0 0 0 44.67 33.33A8.67 8.67 0 0 0 43.49 28.96A4.67 4.67 0 0 0 50 24.67V22.67A11.33 11.33 0 0 0 32 13.51A11.33 11.33 0 0 0 14 22.67V24.67A4.67 4.67 0 0 0 20.51 28.96A8.67 8.67 0 0 0 19.33 33.33A4.67 4.67 0 0 0 27.33 36.6V40H21.33A2.67 2.67 0 0 0 18.67 42.67V53.33H17.7A5 5 0 0 1 12.8 48.9L8.66 7.5A2 2 0 0 1 10.66 5.33Z",
  ),
  ...onBothSides(
    path("M23.33 22.67A2 2 0 0 1 27.33 22.67V24.69A8.67 8.67 0 0 0 23.09 26.18A4.67 4.67 0 0 0 23.33 24.67Z"),
  ),
];

export const petAppliances = {
  devicesStatusPetAppliancesPetCamDisabled: () => slash(cameraOff()),
  devicesStatusPetAppliancesPetCamOff: cameraOff,
  // The ring's arc runs from 132 to 408 degrees, that is past the full turn to 48. The gap of 84
  // degrees is centred on 90, straight down, where the heap of food rises.
  devicesStatusPetAppliancesPetCamOn: () =>
    icon64(
      full(
        arc(32, 18.67, 13.33, 9.33, 132, 408, "flat"),
        ...onBothSides(
          path(
            "M13.33 5.33H20.94A17.33 17.33 0 0 0 21.3 32.3C19.7 32.9 18.66 34.4 18.66 36.3C18.66 37.2 18.5 38.2 18.17 39.1L12.95 53.33C10.2 53.1 8 50.8 8 48V10.67A5.33 5.33 0 0 1 13.33 5.33Z",
          ),
        ),
      ),
      half(fullTray),
      half(food),
      half(lens),
    ),
  devicesStatusPetAppliancesPetFeederDisabled: () => slash(feederOff()),
  devicesStatusPetAppliancesPetFeederOff: feederOff,
  // The body's lower edge steps around the heap and the tray, leaving them clear. If the food is
  // moved or scaled, this path has to follow.
  devicesStatusPetAppliancesPetFeederOn: () =>
    icon64(
      full(
        without(
          path(
            "M13.33 5.33H50.67A5.33 5.33 0 0 1 56 10.67V48C56 50.8 53.8 53.1 51.05 53.33L45.83 39.1C45.5 38.2 45.34 37.2 45.34 36.3C45.34 33.9 43.25 32 40.6 32C40.2 29.7 38.2 28 35.7 28C35.3 25.6 33.4 24 31.1 24C28.8 24 26.95 25.6 26.45 28C24.3 28.2 22.7 29.8 22.6 32C20.3 32.1 18.66 33.9 18.66 36.3C18.66 37.2 18.5 38.2 18.17 39.1L12.95 53.33C10.2 53.1 8 50.8 8 48V10.67A5.33 5.33 0 0 1 13.33 5.33Z",
          ),
          dispenser,
        ),
      ),
      half(fullTray),
      half(food),
    ),
  devicesStatusPetAppliancesPetFountainDisabled: () => slash(fountainOff()),
  devicesStatusPetAppliancesPetFountainOff: fountainOff,
  // The basin already leaves room for the jet and the base, so these layers depend on its path: a
  // wider jet or a moved base needs new clearances there.
  devicesStatusPetAppliancesPetFountainOn: () =>
    icon64(full(...basinAroundJet), half(...jet), half(without(base, ...pawFrom(44.6, 0.88)))),
} satisfies Record<string, () => Picture>;
