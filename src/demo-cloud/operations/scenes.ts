import type { SceneActionRecord, SceneRequest } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { isRecord } from "../devices/paths";
import { newId } from "../ids";
import { notFound, RequestError, refuse } from "../refusal";
import { parseJson } from "../wire";
import { changeSetting } from "./devices";
import type { Answers } from "./types";

type Names = "listScenes" | "addScene" | "updateScene" | "deleteScene" | "triggerScene";

export const sceneOperations = (cloud: DemoCloud): Answers<Names> => {
  const find = (id?: string) =>
    cloud.customer.scenes.find(({ scene_id }) => scene_id === id) ?? notFound("scene");

  function check({ name, actions }: SceneRequest): void {
    if (!name?.trim()) refuse("A scene needs a name");
    if (!actions?.length) refuse("A scene needs something to do");
  }

  function carryOut({ device_id, target_state }: SceneActionRecord): void {
    const device = cloud.customer.devices.find(({ vornixDeviceId }) => vornixDeviceId === device_id);
    const states = parseJson(target_state ?? "{}");
    if (!device || !isRecord(states)) return;
    for (const [settingId, value] of Object.entries(states))
      changeSetting(cloud, cloud.customer, device, settingId, value);
  }

  return {
    listScenes: () => cloud.customer.scenes,

    addScene(request) {
      check(request);
      const { home_id, name, actions } = request;
      const scene_id = newId();
      cloud.customer.scenes.push({ scene_id, home_id, name, enabled: true, actions });
      cloud.save();
      return { id: scene_id };
    },

    updateScene(request) {
      check(request);
      const { name, actions } = request;
      Object.assign(find(request.scene_id), { name, actions });
      cloud.save();
      return { id: request.scene_id };
    },

    deleteScene(sceneId) {
      const deleted = find(sceneId);
      cloud.customer.scenes = cloud.customer.scenes.filter((scene) => scene !== deleted);
      for (const rule of cloud.customer.rules)
        rule.actions = rule.actions?.filter(({ scene_id }) => scene_id !== sceneId);
      cloud.save();
      return { id: sceneId };
    },

    triggerScene(sceneId) {
      for (const action of find(sceneId).actions) {
        try {
          carryOut(action);
        } catch (error) {
          // One lamp without power doesn't keep the rest of the house from its scene.
          if (!(error instanceof RequestError)) throw error;
        }
      }
      return { id: sceneId };
    },
  };
};
