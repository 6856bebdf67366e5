/*
 * Checks the ring's arithmetic with the sizes that a square of 340 gives: angles, segments, handle
 * places, colours and levels. Touches are built from an angle and a radius, so each expected value
 * can be worked out by hand.
 */
import {
  coordsToAngle,
  getCoordinatesAndColorSchema,
  getNormalizedHeight,
  getSegmentSelectedIndexByAngle,
  isNumberBetween,
  normalizePercentage,
  ringGeometry,
} from "./geometry";

const ring = { outerRadius: 170, innerRadius: 93.5, centerOfSvg: 189.125 };

// The outer radius of 0 gives way to 340 / 2. The side of the canvas is the one size that isn't
// rounded, so it is compared apart.
test("a ring has its sizes from the side of its square", () => {
  const { fullContainerSize, ...sizes } = ringGeometry({ size: 340, outerRadius: 0 });
  expect(sizes).toEqual({ ...ring, handlerSize: 14.16667, whiteBorderOuterRadius: 174 });
  expect(fullContainerSize).toBeCloseTo(378.250009, 9);
});

test("a segment holds what lies between its ends, also over three o'clock", () => {
  const held = [355, 0, 5, 350, 10, 360].filter((angle) => isNumberBetween(angle, 350, 10));
  expect(held).toEqual([355, 0, 5]);
  const halves = [
    { startAngle: 90, endAngle: 270 },
    { startAngle: 270, endAngle: 90 },
  ];
  // 270 is an end of both halves, and ends don't count, so no segment holds it.
  expect([100, 0, 270].map((angle) => getSegmentSelectedIndexByAngle(angle, halves))).toEqual([0, 1, -1]);
});

/**
 * The sine is subtracted because the canvas counts downwards.
 */
const touchAt = (degrees: number, radius: number) => ({
  svgX: ring.centerOfSvg + radius * Math.cos((degrees * Math.PI) / 180),
  svgY: ring.centerOfSvg - radius * Math.sin((degrees * Math.PI) / 180),
});

// Near 45 degrees, a removed handle turns to the corner's angle once outside the ring, but leaves
// the band only beyond 180, and at most to 210.
test.each([
  { event: "edit", degrees: 0, radius: 0, rangedRadius: 0, theta: 0 },
  { event: "create", degrees: 0, radius: 0, rangedRadius: 93.5, theta: 0 },
  { event: "edit", degrees: 90, radius: 300, rangedRadius: 170, theta: Math.PI / 2 },
  { event: "remove", degrees: 45, radius: 230, rangedRadius: 210, theta: 0.79 },
  { event: "remove", degrees: 45, radius: 175, rangedRadius: 170, theta: 0.79 },
  { event: "remove", degrees: 45, radius: 100, rangedRadius: 100, theta: Math.PI / 4 },
  { event: "remove", degrees: 30, radius: 230, rangedRadius: 170, theta: Math.PI / 6 },
] as const)("$event at $degrees° and $radius", ({ event, degrees, radius, rangedRadius, theta }) => {
  const place = coordsToAngle({ ...ring, event, coords: touchAt(degrees, radius) });
  expect(place.rangedRadius).toBeCloseTo(rangedRadius);
  expect(place.theta).toBeCloseTo(theta);
  expect(place.radius).toBeCloseTo(radius);
});

// Inside the inner radius the saturation falls below 0, which has to come out white too.
test.each([
  { degrees: 0, radius: 170, hex: "#ff0000" },
  { degrees: 90, radius: 170, hex: "#80ff00" },
  { degrees: -90, radius: 170, hex: "#8000ff" },
  { degrees: 90, radius: 93.5, hex: "#ffffff" },
  { degrees: 90, radius: 20, hex: "#ffffff" },
])("the colour at $degrees° and $radius is $hex", ({ degrees, radius, hex }) => {
  const place = getCoordinatesAndColorSchema({ ...ring, angle: (degrees * Math.PI) / 180, radius });
  expect(place.colors.hex).toBe(hex);
  const { svgX, svgY } = touchAt(degrees, radius);
  expect([place.x, place.y]).toEqual([expect.closeTo(svgX), expect.closeTo(svgY)]);
});

test.each([
  { yCoord: 0, level: 100 },
  { yCoord: 189.125, level: 50 },
  { yCoord: 378, level: 1 },
])("a touch at $yCoord sets the level $level", ({ yCoord, level }) => {
  // The disc reaches from 105.625 to 272.625, so the first and last touch lie outside and are
  // clamped.
  const disc = { innerContentRadius: 83.5, centerOfSvg: 189.125, minValue: 1 };
  expect(normalizePercentage(getNormalizedHeight({ ...disc, yCoord }).percentage, 2)).toBe(level);
});
