import { icons } from "../icons";
import { illustrations } from "../illustrations";
import { startTheme } from "./startTheme";
import type { BaseTheme } from "./ThemeProvider";

/** Everything that a screen may draw with. */
export const Theme: BaseTheme = { ...startTheme, components: { icons, illustrations } };
