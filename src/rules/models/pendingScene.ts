import { type Read, record, rows, text } from "@/core/cloudRecords";
import type { Scene, SceneAction } from "./scene";

/** One state that a scene gives a device, while the scene is being made; null as its value takes the setting out. */
export const PendingSceneActionModel = record({ device_id: text, action_type: text, target_state: text });

/** The scene that is being made or changed. */
export const PendingSceneModel = record({
  scene_id: text,
  home_id: text,
  name: text,
  location_id: text,
  actions: rows(PendingSceneActionModel),
});

export type PendingSceneAction = Readonly<Read<typeof PendingSceneActionModel>>;
export type PendingScene = Readonly<Read<typeof PendingSceneModel>>;

/** A row of the list from which the devices of a scene are chosen. */
export interface PendingSceneDevice {
  readonly vornixDeviceId: string;
  readonly isChosen: boolean;
}

export const createPendingSceneDefaultModel = (): PendingScene => ({ home_id: "0", actions: [] });

const toPendingAction = (action: SceneAction): PendingSceneAction => ({
  device_id: action.entity_id || action.device_id,
  target_state: action.executor_property || action.target_state || "{}",
  action_type: action.action_executor || action.action_type,
});

export const ParsePendingScene = {
  toPendingScene: ({ name, scene_id, home_id, actions }: Scene): PendingScene => ({
    name,
    scene_id,
    home_id: home_id || "0",
    actions: actions.map(toPendingAction),
  }),
};
