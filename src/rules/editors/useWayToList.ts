import { useShowRules } from "./useShowRules";

interface WayBack {
  isBusy: boolean;
  onBack?: () => void;
}

/**
 * For the header of a page that saves: whoever leaves it while nobody can tell what became of that gets to the list, where
 * the outcome will show, and not back to where it could be made twice.
 */
export function useWayToList(list: "Automations" | "Scenes", isSaving: boolean): WayBack {
  const showRules = useShowRules();
  return { isBusy: isSaving, onBack: isSaving ? () => showRules(list) : undefined };
}
