/*
 * Draws what stands in for an empty list of devices or groups, and decides where the button for
 * more devices leads. `useEmptyStateMetadata` picks a link and a button text from the brand's
 * settings; its caller hands them to `NoDevices`, which opens the link in the shop browser page.
 * The counterpart for groups needs no such metadata and asks the devices store instead.
 */
import { observer } from "mobx-react-lite";
import { buildSettings } from "@/common/buildInfo";
import { EmptyState, ScrolledEmptyState } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { shouldGateAndroidPaymentUi } from "@/core/platform";
import { useStores } from "@/core/rootStore";

/** Where a household without devices is sent for more. */
interface EmptyStateMetadata {
  /**
   * Left out for "list" when the brand has only a shop; `NoDevices` then falls back to the default
   * shop of the build.
   */
  url?: string;
  ctaButtonText?: TranslationKey;
}

/** For observers. The layouts differ in what they do when the brand has a shop, but no support page. */
export function useEmptyStateMetadata(layout: "list" | "groups" | "tabs"): EmptyStateMetadata {
  const { configStore, devicesStore } = useStores();
  const { supportUrl, shoppingUrl } = configStore;
  // Support wins over the shop in every layout, and is settled before the payment gate, which
  // concerns the shop link only.
  if (supportUrl) return { url: supportUrl, ctaButtonText: "dashboard.callToActionButtonSupportTitle" };
  // Only "tabs" asks for the gate. When it holds, the result is as empty as for a brand without a
  // shop, so there is no button text.
  const isGated = layout === "tabs" && shouldGateAndroidPaymentUi(devicesStore.devices.length);
  if (!shoppingUrl || isGated) return {};
  return {
    url: layout === "list" ? undefined : shoppingUrl,
    ctaButtonText: "dashboard.callToActionButtonTitle",
  };
}

/** In place of a household's devices. */
export function NoDevices({ emptyStateMetadata }: { emptyStateMetadata: EmptyStateMetadata }) {
  const navigation = useAppNavigation();
  const { url = buildSettings.defaultShopUrl, ctaButtonText } = emptyStateMetadata;
  const openShop = () => {
    Analytics.logEvent(AnalyticsEvent.NAV_STORE_EMPTY_STATE_DEVICES);
    navigation.navigate("shopBrowserView", { url });
  };
  return (
    <ScrolledEmptyState
      state={{
        assetSource: "devices_empty_state",
        titleTx: "devices.emptyState.title",
        subtitleTx: "devices.emptyState.subtitle",
        callToActionButtonTx: ctaButtonText,
        callToActionButtonOnPressFn: openShop,
      }}
    />
  );
}

/** In place of a household's groups; offers to make one where there is something to put into it. */
export const NoDeviceGroups = observer(function NoDeviceGroups() {
  const { devicesStore } = useStores();
  const navigation = useAppNavigation();
  // Read inside an observer, so the offer to create a group appears without a reload once the
  // store allows it.
  if (!devicesStore.canCreateDeviceGroup) {
    return (
      <EmptyState
        state={{
          assetSource: "groups_empty_state",
          titleTx: "groups.noActivity.title",
          subtitleTx: "groups.noActivity.subtitle",
        }}
        version={2}
      />
    );
  }
  return (
    <EmptyState
      state={{
        assetSource: "groups_empty_state",
        titleTx: "groups.emptyState.title",
        subtitleTx: "groups.emptyState.subtitle",
        subAction: () => navigation.navigate("groupSelectDevice", { backRoute: "devicesRoot" }),
        subActionTx: "groups.emptyState.createButtonTitle",
        subActionPreset: "primary",
        subActionVersion: 1,
      }}
      version={2}
    />
  );
});
