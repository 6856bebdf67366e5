/*
 * Holds the digits 0 to 9 as shapes with their top left corner at the origin, and moves the
 * requested one into place.
 */
import { box, move, path, rotate, type Shape, without } from "./kit/shapes";

const six = without(
  path("M1 0H6V2H2V4H5A1 1 0 0 1 6 5V9A1 1 0 0 1 5 10H1A1 1 0 0 1 0 9V1A1 1 0 0 1 1 0Z"),
  box(2, 6, 4, 8),
);

/**
 * The index is the digit itself, so the order matters and other numbers have no entry. The nine is
 * the six turned about (3, 5), the middle of the 6 by 10 box.
 */
const DIGITS: readonly Shape[] = [
  without(box(0, 0, 6, 10, 1), box(2, 2, 4, 8)),
  path("M2 0H5A1 1 0 0 1 6 1V10H4V2H2Z"),
  path("M0 0H5A1 1 0 0 1 6 1V5A1 1 0 0 1 5 6H2V8H6V10H0V5A1 1 0 0 1 1 4H4V2H0Z"),
  path("M0 0H5A1 1 0 0 1 6 1V9A1 1 0 0 1 5 10H0V8H4V6H0V4H4V2H0Z"),
  path("M0 0H2V4H4V0H6V10H4V6H1A1 1 0 0 1 0 5Z"),
  path("M0 0H6V2H2V4H5A1 1 0 0 1 6 5V9A1 1 0 0 1 5 10H0V8H4V6H1A1 1 0 0 1 0 5Z"),
  six,
  path("M0 0H5A1 1 0 0 1 6 1V10H4V2H0Z"),
  without(box(0, 0, 6, 10, 1), box(2, 2, 4, 4), box(2, 6, 4, 8)),
  rotate(six, 180, [3, 5]),
];

/** A blocky digit, 6 wide and 10 high. */
export const digit = (number: number, x: number, y: number): Shape => move(DIGITS[number], x, y);
