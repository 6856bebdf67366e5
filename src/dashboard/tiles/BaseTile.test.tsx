/*
 * Renders BaseTile and checks what a press on its icon or body sets off, when it counts as a
 * button, when it offers a tour instead of opening, and how many state lines it allows. The tests
 * share two press mocks, which are emptied before each one. The tour tests register their own
 * Nudge before rendering, because the frame looks it up while it renders.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { phone } from "@tests/support/phone";
import { renderThemed } from "@tests/support/renderThemed";
import { useEffect } from "react";
import { Alert, Dimensions } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { OnboardingContext, OnboardingInfoDefault, registerSharedComponent } from "@/components";
import type { NudgeProps } from "@/components/tour";
import { BaseTile } from "./BaseTile";
import { TileHeight } from "./tileHeight";

const onPress = jest.fn();
const onIconPress = jest.fn();

/** The mark of a tour that nobody has taken. */
function Nudge({ setShowNudge }: NudgeProps) {
  // Reports from an effect, so the frame's showNudge turns from undefined to true after mounting,
  // and a press then offers the tour without asking for its stored state.
  useEffect(() => setShowNudge(true), [setShowNudge]);
  return null;
}

beforeEach(() => jest.clearAllMocks());

test("without a connection the icon tells so, and the tile opens all the same", () => {
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  renderThemed(<BaseTile config={{ type: "plug" }} disabled={false} {...{ onPress, onIconPress }} />);
  act(() => phone.setOnline(false));
  fireEvent.press(screen.getByTestId("baseTile_plug_primaryIcon"));
  expect(alert).toHaveBeenCalledWith("", expect.stringContaining("Internet connection not available"));
  expect(onIconPress).not.toHaveBeenCalled();
  // Only the icon's press passes through the connection check; the body's goes on to onPress.
  fireEvent.press(screen.getByTestId("baseTile_plug"));
  expect(onPress).toHaveBeenCalledTimes(1);
  alert.mockRestore();
});

test("a tile with nothing to press is no button", () => {
  // With neither onPress nor onIconPress, the body gets no handler and the icon is drawn as a
  // plain View.
  renderThemed(<BaseTile config={{ type: "door_window" }} disabled={false} title="Back door" />);
  expect(screen.queryByRole("button")).toBeNull();
});

test("a tile whose tour nobody has taken offers it first, and leaves the rest to the tour", () => {
  registerSharedComponent("Nudge", Nudge);
  const changeOnboarding = jest.fn((record) => record);
  const tile = (disabled: boolean) => (
    <OnboardingContext value={{ Onboarding: OnboardingInfoDefault, changeOnboarding }}>
      <BaseTile config={{ type: "plug" }} deepTileType="plug" disabled={disabled} onPress={onPress} />
    </OnboardingContext>
  );
  const { rerender } = renderThemed(tile(false));
  fireEvent.press(screen.getByTestId("baseTile_plug"));
  expect(onPress).not.toHaveBeenCalled();
  // What arrives is an updater, not a finished record, so it is run on the defaults to see what it
  // queues.
  const [[change]] = changeOnboarding.mock.calls;
  expect(change(OnboardingInfoDefault)).toMatchObject({ deviceType: "plug", status: "queued", onPress });

  // Its tour is for a day on which it can be driven.
  rerender(tile(true));
  // showNudge is still true here, but a disabled tile skips the offer: this press adds the one
  // onPress, and the one tour change is left from the press before.
  fireEvent.press(screen.getByTestId("baseTile_plug"));
  expect([onPress.mock.calls.length, changeOnboarding.mock.calls.length]).toEqual([1, 1]);
});

test("a tile pressed before its mark is there offers its tour too, unless somebody has answered it", async () => {
  // This mark never reports, so showNudge stays undefined and the press has to wait for
  // getOnboardingState.
  registerSharedComponent("Nudge", () => null);
  const changeOnboarding = jest.fn((record) => record);
  renderThemed(
    <OnboardingContext value={{ Onboarding: OnboardingInfoDefault, changeOnboarding }}>
      <BaseTile
        config={{ type: "light" }}
        deepTileType="bulb"
        disabled={false}
        onboardingSupport
        onPress={onPress}
      />
    </OnboardingContext>,
  );
  fireEvent.press(screen.getByTestId("baseTile_light"));
  await waitFor(() => expect(changeOnboarding).toHaveBeenCalledTimes(1));
  expect(onPress).not.toHaveBeenCalled();

  // A stored answer means the status is no longer the initial one, so the second press opens the
  // tile.
  await LocalStorage.set("tutorials", [{ deviceType: "bulb", status: "skipped" }]);
  fireEvent.press(screen.getByTestId("baseTile_light"));
  await waitFor(() => expect(onPress).toHaveBeenCalledTimes(1));
  expect(changeOnboarding).toHaveBeenCalledTimes(1);
  await LocalStorage.remove("tutorials");
});

// Height and letter size count together: at 99 points the second line is lost when letters grow to
// 1.3, and 134 points bring it back.
test.each([
  [99, 1, 2],
  [99, 1.3, 1],
  [134, 1.3, 2],
])(
  "a tile %d points high, in letters %d times as large, has room for %d state lines",
  (height, fontScale, lines) => {
    const window = Dimensions.get("window");
    act(() => Dimensions.set({ window: { ...window, fontScale } }));
    renderThemed(
      <TileHeight value={height}>
        <BaseTile config={{ type: "plug" }} subtitle="Mixed brightness" />
      </TileHeight>,
    );
    expect(screen.getByText("Mixed brightness").props.numberOfLines).toBe(lines);
    act(() => Dimensions.set({ window }));
  },
);
