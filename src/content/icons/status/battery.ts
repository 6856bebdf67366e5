/*
 * Draws the charge of a battery, upright on 24 and lying on 48. `upright` and `lying` take shapes
 * that are worked out at loading and return the function that builds the picture.
 */
import { full, half, icon24, icon48, type Picture, slash, withOwnFills } from "../kit/picture";
import { box, leftOf, path, poly, type Shape, without } from "../kit/shapes";

/** How full a battery is: upright for lists, lying and larger for headers. */

const uprightCase = without(
  path("M6 4H9V2H15V4H18A1 1 0 0 1 19 5V21A1 1 0 0 1 18 22H6A1 1 0 0 1 5 21V5A1 1 0 0 1 6 4Z"),
  box(6.5, 5.5, 17.5, 20.5),
);
/**
 * Levels keep 1.5 away from the case's inside: they stay within 8 to 16 and 7 to 19, the hollow
 * being 6.5 to 17.5 and 5.5 to 20.5.
 */
const upright =
  (...level: Shape[]) =>
  () =>
    icon24(half(uprightCase), full(...level));

const lyingCase = without(
  path("M10 14H36A2 2 0 0 1 38 16V20H40V28H38V32A2 2 0 0 1 36 34H10A2 2 0 0 1 8 32V16A2 2 0 0 1 10 14Z"),
  box(10, 16, 36, 32),
);
/**
 * Case and level share one full layer here; for charging, the case comes as two pieces, left and
 * right of the bolt.
 */
const lying =
  (...shapes: Shape[]) =>
  () =>
    withOwnFills(icon48(full(...shapes)));

export const battery = {
  devicesStatusBatteryFull: upright(box(8, 7, 16, 19)),
  devicesStatusBattery50: upright(poly([8, 13], [16, 11], [16, 19], [8, 19])),
  devicesStatusBatteryLow: upright(poly([8, 18], [16, 16], [16, 19], [8, 19])),
  devicesStatusBatteryCharging: upright(path("M13 7L9 14H11.5L10 19L15 12H12.5Z")),
  devicesStatusBatteryEmpty: () => slash(icon24(half(uprightCase))),
  devicesStatusBatteryFullHeader: lying(lyingCase, box(12, 18, 34, 30)),
  devicesStatusBattery50Header: lying(lyingCase, poly([12, 18], [22, 18], [26, 30], [12, 30])),
  devicesStatusBatteryLowHeader: lying(lyingCase, poly([12, 18], [14, 18], [18, 30], [12, 30])),
  devicesStatusBatteryChargingHeader: lying(
    leftOf(lyingCase, [17.3, 33], [20.6, 15]),
    leftOf(lyingCase, [28.7, 15], [26.2, 33]),
    path("M26 12L18 26H23L20 36L30 22H25Z"),
  ),
  devicesStatusBatteryEmptyHeader: () =>
    withOwnFills(slash(icon48(full(lyingCase)), { from: 11.54, to: 36.46 }, "full")),
} satisfies Record<string, () => Picture>;
