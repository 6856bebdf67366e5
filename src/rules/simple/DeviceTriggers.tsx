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
  const remove = () => {
    rulesStore.removePendingRuleTrigger();
    navigation.closeStack();
  };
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
      <ListItem
        onPress={() => navigation.navigate("rulesTime", { timeFrameIndex: 0 })}
        subtitle={new RuleSentenceBuilder(rulesStore.pendingRule).getTriggerTimesDescription()}
        subtitleNumberOfLines={2}
        testID="deviceTriggers_time_listItem"
        titleTx="rules.time.text"
        style={styles.row}
      />
    </TriggerPage>
  );
});
