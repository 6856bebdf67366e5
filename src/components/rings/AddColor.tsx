import { StyleSheet } from "react-native";
import { translate } from "@/core/i18n";
import { Touchable } from "../pressable/Touchable";

const styles = StyleSheet.create({
  button: { ...StyleSheet.absoluteFill, borderRadius: 999, pointerEvents: "none" },
});

/** Lies on the handle that fingers pull out of a wheel's corner, for keys and screen readers. */
export function AddColor({ onPress }: { onPress: () => void }) {
  return (
    <Touchable
      accessibilityActions={[{ name: "activate" }]}
      accessibilityLabel={translate("centerUi.addColor")}
      onAccessibilityAction={onPress}
      onPress={onPress}
      style={styles.button}
    />
  );
}
