/*
 * Renders the header in both versions to check its buttons, their names and counts, and then
 * version 2 inside a running tour. The tour comes in through two contexts, whose change callback
 * is a mock.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { OnboardingContext, OnboardingInfoDefault, OnboardingStatus, TourPageContext } from "../tour";
import { Header } from "./Header";

test.each([1, 2])(
  "version %i counts its right buttons from the outer edge, and what they stand for",
  (version) => {
    const onPress = jest.fn();
    renderThemed(
      <Header
        version={version}
        headerTx="common.edit"
        headerText="Kitchen"
        leftButtons={[{ iconName: "back", onPress }]}
        rightButtons={[{ iconName: "edit" }, { iconName: "add", itemCount: 12 }]}
      />,
    );
    // A given text wins over the translated headerTx.
    screen.getByText("Kitchen");
    // The last of the right buttons gets number 1, and its 12 items are cut to "9+", in the badge
    // as well as in the spoken name.
    expect(screen.getByTestId("header_header_right_button1")).toHaveTextContent("9+");
    screen.getByRole("button", { name: "Add, 9+" });
    expect(screen.getByTestId("header_header_right_button2")).toHaveAccessibleName("Edit");
    fireEvent.press(screen.getByRole("button", { name: "Back" }));
    // Called without arguments: the press event must not reach the handler.
    expect(onPress).toHaveBeenCalledWith();
  },
);

test("a running tour takes over the bar until it is left", () => {
  const changeOnboarding = jest.fn();
  const step = { gesture: "tap", position: "center" };
  // Starts at currentStep 1, so that the return to 0 on leaving can be seen.
  const tour = {
    ...OnboardingInfoDefault,
    status: OnboardingStatus.ONGOING,
    feature: "scene",
    steps: { active: { scene: [step, step] } },
    currentStep: 1,
  };
  renderThemed(
    <OnboardingContext value={{ Onboarding: tour, changeOnboarding }}>
      <TourPageContext value>
        <Header version={2} headerText="Lamp" />
      </TourPageContext>
    </OnboardingContext>,
  );
  fireEvent.press(screen.getByRole("button", { name: /Exit/ }));
  expect(changeOnboarding).toHaveBeenCalledWith({ ...tour, status: "skipped", currentStep: 0 });
});
