import type { ViewProps } from "react-native";

/** For ornaments that a browser would read out as letters. Phones pass over them by themselves. */
export const unspoken: Pick<ViewProps, "aria-hidden"> = {};
