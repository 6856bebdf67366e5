/*
 * Edits the store's pending rule on one page, for a new rule and for one of the list alike. The
 * cards read that shared rule and open the pages where its parts are picked, and Save hands it to
 * `save` of useRuleEditor. What differs hangs on `editingRuleId`: with it there are a name card
 * and headings, and a save leads back; without it, a save goes on to the page that names the new
 * rule.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { BackHeader, Button, LoadingIndicator, Screen, Text } from "@/components";
import { translate } from "@/core/i18n";
import { resetToAll } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { CardHeading, RuleCard } from "../cards/RuleCard";
import { deleteRule } from "../editors/saveRule";
import { useRuleEditor } from "../editors/useRuleEditor";
import { useWayToList } from "../editors/useWayToList";
import { isSimpleRuleComplete } from "../logic/completeness";
import { titleOfPendingRule } from "../logic/describeRule";
import { ThenCard } from "./ThenCard";
import { WhenCard } from "./WhenCard";

const styles = StyleSheet.create({ content: { padding: 16, gap: 16 } });

/** A rule as two cards: when it acts, and what it does. */
const SimpleEditor = observer(function SimpleEditor({ editingRuleId }: { editingRuleId?: string }) {
  const navigation = useAppNavigation();
  const stores = useStores();
  const { pendingRule } = stores.rulesStore;
  const { opened, canSave, isSaving, save } = useRuleEditor({
    editingRuleId,
    isComplete: isSimpleRuleComplete,
  });

  // The page for it has it stored at once.
  const name = opened && stores.rulesStore.getRule(opened.id)?.rule_name;

  const wayBack = useWayToList("Automations", isSaving);

  const finish = async () => {
    const ruleId = await save();
    // A result of false keeps the editor open. The focus check covers a user who went elsewhere
    // while the save ran and must not be moved from there.
    if (ruleId === false || !navigation.isFocused()) return;
    // A changed rule has its name already, so the editor just closes. It closes as well when a new
    // rule's save gives no id, because the name page can't find its rule without one.
    if (editingRuleId || !ruleId) navigation.goBack();
    // The rule is there now. The way back from its name leads to the list, not to the editor that has made it.
    else
      navigation.dispatch(
        resetToAll(
          { name: "home", params: { initialRouteName: "rulesRoot" } },
          { name: "rulesEditName", params: { ruleId } },
        ),
      );
  };

  const askToDelete = () =>
    Alert.alert(translate("rules.delete"), translate("common.areYouSure"), [
      { text: translate("common.cancel"), style: "cancel" },
      {
        text: translate("common.yes"),
        style: "destructive",
        // The editor is left first, so that it isn't in front any more while its rule disappears
        // from the store. The deletion isn't awaited and works on the `opened` of this render,
        // which doesn't depend on the page staying.
        onPress: () => {
          navigation.goBack();
          if (opened) void deleteRule(opened, stores);
        },
      },
    ]);

  // The name card and headings appear as soon as the route gives an id, the delete button only
  // once `opened` is there. A rule without a stored name shows a title made from the pending rule.
  // While a save runs, an indicator takes the place of all this, so no card can be tapped in
  // between.
  const cards = (
    <>
      {editingRuleId && (
        <RuleCard
          onPress={() => navigation.navigate("rulesEditName", { ruleId: editingRuleId, editingRule: true })}
          testID="rulesCreateEdit_editName_button"
        >
          <CardHeading tx="common.name" testID="rulesCreateEdit_name_label" />
          <Text
            version={2}
            preset="button"
            numberOfLines={2}
            text={name || titleOfPendingRule(pendingRule, stores)}
            testID="rulesCreateEdit_name_text"
          />
        </RuleCard>
      )}
      {editingRuleId && <CardHeading tx="rules.when" testID="rulesCreateEdit_when_label" />}
      <WhenCard onPress={() => navigation.navigate("rulesAddTrigger")} />
      {editingRuleId && <CardHeading tx="rules.then" testID="rulesCreateEdit_then_label" />}
      <ThenCard onPress={() => navigation.navigate("rulesAddActions")} />
      {opened && (
        <Button
          onPress={askToDelete}
          preset="dangerInverse"
          testID="rulesCreateEdit_deleteRule_button"
          tx="rules.delete"
        />
      )}
    </>
  );

  return (
    <Screen
      contentStyle={styles.content}
      header={
        <BackHeader
          headerTx={editingRuleId ? "rulesCreateEdit.editRule" : "rulesCreateEdit.newRule"}
          {...wayBack}
          rightButtons={[
            { preset: "text", tx: "common.save", disabled: !canSave, onPress: () => void finish() },
          ]}
        />
      }
      preset="scroll"
      testID="rulesCreateEdit"
    >
      {isSaving ? <LoadingIndicator size="small" /> : cards}
    </Screen>
  );
});

/** Makes a rule. */
export const RulesCreateEdit = () => <SimpleEditor />;

/** Changes a rule of the list. */
export function SimpleRulesCreateEdit() {
  // The id is read from the route here, so the shared editor depends on no route of its own and
  // simply gets undefined for a new rule.
  return <SimpleEditor editingRuleId={useRouteParams("simpleRulesCreateEdit").editingRuleId} />;
}
