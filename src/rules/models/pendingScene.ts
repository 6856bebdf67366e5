import { z } from "zod";
import { rows, text } from "@/core/cloudRecords";
import { ActionSceneModel } from "./scene";

/** One state that a scene gives a device, while the scene is being made. */
export const PendingSceneActionModel = ActionSceneModel.pick({
  device_id: true,
  action_type: true,
  target_state: true,
});

/** The scene that is being made or changed. */
export const PendingSceneModel = z.object({
  scene_id: text,
  home_id: text,
  name: text,
  location_id: text,
  actions: rows(PendingSceneActionModel),
});

export type PendingSceneAction = Readonly<z.infer<typeof PendingSceneActionModel>>;
export type PendingScene = Readonly<z.infer<typeof PendingSceneModel>>;

export const createPendingSceneDefaultModel = (): PendingScene =>
  PendingSceneModel.parse({ home_id: "0", actions: [] });
