export interface TimeFrameRecord {
  id?: string;
  linkedRule?: string;
  days?: string[];
  /** Milliseconds after local midnight. */
  start_offset_ms?: number;
  end_offset_ms?: number;
}

interface RuleActionRecord {
  device_id?: string;
  scene_id?: string;
  commands?: string[];
}

/** How a rule sets a light. */
interface RuleSettingRecord {
  device_id?: string;
  commands?: { bulbColor?: string; bulbColorTemp?: number; bulbBrightness?: number; ledPattern?: string };
}

export interface RuleRecord {
  id: string;
  account_id?: string;
  /** The device that triggers; absent when the rule runs by the clock. */
  device_id?: string;
  rule_name?: string;
  event_type?: string;
  description?: string;
  smart_detection_types?: string[];
  timeFrames?: TimeFrameRecord[];
  actions?: RuleActionRecord[];
  settings?: RuleSettingRecord[];
  created?: string;
  enabled?: boolean;
  version?: number;
  provider?: string;
  home_id?: string;
}

export interface SceneActionRecord {
  device_id?: string;
  /** "setting", "command" or another kind that the product names. */
  action_type?: string;
  /** JSON text of a record with one key: the setting and its value. */
  target_state?: string;
  /* The cloud's other form of the three above. */
  entity_id?: string;
  action_executor?: string;
  executor_property?: string;
}

export interface SceneRequest {
  scene_id?: string;
  home_id?: string;
  name?: string;
  location_id?: string;
  actions: SceneActionRecord[];
}

export interface SceneRecord {
  scene_id: string;
  home_id?: string;
  name?: string;
  background?: string;
  enabled?: boolean;
  status?: string;
  actions: SceneActionRecord[];
}
