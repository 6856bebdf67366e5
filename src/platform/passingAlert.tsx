/*
 * Draws alerts in a modal of the app's own, one at a time, and lets code take them away before
 * anybody has answered. showPassingAlert puts an entry into a queue that the module shares,
 * PassingAlerts shows the first one, and an answer removes it so that the next can come up.
 * Nothing is seen unless PassingAlerts is mounted.
 */
import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import type { AlertButton } from "./alert";
import { useSystemAppearance } from "./appearance";
import { isMeantFor } from "./meantPress";
import { Modal } from "./modal";
import { WaitingLine } from "./waitingLine";

interface PassingAlert {
  title: string;
  message?: string;
  button: AlertButton;
  /**
   * The moment of queuing, not of showing, in milliseconds of performance.now(), which doesn't
   * follow changes of the phone's clock.
   */
  since: number;
}

const alerts = new WaitingLine<PassingAlert>();

/** Tells what may soon be no longer true. Phones keep their own alerts until somebody answers, so this one is drawn here. */
export function showPassingAlert(title: string, message?: string, [button = {}]: AlertButton[] = []): void {
  // Only the first button of the list counts. Without one, the empty default gives a button that
  // reads OK and merely closes the alert.
  alerts.add({ title, message, button, since: performance.now() });
}

/** The app knows better by now. */
export const endPassingAlerts = (): void => alerts.endAll();

/** Where they show, over the rest of the app. */
export function PassingAlerts(): ReactNode {
  const alert = alerts.useFirst();
  const colors = palettes[useSystemAppearance()];
  const answer = () => {
    // The entry leaves the queue before the handler runs, so an alert that the handler itself
    // shows can't be the one removed here.
    alerts.endFirst();
    alert?.button.onPress?.();
  };
  // Android's back button arrives through onRequestClose and counts as an answer, without the
  // check that a press on the button has to pass.
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      visible={alert !== undefined}
      onRequestClose={answer}
    >
      {alert && (
        <View style={styles.screen} accessibilityViewIsModal accessibilityRole="alert">
          <View style={[styles.card, { backgroundColor: colors.surface }]}>
            <ScrollView bounces={false} style={styles.texts}>
              <Text accessibilityRole="header" style={[styles.title, { color: colors.text }]}>
                {alert.title}
              </Text>
              <Text style={[styles.message, { color: colors.text }]}>{alert.message}</Text>
            </ScrollView>
            <Pressable
              accessibilityRole="button"
              onPress={() => isMeantFor(alert) && answer()}
              style={styles.button}
            >
              <Text style={[styles.buttonText, { color: colors.action }]}>{alert.button.text ?? "OK"}</Text>
            </Pressable>
          </View>
        </View>
      )}
    </Modal>
  );
}

const palettes = {
  light: { surface: "#ffffff", text: "#1c1b1f", action: "#37766f" },
  dark: { surface: "#2b2a2e", text: "#f3f1f0", action: "#8fd0c8" },
};

/**
 * The card grows no higher than the screen, and a long message scrolls inside it above the button.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: 24,
    backgroundColor: "#00000080",
  },
  card: { width: "100%", maxWidth: 336, maxHeight: "100%", borderRadius: 16 },
  texts: { flexGrow: 0 },
  title: { paddingHorizontal: 24, paddingTop: 24, fontSize: 18, fontWeight: "600" },
  message: { paddingHorizontal: 24, paddingTop: 8, fontSize: 16 },
  button: {
    minHeight: 48,
    margin: 8,
    paddingHorizontal: 16,
    alignSelf: "flex-end",
    justifyContent: "center",
  },
  buttonText: { fontSize: 16, fontWeight: "600" },
});
