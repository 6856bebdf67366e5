/*
 * Offers the billing periods in the order in which they are given. Their number decides the form:
 * none draws nothing, one is plain text, two make a toggle, and more become tabs that scroll
 * sideways. The parent holds the choice: a press only reports a billingCycle, and the parent has
 * to pass it back as selectedBillingCycle.
 */
import { ScrollView, StyleSheet } from "react-native";
import { LabelToggle, LabelToggleStates, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import type { BillingCycleGroup } from "./billingCycleGroups";

interface BillingCycleSelectorProps {
  billingCycleGroups: readonly BillingCycleGroup[];
  onSelectionChanged: (billingCycle: number) => void;
  /**
   * While undefined, the toggle shows its left side, but no tab is marked as selected.
   */
  selectedBillingCycle?: number;
}

/**
 * flexGrow lets the row fill the width, so that a few tabs stand centred while a longer row can
 * still scroll.
 */
const styles = StyleSheet.create({
  tabs: { flexGrow: 1, justifyContent: "center", gap: 24 },
  tab: { minHeight: 44, justifyContent: "center" },
  centred: { textAlign: "center" },
});

/** A choice between two billing periods, or tabs for more; a single one is only named. */
export function BillingCycleSelector({
  billingCycleGroups: groups,
  onSelectionChanged,
  selectedBillingCycle,
}: BillingCycleSelectorProps) {
  const { typography } = useTheme();
  const [first, second] = groups;
  if (!first) return null;
  if (!second) return <Text style={styles.centred} text={first.label} />;
  if (groups.length === 2) {
    // With the periods 1 and 12, undefined and 1 light the left side; every other value lights the
    // right.
    const isFirst = selectedBillingCycle === undefined || selectedBillingCycle === first.billingCycle;
    return (
      <LabelToggle
        activeSide={isFirst ? LabelToggleStates.LEFT : LabelToggleStates.RIGHT}
        leftLabel={first.label}
        onSelectionChanged={({ selected }) =>
          onSelectionChanged((selected === LabelToggleStates.LEFT ? first : second).billingCycle)
        }
        rightLabel={second.label}
        textOnly
      />
    );
  }
  // billingCycle is the key of a tab, so no two groups may share one.
  return (
    <ScrollView contentContainerStyle={styles.tabs} horizontal showsHorizontalScrollIndicator={false}>
      {groups.map(({ billingCycle, label }, index) => (
        <Touchable
          key={billingCycle}
          accessibilityRole="tab"
          accessibilityState={{ selected: billingCycle === selectedBillingCycle }}
          onPress={() => onSelectionChanged(billingCycle)}
          style={styles.tab}
          testID={`billing-cycle-selector-tab-${index}`}
        >
          <Text
            style={typography.styles[billingCycle === selectedBillingCycle ? "semiBold" : "light"]}
            text={label}
          />
        </Touchable>
      ))}
    </ScrollView>
  );
}
