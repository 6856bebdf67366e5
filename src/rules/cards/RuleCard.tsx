import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { CardLink } from "@/components/cards/CardLink";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 8 },
  line: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 44 },
  text: { flex: 1 },
  capitals: { textTransform: "uppercase" },
  off: { opacity: 0.5 },
});

interface RuleCardProps {
  /** The whole card is a button. */
  onPress?: () => void;
  /** It can't be used yet, and says so. */
  isOff?: boolean;
  testID?: string;
  children: ReactNode;
}

/** Half of a rule: what starts it, or what it does. */
export function RuleCard({ onPress, isOff = false, testID, children }: RuleCardProps) {
  const { cm } = useTheme();
  const style = [styles.card, { backgroundColor: cm.surfacecontainer }, isOff && styles.off];
  return onPress ? (
    <Touchable accessibilityState={{ disabled: isOff }} onPress={onPress} style={style} testID={testID}>
      {children}
    </Touchable>
  ) : (
    <View style={style} testID={testID}>
      {children}
    </View>
  );
}

/** Heads what follows in a card; "and" and "when" between its lines are headings, too. */
export function CardHeading({ tx, testID }: { tx: TranslationKey; testID?: string }) {
  const { cm } = useTheme();
  return (
    <Text
      accessibilityRole="header"
      version={2}
      preset="sectionTitle"
      tx={tx}
      style={[styles.capitals, { color: cm.onsurfacevariant }]}
      testID={testID}
    />
  );
}

interface CardLineProps {
  icon?: IconName;
  text?: string;
  /** Wins over `text`. */
  tx?: TranslationKey;
  /** Changes what the line says. */
  button?: { tx: TranslationKey; onPress: () => void; testID?: string };
  /** The rule can't have this. */
  isOff?: boolean;
  testID?: string;
}

export function CardLine({ icon, text = "", tx, button, isOff = false, testID }: CardLineProps) {
  const { cm, iconSizes } = useTheme();
  const line = tx ? translate(tx) : text;
  return (
    <View style={[styles.line, isOff && styles.off]}>
      {icon && <Icon name={icon} color={cm.onsurface} size={iconSizes.sizes[2]} />}
      <Text version={2} text={line} style={styles.text} testID={testID} />
      {button && (
        <CardLink
          accessibilityLabel={`${translate(button.tx)}, ${line}`}
          disabled={isOff}
          onPress={button.onPress}
          testID={button.testID}
          tx={button.tx}
        />
      )}
    </View>
  );
}
