import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Header, Screen, Text } from "@/components";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { NameField, useNameForm } from "../NameField";
import { useRuleEditor } from "../useRuleEditor";
import { useShowRules } from "../useShowRules";
import { isAutomationComplete } from "./AutomationDetail";

const styles = StyleSheet.create({ content: { padding: 16, gap: 16 } });

/** Names a new automation and saves it, or renames a stored one, which the page before saves. */
export const AutomationCreateEditName = observer(function AutomationCreateEditName() {
  const isRenaming = useRouteParams("automationCreateEditName")?.editingRuleId !== undefined;
  const navigation = useAppNavigation();
  const showRules = useShowRules();
  const { rulesStore } = useStores();
  const [firstName] = useState(rulesStore.pendingRule.name ?? "");
  const { form, name } = useNameForm(firstName);
  const { isSaving, save } = useRuleEditor({ isComplete: isAutomationComplete });
  const canSave = name !== "" && !isSaving && !(isRenaming && name === firstName);

  const finish = async () => {
    rulesStore.changePendingRule({ name, isQuick: false });
    if (isRenaming) navigation.goBack();
    else if ((await save()) !== false) showRules("Automations");
  };

  return (
    <Screen
      contentStyle={styles.content}
      header={
        <Header
          headerTx={isRenaming ? "editName.headerTitle" : "automation.createAnAutomation"}
          leftButtons={[{ iconName: "back", disabled: isSaving, onPress: navigation.goBack }]}
          rightButtons={[
            {
              tx: isRenaming ? "common.update" : "common.save",
              disabled: !canSave,
              onPress: () => void finish(),
            },
          ]}
          version={2}
        />
      }
      preset="scroll"
      testID="automationCreateEditName"
    >
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline3"
        tx="automation.titleCreateName"
        testID="automationEditName_nameRuleTitle_text"
      />
      <NameField
        form={form}
        isSaving={isSaving}
        labelTx="automation.titleCreateName"
        onSubmit={() => canSave && void finish()}
        testID="rulesEditName_ruleName_text"
      />
    </Screen>
  );
});
