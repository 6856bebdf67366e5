export type { IconGenerator, IconParameters } from "./kit/compile";
export { getTileIcon, toIconName } from "./lookup";
export { prepareIcons } from "./prepareIcons";
export { type IconName, icons } from "./registry";
