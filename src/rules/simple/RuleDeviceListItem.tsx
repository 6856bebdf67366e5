/*
 * Draws one tappable card with a title, a subtitle and, if there is one, a picture. It keeps no
 * state: selection and availability come in as props and decide the colours, the opacity and what
 * a screen reader announces.
 */
import { StyleSheet, View } from "react-native";
import { Image, Text } from "@/components";
import type { PictureSource } from "@/components/image/Image";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";

export interface RuleDeviceListItemProps {
  title: string;
  subtitle: string;
  /** An address, or a picture of the app. */
  img?: PictureSource | string;
  /** For the picture of a clock, which is lower. */
  isSchedule?: boolean;
  isSelected?: boolean;
  /** It can't be chosen now. */
  isOff?: boolean;
  /**
   * Passed on even when isOff is set, so the caller has to refuse the tap itself.
   */
  onPress: () => void;
}

/**
 * The minimum height of 102 is the picture's 70 plus 16 of padding above and below, so cards
 * without a picture are as tall as the others. The clock style follows picture and replaces only
 * its height, giving 70 by 44.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16, borderRadius: 8, minHeight: 102 },
  texts: { flex: 1, gap: 4 },
  picture: { width: 70, height: 70 },
  clock: { height: 44 },
  off: { opacity: 0.5 },
});

/** A device that can take part in a rule. */
export function RuleDeviceListItem({
  title,
  subtitle,
  img,
  isSchedule = false,
  isSelected = false,
  isOff = false,
  onPress,
}: RuleDeviceListItemProps) {
  const { cm } = useTheme();
  // Selected cards use the inverse colours of the theme. Surface and texts are switched together,
  // since text in the colour for one surface may not be readable on the other.
  const look = isSelected
    ? { surface: cm.inversesurface, title: cm.inverseonsurface, subtitle: cm.inverseonsurface }
    : { surface: cm.surfacecontainer, title: cm.onsurface, subtitle: cm.onsurfacevariant };
  return (
    <Touchable
      accessibilityState={{ selected: isSelected, disabled: isOff }}
      onPress={onPress}
      style={[styles.card, { backgroundColor: look.surface }, isOff && styles.off]}
      testID="ruleDeviceListItem"
    >
      <View style={styles.texts}>
        <Text version={2} preset="button" text={title} style={{ color: look.title }} />
        <Text version={2} preset="bodySmall" text={subtitle} style={{ color: look.subtitle }} />
      </View>
      {img ? (
        <Image
          source={typeof img === "string" ? { uri: img } : img}
          style={[styles.picture, isSchedule && styles.clock]}
          testID="ruleDeviceListItem_icon"
        />
      ) : null}
    </Touchable>
  );
}
