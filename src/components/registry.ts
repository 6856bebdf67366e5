import type { ComponentType } from "react";
import type { TourHints } from "./tour";

export interface AutoDiscoverProps {
  /** The user is busy with something else on the page. */
  isCovered?: boolean;
}

/** What one feature offers to others by name, without either of them importing the other. */
interface SharedComponents extends TourHints {
  AutoDiscover: ComponentType<AutoDiscoverProps>;
}

const components: Partial<SharedComponents> = {};

export function registerSharedComponent<Name extends keyof SharedComponents>(
  name: Name,
  component: SharedComponents[Name],
): void {
  components[name] = component;
}

export function getSharedComponent<Name extends keyof SharedComponents>(
  name: Name,
): SharedComponents[Name] | undefined {
  return components[name];
}
