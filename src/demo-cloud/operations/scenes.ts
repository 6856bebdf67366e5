/*
 * Answers the app's calls that list, add, change, delete and run a customer's scenes. Rules refer
 * to scenes by id, so deleting one also edits the rules that ran it and reports `rulesChanged()`,
 * where adding and updating just save.
 */
import type { SceneRequest } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { newId } from "../ids";
import { notFound, refuse } from "../refusal";
import type { Answers } from "./types";

type Names = "listScenes" | "addScene" | "updateScene" | "deleteScene" | "triggerScene";

export const sceneOperations = (cloud: DemoCloud): Answers<Names> => {
  // A request without an id finds no scene and ends in the 404 refusal.
  const find = (id?: string) =>
    cloud.customer.scenes.find(({ scene_id }) => scene_id === id) ?? notFound("scene");

  function check({ name, actions }: SceneRequest): void {
    if (!name?.trim()) refuse("A scene needs a name");
    if (!actions?.length) refuse("A scene needs something to do");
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
      // Changes the stored scene in place and takes over these two fields alone; its home and its
      // `enabled` stay, whatever the request says.
      Object.assign(find(request.scene_id), { name, actions });
      cloud.save();
      return { id: request.scene_id };
    },

    deleteScene(sceneId) {
      const deleted = find(sceneId);
      cloud.customer.scenes = cloud.customer.scenes.filter((scene) => scene !== deleted);
      for (const rule of cloud.customer.rules) {
        // Only the steps that ran this scene go: a rule with the scene and a lamp keeps the lamp
        // and stays enabled. Rules without an action list stay without one.
        const actions = rule.actions?.filter(({ scene_id }) => scene_id !== sceneId);
        // A rule that only ran the scene keeps its times, until its user gives it something else to do.
        if (actions?.length === 0) rule.enabled = false;
        rule.actions = actions;
      }
      cloud.rulesChanged();
      return { id: sceneId };
    },

    triggerScene(sceneId) {
      cloud.rules.runScene(cloud.customer, find(sceneId));
      return { id: sceneId };
    },
  };
};
