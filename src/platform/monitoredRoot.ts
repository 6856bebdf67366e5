import { wrap } from "@sentry/react-native";
import type { ComponentType } from "react";

/** Lets the monitoring service see what is touched before an error. */
export const monitoredRoot = <Props extends Record<string, unknown>>(
  root: ComponentType<Props>,
): ComponentType<Props> => wrap(root);
