import { isOutcomeUnknown } from "@/core/sdk/truth";
import { useShowRules } from "./useShowRules";

interface WayOut {
  isBackDisabled: boolean;
  onBack?: () => void;
}

/**
 * For observers: the way back from a page that saves. It is closed while that takes its moment. While nobody can tell what
 * became of it, the way leads to the list, where the outcome will show, and not back to where it could be made twice.
 */
export function useWayOut(list: "Automations" | "Scenes", isSaving: boolean): WayOut {
  const showRules = useShowRules();
  const mayLeave = isOutcomeUnknown();
  return {
    isBackDisabled: isSaving && !mayLeave,
    onBack: isSaving && mayLeave ? () => showRules(list) : undefined,
  };
}
