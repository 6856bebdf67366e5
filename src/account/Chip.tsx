/*
 * Draws a short text on a rounded ground. Each colour falls back to the theme's primary pair on
 * its own, so whoever passes only a background still gets the theme's text colour and must see
 * that the two can be read together.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";

interface ChipProps {
  text: string;
  /** Its background. */
  color?: string;
  textColor?: string;
}

const styles = StyleSheet.create({
  chip: { borderRadius: 4, paddingHorizontal: 8, paddingVertical: 4 },
  text: { lineHeight: 20 },
});

/** A small label at the end of a row. */
export function Chip({ text, color, textColor }: ChipProps) {
  const { cm, typography } = useTheme();
  return (
    <View style={[styles.chip, { backgroundColor: color ?? cm.primary.surface }]}>
      <Text
        preset="bold"
        text={text}
        style={[
          styles.text,
          { color: textColor ?? cm.primary.onsurface, fontSize: typography.types.subtitle.fontSize },
        ]}
      />
    </View>
  );
}
