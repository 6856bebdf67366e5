/*
 * Checks the size limit of the control area and the direction and range of the angle conversions.
 */
import { Dimensions } from "react-native";
import { cartesianToPolar, degToRads, polarToCartesian, squareByScreenSize } from "./geometry";

// 90% of 400 is 360, which the maximum cuts to 340.
test.each([
  [360, 324],
  [400, 340],
])("a window %i wide has a control area of %i", (width, side) => {
  const window = { width, height: 800, scale: 1, fontScale: 1 };
  jest.spyOn(Dimensions, "get").mockReturnValueOnce(window);
  expect(squareByScreenSize()).toBe(side);
});

// With y at -0, atan2 gives -180 degrees, which must still come out as 180.
test.each([
  [1, 0, 360],
  [0, 1, 90],
  [-1, 0, 180],
  [-1, -0, 180],
  [0, -1, 270],
])("the point (%i, %i) lies at %i degrees", (x, y, degrees) => {
  expect(cartesianToPolar(x, y)).toBe(degrees);
});

test("angles grow counter-clockwise on the screen", () => {
  const { x, y } = polarToCartesian(90, 10, 50);
  expect(x).toBeCloseTo(50);
  expect(y).toBeCloseTo(40);
  expect(degToRads(90)).toBe(1.570796);
});
