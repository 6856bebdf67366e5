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

const trayOutline = path(
  "M20.68 40H43.32L48.6 54.4C49.4 56.8 48 58.67 45.6 58.67H18.4C16 58.67 14.6 56.8 15.4 54.4Z",
);
const trayPaw = pawFrom(44.8, 0.68);
const emptyTray = without(trayOutline, path("M23.5 44H40.5L44.4 54.67H19.6Z"));
const fullTray = without(trayOutline, ...pawFrom(42.5, 0.95));
const food = move(scale(heap(), 0.5716), 21.33, 26.67);

const lens = disc(32, 18.67, 5.33);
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

const dispenser = path(
  "M20.67 13.33H43.33A2 2 0 0 1 43.33 17.33H40C38.6 19.9 35.6 21.33 32 21.33C28.4 21.33 25.4 19.9 24 17.33H20.67A2 2 0 0 1 20.67 13.33Z",
);
const feederOff = (...marks: Shape[]) =>
  icon64(
    full(
      path(
        "M13.1 53.2C10.2 52.9 8 50.7 8 48V10.67A5.33 5.33 0 0 1 13.33 5.33H50.67A5.33 5.33 0 0 1 56 10.67V48C56 50.7 53.8 52.9 50.9 53.2L49.5 49.33H50.67A1.33 1.33 0 0 0 52 48V10.67A1.33 1.33 0 0 0 50.67 9.33H13.33A1.33 1.33 0 0 0 12 10.67V48A1.33 1.33 0 0 0 13.33 49.33H14.5Z",
      ),
    ),
    half(dispenser),
    half(emptyTray, ...marks),
  );

const basin = path(
  "M8 32H56C57.7 32 58.9 33.5 58.6 35.1L54.8 54.4C54.3 56.9 52.1 58.67 49.6 58.67H14.4C11.9 58.67 9.7 56.9 9.2 54.4L5.4 35.1C5.1 33.5 6.3 32 8 32Z",
);
const mark = pawFrom(37, 1.15);
const fountainOff = () => icon64(full(rim(basin, 4)), half(...mark), half(drop(32, 8, 26)));

export const petAppliances = {
  devicesStatusPetAppliancesPetCamDisabled: () => slash(cameraOff()),
  devicesStatusPetAppliancesPetCamOff: cameraOff,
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
  devicesStatusPetAppliancesPetFeederDisabled: () => slash(feederOff(...trayPaw)),
  devicesStatusPetAppliancesPetFeederOff: () => feederOff(...pawFrom(23.4, 1.05)),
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
  devicesStatusPetAppliancesPetFountainOn: () =>
    icon64(
      full(without(basin, ...mark)),
      half(
        box(30, 13, 34, 28),
        ...onBothSides(stroke("M32 15A8 8 0 0 0 16 15V16.5", 4), drop(16, 21, 29, 5.6)),
      ),
    ),
} satisfies Record<string, () => Picture>;
