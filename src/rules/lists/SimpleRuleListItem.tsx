/*
 * Draws one rule as a card: its title, which can be pressed, above a footer with the icon of its
 * device, the state in words and a switch. The card keeps no state of its own. A toggle goes to
 * `rulesStore.switchRule`, and as an observer the card is drawn again when observable data that it
 * read changes.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Image, Switch, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import { titleOfRule } from "../logic/describeRule";
import type { Rule } from "../models/rule";

export interface RuleRowProps {
  rule: Rule;
  /** Its place in the list, from 0. */
  index: number;
  /**
   * Runs on a press on the title; the footer lies outside that button.
   */
  onPress: () => void;
}

/** One that does nothing, because what it did is gone, has to get something to do before it is switched on. */
export const canSwitch = ({ enabled, actions }: Rule): boolean => enabled === true || actions.length > 0;

/**
 * The footer is at least as high as a picture, 40, so that cards with and without one line up.
 */
const styles = StyleSheet.create({
  card: { padding: 16, gap: 12 },
  footer: { flexDirection: "row", alignItems: "center", minHeight: 40 },
  picture: { width: 40, height: 40 },
  state: { flexDirection: "row", alignItems: "center", gap: 12, marginLeft: "auto" },
  capitals: { textTransform: "uppercase" },
});

/** A rule by its name, with the device that starts it. */
export const SimpleRuleListItem = observer(function SimpleRuleListItem({
  rule,
  index,
  onPress,
}: RuleRowProps) {
  const { cm } = useTheme();
  const stores = useStores();
  const { devicesStore, rulesStore } = stores;
  const title = titleOfRule(rule, index, stores);
  // A missing `enabled` counts as off, as it does in `canSwitch`: such a rule without actions
  // shows "off" and its switch is disabled.
  const isOn = rule.enabled === true;
  // Stays falsy without a `device_id`, a known device or an icon. Then no image is drawn, and
  // `marginLeft: "auto"` still keeps the state at the right.
  const picture = rule.device_id && devicesStore.getDeviceById(rule.device_id)?.fullModel?.icon;

  return (
    <View
      style={[styles.card, { backgroundColor: cm.surfacecontainer }]}
      testID={`ruleListItem_card_view${index}`}
    >
      <Touchable onPress={onPress} testID={`ruleListItem_card_button${index}`}>
        <Text version={2} preset="button" text={title} testID={`ruleListItem_description_text${index}`} />
      </Touchable>
      <View style={styles.footer}>
        {picture ? (
          <Image
            source={{ uri: picture }}
            style={styles.picture}
            testID={`ruleListItem_device_icon${index}`}
          />
        ) : null}
        <View style={styles.state}>
          <Text
            version={2}
            preset="sectionTitle"
            tx={isOn ? "common.on" : "common.off"}
            style={[styles.capitals, { color: cm.onsurfacevariant }]}
          />
          <Switch
            accessibilityLabel={title}
            disabled={!canSwitch(rule)}
            onToggle={(value) => void rulesStore.switchRule(rule.id, value)}
            testID={`ruleListItem_enabled_switch${index}`}
            value={isOn}
          />
        </View>
      </View>
    </View>
  );
});
