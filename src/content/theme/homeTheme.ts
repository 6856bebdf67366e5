import { icons } from "../icons";
import { type BaseTheme, startTheme } from "./startTheme";

/** The theme without the large drawings that only the pages of devices show. */
export const homeTheme: BaseTheme = { ...startTheme, components: { icons, illustrations: {} } };
