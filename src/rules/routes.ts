import type { RuleCreationOption, RuleFlowType } from "@/core/enums";
import type { RuleEventType } from "./constants";
import type { OnOffType } from "./logic/vocabulary";

type RulesParams = { initialTab?: string; idNewScene?: string } | undefined;

/** A rule that is complete but for its device. */
export interface QuickRuleTemplate {
  /** What the rule is called until it gets a name. */
  description: string;
  event_type: Exclude<RuleEventType, "audio">;
  command?: OnOffType;
  smart_detection_types?: readonly string[];
  /** Only devices of this type will do. */
  device_type?: string;
}

interface RuleTimeParams {
  /** The time frame to change; without it one is added. */
  timeFrameIndex?: number;
  /** The chosen time takes the place of all others. */
  isInitialTimeFrame?: boolean;
  /** The kind of time that the rule has already. */
  allowScheduleType?: "anytime" | "scheduledTime" | "timeRange";
  /** The stored automation that is being changed. */
  editingRuleId?: string;
}

/** What the camera that starts an automation does then; `edit` offers to take it out again. */
type CameraActionParams = { deviceId: string; editingRuleId?: string; edit?: boolean };

export interface RulesRoutes {
  /** The rules tab as a page of its own. */
  rules: RulesParams;
  rulesQuickAdd: undefined;
  rulesChooseDevice: { quickRuleOption: QuickRuleTemplate };
  rulesCreateEdit: undefined;
  simpleRulesCreateEdit: { editingRuleId: string };
  /** `editingRule` returns to the rule's editor; else the user ends on the list, with the rule that he has just made. */
  rulesEditName: { ruleId: string; editingRule?: boolean };
  rulesTime: RuleTimeParams | undefined;
  /** What starts a rule, and what it does: each a small stack of pages of its own. */
  rulesAddTrigger:
    | { initialRoute?: "rulesTriggerDevices" | "rulesDeviceTriggers" | "rulesDetections" | "rulesTime" }
    | undefined;
  rulesAddActions: { initialRoute?: "rulesActionDevices" | "rulesDeviceActions" } | undefined;
  rulesDeviceTriggers: undefined;
  rulesDetections: undefined;
  rulesDeviceActions: { deviceId: string };
  /** `onDeleteItem` deletes the automation after the screen has closed. Pages that return to it leave it out. */
  handleAutomationCreateEdit: { editingRuleId: string; onDeleteItem?: () => void };
  scenesCreateEdit: {
    initCreationSelected?: RuleCreationOption;
    /** The page at which it opens: 0 asks what to make, 1 begins it, 2 has all of it. */
    initPage?: number;
    /** Turns an automation that is being made to this page. */
    turnToPage?: number;
    /** Whether the way back leads to the question what to make; it does unless told otherwise. */
    showRuleCreation?: boolean;
    /** The device whose control page the user comes from. */
    deviceId?: string;
  };
  /** Names the scene that is being made, and saves it. `editingScene` only renames it, for the page before to save. */
  sceneEditName: { editingScene?: boolean } | undefined;
  /** `onDeleteScene` deletes the scene after the screen has closed. */
  scenesEditDetails: { editingSceneId: string; onDeleteScene: () => void };
  scenesEditDevice: undefined;

  // What an automation waits for and does; `editingRuleId` names the stored one that is being changed, if any
  automationCreateEditName: { editingRuleId?: string } | undefined;
  automationCategoryList: { automationType: RuleFlowType; editingRuleId?: string };
  automationCategoryListItem: {
    type: "detections" | "deviceStateChange";
    automationType: RuleFlowType;
    editingRuleId?: string;
  };
  automationsCommonTemplate: undefined;
  automationDetections: undefined;
  /** `onBack` takes back the choice of the device. */
  automationDeviceTriggers: { editingRuleId?: string; onBack?: () => void };
  deviceCondition: { deviceId: string; automationType: RuleFlowType; editingRuleId?: string };
  configureScene: { scene_id: string; editingRuleId?: string };
  automationPushNotification: CameraActionParams;
  automationRecordVideo: CameraActionParams;
  automationSpotlightOn: CameraActionParams;
  automationSpotlightOff: CameraActionParams;
  automationLightScene: {
    vornixDeviceId: string;
    selectedSceneName?: string;
    onSceneChange: (value: string) => void;
  };
  automationLightColor: {
    vornixDeviceId: string;
    /** "#rrggbb" */
    color?: string;
    /** Kelvin. */
    temperature?: number;
    /** In percent. */
    brightness?: number;
    onColorChanged: (color: string, brightness: number) => void;
    onTemperatureChanged: (temperature: number, brightness: number) => void;
  };
}

/** Pages that only open within `rulesAddTrigger` and `rulesAddActions`. */
interface PickerRoutes {
  rulesTriggerDevices: undefined;
  rulesActionDevices: undefined;
}

declare module "@/core/navigation/routes" {
  interface HomeTabs {
    rulesRoot: RulesParams;
  }

  interface Routes extends RulesRoutes, PickerRoutes {}
}
