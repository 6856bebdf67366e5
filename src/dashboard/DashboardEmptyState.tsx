/*
 * Fills the dashboard when it has no tiles, with one of two pairs of texts and a button that opens
 * a web page inside the app. The page and the button's text come from the caller, which may leave
 * out both.
 */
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
    // The handler is handed over even when there is no address; a press then does nothing and
    // isn't logged.
    if (!url) return;
    Analytics.logEvent(AnalyticsEvent.NAV_STORE_EMPTY_STATE_DASH);
    navigation.navigate("shopBrowserView", { url });
  };

  // Only an account with nothing to make a tile of gets the arrow that points at a tab.
  return (
    <ScrolledEmptyState
      state={{
        assetSource: "home_empty_state",
        ...(hasData
          ? { titleTx: "dashboard.emptyStateTitle", subtitleTx: "dashboard.emptyStateSubtitle" }
          : {
              titleTx: "dashboard.emptyStateTitleNoDevices",
              subtitleTx: "dashboard.emptyStateSubtitleNoDevices",
              tabIndicator: { indicatedTab: 5, assetSrc: "lottie/lottie-bouncing-arrow" },
            }),
        callToActionButtonTx: ctaButtonText,
        callToActionButtonOnPressFn: openShop,
      }}
    />
  );
}
