/*
 * Draws a heading with a chevron that shows whether its part of the list is open. The open state
 * belongs to the parent: a press prepares an animation and then calls onToggle, and the new isOpen
 * comes back as a prop. Either the whole row or just the chevron takes the press.
 */
import { LayoutAnimation, StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { isMotionReduced } from "@/components/motion";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { makeTestAttributes } from "@/platform/testAttributes";

interface FoldHeaderProps {
  title?: string;
  titleTx?: TranslationKey;
  isOpen: boolean;
  onToggle: () => void;
  /** Otherwise only its chevron is pressed. */
  isPressedAnywhere?: boolean;
  testID: string;
}

const CHEVRON = 24;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", minHeight: 48, paddingHorizontal: 16 },
  title: { flex: 1 },
  chevron: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});

/** Moves what the next drawing puts elsewhere. */
function animateNextLayout(): void {
  // Applies to the whole next layout pass, not just to this heading, and is skipped where motion
  // is reduced.
  if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}

/** Stands over a part of a list, and folds it. */
export function FoldHeader(props: FoldHeaderProps) {
  const { title, titleTx, isOpen, onToggle, isPressedAnywhere = false, testID } = props;
  const { cm } = useTheme();
  const toggle = () => {
    // Has to come before the state changes, or the layout that results from it could pass without
    // the animation.
    animateNextLayout();
    onToggle();
  };
  const text = <Text preset="sectionTitle" style={styles.title} text={title} tx={titleTx} />;
  const chevron = <Icon color={cm.onsurface} name={isOpen ? "chevronUp" : "chevronDown"} size={CHEVRON} />;
  const row = [styles.row, { backgroundColor: cm.surface }];
  if (isPressedAnywhere) {
    return (
      <Touchable
        {...makeTestAttributes(testID)}
        accessibilityState={{ expanded: isOpen }}
        onPress={toggle}
        style={row}
      >
        {text}
        <View style={styles.chevron}>{chevron}</View>
      </Touchable>
    );
  }
  // The chevron is a button without text, so the title serves as its accessible name; that is how
  // a test can find it by the location's name.
  return (
    <View style={row} testID={testID}>
      {text}
      <Touchable
        accessibilityLabel={title}
        accessibilityState={{ expanded: isOpen }}
        onPress={toggle}
        style={styles.chevron}
      >
        {chevron}
      </Touchable>
    </View>
  );
}
