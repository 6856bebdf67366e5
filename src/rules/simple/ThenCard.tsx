import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { CardHeading, RuleCard } from "../cards/RuleCard";
import { sentencesOf } from "../logic/describeRule";
import { getIconForActionType } from "../logic/tables";
import { hasTrigger } from "./WhenCard";

const log = new VornixLogger({ name: "ThenCard" });

const styles = StyleSheet.create({ icons: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });

/** What the pending rule does. That is chosen after its trigger. */
export const ThenCard = observer(function ThenCard({ onPress }: { onPress: () => void }) {
  const { cm, iconSizes } = useTheme();
  const stores = useStores();
  const { pendingRule } = stores.rulesStore;
  const isOff = !hasTrigger(pendingRule);
  const open = () => {
    if (!isOff) onPress();
    else log.warn("Actions flow not enabled");
  };
  if (pendingRule.actions.length === 0)
    return (
      <RuleCard isOff={isOff} onPress={open} testID="thenCard">
        <Text
          version={2}
          preset="button"
          tx="thenCard.addAction"
          testID="rulesThenCard_addActionTitle_text"
        />
        <Text version={2} tx="thenCard.addActionDesc" testID="rulesThenCard_addActionDescription_text" />
      </RuleCard>
    );

  const sentences = sentencesOf(pendingRule, stores);
  return (
    <RuleCard isOff={isOff} onPress={open} testID="thenCard">
      <CardHeading tx="rules.do" />
      <Text version={2} text={sentences.translate("action")} testID="rulesThenCard_action_text" />
      <View style={styles.icons}>
        {sentences.getSortedCommands().map(([command, [device]]) => (
          <Icon
            key={command}
            name={getIconForActionType(command, device?.deviceType ?? "", false)}
            color={cm.onsurface}
            size={iconSizes.sizes[2]}
          />
        ))}
      </View>
    </RuleCard>
  );
});
