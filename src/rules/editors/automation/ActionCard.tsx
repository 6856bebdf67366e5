/*
 * Card with the actions of the pending automation. While there are none it offers one button for
 * the first; later it lists a line for each sentence made from the rule, devices before scenes,
 * and ends with a line for adding more. Editing changes nothing here but opens a page that fits
 * the action, and editingRuleId travels along to it.
 */
import { observer } from "mobx-react-lite";
import { Button, Text } from "@/components";
import { AnalyticsEvent } from "@/core/analytics";
import { RuleFlowType } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { CardHeading, CardLine, RuleCard } from "../../cards/RuleCard";
import { RuleEventType } from "../../constants";
import { useTapEvents } from "../../lists/useEditors";
import { canChooseActions } from "../../logic/completeness";
import { sentencesOf } from "../../logic/describeRule";
import { getIconForActionType } from "../../logic/tables";
import { canTrigger } from "../../logic/vocabulary";
import { pageOfCommand } from "../pickers/cameraActions";
import type { AutomationCardProps } from "./TriggerCard";

/** What the automation does. That is chosen once it is clear when it acts. */
export const ActionCard = observer(function ActionCard({ editingRuleId }: AutomationCardProps) {
  const navigation = useAppNavigation();
  const stores = useStores();
  const countTap = useTapEvents();
  const { pendingRule } = stores.rulesStore;
  const { device_id: triggerId, actions } = pendingRule;
  // Both forms of the card depend on this: it enables the first button and picks its text, and
  // later decides whether the line for adding is shown as off.
  const isReady = canChooseActions(pendingRule);

  const add = () =>
    navigation.navigate("automationCategoryList", { automationType: RuleFlowType.ACTIONS, editingRuleId });

  // The command arrives as the icon of a sentence, which also picks the picture of the line, so
  // sentencesOf has to keep putting the command there. The tap is counted before the page is
  // chosen, so both ways count.
  const edit = (deviceId: string, command: string) => {
    countTap(AnalyticsEvent.AUTOMATION_EDIT_DO_TAP);
    const device = stores.devicesStore.getDeviceById(deviceId);
    const page = pageOfCommand(command);
    // The command's own page opens only if the acting device is also the trigger and can detect
    // motion. Another device with the same command goes to the general device page, and so does
    // one that the store doesn't find.
    if (page && device && deviceId === triggerId && canTrigger(device, RuleEventType.MOTION))
      navigation.navigate(page, { deviceId, editingRuleId, edit: true });
    else
      navigation.navigate("deviceCondition", {
        deviceId,
        automationType: RuleFlowType.ACTIONS,
        editingRuleId,
      });
  };
  // A scene has one page whatever it does, so its id is enough.
  const editScene = (scene_id: string) => {
    countTap(AnalyticsEvent.AUTOMATION_EDIT_DO_TAP);
    navigation.navigate("configureScene", { scene_id, editingRuleId });
  };

  if (actions.length === 0)
    return (
      <RuleCard testID="actionCard">
        <Text version={2} preset="button" tx="automation.action" />
        <Text version={2} tx="automation.subAction" />
        <Button
          disabled={!isReady}
          onPress={add}
          testID="actionCard_automationActionCard_manual_button"
          tx={isReady ? "automation.setFirstAction" : "automation.triggerRequired"}
        />
      </RuleCard>
    );

  // Reached only with at least one action. The keys below join device id and command, so a pair
  // must not occur twice among the sentences.
  const sentences = sentencesOf(pendingRule, stores);
  return (
    <RuleCard testID="actionCard">
      <CardHeading tx="rules.do" testID="actionCard_rulesActionCard_action_text" />
      {sentences.descriptionItemAction().map(({ deviceId, icon, deviceType, description }) => (
        <CardLine
          button={{ tx: "cards.edit", onPress: () => edit(deviceId, icon) }}
          icon={getIconForActionType(icon, deviceType, false)}
          key={`${deviceId} ${icon}`}
          text={description}
        />
      ))}
      {sentences.descriptionItemActionScene().map(({ sceneId, icon, description }) => (
        <CardLine
          button={{ tx: "cards.edit", onPress: () => editScene(sceneId) }}
          icon={getIconForActionType(icon, "")}
          key={sceneId}
          text={description}
        />
      ))}
      <CardLine
        button={{ tx: "cards.set", onPress: add, testID: "actionCard_addAction_button" }}
        icon="addItem"
        isOff={!isReady}
        tx="automation.addEventSubSecond"
      />
    </RuleCard>
  );
});
