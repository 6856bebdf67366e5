/*
 * Slides a sheet over a dimmed screen, with a message that names the mailbox. The close button,
 * the system's request to close and the button in the sheet all lead to `onDismiss`. Nothing here
 * hides the sheet by itself: the parent owns `visible` and has to turn it off, and `onGone`
 * follows from the modal afterwards.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_SHEET, useFittingSquare, useSideRoom } from "@/common/pageSize";
import { Button, Icon, Image, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { Modal } from "@/platform/modal";

interface VerifyEmailOverlayProps {
  visible: boolean;
  /**
   * Shown in the message and sent along with the analytics event.
   */
  userEmail: string;
  onDismiss: () => void;
  /** Nothing of it is on the screen any more. */
  onGone?: () => void;
  /** The code is for two-step verification, not for a new account. */
  isTwoStepVerification?: boolean;
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: "space-between" },
  low: { justifyContent: "flex-end" },
  close: {
    alignSelf: "flex-end",
    minWidth: 44,
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
  },
  sheet: { ...IN_SHEET, borderTopLeftRadius: 20, borderTopRightRadius: 20, alignItems: "center" },
  centred: { textAlign: "center" },
  button: { alignSelf: "stretch" },
});

/** Tells the user that a code is on its way to his mailbox. */
export function VerifyEmailOverlay({
  visible,
  userEmail,
  onDismiss,
  onGone,
  isTwoStepVerification = false,
}: VerifyEmailOverlayProps) {
  const { cm, iconSizes, images, spacing, typography } = useTheme();
  // The top inset keeps the close button clear of the status bar. The bottom one is added to the
  // sheet's padding, so its background reaches the screen's edge while its button stays above it:
  // padding 16 and inset 34, say, make 50.
  const insets = useSafeAreaInsets();
  // Above zero when there is room beside the sheet. The close button then moves in by that much
  // and sits right above the sheet, not at the top of the window.
  const marginRight = useSideRoom(IN_SHEET);
  const pictureSize = useFittingSquare(200);

  // Only the button in the sheet comes through here; the other ways out call `onDismiss` directly
  // and log nothing.
  const goOn = () => {
    Analytics.logTimedEvent(
      isTwoStepVerification
        ? AnalyticsEvent.TWO_STEP_VERIFICATION_SENT
        : AnalyticsEvent.EMAIL_VERIFICATION_SENT,
      { email: userEmail },
    );
    onDismiss();
  };

  return (
    <Modal animationType="slide" onDismiss={onGone} onRequestClose={onDismiss} transparent visible={visible}>
      <View
        style={[
          styles.window,
          marginRight > 0 && styles.low,
          { backgroundColor: cm.scrim.surface, paddingTop: insets.top },
        ]}
      >
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={translate("common.close")}
          onPress={onDismiss}
          style={[styles.close, { marginRight }]}
          testID="overlay_cancel_button"
        >
          <Icon name="cancel" size={iconSizes.sizes[2]} color={cm.scrim.onsurface} />
        </Pressable>
        <View
          style={[
            styles.sheet,
            {
              backgroundColor: cm.surface,
              padding: spacing.sizes[4],
              paddingBottom: spacing.sizes[4] + insets.bottom,
              gap: spacing.sizes[4],
            },
          ]}
        >
          <Text
            accessibilityRole="header"
            version={2}
            preset="headline3"
            tx="verifyEmail.headerTitle"
            style={styles.centred}
          />
          {images.add_email && <Image source={images.add_email} style={pictureSize} />}
          <Text style={styles.centred}>
            {translate("verifyEmail.modalMessagePart1")}
            <Text
              tx="verifyEmail.messageEmail"
              txOptions={{ email: userEmail }}
              style={typography.styles.semiBold}
            />
            {translate("verifyEmail.modalMessagePart2")}
          </Text>
          <Button tx="verifyEmail.next" onPress={goOn} style={styles.button} testID="next-button" />
        </View>
      </View>
    </Modal>
  );
}
