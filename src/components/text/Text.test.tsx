/*
 * Renders texts with a theme and checks which content and which look win.
 */
import { screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Text } from "./Text";

test("a key wins over a text, a text over children, and blanks count as nothing", () => {
  renderThemed(
    <>
      <Text tx="common.cancel" text="text" testID="key" />
      <Text tx={"  " as ""} text="text" testID="text" />
      <Text tx="" text="" testID="children">
        children
      </Text>
    </>,
  );
  expect(screen.getByTestId("key")).toHaveTextContent("Cancel");
  // Two spaces are trimmed away before the lookup, so this key counts as missing.
  expect(screen.getByTestId("text")).toHaveTextContent("text");
  expect(screen.getByTestId("children")).toHaveTextContent("children");
});

test("a look that the generation lacks is its plain one, and the caller's style wins", () => {
  renderThemed(
    <>
      <Text preset="headline1" text="first" />
      <Text preset="headline1" version={3} text="other" style={{ fontSize: 20 }} />
    </>,
  );
  expect(screen.getByText("first")).toHaveStyle({ fontSize: 16, lineHeight: 20 });
  // Only the font size is the caller's. The 40 comes from the second generation's headline1, which
  // version 3 selects like 2.
  expect(screen.getByText("other")).toHaveStyle({ fontSize: 20, lineHeight: 40 });
});
