import type { ViewProps } from "react-native";

export const unspoken: Pick<ViewProps, "aria-hidden"> = { "aria-hidden": true };
