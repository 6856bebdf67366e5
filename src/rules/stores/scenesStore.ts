/*
 * Adds the household's saved scenes to the scene editing model: listing, running, adding,
 * changing, deleting, and an audit that removes scenes whose devices are gone. `listed` holds the
 * cloud's last answer, and `scenes` lays this phone's unfinished changes over it. An update shows
 * at once, waits its turn, and is made again on freshly read scenes before it is sent. Listing
 * logs its failures and doesn't throw, so other actions can start it without waiting. The audit
 * needs both the scenes and the devices store's list, and compares their times before it deletes.
 */
import { flow, toGenerator, types } from "mobx-state-tree";
import { isCancelledError } from "@/common/deferred";
import { createCloudQueue } from "@/common/queue";
import { readRows } from "@/core/cloudRecords";
import { Fetches } from "@/core/fetches";
import { GoneError, orGone } from "@/core/gone";
import { VornixLogger } from "@/core/logger";
import type { SceneRequest } from "@/core/sdk/operations";
import { newestOr } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import { type Failure, tellFailure } from "@/core/tellFailure";
import { isInEffect } from "../logic/sceneEffect";
import { ParsePendingScene, type PendingScene } from "../models/pendingScene";
import { deviceOfAction, type Scene, SceneModel } from "../models/scene";
import { OwnChanges } from "./ownChanges";
import { SceneEditingModel } from "./sceneEditing";
import type { SceneChange } from "./types";

const getAuthenticationStore = sibling("authenticationStore");
const getDevicesStore = sibling("devicesStore");

const log = new VornixLogger({ name: "SceneStoreModel" });

const SCENE_LIST = "scenes";
const RUN = "run";

const updateFailure: Failure = {
  messageTx: "scenes.errorUpdateSceneText",
  buttons: [{ tx: "scenes.okay" }],
};

/**
 * Spreading the actions makes a new array for the request, so the frozen scene isn't handed over
 * itself.
 */
const toRequest = ({ actions, ...scene }: PendingScene): SceneRequest => ({
  ...scene,
  actions: [...actions],
});

/** The cloud's scenes as they are now. */
async function readScenes(): Promise<Scene[]> {
  const answer: readonly unknown[] = await VornixSdk.listScenes();
  return readRows(answer, SceneModel, (entry, error) =>
    log.error("Failed to add scene to list:", JSON.stringify(entry), error),
  );
}

export const ScenesStoreModel = SceneEditingModel.named("ScenesStore")
  .props({
    /** As the cloud has told them last. */
    listed: types.frozen<readonly Scene[]>([]),
  })
  .volatile(() => ({
    fetches: new Fetches(log),
    loaded: false,
    listedAt: 0,
    listDeleting: [] as readonly string[],
    changes: new OwnChanges<Scene>(({ scene_id }) => scene_id),
    /** Two changes of this phone that read and wrote at the same time would undo each other. */
    inTurn: createCloudQueue(),
  }))
  .views((self) => ({
    get scenes(): readonly Scene[] {
      return self.changes.over(self.listed);
    },
  }))
  .views((self) => ({
    get attempting(): boolean {
      return self.fetches.isRunning(SCENE_LIST);
    },
    get triggering(): boolean {
      return self.fetches.isRunning(RUN);
    },
    getScene(sceneId: string): Scene | undefined {
      return self.scenes.find((scene) => scene.scene_id === sceneId);
    },
    isInEffect(scene: Scene): boolean {
      return isInEffect(scene, getDevicesStore(self).getDeviceById);
    },
  }))
  .actions((self) => {
    // Writes into `listed`, so it is for what the cloud has accepted or what is kept on this
    // phone. An unknown id changes no scene.
    function change(sceneId: string, fields: Partial<Scene>): void {
      self.listed = self.listed.map((scene) =>
        scene.scene_id === sceneId ? { ...scene, ...fields } : scene,
      );
    }

    const getSceneList = flow(function* getSceneList() {
      const end = self.fetches.begin(SCENE_LIST);
      try {
        const scenes = yield* toGenerator(self.fetches.ask(readScenes));
        // Puts the hidden mark back on the fresh scenes, or a listing during the time for taking
        // back would make them reappear.
        self.listed = scenes.map((scene) =>
          self.listDeleting.includes(scene.scene_id) ? { ...scene, hidden: true } : scene,
        );
        self.loaded = true;
        // The time of the answer, not of the question. `auditScenes` compares it with the time at
        // which the device list was asked for.
        self.listedAt = Date.now();
        log.debug("getSceneList", "RESULT", self.scenes);
      } catch (error) {
        // The error ends here, and `listed` and `loaded` keep their values. Callers see a failed
        // listing only by what the store still holds.
        log.error("getSceneList", "ERROR", error);
      } finally {
        end();
      }
    });

    return {
      changeScene: change,

      getSceneList,

      addScene: flow(function* addScene(scene: PendingScene) {
        try {
          const answer = yield* toGenerator(VornixSdk.addScene(toRequest(scene)));
          log.debug(answer ? "addScene Done" : "addScene Failed", answer ? "RESULT" : "ERROR", answer);
          // Whoever has left before the answer came finds the scene in the list.
          self.fetches.noteChange();
          void getSceneList();
          // An empty answer becomes false, while a refusal is thrown, so callers have two kinds of
          // failure to handle.
          return answer || false;
        } catch (error) {
          log.error("addScene", "ERROR", error);
          throw error;
        }
      }),

      updateTriggerScene: flow(function* updateTriggerScene(
        sceneId: string,
        enabled: boolean,
        homeId?: string,
      ) {
        log.debug("updateTriggerScene Params", `homeId: ${homeId}, sceneId: ${sceneId}`);
        // An unknown scene is turned away before any request and before `triggering` becomes true.
        if (!self.getScene(sceneId)) return false;
        const end = self.fetches.begin(RUN);
        try {
          yield* toGenerator(VornixSdk.triggerScene(sceneId));
          // Comes after the cloud's answer, so a refused run leaves `enabled` as it was.
          change(sceneId, { enabled });
          log.debug("updateTriggerScene Done");
          return true;
        } catch (error) {
          log.error("updateTriggerScene", "ERROR", error);
          return false;
        } finally {
          end();
        }
      }),

      removeScene(sceneId: string): void {
        // Touches this phone's list alone; the cloud isn't asked to delete anything.
        self.listed = self.listed.filter((scene) => scene.scene_id !== sceneId);
      },

      setSceneHidden(sceneId: string, hidden: boolean): void {
        const others = self.listDeleting.filter((id) => id !== sceneId);
        self.listDeleting = hidden ? [...others, sceneId] : others;
        // The mark goes on the listed scene as well, so the change shows without a new listing.
        change(sceneId, { hidden });
      },

      clearStore(): void {
        self.listed = [];
        self.changes.clear();
        self.inTurn = createCloudQueue();
        self.clearEditing();
        self.listDeleting = [];
        // Stops `auditScenes` until a new list has come.
        self.loaded = false;
        self.fetches.clear();
      },
    };
  })
  .actions((self) => ({
    deleteScene: flow(function* deleteScene(sceneId: string, homeId?: string) {
      log.debug("deleteScene Params", `homeId: ${homeId}, sceneId: ${sceneId}`);
      try {
        const answer = yield* toGenerator(VornixSdk.deleteScene(sceneId));
        log.debug("deleteScene Done", "RESULT", answer);
        // A successful deletion leaves `listed` alone; the scene goes from it with `removeScene`
        // or the next listing.
        return Boolean(answer);
      } catch (error) {
        if (isCancelledError(error)) throw error;
        log.error("deleteScene", "ERROR", error);
        // Another phone may have been first.
        yield self.getSceneList();
        // If the new list lacks the scene, the deletion counts as done. If that listing failed,
        // the old list still has the scene, and the first error is thrown.
        if (self.getScene(sceneId)) throw error;
        return true;
      }
    }),

    updateScene: flow(function* updateScene(sceneId: string, change: SceneChange) {
      const missing = `No scene found with id = ${sceneId} to update`;
      // Used twice: on the scene as shown, for the display, and on the newest one, for the
      // request. So `change` must depend on the scene it is given and not on when it runs.
      const changed = (scene: Scene) => change(ParsePendingScene.toPendingScene(scene));
      const endShowing = self.changes.show(sceneId, (scene) =>
        SceneModel.parse({ ...scene, ...changed(scene) }),
      );
      const carryOut = async () => {
        const scenes = await newestOr<readonly Scene[]>(readScenes, self.listed);
        const newest = scenes.find(({ scene_id }) => scene_id === sceneId);
        // Thrown inside the queued work, so it reaches the `catch` below, which tells the user and
        // lists again.
        if (!newest) throw new GoneError(missing);
        const request = changed(newest);
        // The request's fields go over the newest scene, which keeps the fields that a request
        // doesn't have.
        return { answer: await VornixSdk.updateScene(toRequest(request)), scene: { ...newest, ...request } };
      };
      try {
        // Checked inside the `try` because the display has already begun, and `finally` has to end
        // it for an unknown scene too.
        if (!self.getScene(sceneId)) throw new GoneError(missing);
        log.debug(`Updating scene with id = ${sceneId}`);
        const { answer, scene } = yield* toGenerator(self.inTurn(carryOut));
        self.fetches.noteChange();
        // Stored before `finally` ends the display, so the old name doesn't come back for a
        // moment.
        if (answer) self.changeScene(sceneId, SceneModel.parse(scene));
        void self.getSceneList();
        if (answer) log.debug("updateScene Done", "RESULT", answer);
        else tellFailure(undefined, updateFailure);
        return Boolean(answer);
      } catch (reason) {
        const error = orGone(reason, missing);
        // A cancelled call isn't the user's concern, so it is passed on without a message or a new
        // list.
        if (!isCancelledError(error)) {
          log.warn(`Failed to update scene with id = ${sceneId}, reverting updates`);
          tellFailure(error, updateFailure);
          // Another phone may have deleted it.
          void self.getSceneList();
        }
        throw error;
      } finally {
        endShowing();
      }
    }),

    auditScenes(): void {
      if (!self.loaded) return;
      const { deviceList, deviceListAskedAt, deviceListFetches, getDeviceList, unreadableDeviceIds } =
        getDevicesStore(self);
      // Without a fetched device list the household would look empty, and all scenes with actions
      // would be taken for orphans.
      const isHouseholdKnown = getAuthenticationStore(self).authenticated && deviceListFetches > 0;
      // Devices that can't be read still belong to the household, so their ids count as well.
      const ids = [...deviceList.map((record) => record.vornixDeviceId), ...unreadableDeviceIds];
      const household = new Set(ids.filter(Boolean));
      // One missing device is enough to make a scene an orphan. A scene without actions passes,
      // since `every` is true for an empty array.
      const canRun = (scene: Scene) =>
        scene.actions.every((action) => household.has(deviceOfAction(action) ?? ""));
      const orphans = isHouseholdKnown ? self.scenes.filter((scene) => !canRun(scene)) : [];
      // Another phone may have paired a device since, and made a scene with it. The scenes are looked at again with the new list.
      if (orphans.length > 0 && deviceListAskedAt < self.listedAt) {
        getDeviceList(true);
        return;
      }
      // The orphans leave the screen at once, and the deletions run on without being waited for.
      if (orphans.length > 0) self.listed = self.listed.filter((scene) => !orphans.includes(scene));
      // A failed deletion is in the log, and the scene is back with the next list.
      for (const { scene_id } of orphans) VornixSdk.deleteScene(scene_id).catch(() => undefined);
      log.debug(`Scenes audit completed. Removed: ${orphans.length}`);
    },
  }));
