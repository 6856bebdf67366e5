/*
 * Shows the sheet that offers a queued tour or closes a completed one, and turns each way out of
 * it into a new tour status. An offer goes to ONGOING when it is started and to SKIPPED otherwise;
 * a completed tour goes to FINISHED. Wording and buttons follow the record passed in, while
 * changes are made to the shared tour, which may already be further on.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Button, Icon, Overlays, Text, useNotificationStack } from "@/components";
import { type OnboardingInfo, OnboardingStatus, useTour } from "@/components/tour";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

export interface TourSheetProps {
  /**
   * OnboardingOverlay passes the last record it showed, so this can lag behind the shared tour
   * while the sheet closes.
   */
  tour: OnboardingInfo;
  visible: boolean;
  /** With both, starting the tour opens the device's control page. */
  id?: string;
  deepTileType?: string;
}

/** What the title, the sentence and the buttons need of a window's height, with what lies above the sheet. */
const REST_HEIGHT = 480;
/**
 * With less room than this the picture is left out, not shrunk further.
 */
const SMALLEST_PICTURE = 80;

const styles = StyleSheet.create({
  picture: { alignItems: "center" },
  description: { fontSize: 17, lineHeight: 24, textAlign: "center" },
});

/** The sheet before a tour and the one after it. */
export function TourSheet({ tour, visible, id, deepTileType }: TourSheetProps) {
  const { iconSizes, spacing, components } = useTheme();
  const { height, fontScale } = useWindowDimensions();
  // Larger text needs more of the window. At a height of 844, a font scale of 1 leaves 364 and 1.5
  // leaves 124, but 1.6 leaves 76, and the picture goes.
  const pictureRoom = height - REST_HEIGHT * fontScale;
  const { changeTour } = useTour();
  const navigation = useAppNavigation();
  const notifications = useNotificationStack();
  const isOffer = tour.status === OnboardingStatus.QUEUED;
  const text = isOffer ? tour.texts.queued : tour.texts.completed;

  const count = (event: AnalyticsEvent) => Analytics.logTimedEvent(event, { deviceType: deepTileType });
  // Merges into the newest record instead of the tour prop, so that an older copy doesn't
  // overwrite later changes.
  const change = (next: Partial<OnboardingInfo>) => changeTour((current) => ({ ...current, ...next }));

  const start = () => {
    if (id && deepTileType) navigation.navigate("deepTile", { id, deepTileType });
    else tour.onPress?.();
    // The control that the tour leads through says what there is to learn.
    change({ status: OnboardingStatus.ONGOING, currentStep: 0, feature: "", enabledSubControlName: "" });
    count(AnalyticsEvent.FAQ_START_TOUR_TAP);
  };
  // Declining an offer still runs the onPress that came with it, so the user gets what the press
  // was for. After a completed tour it isn't run again.
  const leave = () => {
    if (isOffer) tour.onPress?.();
    change({ status: isOffer ? OnboardingStatus.SKIPPED : OnboardingStatus.FINISHED });
  };
  // Stored as SKIPPED, just like closing the offer, so the dot on the tile goes too; the
  // notification comes on top.
  const postpone = () => {
    leave();
    notifications.push({
      text: translate("deepTiles.onboarding.maybeLaterTooltipText"),
      icon: "guidance",
      temporary: true,
      action: { variant: "dismiss" },
    });
    count(AnalyticsEvent.FAQ_MAYBE_LATER_TAP);
  };
  const close = () => {
    leave();
    count(AnalyticsEvent.FAQ_CLOSE_TAP);
  };

  // A phone that has only just started gets the sheet's drawing and its texts together, a moment later.
  if (!text || !components.illustrations[text.asset]) return null;
  // A close request is counted as a tap, a dismissal is not, though both leave the tour the same
  // way.
  return (
    <Overlays
      footerElement={
        isOffer ? (
          <Button
            onPress={start}
            preset="primary"
            testID="onboarding_overlay_start_tour"
            tx="components.onboardingOverlay.buttons.startTour"
            version={2}
          />
        ) : (
          <Button
            onPress={leave}
            preset="primary"
            testID="onboarding_overlay_okay"
            tx="components.onboardingOverlay.buttons.okay"
            version={2}
          />
        )
      }
      onDismiss={leave}
      onRequestClose={close}
      secondaryFooterElement={
        isOffer && (
          <Button
            onPress={postpone}
            preset="secondary"
            testID="onboarding_overlay_maybe_later"
            tx="components.onboardingOverlay.buttons.maybeLater"
            version={2}
          />
        )
      }
      titleTx={text.title}
      visible={visible}
    >
      {pictureRoom >= SMALLEST_PICTURE && (
        <View style={[styles.picture, { marginBottom: spacing.sizes[7] }]}>
          <Icon name={text.asset} size={Math.min(pictureRoom, iconSizes.sizes[10])} type="illustration" />
        </View>
      )}
      <Text
        preset="subtitle"
        style={styles.description}
        tx={text.description}
        txOptions={{ deviceType: translate(text.device) }}
        version={2}
      />
    </Overlays>
  );
}
