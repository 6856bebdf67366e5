/*
 * Chooses the picture, texts and button for a page without rules or scenes, and lets the user pull
 * to fetch the list again. The missing thing is told by `isAutomationsRoute` and `deviceId`, while
 * the stores tell whether there are any devices at all.
 */
import { observer } from "mobx-react-lite";
import { RefreshLoader, ScrolledEmptyState } from "@/components";
import type { EmptyStateContent } from "@/components/emptyState/EmptyState";
import { useStores } from "@/core/rootStore";
import { useIsSimple } from "./useEditors";
import { useRefresh } from "./useRefresh";

interface RulesEmptyStateProps {
  /** Automations are missing, and not scenes. */
  isAutomationsRoute?: boolean;
  /** The device whose rules are missing; else those of the whole household are. */
  deviceId?: string;
  /** Makes the first one. */
  onTapAction: () => void;
}

/**
 * Used both as the number of tabs and as the tab to point at, so the arrow points at the last one.
 */
const DEVICES_TAB = 5;

/** Stands where there are no rules or scenes yet. */
export const RulesEmptyState = observer(function RulesEmptyState({
  isAutomationsRoute = false,
  deviceId,
  onTapAction,
}: RulesEmptyStateProps) {
  const { devicesStore, rulesStore, scenesStore } = useStores();
  const isSimple = useIsSimple();
  // Fetches only the list that is missing here, rules or scenes.
  const refresh = useRefresh(() =>
    isAutomationsRoute ? rulesStore.getRulesList() : scenesStore.getSceneList(),
  );

  // The order matters: a given device comes before the check for an empty household, and that
  // before the general texts.
  const contentOf = (): EmptyStateContent => {
    if (deviceId)
      return {
        titleTx: "rulesList.emptyState.noRulesAutomation.deepTileTitle",
        subtitleTx: "rulesList.emptyState.noRulesAutomation.deepTileSubtitle",
        actionTx: "rulesList.emptyState.noRulesAutomation.actionTx",
        action: onTapAction,
      };
    // There is no button in this case, since a rule needs a device first; the arrow shows where to
    // go instead.
    if (devicesStore.devices.length === 0)
      return {
        titleTx: "rulesList.emptyState.noRules.title",
        subtitleTx: "rulesList.emptyState.noDevices.subtitle",
        tabIndicator: {
          tabCount: DEVICES_TAB,
          indicatedTab: DEVICES_TAB,
          assetSrc: "lottie/lottie-bouncing-arrow",
        },
      };
    // The simple rules have their own texts whatever the route. Otherwise scenes, for instance,
    // lead to the key `rulesList.emptyState.noRulesScene.title`.
    const group = isSimple ? "noRules" : isAutomationsRoute ? "noRulesAutomation" : "noRulesScene";
    return {
      titleTx: `rulesList.emptyState.${group}.title`,
      subtitleTx: `rulesList.emptyState.${group}.subtitle`,
      actionTx: `rulesList.emptyState.${group}.actionTx`,
      action: onTapAction,
    };
  };

  return (
    <ScrolledEmptyState
      refreshControl={<RefreshLoader {...refresh} />}
      state={{
        assetSource: isAutomationsRoute ? "empty_automations" : "empty_scenes",
        actionPreset: "primary",
        ...contentOf(),
      }}
    />
  );
});
