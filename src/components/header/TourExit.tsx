/*
 * Draws the button that leaves the guided tour: an absolutely placed strip at the left edge, in
 * inverse colours, with only its right corners rounded. A press hands a new tour state to the
 * shared tour context, and nothing here hides the button, so whoever renders it decides when it
 * shows.
 */
import { StyleSheet } from "react-native";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { OnboardingAction, OnboardingStatus, useTour } from "../tour";

export const TOUR_EXIT_WIDTH = 90;

const styles = StyleSheet.create({
  exit: {
    position: "absolute",
    left: 0,
    zIndex: 2,
    width: TOUR_EXIT_WIDTH,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
  },
});

/** Takes the left end of the bar while the guided tour runs. */
export function TourExit() {
  const { cm, iconSizes, spacing } = useTheme();
  const { tour, changeTour } = useTour();
  const color = cm.inverseonsurfacecontainer;
  const corner = spacing.sizes[2];
  // The current tour is spread first so that its other fields survive, and the three named after
  // it win. The step goes back to 0 along with the status.
  const leave = () =>
    changeTour({
      ...tour,
      status: OnboardingStatus.SKIPPED,
      currentStep: 0,
      onboardingAction: OnboardingAction.UNDEFINED,
    });
  return (
    <Touchable
      hitSlop={2}
      onPress={leave}
      style={[
        styles.exit,
        {
          height: iconSizes.sizes[5],
          backgroundColor: cm.inversesurfacecontainer,
          borderTopRightRadius: corner,
          borderBottomRightRadius: corner,
        },
      ]}
      testID="header_touchable_header_exit"
    >
      <Text
        version={2}
        preset="button"
        numberOfLines={1}
        tx="components.header.buttons.onboardingExit"
        style={{ color }}
      />
      <Icon name="error" size={24} color={color} />
    </Touchable>
  );
}
