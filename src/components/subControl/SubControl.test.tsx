/*
 * Checks first the colours that `lookOfItem` computes for one button, then how the rendered bar
 * treats presses, with its own state, with the owner's, and during the tour.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { filterSemanticDesignTokens } from "@/content/semantic";
import { Theme } from "@/content/theme";
import { OnboardingContext, OnboardingInfoDefault, OnboardingStatus, TourPageContext } from "../tour";
import { lookOfItem, type SubControlParams } from "./itemLook";
import { SubControl, type SubControlItem } from "./SubControl";

const cm = filterSemanticDesignTokens(Theme.tokens.designTokens.color.light);
const theme = { ...Theme, cm };

// An undefined fill leaves the circle to the bar's style. In "active with a fill that stays",
// pressing first picks neutral6, then `keepBg` on an active toggle puts the active fill back,
// while the icon still takes the pressed colour. `bgColor` needs only an active button, not a
// toggle, and outranks the pressed fill.
test.each<
  [string, SubControlParams, isActive: boolean, isPressed: boolean, fill?: string, iconColor?: string]
>([
  ["at rest", {}, false, false, undefined, cm.onsurface],
  ["active", {}, true, false, cm.inversesurfacecontainer, cm.inverseonsurface],
  ["pressed", {}, true, true, cm.neutral.neutral6, cm.scrim.onsurface],
  [
    "active with a fill that stays",
    { isToggle: true, toggleState: { keepBg: true } },
    true,
    true,
    cm.inversesurfacecontainer,
    cm.scrim.onsurface,
  ],
  [
    "active in a colour of its own",
    { toggleState: { bgColor: "#112233" } },
    true,
    true,
    "#112233",
    cm.scrim.onsurface,
  ],
  [
    "with an icon colour of its own",
    { toggleState: { iconColor: "#112233" } },
    false,
    false,
    undefined,
    "#112233",
  ],
])("a button %s", (_case, params, isActive, isPressed, fill, iconColor) => {
  expect(lookOfItem(theme, "", params, isActive, isPressed)).toMatchObject({ fill, iconColor });
});

const onPress = jest.fn();
/**
 * Five items, one more than the bar draws by default: a disabled one, a toggle without `isActive`,
 * and three plain ones.
 */
const items: SubControlItem[] = [
  {
    title: "Colours",
    onPress: () => onPress("colours"),
    params: { icon: "devicesControlsColors", disabled: true },
  },
  { title: "Off", onPress: () => onPress("light"), params: { isToggle: true, toggleState: { title: "On" } } },
  ...["3", "4", "5"].map((title) => ({ title, params: {} })),
];

test("a toggle keeps its own state until the owner has a say, and only the first four are drawn", () => {
  const { rerender } = renderThemed(<SubControl items={items} />);
  expect(screen.getAllByRole("button")).toHaveLength(4);
  fireEvent.press(screen.getByText("Off"));
  fireEvent.press(screen.getByText("Colours"));
  // The disabled button swallowed its press, so only the toggle's handler ran.
  expect(onPress.mock.calls).toEqual([["light"]]);
  screen.getByText("On");
  // The toggle now stands at index 0, where the bar's own flag is still false. The next press
  // turns that flag on, so only the owner's `isActive: false` keeps the label at "Off".
  rerender(<SubControl items={[{ ...items[1], params: { ...items[1].params, isActive: false } }]} />);
  fireEvent.press(screen.getByText("Off"));
  screen.getByText("Off");
});

test("during a step of the tour, the one button that it names can be pressed, even a disabled one", () => {
  // The mock is shared by the tests of this file and would still hold the earlier "light" call.
  onPress.mockClear();
  // The tour names a button by its icon, not its title; here that is "Colours", which its own
  // params disable.
  const tour = {
    ...OnboardingInfoDefault,
    status: OnboardingStatus.ONGOING,
    feature: "colored",
    steps: { active: { colored: [{ gesture: "tap", position: "center" }] } },
    enabledSubControlName: "devicesControlsColors" as const,
  };
  renderThemed(
    <OnboardingContext value={{ Onboarding: tour, changeOnboarding: () => tour }}>
      <TourPageContext value>
        <SubControl items={items} />
      </TourPageContext>
    </OnboardingContext>,
  );
  fireEvent.press(screen.getByText("Off"));
  fireEvent.press(screen.getByText("Colours"));
  expect(onPress.mock.calls).toEqual([["colours"]]);
});
