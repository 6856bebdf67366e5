/*
 * Builds plain React Native style objects from positional arguments; nothing is kept between
 * calls.
 */
import type { ColorValue } from "react-native";

/** Short forms of a few styles. No page uses them. */
export const StyleHelper = {
  shadow: (
    shadowColor: ColorValue,
    shadowRadius = 4,
    shadowOpacity = 0.4,
    shadowOffset = { width: 0, height: 2 },
  ) => ({
    shadowRadius,
    shadowOffset,
    shadowOpacity,
    shadowColor,
  }),

  // Vertical comes first, as in the CSS shorthand: `padding(8, 16)` gives 8 above and below and 16
  // at the sides.
  padding: (paddingVertical: number, paddingHorizontal: number) => ({ paddingHorizontal, paddingVertical }),

  // Clockwise from the top, as in CSS. All four are numbers, so the compiler won't notice two that
  // are swapped.
  paddingAllSides: (
    paddingTop: number,
    paddingRight: number,
    paddingBottom: number,
    paddingLeft: number,
  ) => ({
    paddingTop,
    paddingRight,
    paddingBottom,
    paddingLeft,
  }),

  margin: (marginVertical: number, marginHorizontal: number) => ({ marginHorizontal, marginVertical }),

  marginAllSides: (marginTop: number, marginRight: number, marginBottom: number, marginLeft: number) => ({
    marginTop,
    marginRight,
    marginBottom,
    marginLeft,
  }),
};
