/*
 * Shows a page with one text field that gives a stored rule its name. The outer component looks
 * the rule up by the route's id and shows a loading indicator until the store has it. The inner
 * one mounts only with a rule in hand, so it can work out its first text from it. Saving goes
 * through rulesStore.updateRule: success closes the page, and so does the news that the rule is
 * gone, while after another failure the page stays open.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Header, LoadingIndicator, Screen, Text } from "@/components";
import { GoneError } from "@/core/gone";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { inPatience, isOutcomeUnknown } from "@/core/sdk/truth";
import { tellFailure } from "@/core/tellFailure";
import { NameField, useNameForm } from "../editors/NameField";
import { parseDescription } from "../logic/sentences";
import type { Rule } from "../models/rule";

const styles = StyleSheet.create({ content: { padding: 16, gap: 8 } });

interface RuleNamePageProps {
  rule: Rule;
  /** Its editor is open; a new one has none. */
  isRenaming: boolean;
}

const RuleNamePage = observer(function RuleNamePage({ rule, isRenaming }: RuleNamePageProps) {
  const navigation = useAppNavigation();
  const { devicesStore, rulesStore } = useStores();
  // The initialiser runs once, at mount, so a later change of the rule or of the devices doesn't
  // move the name that canSave compares with.
  const [firstName] = useState(
    () => rule.rule_name || parseDescription(rule.description ?? "", devicesStore.devices),
  );
  const { form, name } = useNameForm(firstName);
  const { isSaving, save } = useSaving(async () => {
    try {
      // The change is a function of the newest rule, so it replaces rule_name alone and keeps
      // whatever else differs by then.
      await inPatience(rulesStore.updateRule(rule.id, (newest) => ({ ...newest, rule_name: name })));
      // The answer can come after the user has left, and going back is only right while this page
      // is still in front.
      if (navigation.isFocused()) navigation.goBack();
    } catch (error) {
      tellFailure(error, { messageTx: "rules.errorSave", logged: "Failed to update rule name: " });
      if (error instanceof GoneError && navigation.isFocused()) navigation.goBack();
    }
  });
  // With "Mine" as the first name, renaming needs another text before Done works. A new rule may
  // keep the proposed text, since that isn't stored yet.
  const canSave = name !== "" && !isSaving && !(isRenaming && name === firstName);
  // A new rule gets its name first, unless nobody can tell whether it has it.
  const canLeave = isRenaming || isOutcomeUnknown();

  return (
    <Screen
      contentStyle={styles.content}
      header={
        <Header
          leftButtons={canLeave ? [{ iconName: "back", onPress: navigation.goBack }] : []}
          rightButtons={[
            { preset: "text", tx: "common.done", disabled: !canSave, onPress: () => void save() },
          ]}
          version={2}
        />
      }
      preset="scroll"
      testID="ruleEditName"
    >
      <Text accessibilityRole="header" version={2} preset="headline3" tx="rulesEditName.nameRule" />
      <Text version={2} tx="rulesEditName.nameRuleDesc" />
      <NameField
        form={form}
        isLong
        isSaving={isSaving}
        labelTx="rulesEditName.nameRule"
        testID="rulesEditName_ruleName_text"
      />
    </Screen>
  );
});

/** Names a stored rule. For one that was just made, its sentence is proposed. */
export const RuleEditName = observer(function RuleEditName() {
  const { rulesStore } = useStores();
  const { ruleId, editingRule = false } = useRouteParams("rulesEditName");
  const [rule, setRule] = useState(() => rulesStore.getRule(ruleId));
  const found = rulesStore.getRule(ruleId);
  // Setting state while rendering makes React render again at once, now with the rule. It is set
  // once and kept, so the page stays even if the store loses the rule later.
  if (!rule && found) setRule(found);
  if (rule) return <RuleNamePage isRenaming={editingRule} rule={rule} />;
  // It may never come: another phone can have deleted it.
  return (
    <Screen header={<BackHeader version={2} />}>
      <LoadingIndicator />
    </Screen>
  );
});
