type ValueOf<T> = T[keyof T];

/** The form of the rules that this app writes. */
export const RulesVersion = 3;

/** What sets a rule off. Where a device's state does, the rule has the command that would bring the state about. */
export const RuleEventType = {
  AUDIO: "audio",
  MOTION: "motion",
  SCHEDULE: "schedule",
} as const;
export type RuleEventType = ValueOf<typeof RuleEventType>;

/** How a rule says the way in which a light shines. */
export const LightActionCommands = {
  COLOR: "bulbColor",
  TEMPERATURE: "bulbColorTemp",
  BRIGHTNESS: "bulbBrightness",
  SCENE: "ledPattern",
} as const;
export type LightActionCommands = ValueOf<typeof LightActionCommands>;

/** How a scene action sets a state. */
export const ACTION_TYPE = {
  SETTING: "setting",
  TOGGLE: "toggle",
} as const;
