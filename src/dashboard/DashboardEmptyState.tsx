import { ScrolledEmptyState } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

interface DashboardEmptyStateProps {
  /** The account has devices or groups that could have a tile. */
  hasData: boolean;
  emptyStateMetadata: { readonly url?: string; readonly ctaButtonText?: TranslationKey };
}

/** What the dashboard shows in place of tiles. */
export function DashboardEmptyState({ hasData, emptyStateMetadata }: DashboardEmptyStateProps) {
  const navigation = useAppNavigation();
  const { url, ctaButtonText } = emptyStateMetadata;
  const openShop = () => {
    if (!url) return;
    Analytics.logEvent(AnalyticsEvent.NAV_STORE_EMPTY_STATE_DASH);
    navigation.navigate("shopBrowserView", { url });
  };

  const addTiles = () => {
    Analytics.logEvent(AnalyticsEvent.ADD_TILE_TAP);
    navigation.navigate("dashboardAddTile");
  };

  return (
    <ScrolledEmptyState
      state={{
        assetSource: "home_empty_state",
        subActionPreset: "primary",
        ...(hasData
          ? {
              titleTx: "dashboard.emptyStateTitle",
              subtitleTx: "dashboard.emptyStateSubtitle",
              subActionTx: "dashboard.addTiles",
              subAction: addTiles,
            }
          : {
              titleTx: "dashboard.emptyStateTitleNoDevices",
              subtitleTx: "dashboard.emptyStateSubtitleNoDevices",
              subActionTx: "dashboard.pairNewDevice",
              subAction: () => navigation.navigate("addDevices"),
            }),
        ...(ctaButtonText && { actionTx: ctaButtonText, action: openShop }),
      }}
    />
  );
}
