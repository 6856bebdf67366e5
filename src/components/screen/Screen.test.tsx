import { screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { StatusBar } from "react-native";
import { Theme, ThemeContentProvider, useTheme } from "@/content/theme";
import { Text } from "../text/Text";
import { Screen } from "./Screen";

test("the footer keeps clear of the home bar, and the body of the status bar, unless told otherwise", () => {
  const footer = <Text text="Save" />;
  const { rerender } = renderThemed(<Screen footer={footer} testID="page" />);
  const spaceBelow = () => screen.getByText("Save").parent?.parent?.parent;
  expect(screen.getByTestId("page")).toHaveStyle({ paddingTop: 47 });
  expect(spaceBelow()).toHaveStyle({ paddingBottom: 34, paddingTop: 12 });
  rerender(<Screen footer={footer} testID="page" unsafe />);
  expect(screen.getByTestId("page")).toHaveStyle({ paddingTop: 0 });
  expect(spaceBelow()).toHaveStyle({ paddingBottom: 0, paddingTop: 12 });
});

function Dimmed() {
  const theme = useTheme();
  return (
    <ThemeContentProvider theme={{ ...Theme, cm: { ...theme.cm, surface: "#1c1b1fff" } }}>
      <Screen />
    </ThemeContentProvider>
  );
}

test("the status bar can be read on the surface below it", () => {
  const { rerender } = renderThemed(<Screen />);
  expect(screen.UNSAFE_getByType(StatusBar).props.barStyle).toBe("dark-content");
  rerender(<Dimmed />);
  expect(screen.UNSAFE_getByType(StatusBar).props.barStyle).toBe("light-content");
});
