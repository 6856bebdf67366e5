import type { PendingScene, PendingSceneAction } from "../models/pendingScene";
import type { Scene } from "../models/scene";

export interface ScenesStore {
  /** In the cloud's order. */
  readonly scenes: readonly Scene[];
  readonly attempting: boolean;
  /** The cloud has answered since somebody signed in; an account may still have no scenes. */
  readonly loaded: boolean;
  /** Scenes whose deletion the user can still take back. */
  readonly listDeleting: readonly string[];
  /** The scene that is being made or changed, with the states that it has so far. */
  readonly pendingScene: PendingScene;
  /** What was chosen on a device's page of the scene and is not yet part of it; of two for one setting the last counts. */
  readonly temporarySceneActions: readonly PendingSceneAction[];

  getScene(sceneId: string): Scene | undefined;
  /** Whether the household is as the scene would make it. */
  isInEffect(scene: Scene): boolean;
  /** Never fails: without an answer the scenes stay as they were. */
  getSceneList(): Promise<void>;
  /** False when the cloud didn't delete it. The list stays as it is. */
  deleteScene(sceneId: string, homeId?: string): Promise<boolean>;
  /** Runs the scene; false when it didn't run. Never fails. */
  updateTriggerScene(sceneId: string, enabled: boolean, homeId?: string): Promise<boolean>;
  setSceneHidden(sceneId: string, hidden: boolean): void;
  /** Deletes the scenes that need a device which has left the household. */
  auditScenes(): void;
  setPendingScene(scene: PendingScene): void;
  resetPendingScene(): void;
  addSceneAction(deviceId: string, settingKey: string, value: unknown, actionType?: string): void;
  resetTemporarySceneActions(): void;
  clearStore(): void;
}
