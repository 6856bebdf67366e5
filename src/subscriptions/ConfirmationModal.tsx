/*
 * Asks a question in a card over the whole screen and passes the answer on. It keeps no state: the
 * parent owns visible and isLoading and has to change them in answer to the callbacks. While
 * isLoading is true, the backdrop and both buttons are disabled and the confirm button is given a
 * spinner as its child. A tap beside the card and the system's request to close both end in
 * onClose, apart from the cancel button's onCancel.
 */
import { StyleSheet, View } from "react-native";
import { Button, LoadingIndicator, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Modal } from "@/platform/modal";

export interface ConfirmationModalProps {
  visible: boolean;
  title: string;
  message: string;
  /**
   * Undefined falls back to the translated common.confirm; an empty string would be kept, since a
   * default replaces only undefined.
   */
  confirmLabel?: string;
  /** What was confirmed is under way. */
  isLoading?: boolean;
  onCancel: () => void;
  onConfirm: () => void;
  /** The user turned away without an answer. */
  onClose: () => void;
  testID: string;
}

/**
 * At its full 340 the card leaves 292 inside its padding: two buttons of 120 and the gap of 8 fit
 * in a row and grow to 142 each.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: "center", justifyContent: "center", padding: 16 },
  card: { width: "100%", maxWidth: 340, borderRadius: 24, padding: 24, gap: 16 },
  centred: { textAlign: "center" },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  // Where one label is too long for its half, the buttons stand below each other.
  button: { flexGrow: 1, flexBasis: 120 },
});

/** Asks before a change of the plan. */
export function ConfirmationModal({
  visible,
  title,
  message,
  confirmLabel = translate("common.confirm"),
  isLoading = false,
  onCancel,
  onConfirm,
  onClose,
  testID,
}: ConfirmationModalProps) {
  const { cm } = useTheme();
  // The backdrop comes before the card, so the card lies above it and gets its own touches. In the
  // other order the backdrop would cover the buttons.
  return (
    <Modal
      accessibilityLabel={title}
      animationType="fade"
      onRequestClose={onClose}
      statusBarTranslucent
      transparent
      visible={visible}
    >
      <View style={styles.frame}>
        <Touchable
          accessibilityLabel={translate("common.close")}
          activeOpacity={1}
          disabled={isLoading}
          onPress={onClose}
          style={[StyleSheet.absoluteFill, { backgroundColor: cm.scrim.surface }]}
          testID={`${testID}_backdrop`}
        />
        <View style={[styles.card, { backgroundColor: cm.surface }]} testID={testID}>
          <Text
            accessibilityRole="header"
            version={2}
            preset="headline3"
            style={styles.centred}
            text={title}
          />
          <Text version={2} style={styles.centred} text={message} />
          <View style={styles.buttons}>
            <View style={styles.button}>
              <Button disabled={isLoading} onPress={onCancel} preset="secondary" tx="common.cancel" />
            </View>
            <View style={styles.button}>
              <Button
                accessibilityLabel={confirmLabel}
                disabled={isLoading}
                isGrave
                onPress={onConfirm}
                title={confirmLabel}
              >
                {isLoading ? <LoadingIndicator absolute={false} size="small" /> : undefined}
              </Button>
            </View>
          </View>
        </View>
      </View>
    </Modal>
  );
}
