/*
 * Checks the paddings, size and status bar of `Screen` by rendering it themed and reading the
 * resulting styles. The last two tests also resize the window and render within `PageFrame`, whose
 * value lets a page become a card. The window size is shared by all tests, so each of these two
 * puts it back at its end.
 */
import { act, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Dimensions, StatusBar, StyleSheet } from "react-native";
import { IN_CARD, PageFrame } from "@/common/pageSize";
import { Theme, ThemeContentProvider, useTheme } from "@/content/theme";
import { Text } from "../text/Text";
import { Screen } from "./Screen";

test("the footer keeps clear of the home bar, and the body of the status bar, unless told otherwise", () => {
  const footer = <Text text="Save" />;
  const { rerender } = renderThemed(<Screen footer={footer} testID="page" />);
  // Climbs from the text to the view that carries the footer's padding, so another wrapper in
  // between would change the number of steps.
  const spaceBelow = () => screen.getByText("Save").parent?.parent?.parent;
  expect(screen.getByTestId("page")).toHaveStyle({ paddingTop: 47 });
  expect(spaceBelow()).toHaveStyle({ paddingBottom: 34, paddingTop: 12 });
  rerender(<Screen footer={footer} testID="page" unsafe />);
  // `unsafe` drops the 47 above and the 34 below, but the footer keeps its own 12.
  expect(screen.getByTestId("page")).toHaveStyle({ paddingTop: 0 });
  expect(spaceBelow()).toHaveStyle({ paddingBottom: 0, paddingTop: 12 });
});

/**
 * Replaces only the surface colour, with a dark one, and keeps the rest of the current theme.
 */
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

test("a screen inside another fills what that leaves, in a card and below a phone's status bar", () => {
  const window = Dimensions.get("window");
  renderThemed(
    <PageFrame value={IN_CARD}>
      <Screen header={<Text text="My plan" />}>
        <Screen testID="plans" footer={<Text text="Start" />} />
      </Screen>
    </PageFrame>,
  );
  const look = (width: number, height: number) => {
    // Rendering follows the new size within `act`, before any style is read.
    act(() => Dimensions.set({ window: { ...window, width, height } }));
    const inner = screen.getByTestId("plans");
    const footer = screen.getByText("Start").parent?.parent?.parent;
    const styles = [inner.parent?.parent, inner, footer].map((part) => StyleSheet.flatten(part?.props.style));
    return [styles[0].height, styles[1].paddingTop, styles[2].paddingBottom];
  };
  // The outer screen has already cleared the status bar, so the inner one adds nothing above. Its
  // footer keeps 16 in a card and the home bar's 34 on a phone.
  expect(look(1280, 800)).toEqual(["100%", 0, 16]);
  expect(look(390, 844)).toEqual(["100%", 0, 34]);
  act(() => Dimensions.set({ window }));
});

test("a page before the home is a card where the window has room around it, and full screen on any phone", () => {
  const window = Dimensions.get("window");
  const { rerender } = renderThemed(
    <PageFrame value={IN_CARD}>
      <Screen testID="page" />
    </PageFrame>,
  );
  const look = (width: number, height: number) => {
    act(() => Dimensions.set({ window: { ...window, width, height } }));
    const page = screen.getByTestId("page");
    const frame = StyleSheet.flatten(page.parent?.parent?.props.style);
    return [frame.height, frame.borderRadius, StyleSheet.flatten(page.props.style).paddingTop];
  };
  expect(look(1280, 800)).toEqual([720, 24, 0]);
  // A height of 650 leaves 602, which is 48 less. At 800 that would be 752, but the card stays at
  // 720.
  expect(look(1366, 650)).toEqual([602, 24, 0]);
  expect(look(390, 844)).toEqual(["100%", undefined, 47]);
  // A phone on its side is wide but low, and still gets the full screen.
  expect(look(844, 390)).toEqual(["100%", undefined, 47]);
  rerender(<Screen testID="page" />);
  expect(look(1280, 800)).toEqual(["100%", undefined, 47]);
  act(() => Dimensions.set({ window }));
});
