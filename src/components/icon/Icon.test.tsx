/*
 * Checks the colour that a disabled icon writes into its SVG markup.
 */
import { screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { SvgMarkup } from "@/platform/svgMarkup";
import { Icon } from "./Icon";

// An alpha of 0.4 is 102 of 255, hex 66; an existing ff is replaced.
test.each([
  ["a theme colour", "#1c1b1fff", "#1c1b1f66"],
  ["a colour without an alpha", "#ff0000", "#ff000066"],
])("a disabled icon fades %s", (_case, color, faded) => {
  renderThemed(<Icon name="add" size={24} color={color} disabled />);
  expect(screen.UNSAFE_getByType(SvgMarkup).props.xml).toContain(`"${faded}"`);
});
