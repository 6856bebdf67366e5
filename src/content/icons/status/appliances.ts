/*
 * Draws three appliances on a field of 64. Switched off, a housing is an outline with its contents
 * inside; switched on, it is solid and leaves gaps for what streams past. Those gaps are written
 * into the paths of the solid bodies, so a change to a ribbon, a streak or the arrow needs the
 * matching body changed too. The disabled states are the switched-off drawings run through
 * `slash`.
 */
import { full, half, icon64, type Picture, slash } from "../kit/picture";
import { box, frame, mirror, path, rim, type Shape, without } from "../kit/shapes";
import { blockArrow, drop, pinwheel } from "../motifs";

/** Diffuser and humidifier, two bottles of one form, and the air purifier. */

const bottle = path(
  "M26.67 5.33H37.33A5.33 5.33 0 0 1 42.67 10.67V16L53.9 30.6C55.3 32.4 56 34.6 56 36.9V42.67A16 16 0 0 1 40 58.67H24A16 16 0 0 1 8 42.67V36.9C8 34.6 8.7 32.4 10.1 30.6L21.33 16V10.67A5.33 5.33 0 0 1 26.67 5.33Z",
);
/**
 * Follows the bottle by itself, whereas `scented` and `misted` repeat the coordinates of its lower
 * part and have to be changed by hand.
 */
const emptyBottle = rim(bottle, 4);

/**
 * At y 38.7 it ends at x 24.2, and the inner petal begins at 26.75, which leaves a gap of about
 * 2.5. Mirroring about 32 gives the same on the right.
 */
const outerPetal = path(
  "M18.9 34.67C17.6 42.6 21.5 49.7 29.6 50.9C26.1 47.3 24.3 43.3 24.2 38.7C22.7 36.9 21 35.5 18.9 34.67Z",
);
const innerPetal = path(
  "M32 26.67C35.5 30.5 37.25 34.6 37.25 38.7C37.25 43 35.5 47 32 50.67C28.5 47 26.75 43 26.75 38.7C26.75 34.6 28.5 30.5 32 26.67Z",
);
const slit = path(
  "M32 33.6C33.1 35.4 33.6 37 33.6 38.7C33.6 40.4 33.1 42 32 43.7C30.9 42 30.4 40.4 30.4 38.7C30.4 37 30.9 35.4 32 33.6Z",
);
const outerPetals = [outerPetal, mirror(outerPetal, 32)];
const diffuserOff = () => icon64(full(emptyBottle), half(without(innerPetal, slit), ...outerPetals));

const waterDrop = drop(32, 24, 48);
const humidifierOff = () => icon64(full(emptyBottle), half(without(waterDrop, drop(32, 32.1, 44.3))));

/** A ribbon that winds around the neck and dips into the body, and the body as far as it leaves that free. */
const scent = [
  path("M20.7 5.33A8 8 0 0 0 18.67 10.67V16H12A4 4 0 0 1 8 12V9.33A4 4 0 0 1 12 5.33Z"),
  path(
    "M43.3 5.33H52A4 4 0 0 1 56 9.33V18.67A8 8 0 0 1 48 26.67H20A1.33 1.33 0 0 0 20 29.33H37.4C38.6 33.6 37.6 37.2 34.67 40C33.6 36.6 31.2 34.67 27.6 34.67H20A6.67 6.67 0 0 1 13.33 28V25.33A6.67 6.67 0 0 1 20 18.67H45.33V10.67A8 8 0 0 0 43.3 5.33Z",
  ),
];
/**
 * The slot from y 40 to 44 belongs to this outline because the gap around the ribbon's tip opens
 * into it. The humidifier has the same slot, cut out as a box.
 */
const scented = path(
  "M52.9 29.33L53.9 30.6C55.3 32.4 56 34.6 56 36.9V42.67A16 16 0 0 1 40 58.67H24A16 16 0 0 1 8 42.67V39.33A2 2 0 0 1 10 37.33H27.6C29.8 37.33 31.2 38.2 31.9 40H20.67A2 2 0 0 0 20.67 44H43.33A2 2 0 0 0 43.33 40H38.4C40.5 36.9 41.2 33.3 40.2 29.33Z",
);
/** Streaks that drift around the neck, and the body as far as they leave it free. */
const mist = [
  path("M20.7 5.33A8 8 0 0 0 18.67 10.67V13.33H14.67A4 4 0 0 1 14.67 5.33Z"),
  path(
    "M43.3 5.33H54.67A4 4 0 0 1 54.67 13.33H50.67A1.33 1.33 0 0 0 50.67 16H52A4 4 0 0 1 52 24H50.67A1.33 1.33 0 0 0 50.67 26.67H56A2.67 2.67 0 0 1 56 32H21.33A2.67 2.67 0 0 1 21.33 26.67H44A1.33 1.33 0 0 0 44 24H8A2.67 2.67 0 0 1 8 18.67H45.33V10.67A8 8 0 0 0 43.3 5.33Z",
  ),
];
/**
 * The bottle's neck as a piece of its own, since the two solid bodies lack it. Ribbon and streaks
 * pass at x 18.67 and 45.33, 2.67 away from its sides.
 */
const neck = box(21.33, 5.33, 42.67, 16, [5.33, 5.33, 0, 0]);
/**
 * The arc of radius 5.33 shares its centre, (21.33, 29.33), with the round end of the lowest
 * streak, whose radius is 2.67, so the gap keeps its width around the bend.
 */
const misted = path(
  "M55.8 34.67C55.9 35.4 56 36.1 56 36.9V42.67A16 16 0 0 1 40 58.67H24A16 16 0 0 1 8 42.67V36.9C8 34.6 8.7 32.4 10.1 30.6L13.1 26.67H16.7A5.33 5.33 0 0 0 21.33 34.67Z",
);

const vent = box(18.67, 21.33, 45.33, 25.33, 2);
const fan = (): Shape[] => pinwheel(32, 40);
const purifierOff = () => icon64(full(frame(10.67, 8, 53.33, 58.67, 4, 8)), half(vent), half(...fan()));

export const appliances = {
  devicesStatusAppliancesDiffuserOff: diffuserOff,
  devicesStatusAppliancesDiffuserOn: () => icon64(full(neck, scented), half(...scent)),
  devicesStatusAppliancesDiffuserDisabled: () => slash(diffuserOff()),
  devicesStatusAppliancesHumidifierOff: humidifierOff,
  devicesStatusAppliancesHumidifierOn: () =>
    icon64(full(neck, without(misted, box(18.67, 40, 45.33, 44, 2))), half(...mist)),
  devicesStatusAppliancesHumidifierDisabled: () => slash(humidifierOff()),
  devicesStatusAppliancesPurifierOff: purifierOff,
  // The vent's slot is drawn into the path, at the same place as `vent`, because the gap around
  // the arrow runs into it. Only the fan is cut out afterwards.
  devicesStatusAppliancesPurifierOn: () =>
    icon64(
      full(
        without(
          path(
            "M26 8L21.6 13.3C19.8 15.6 21.3 18.67 24.5 18.67H25.33V21.33H20.67A2 2 0 0 0 20.67 25.33H43.33A2 2 0 0 0 43.33 21.33H38.67V18.67H39.5C42.7 18.67 44.2 15.6 42.4 13.3L38 8H45.33A8 8 0 0 1 53.33 16V50.67A8 8 0 0 1 45.33 58.67H18.67A8 8 0 0 1 10.67 50.67V16A8 8 0 0 1 18.67 8Z",
          ),
          ...fan(),
        ),
      ),
      half(blockArrow(32, 5.33, 25.33)),
    ),
  devicesStatusAppliancesPurifierDisabled: () => slash(purifierOff(), { smallest: 12 }),
} satisfies Record<string, () => Picture>;
