/*
 * Gives lists the functions that open the pages for making and changing rules and scenes. Each
 * hands over what its page starts from, by the pending rule in `rulesStore`, by navigation
 * parameters, or both. Taps that create something are counted too, with the origin page from
 * `analyticsStore`. For rules, `useIsSimple` decides between the simple pages and the automation
 * pages.
 */
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import type { EventProperties, OriginPage } from "@/core/analytics/types";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { ParsePendingRule } from "../logic/conversions";
import type { Rule } from "../models/rule";

/** For observers. Everybody has the simple rules unless the cloud says otherwise. */
export const useIsSimple = (): boolean => useStores().configStore.rules?.simpleRulesUXEnabled ?? true;

/** Counts a tap together with the page from which the user came. */
export function useTapEvents(): (event: AnalyticsEvent, details?: EventProperties) => void {
  const { analyticsStore } = useStores();
  // The origin is read at the tap, not at rendering, and comes last, so that it wins over a `page`
  // in `details`.
  return (event, details) =>
    Analytics.logTimedEvent(event, {
      ...details,
      page: analyticsStore.getOriginPage(),
    });
}

interface Editors {
  createRule: (event: AnalyticsEvent) => void;
  editRule: (rule: Rule, onDelete: () => void) => void;
  createScene: () => void;
  editScene: (sceneId: string, onDelete: () => void) => void;
}

/** The ways to the pages that make and change rules and scenes. */
export function useEditors(deviceId?: string): Editors {
  const { analyticsStore, rulesStore } = useStores();
  const navigation = useAppNavigation();
  const countTap = useTapEvents();
  const isSimple = useIsSimple();
  const origin: OriginPage = deviceId ? "deep tile" : "rules";

  const createRule = (event: AnalyticsEvent) => {
    // Has to come before `countTap`, which reads the origin back; otherwise the tap would be
    // counted for the page set earlier.
    analyticsStore.setOriginPage(origin);
    countTap(event);
    rulesStore.resetPendingRule();
    if (isSimple) navigation.navigate("rulesQuickAdd");
    else {
      // Only the plus icon on a list without a device gives page 0 with `showRuleCreation`. The
      // same icon with a `deviceId`, or another event, gives page 1 without it.
      const isOpen = event === AnalyticsEvent.ADD_RULE_PLUS_ICON_TAP && !deviceId;
      navigation.navigate("scenesCreateEdit", {
        initCreationSelected: "automation",
        initPage: isOpen ? 0 : 1,
        showRuleCreation: isOpen,
        deviceId,
      });
    }
  };

  const editRule = (rule: Rule, onDeleteItem: () => void) => {
    const editingRuleId = rule.id;
    // The page gets just the id by navigation, so the rule itself has to be in the store first.
    // The conversion also works out the `type` of each time frame, which `toAPI` leaves out again.
    rulesStore.setPendingRule(ParsePendingRule.toPendingRule(rule));
    if (isSimple) navigation.navigate("simpleRulesCreateEdit", { editingRuleId });
    else navigation.navigate("handleAutomationCreateEdit", { editingRuleId, onDeleteItem });
  };

  const createScene = () => {
    countTap(AnalyticsEvent.CREATE_SCENE_BUTTON_TAP);
    navigation.navigate("scenesCreateEdit", {
      initCreationSelected: "scene",
      initPage: 1,
      showRuleCreation: false,
    });
  };

  const editScene = (editingSceneId: string, onDeleteScene: () => void) =>
    navigation.navigate("scenesEditDetails", { editingSceneId, onDeleteScene });

  return { createRule, editRule, createScene, editScene };
}
