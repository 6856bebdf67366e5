export type { IconGenerator, IconParameters } from "./kit/compile";
export { getTileIcon, toIconName } from "./lookup";
export { type IconName, icons } from "./registry";
