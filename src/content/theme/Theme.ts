import { icons } from "../icons";
import { illustrations } from "../illustrations";
import { homeTheme } from "./homeTheme";
import type { BaseTheme } from "./startTheme";

/** Everything that a screen may draw with. */
export const Theme: BaseTheme = {
  ...homeTheme,
  components: { icons, illustrations },
};
