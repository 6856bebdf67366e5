/*
 * Lays out a whole automation, trigger above action, for a new one as well as for one from the
 * list. The two cards work on the pending rule in the store, so no values pass through here. For a
 * stored rule, useRuleEditor gets its id and supplies the save and the state of the Update button,
 * and a save that succeeds leads back to the list. A new automation has no button for saving here;
 * that is done on the page where it gets its name.
 */
import { observer } from "mobx-react-lite";
import { ScrollView, StyleSheet } from "react-native";
import { BackHeader, Button, LoadingIndicator, Screen } from "@/components";
import { AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { CardHeading, CardLine, RuleCard } from "../../cards/RuleCard";
import { useTapEvents } from "../../lists/useEditors";
import { isAutomationComplete } from "../../logic/completeness";
import { titleOfPendingRule } from "../../logic/describeRule";
import { EditorHeading } from "../EditorHeading";
import { useRuleEditor } from "../useRuleEditor";
import { useShowRules } from "../useShowRules";
import { useWayToList } from "../useWayToList";
import { ActionCard } from "./ActionCard";
import { TriggerCard } from "./TriggerCard";

const styles = StyleSheet.create({ content: { padding: 16, gap: 16 } });

/** The page of the wizard with the whole of a new automation. */
export function NewAutomation() {
  // Neither card gets an editingRuleId, and its absence is what marks the automation as new on the
  // naming page.
  return (
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <EditorHeading
        subtitleTx="automation.subHandleAutomation"
        testID="automationHandleCreateEdit"
        titleTx="automation.setUpAutomation"
      />
      <TriggerCard />
      <ActionCard />
    </ScrollView>
  );
}

/** Changes an automation of the list. */
export const HandleAutomationCreateEdit = observer(function HandleAutomationCreateEdit() {
  const { editingRuleId, onDeleteItem } = useRouteParams("handleAutomationCreateEdit");
  const navigation = useAppNavigation();
  const showRules = useShowRules();
  const countTap = useTapEvents();
  const stores = useStores();
  const { pendingRule } = stores.rulesStore;
  // canSave enables Update, isSaving swaps the cards for an indicator, and the delete button waits
  // for opened. The naming page passes the same test of completeness.
  const { opened, canSave, isSaving, save } = useRuleEditor({
    editingRuleId,
    isComplete: isAutomationComplete,
  });

  // Spread after leftIcon in the header, so a prop of that name in it would win.
  const wayBack = useWayToList("Automations", isSaving);

  // Only a result of exactly false keeps the page open. Any other, undefined included, leads to
  // the list.
  const update = async () => {
    if ((await save()) !== false) showRules("Automations");
  };
  // With the id the naming page only changes the pending rule. The new name is stored when Update
  // is pressed here.
  const rename = () => {
    countTap(AnalyticsEvent.NAME_AUTOMATION_TAP);
    navigation.navigate("automationCreateEditName", { editingRuleId });
  };
  // The deleting itself is left to the callback from the route. It isn't waited for, and without
  // one the page just closes.
  const remove = () => {
    onDeleteItem?.();
    navigation.goBack();
  };

  return (
    <Screen
      contentStyle={styles.content}
      header={
        <BackHeader
          headerTx="automation.automationDetails"
          leftIcon={pendingRule.device_id ? "cancel" : "back"}
          {...wayBack}
          rightButtons={[{ tx: "common.update", disabled: !canSave, onPress: () => void update() }]}
        />
      }
      preset="scroll"
      testID="rulesCreateEdit_title"
    >
      {isSaving ? (
        <LoadingIndicator size="small" />
      ) : (
        <>
          <RuleCard>
            <CardHeading tx="rules.name" testID="automationHandleCreateEdit_name_label" />
            <CardLine
              button={{
                tx: "cards.edit",
                onPress: rename,
                testID: "automationHandleCreateEdit_editName_button",
              }}
              text={titleOfPendingRule(pendingRule, stores)}
              testID="automationHandleCreateEdit_name_text"
            />
          </RuleCard>
          <TriggerCard editingRuleId={editingRuleId} />
          <ActionCard editingRuleId={editingRuleId} />
          {opened && (
            <Button
              onPress={remove}
              preset="dangerInverse"
              testID="rulesCreateEdit_deleteRule_button"
              tx="rules.delete"
            />
          )}
        </>
      )}
    </Screen>
  );
});
