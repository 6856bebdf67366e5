/*
 * Form for the name of an automation. The field starts with the name in the pending rule, and
 * finishing writes the new one back to that rule in the store. What follows depends on the
 * editingRuleId of the route: without it the rule is saved and the list shown, with it the page
 * just closes.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { isAutomationComplete } from "../../logic/completeness";
import { useNameForm } from "../NameField";
import { NamePage } from "../NamePage";
import { useRuleEditor } from "../useRuleEditor";
import { useShowRules } from "../useShowRules";

/** Names a new automation and saves it, or renames a stored one, which the page before saves. */
export const AutomationCreateEditName = observer(function AutomationCreateEditName() {
  const isRenaming = useRouteParams("automationCreateEditName")?.editingRuleId !== undefined;
  const navigation = useAppNavigation();
  const showRules = useShowRules();
  const { rulesStore } = useStores();
  // State holds on to the name from when the page opened, so that canSave can tell a real change
  // from an unchanged name even after the pending rule has changed.
  const [firstName] = useState(rulesStore.pendingRule.name ?? "");
  const { form, name } = useNameForm(firstName);
  const { isSaving, save } = useRuleEditor({ isComplete: isAutomationComplete });
  const canSave = name !== "" && !isSaving && !(isRenaming && name === firstName);

  const finish = async () => {
    // Has to come before save, so that the rule is stored under its new name. If save gives false,
    // the page stays open.
    rulesStore.changePendingRule({ name, isQuick: false });
    if (isRenaming) navigation.goBack();
    else if ((await save()) !== false) showRules("Automations");
  };

  return (
    <NamePage
      canSave={canSave}
      form={form}
      headerTx={isRenaming ? "editName.headerTitle" : "automation.createAnAutomation"}
      isSaving={isSaving}
      list="Automations"
      onSave={() => void finish()}
      questionTx="automation.titleCreateName"
      saveTx={isRenaming ? "common.update" : "common.save"}
      testIDs={{
        page: "automationCreateEditName",
        question: "automationEditName_nameRuleTitle_text",
        field: "rulesEditName_ruleName_text",
      }}
    />
  );
});
