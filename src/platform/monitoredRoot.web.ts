import type { ComponentType } from "react";

/** Browsers tell the monitoring service by themselves what is touched. */
export const monitoredRoot = <Props>(root: ComponentType<Props>): ComponentType<Props> => root;
