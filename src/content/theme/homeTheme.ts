import { homeIcons } from "../icons/homeIcons";
import { images } from "../images";
import { type BaseTheme, startTheme } from "./startTheme";

/** The theme without the drawings that only the pages of devices show. */
export const homeTheme: BaseTheme = {
  ...startTheme,
  images,
  components: { icons: homeIcons, illustrations: {} },
};
