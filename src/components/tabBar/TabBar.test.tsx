/*
 * Renders the tab bar in a navigation container and checks which presses lead to another page,
 * first freely and then while a tour step restricts them.
 */
import { NavigationContainer } from "@react-navigation/native";
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Text } from "../text/Text";
import { OnboardingContext, OnboardingInfoDefault, OnboardingStatus, TourPageContext } from "../tour";
import { TabBar } from "./TabBar";

/**
 * Shows its own route's `page` parameter, so the text on the screen tells which tab is open.
 */
const Page = ({ route }: { route: { params: { page: string } } }) => <Text text={route.params.page} />;
/**
 * Six tabs, one more than the five that the first test expects to be drawn.
 */
const items = ["Light", "Siren", "Scenes", "Rules", "Timer", "Music"].map((title) => ({
  routeName: title,
  title,
  params: { icon: "devicesTabBarTimer" as const, page: `${title} page` },
  component: Page,
}));

test("another tab is announced and opened, the open one is left alone", () => {
  const onTabPress = jest.fn();
  renderThemed(
    <NavigationContainer>
      <TabBar items={items} onTabPress={onTabPress} />
    </NavigationContainer>,
  );
  expect(screen.getAllByRole("tab")).toHaveLength(5);
  // "Light" comes first and is open from the start, so this press must not reach `onTabPress`; the
  // log below holds "Siren" alone.
  fireEvent.press(screen.getByRole("tab", { name: "Light" }));
  fireEvent.press(screen.getByRole("tab", { name: "Siren" }));
  screen.getByText("Siren page");
  expect(screen.getByRole("tab", { name: "Siren" })).toBeSelected();
  expect(onTabPress.mock.calls).toEqual([["Siren"]]);
});

test("a step of the tour leaves one tab open", () => {
  // `enableTab` counts from zero: 1 is "Siren", so pressing "Scenes" at index 2 leaves the "Light"
  // page in place.
  const tour = {
    ...OnboardingInfoDefault,
    status: OnboardingStatus.ONGOING,
    feature: "default",
    steps: { active: { default: [{ gesture: "tap", position: "center", enableTab: 1 }] } },
  };
  renderThemed(
    <OnboardingContext value={{ Onboarding: tour, changeOnboarding: () => tour }}>
      <TourPageContext value>
        <NavigationContainer>
          <TabBar items={items} />
        </NavigationContainer>
      </TourPageContext>
    </OnboardingContext>,
  );
  fireEvent.press(screen.getByRole("tab", { name: "Scenes" }));
  screen.getByText("Light page");
  fireEvent.press(screen.getByRole("tab", { name: "Siren" }));
  screen.getByText("Siren page");
});
