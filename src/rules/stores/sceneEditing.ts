import { types } from "mobx-state-tree";
import {
  createPendingSceneDefaultModel,
  type PendingScene,
  type PendingSceneAction,
} from "../models/pendingScene";

/** What the pages that make a scene share until it is saved. */
export const SceneEditingModel = types
  .model("SceneEditing", {
    pendingScene: types.frozen<PendingScene>(createPendingSceneDefaultModel()),
    temporarySceneActions: types.frozen<readonly PendingSceneAction[]>([]),
  })
  .actions((self) => ({
    setPendingScene(scene: PendingScene): void {
      self.pendingScene = scene;
    },
    resetPendingScene(): void {
      self.pendingScene = createPendingSceneDefaultModel();
      self.temporarySceneActions = [];
    },
    addSceneAction(deviceId: string, settingKey: string, value: unknown, actionType = "setting"): void {
      const key = actionType === "command" ? "targetStateValue" : settingKey;
      const action = {
        device_id: deviceId,
        action_type: actionType,
        target_state: JSON.stringify({ [key]: value }),
      };
      self.temporarySceneActions = [...self.temporarySceneActions, action];
    },
    resetTemporarySceneActions(): void {
      self.temporarySceneActions = [];
    },
  }));
