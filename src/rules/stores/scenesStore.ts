import { flow, toGenerator, types } from "mobx-state-tree";
import { readRows } from "@/core/cloudRecords";
import { VornixLogger } from "@/core/logger";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { getAuthenticationStore, getDevicesStore } from "@/core/siblingStores";
import { Fetches } from "@/devices/stores/fetches";
import { deviceOfAction, type Scene, SceneModel } from "../models/scene";
import { isInEffect } from "../sceneEffect";
import { SceneEditingModel } from "./sceneEditing";

const log = new VornixLogger({ name: "SceneStoreModel" });

const SCENE_LIST = "scenes";

export const ScenesStoreModel = SceneEditingModel.named("ScenesStore")
  .props({ scenes: types.frozen<readonly Scene[]>([]) })
  .volatile(() => ({
    fetches: new Fetches(log),
    loaded: false,
    listDeleting: [] as readonly string[],
  }))
  .views((self) => ({
    get attempting(): boolean {
      return self.fetches.isRunning(SCENE_LIST);
    },
    getScene(sceneId: string): Scene | undefined {
      return self.scenes.find((scene) => scene.scene_id === sceneId);
    },
    isInEffect(scene: Scene): boolean {
      return isInEffect(scene, getDevicesStore(self).getDeviceById);
    },
  }))
  .actions((self) => {
    function change(sceneId: string, fields: Partial<Scene>): void {
      self.scenes = self.scenes.map((scene) =>
        scene.scene_id === sceneId ? { ...scene, ...fields } : scene,
      );
    }

    return {
      getSceneList: flow(function* getSceneList() {
        const end = self.fetches.begin(SCENE_LIST);
        try {
          const answer: readonly unknown[] = yield* toGenerator(VornixSdk.listScenes());
          self.scenes = readRows(answer, SceneModel, (entry, error) =>
            log.error("Failed to add scene to list:", JSON.stringify(entry), error),
          );
          self.loaded = true;
          log.debug("getSceneList", "RESULT", self.scenes);
        } catch (error) {
          log.error("getSceneList", "ERROR", error);
        } finally {
          end();
        }
      }),

      deleteScene: flow(function* deleteScene(sceneId: string, homeId?: string) {
        log.debug("deleteScene Params", `homeId: ${homeId}, sceneId: ${sceneId}`);
        try {
          const answer = yield* toGenerator(VornixSdk.deleteScene(sceneId));
          log.debug("deleteScene Done", "RESULT", answer);
          return Boolean(answer);
        } catch (error) {
          log.error("deleteScene", "ERROR", error);
          throw error;
        }
      }),

      updateTriggerScene: flow(function* updateTriggerScene(
        sceneId: string,
        enabled: boolean,
        homeId?: string,
      ) {
        log.debug("updateTriggerScene Params", `homeId: ${homeId}, sceneId: ${sceneId}`);
        if (!self.getScene(sceneId)) return false;
        try {
          yield* toGenerator(VornixSdk.triggerScene(sceneId));
          change(sceneId, { enabled });
          log.debug("updateTriggerScene Done");
          return true;
        } catch (error) {
          log.error("updateTriggerScene", "ERROR", error);
          return false;
        }
      }),

      setSceneHidden(sceneId: string, hidden: boolean): void {
        const others = self.listDeleting.filter((id) => id !== sceneId);
        self.listDeleting = hidden ? [...others, sceneId] : others;
        change(sceneId, { hidden });
      },

      clearStore(): void {
        self.scenes = [];
        self.listDeleting = [];
        self.loaded = false;
        self.fetches.clear();
        self.resetPendingScene();
      },
    };
  })
  .actions((self) => ({
    auditScenes(): void {
      if (!self.loaded) return;
      const { deviceList, deviceListFetches, unreadableDeviceIds } = getDevicesStore(self);
      const isHouseholdKnown = getAuthenticationStore(self).authenticated && deviceListFetches > 0;
      const ids = [...deviceList.map((record) => record.vornixDeviceId), ...unreadableDeviceIds];
      const household = new Set(ids.filter(Boolean));
      const canRun = (scene: Scene) =>
        scene.actions.every((action) => household.has(deviceOfAction(action) ?? ""));
      const orphans = isHouseholdKnown ? self.scenes.filter((scene) => !canRun(scene)) : [];
      if (orphans.length > 0) self.scenes = self.scenes.filter((scene) => !orphans.includes(scene));
      // A failed deletion is logged there, and the scene is back with the next list.
      for (const { scene_id } of orphans) self.deleteScene(scene_id).catch(() => undefined);
      log.debug(`Scenes audit completed. Removed: ${orphans.length}`);
    },
  }));
