import { flag, type Read, record, required, rows, text } from "@/core/cloudRecords";

/** What a scene does to one device. */
export const ActionSceneModel = record({
  device_id: text,
  /** "setting", "command" or another kind that the product names. */
  action_type: text,
  /** JSON text of a record with one key: the setting and its value. */
  target_state: text,
  /* The cloud's other form of the three above. */
  entity_id: text,
  executor_property: text,
  action_executor: text,
});

export const SceneModel = record({
  scene_id: required(text),
  home_id: text,
  name: text,
  background: text,
  enabled: flag,
  status: text,
  actions: rows(ActionSceneModel),
  /** Set by the app alone, while the user can still take back the deletion. */
  hidden: flag,
});

export type SceneAction = Readonly<Read<typeof ActionSceneModel>>;
export type Scene = Readonly<Read<typeof SceneModel>>;

/** The device that an action is for, in either of the cloud's forms. */
export const deviceOfAction = ({ device_id, entity_id }: SceneAction): string | undefined =>
  device_id ?? entity_id;
