import { StyleSheet } from "react-native";
import { Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";

const styles = StyleSheet.create({ heading: { marginTop: 16, marginHorizontal: 8 } });

/** Heads the states of one kind that a device can take in a scene. */
export const StatesHeading = ({ tx }: { tx: TranslationKey }) => (
  <Text accessibilityRole="header" preset="headSection" style={styles.heading} tx={tx} version={2} />
);
