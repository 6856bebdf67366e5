import type { SettingValue } from "../logic/pendingActions";
import type { PendingRule } from "../models/pendingRule";
import type { PendingScene, PendingSceneAction, PendingSceneDevice } from "../models/pendingScene";
import type { Rule, RuleAction, RuleDraft, RuleSetting } from "../models/rule";
import type { Scene } from "../models/scene";

/** A device record will do, or a row of the list from which devices are chosen. */
export interface ChosenDevice {
  readonly vornixDeviceId?: string;
}

/**
 * The scene that is being built. The page of a device's settings notes each choice as a temporary action, and applies
 * or drops them all when it closes.
 */
export interface SceneEditing {
  readonly pendingScene: PendingScene;
  readonly listPendingSceneDevice: readonly PendingSceneDevice[];
  readonly temporarySceneActions: readonly PendingSceneAction[];
  readonly selectedDevices: readonly ChosenDevice[];
  /** False while a new scene goes through its devices for the first time. */
  readonly deviceSettingsInitialised: boolean;
  /** The scene without what it did to devices that are no longer chosen. */
  readonly sceneOfChosenDevices: PendingScene;
  /** Whether the scene does something to each chosen device. */
  readonly isEachDeviceSet: boolean;

  setListPendingSceneDevice(devices: readonly { readonly id: string }[]): void;
  resetListPendingSceneDevice(): void;
  selectPendingSceneDevice(device: Pick<PendingSceneDevice, "vornixDeviceId">): void;
  changePendingSceneDeviceById(vornixDeviceId: string): void;
  selectAllDevice(): void;
  resetPendingSceneDevices(): void;
  setPendingSceneDevices(devices: readonly ChosenDevice[]): void;
  /** Drops what the scene does to devices that are no longer chosen. */
  synchronizeExistingDeviceActions(): void;

  setPendingScene(scene: PendingScene): void;
  setPendingSceneName(name: string): void;
  resetPendingScene(): void;
  setDeviceSettingsInitialised(initialised: boolean): void;

  setTemporarySceneActions(actions?: readonly PendingSceneAction[]): void;
  resetTemporarySceneActions(): void;
  /** The last choice for a setting counts. */
  addSceneAction(deviceId: string, key: string, value: SettingValue, actionType?: string): void;
  /** Takes settings out of the scene, once the actions are applied. */
  nullifyTemperarySceneAction(deviceId: string, keys: readonly string[]): void;
  /** Drops the light's "light.selectingType" too: note that after the colour. */
  addLightSceneAction(
    deviceId: string,
    key: string,
    value: SettingValue,
    brightness?: number,
    actionType?: string,
  ): void;
  addActionsToPendingScene(deviceId?: string, isLight?: boolean): void;
  /** Forgets the scene and its devices: for the page that has begun, when it begins anew or closes. */
  clearEditing(): void;
}

/** What a user has changed in a scene, for whatever others make of that scene meanwhile. */
export type SceneChange = (newest: PendingScene) => PendingScene;

export interface ScenesStore extends SceneEditing {
  /** In the cloud's order. */
  readonly scenes: readonly Scene[];
  readonly attempting: boolean;
  /** A scene is being run from this phone. */
  readonly triggering: boolean;
  /** The cloud has answered since somebody signed in; an account may still have no scenes. */
  readonly loaded: boolean;
  /** Scenes whose deletion the user can still take back. */
  readonly listDeleting: readonly string[];

  getScene(sceneId: string): Scene | undefined;
  /** Whether the household is as the scene would make it. */
  isInEffect(scene: Scene): boolean;
  /** Never fails: without an answer the scenes stay as they were. */
  getSceneList(): Promise<void>;
  /** The answer has the new scene's id; false when the cloud made none. The list stays as it is. */
  addScene(scene: PendingScene): Promise<{ id?: string } | false>;
  /**
   * Shows at once, and is made on the newest scene that the cloud has; a refused change is taken back and rejects. False
   * when the cloud gave no answer. The user is told in either case.
   */
  updateScene(sceneId: string, change: SceneChange): Promise<boolean>;
  removeScene(sceneId: string): void;
  /** False when the cloud gave no answer. The list keeps the scene. */
  deleteScene(sceneId: string, homeId?: string): Promise<boolean>;
  /** Runs the scene; false when it didn't run. Never fails. */
  updateTriggerScene(sceneId: string, enabled: boolean, homeId?: string): Promise<boolean>;
  setSceneHidden(sceneId: string, hidden: boolean): void;
  /** Deletes the scenes that need a device which has left the household. */
  auditScenes(): void;
  clearStore(): void;
}

/** What a user has changed in a rule, for whatever others make of that rule meanwhile. */
export type RuleChange = (newest: Rule) => Rule;

export interface RulesStore {
  /** Newest first. */
  readonly rules: readonly Rule[];
  /** Without those whose deletion the user can still take back. */
  readonly shownRules: readonly Rule[];
  /** The rule that is being made or changed, shared by all pages of an editor. */
  readonly pendingRule: PendingRule;
  readonly showSendHelpBadge: boolean;
  readonly attempting: boolean;
  /** The list is fetched after a mere switch, which shows no sign of loading. */
  readonly triggering: boolean;
  /** Lists since somebody signed in. */
  readonly rulesListFetches: number;

  getRule(ruleId: string): Rule | undefined;
  /** Those that set the rule off or act in it. */
  getRuleDevices<Member extends { readonly id: string }>(
    rule: RuleDraft,
    devices: readonly Member[],
  ): Member[];

  setPendingRule(rule: PendingRule): void;
  resetPendingRule(): void;
  changePendingRule(fields: Partial<PendingRule>): void;
  addPendingRuleAction(action: RuleAction): void;
  /** These find the action by its device, or a scene's by its scene. */
  updatePendingRuleAction(action: RuleAction): void;
  /** Updates the action, or adds it. */
  putPendingRuleAction(action: RuleAction): void;
  removePendingRuleAction(action: RuleAction): void;
  updatePendingRuleSetting(setting: RuleSetting): void;
  removePendingRuleTrigger(): void;

  updateRuleSoftDeletedStatus(ruleId: string, deleted?: boolean): void;
  /** Fails when the cloud gives no answer; the rules stay as they were. */
  getRulesList(triggering?: boolean): Promise<readonly Rule[]>;
  /** Rejects only when the cloud has no such rule afterwards, so that trying again makes no second one. */
  createRule(rule: RuleDraft): Promise<{ id?: string } | undefined>;
  /** Shows at once, and is made on the newest rule that the cloud has. A refused change is taken back and rejects. */
  updateRule(ruleId: string, change: RuleChange, triggering?: boolean): Promise<void>;
  /** Sent when no other choice follows soon; the last one counts. Never fails: a refusal is told and taken back. */
  switchRule(ruleId: string, isOn: boolean): Promise<void>;
  deleteRule(ruleId: string): Promise<void>;
  clearStore(): void;
}
