/*
 * Two steps in choosing what starts an automation or what it does: first the kind, then the device
 * or scene. The automationType of the route tells the two uses apart, and the first page hands its
 * params to the second with the kind added. If an action is wanted and the trigger device can
 * detect motion, that device's own actions come first and skip the second page. The pending rule
 * in the store says which device is the trigger and which of its commands are already taken.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { BackHeader, Screen } from "@/components";
import { CategoryType, RuleFlowType } from "@/core/enums";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { RuleEventType } from "../../constants";
import { groupedActionsOf } from "../../logic/actionChoice";
import { hasStateTriggers } from "../../logic/conditionChoice";
import { getIconForActionType, titleOfCommand } from "../../logic/tables";
import { canTrigger } from "../../logic/vocabulary";
import { ChoiceRow } from "../ChoiceRow";
import { EditorHeading } from "../EditorHeading";
import { AutomationDeviceList } from "../pickers/AutomationDeviceList";
import { AutomationSceneList } from "../pickers/AutomationSceneList";
import { addCameraAction, pageOfCommand } from "../pickers/cameraActions";
import { useReturnToAutomation } from "../useReturnToAutomation";
import { DetectingDevices } from "./DetectingDevices";

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingBottom: 16, gap: 8 } });

/**
 * Both pages take their header text from here, so it stays the same from one step to the next
 * while the heading below it changes.
 */
const headerOf = (automationType: RuleFlowType) =>
  automationType === RuleFlowType.TRIGGER ? "automation.setATriggerEvent" : "automation.setAnActionEvent";

interface CameraActionsProps {
  device: Device;
  /**
   * Only passed along, to the next page or the way back. It is undefined while the automation is
   * new.
   */
  editingRuleId?: string;
}

/** What the camera that starts the automation can do itself. */
const CameraActions = observer(function CameraActions({ device, editingRuleId }: CameraActionsProps) {
  const navigation = useAppNavigation();
  const returnToAutomation = useReturnToAutomation();
  const stores = useStores();
  const deviceId = device.id;
  // The rule's entry for this device, if it has one. The commands in it disable their rows below,
  // so a command can't be added a second time here. Without an entry, disabled is undefined and
  // the rows can be pressed.
  const existing = stores.rulesStore.pendingRule.actions.find(({ device_id }) => device_id === deviceId);

  // There are three ways on: recording a video is settled right here, a command with a page of its
  // own opens that page, and the rest go to the general device page. Only that last one is told
  // the automationType, as it also serves other uses.
  const choose = (command: string) => {
    const params = { deviceId, editingRuleId };
    const page = pageOfCommand(command);
    if (page === "automationRecordVideo") {
      // Written to the pending rule before leaving, because the action card of the automation
      // draws its lines from that rule.
      addCameraAction(stores, deviceId, page);
      returnToAutomation(editingRuleId);
    } else if (page) navigation.navigate(page, params);
    else navigation.navigate("deviceCondition", { ...params, automationType: RuleFlowType.ACTIONS });
  };

  // Only groups with exactly one command become rows; larger groups are left out of this list.
  // After that filter the default for command has no effect. The index in arrowTestID counts the
  // rows that remain, not the groups of the device.
  return groupedActionsOf(device)
    .filter(({ commands }) => commands.length === 1)
    .map(({ commands: [command = ""] }, index) => (
      <ChoiceRow
        disabled={existing?.commands.includes(command)}
        arrowTestID={`chevronRight_${index}`}
        key={command}
        leftIconName={getIconForActionType(command, device.deviceType)}
        onPress={() => choose(command)}
        testID={`automationCategoryList_${command}_listItemSupported`}
        title={titleOfCommand(command)}
      />
    ));
});

/** What can start an automation, or happen in it, by kind. */
export const AutomationCategoryList = observer(function AutomationCategoryList() {
  // Kept whole besides the two fields taken from it, because the next page gets all of it spread,
  // with the type added.
  const params = useRouteParams("automationCategoryList");
  const { automationType, editingRuleId } = params;
  const isTrigger = automationType === RuleFlowType.TRIGGER;
  const navigation = useAppNavigation();
  const { devicesStore, rulesStore } = useStores();
  const { devices } = devicesStore;
  const trigger = devicesStore.getDeviceById(rulesStore.pendingRule.device_id ?? "");
  // Set only while an action is chosen, and only if the rule's trigger device is found and can
  // detect motion. It switches the page between two layouts: the device's own actions above the
  // categories, or the categories alone.
  const camera = !isTrigger && trigger && canTrigger(trigger, RuleEventType.MOTION) ? trigger : undefined;

  // Detections are offered only for a trigger, and only if some device can detect motion. A state
  // change as a trigger needs a device with state triggers, while for an action one device of
  // whatever sort is enough. With no devices neither is offered. The closing "as const" keeps the
  // icons and text keys as literal types instead of plain strings.
  const categories = [
    {
      type: CategoryType.DETECTIONS,
      icon: "detections",
      titleTx: "automation.detections",
      subtitleTx: "automation.subDetections",
      isOffered: isTrigger && devices.some((device) => canTrigger(device, RuleEventType.MOTION)),
    },
    {
      type: CategoryType.DEVICE_STATE_CHANGE,
      icon: "topNavDevicesOutline",
      titleTx: "automation.deviceStateChange",
      subtitleTx: "automation.subDeviceStateChange",
      isOffered: isTrigger ? devices.some(hasStateTriggers) : devices.length > 0,
    },
  ] as const;

  return (
    <Screen
      contentStyle={styles.content}
      header={<BackHeader headerTx={headerOf(automationType)} leftIcon="cancel" />}
      preset="scroll"
      testID="automationCategoryList"
    >
      {camera ? (
        <>
          <EditorHeading
            subtitleTx="automation.subPickAnAction"
            testID="automationCategoryList"
            titleTx="automation.pickAnAction"
          />
          <CameraActions device={camera} editingRuleId={editingRuleId} />
          <EditorHeading
            subtitleTx="automation.subPickADifferentAction"
            testID="automationCategoryList_other"
            titleTx="automation.pickADifferentAction"
          />
        </>
      ) : (
        <EditorHeading
          subtitleTx={isTrigger ? "automation.categorySubtitle" : "automation.subCategoryAction"}
          testID="automationCategoryList"
          titleTx="automation.pickACategory"
        />
      )}
      {categories
        .filter(({ isOffered }) => isOffered)
        .map(({ type, icon, titleTx, subtitleTx }, index) => (
          <ChoiceRow
            arrowTestID={`automationCategoryList_chevronRight_${index}`}
            key={type}
            leftIconName={icon}
            onPress={() => navigation.navigate("automationCategoryListItem", { ...params, type })}
            subtitleTx={subtitleTx}
            testID={`automationCategoryList_${type}_listItem`}
            titleTx={titleTx}
          />
        ))}
    </Screen>
  );
});

/** The devices and scenes of one kind. */
export function AutomationCategoryListItem() {
  // The type matters only when a trigger is chosen. For an action the device list and the scenes
  // appear whatever it says, since isDetection can't be true then.
  const { type, automationType, editingRuleId } = useRouteParams("automationCategoryListItem");
  const isTrigger = automationType === RuleFlowType.TRIGGER;
  const isDetection = isTrigger && type === CategoryType.DETECTIONS;
  const subtitleTx = isTrigger ? "automation.subCategoryItemTrigger" : "automation.subCategoryItemAction";
  return (
    <Screen
      contentStyle={styles.content}
      header={<BackHeader headerTx={headerOf(automationType)} />}
      preset="scroll"
      testID="automationCategoryListItem"
    >
      <EditorHeading
        subtitleTx={isDetection ? "automation.subTitleTriggerDetection" : subtitleTx}
        testID="automationCategoryListItem"
        titleTx={isDetection ? "automation.titleTriggerDetection" : "automation.objectTitle"}
      />
      {isDetection ? (
        <DetectingDevices editingRuleId={editingRuleId} />
      ) : (
        <AutomationDeviceList automationType={automationType} editingRuleId={editingRuleId} />
      )}
      {!isTrigger && <AutomationSceneList editingRuleId={editingRuleId} />}
    </Screen>
  );
}
