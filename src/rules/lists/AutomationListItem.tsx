/*
 * Renders one rule as a card with a switch, a title, up to two lines of text and a row of icons.
 * The title and the summary are worked out from the rule and the stores on each render, and as an
 * observer the card follows changes in them. The switch writes through `rulesStore.switchRule`,
 * and its position comes from the rule and not from local state.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import { summariseRule, titleOfRule } from "../logic/describeRule";
import { canSwitch, type RuleRowProps } from "./SimpleRuleListItem";
import { SwitchedCard } from "./SwitchedCard";

const styles = StyleSheet.create({
  title: { textTransform: "uppercase" },
  icons: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, marginTop: 8 },
  off: { opacity: 0.5 },
});

/** A rule with all that it does, in a sentence and in icons. */
export const AutomationListItem = observer(function AutomationListItem({
  rule,
  index,
  onPress,
}: RuleRowProps) {
  const { cm, iconSizes } = useTheme();
  const stores = useStores();
  const { rulesStore } = stores;
  const title = titleOfRule(rule, index, stores);
  const { trigger, action, triggerIcon, actionIcons } = summariseRule(rule, stores);
  // An `enabled` that is missing counts as off.
  const isOn = rule.enabled === true;
  // Fades the title, the texts and the icons of a rule that is off, but not the switch, which has
  // to look usable. It is false for a rule that is on, which React Native skips in a list of
  // styles.
  const look = !isOn && styles.off;

  // The trigger's icon comes first, so place 0 in the test ids is the trigger and the actions
  // start at 1.
  const icons = [triggerIcon, ...actionIcons].map((name, place) => (
    <Icon
      // biome-ignore lint/suspicious/noArrayIndexKey: two devices may do the same.
      key={place}
      name={name}
      color={cm.onsurface}
      size={iconSizes.sizes[2]}
      testID={`ruleListItem_device_icon${place}`}
    />
  ));
  // Goes between the first icon and the rest: a rule with two action icons reads trigger, arrow,
  // action, action.
  const thenArrow = (
    <Icon
      key="then"
      name="thenArrow"
      color={cm.onsurfacevariant}
      size={iconSizes.sizes[2]}
      testID="ruleListItem_thenArrow_icon"
    />
  );

  return (
    <SwitchedCard
      isOn={isOn}
      isSwitchOff={!canSwitch(rule)}
      onPress={onPress}
      onToggle={(value) => void rulesStore.switchRule(rule.id, value)}
      switchLabel={title}
      testIDs={{
        card: `ruleListItem_card_view${index}`,
        button: `ruleListItem_card_button${index}`,
        toggle: `ruleListItem_enabled_switch${index}`,
      }}
      title={
        <Text
          version={2}
          preset="headSection"
          numberOfLines={1}
          text={title}
          style={[styles.title, look]}
          testID={`ruleListItem_title_text${index}`}
        />
      }
    >
      {trigger !== "" && (
        <Text
          version={2}
          preset="semibold"
          text={trigger}
          style={look}
          testID={`ruleListItem_descriptionTitle_text${index}`}
        />
      )}
      {action !== "" && (
        <Text version={2} text={action} style={look} testID={`ruleListItem_description_text${index}`} />
      )}
      <View style={[styles.icons, look]}>
        {icons.slice(0, 1)}
        {thenArrow}
        {icons.slice(1)}
      </View>
    </SwitchedCard>
  );
});
