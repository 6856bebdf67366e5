import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Icon, Switch, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import { summariseRule, titleOfRule } from "../logic/describeRule";
import type { RuleRowProps } from "./SimpleRuleListItem";

const styles = StyleSheet.create({
  card: { padding: 16, gap: 8 },
  header: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1, textTransform: "uppercase" },
  icons: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, marginTop: 4 },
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
  const isOn = rulesStore.isRuleOn(rule);
  const look = !isOn && styles.off;

  const icons = [...(triggerIcon ? [triggerIcon] : []), ...actionIcons].map((name, place) => (
    <Icon
      // biome-ignore lint/suspicious/noArrayIndexKey: two devices may do the same.
      key={place}
      name={name}
      color={cm.onsurface}
      size={iconSizes.sizes[2]}
      testID={`ruleListItem_device_icon${place}`}
    />
  ));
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
    <View
      style={[styles.card, { backgroundColor: cm.surfacecontainer }]}
      testID={`ruleListItem_card_view${index}`}
    >
      <View style={styles.header}>
        <Text
          version={2}
          preset="headSection"
          numberOfLines={1}
          text={title}
          style={[styles.title, look]}
          testID={`ruleListItem_title_text${index}`}
        />
        <Switch
          accessibilityLabel={title}
          onToggle={(value) => void rulesStore.switchRule(rule.id, value)}
          testID={`ruleListItem_enabled_switch${index}`}
          value={isOn}
        />
      </View>
      <Touchable onPress={onPress} style={{ gap: 8 }} testID={`ruleListItem_card_button${index}`}>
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
        {icons.length > 0 && (
          <View style={[styles.icons, look]}>
            {icons.slice(0, 1)}
            {thenArrow}
            {icons.slice(1)}
          </View>
        )}
      </Touchable>
    </View>
  );
});
