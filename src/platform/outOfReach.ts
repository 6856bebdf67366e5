import type { ViewProps } from "react-native";

/** For what lies beside the screen: nobody is to hear of it, or to get there with a keyboard. */
export const outOfReach = (isOut: boolean): Pick<ViewProps, "aria-hidden"> => ({ "aria-hidden": isOut });
