import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { BackHeader, Button, Icon, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { RuleCard } from "../cards/RuleCard";
import { useQuickRule } from "../editors/useQuickRule";
import { canTrigger, smartTriggersOf } from "../logic/vocabulary";
import type { QuickRuleTemplate } from "../routes";

const styles = StyleSheet.create({ content: { padding: 16, gap: 16 } });

/** The ready-made rules that fit the household's devices. */
function quickRules(devices: readonly Device[]): QuickRuleTemplate[] {
  const options: QuickRuleTemplate[] = [
    {
      event_type: "motion",
      description: translate("rules.quickRule.recordNotify"),
      smart_detection_types: smartTriggersOf(devices),
    },
    { event_type: "schedule", description: translate("rules.quickRule.scheduleDevice") },
  ];
  return options.filter(({ event_type }) => devices.some((device) => canTrigger(device, event_type)));
}

/** Where a new rule begins: with one that is nearly done, or with none. */
export const RulesQuickAdd = observer(function RulesQuickAdd() {
  const { cm, iconSizes } = useTheme();
  const navigation = useAppNavigation();
  const { devicesStore, rulesStore } = useStores();
  const { devices } = devicesStore;
  const [device, otherDevice] = devices;
  const { begin } = useQuickRule();

  const createManually = () => {
    rulesStore.resetPendingRule();
    navigation.navigate("rulesCreateEdit");
  };

  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <Button
          onPress={createManually}
          preset="secondary"
          testID="rulesQuickAdd_manual_button"
          tx="rules.createRuleManual"
        />
      }
      header={<BackHeader version={2} />}
      preset="scroll"
      testID="rulesQuickAdd"
    >
      <Text accessibilityRole="header" version={2} preset="headline3" tx="rulesQuickAdd.chooseRule" />
      <Text version={2} tx="rulesQuickAdd.chooseRuleDesc" />
      {quickRules(devices).map((option, index) => (
        <RuleCard
          key={option.event_type}
          onPress={() => begin(option)}
          testID={`quickAdd_option_listItem${index}`}
        >
          {!otherDevice && <Text version={2} preset="subtitle" text={device?.name} />}
          <Text version={2} text={option.description} />
          <Icon
            name={option.event_type === "motion" ? "devicesStatusSensorsMotionDetected" : "schedule"}
            color={cm.onsurface}
            size={iconSizes.sizes[3]}
          />
        </RuleCard>
      ))}
    </Screen>
  );
});
