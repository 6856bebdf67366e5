/*
 * Shows the trigger of the pending rule on a shared page and adds one row for each of its times.
 * Edits go to the pending rule in the store, so Done has nothing to save and just closes the
 * stack, while Back returns to the previous page.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { ListItem } from "@/components";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { TriggerPage } from "../editors/TriggerPage";
import { RuleSentenceBuilder } from "../logic/sentences";

const styles = StyleSheet.create({ row: { paddingHorizontal: 16 } });

/** On what the chosen device sets off the rule, and when. */
export const DeviceTriggers = observer(function DeviceTriggers() {
  const navigation = useAppNavigation();
  const { rulesStore } = useStores();
  const { pendingRule } = rulesStore;
  // Closes the whole stack rather than going back one page, after the trigger has been taken out
  // of the rule.
  const remove = () => {
    rulesStore.removePendingRuleTrigger();
    navigation.closeStack();
  };
  // A time's index links its row, its description and the page that edits it: the second row opens
  // rulesTime with timeFrameIndex 1. A rule without times gets no rows.
  return (
    <TriggerPage
      doneTx="common.done"
      headerTx="rules.trigger.text"
      isPlanNeeded
      onBack={navigation.goBack}
      onDone={navigation.closeStack}
      onRemove={remove}
      testID="deviceTriggers"
    >
      {pendingRule.timeFrames.map((_frame, index) => (
        <ListItem
          // biome-ignore lint/suspicious/noArrayIndexKey: a time is known by its place in the rule.
          key={index}
          onPress={() => navigation.navigate("rulesTime", { timeFrameIndex: index })}
          subtitle={new RuleSentenceBuilder(pendingRule).getTriggerTimesDescription(index)}
          subtitleNumberOfLines={2}
          testID="deviceTriggers_time_listItem"
          titleTx="rules.time.text"
          style={styles.row}
        />
      ))}
    </TriggerPage>
  );
});
