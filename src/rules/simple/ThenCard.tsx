/*
 * Draws the card for a rule's actions in one of two forms. Without actions it invites the user to
 * add one; with them it shows a sentence and a row of icons, both taken from the same `sentences`
 * so that they agree. Both forms are marked as off until the pending rule has a trigger, and a tap
 * then ends in a log entry instead of `onPress`.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { CardHeading, RuleCard } from "../cards/RuleCard";
import { hasTrigger } from "../logic/completeness";
import { describeActions, sentencesOf } from "../logic/describeRule";
import { capitalised } from "../logic/sentences";
import { getIconForActionType } from "../logic/tables";

const log = new VornixLogger({ name: "ThenCard" });

const styles = StyleSheet.create({ icons: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });

/** What the pending rule does. That is chosen after its trigger. */
export const ThenCard = observer(function ThenCard({ onPress }: { onPress: () => void }) {
  const { cm, iconSizes } = useTheme();
  const stores = useStores();
  const { pendingRule } = stores.rulesStore;
  const isOff = !hasTrigger(pendingRule);
  // The check is made here too, so the page for actions stays shut however the card treats a press
  // while it is off.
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
  // There is one icon for each command, not for each device: "power_on" for Porch and Lamp gives a
  // single icon, drawn for whichever device comes first. If there is no first device, the type is
  // undefined and the default in the map below steps in. Scenes follow the commands and pass their
  // own icon where a command would stand.
  const icons = [
    ...sentences.getSortedCommands().map(([command, [device]]) => ({ command, type: device?.deviceType })),
    ...sentences.descriptionItemActionScene().map(({ icon }) => ({ command: icon, type: "" })),
  ];
  return (
    <RuleCard isOff={isOff} onPress={open} testID="thenCard">
      <CardHeading tx="rules.do" />
      <Text version={2} text={capitalised(describeActions(sentences))} testID="rulesThenCard_action_text" />
      <View style={styles.icons}>
        {icons.map(({ command, type = "" }, index) => (
          <Icon
            // biome-ignore lint/suspicious/noArrayIndexKey: two scenes have the same icon.
            key={index}
            name={getIconForActionType(command, type, false)}
            color={cm.onsurface}
            size={iconSizes.sizes[2]}
          />
        ))}
      </View>
    </RuleCard>
  );
});
