import { useMemo } from "react";
import { isMeantFor } from "@/platform/meantPress";

/**
 * For what deletes, cancels, buys or sends: a press counts only when this lay under the finger long enough to have been
 * meant. What has another `subject` is another button, though it stays in its place.
 */
export function useMeantPress<Args extends unknown[]>(
  onPress: (...args: Args) => void,
  subject?: string,
  isUrgent?: boolean,
): (...args: Args) => void;
export function useMeantPress<Args extends unknown[]>(
  onPress: ((...args: Args) => void) | null | undefined,
  subject?: string,
  isUrgent?: boolean,
): ((...args: Args) => void) | undefined;
export function useMeantPress<Args extends unknown[]>(
  onPress: ((...args: Args) => void) | null | undefined,
  subject?: string,
  isUrgent = false,
): ((...args: Args) => void) | undefined {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new subject makes a new target
  const target = useMemo(() => ({ since: performance.now(), isUrgent }), [subject]);
  if (!onPress) return undefined;
  return (...args) => {
    if (isMeantFor(target)) onPress(...args);
  };
}
