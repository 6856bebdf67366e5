/*
 * Derives the account tab's rows from the stores anew at each call, in the order in which they are
 * shown. Rows that depend on the account, the configuration or the build are left out when their
 * condition fails. Nothing is cached, so an observer that calls this while drawing follows every
 * store value it reads.
 */
import type { AccountListItem } from "@/auth/stores/types";
import { isDevBuild } from "@/common/buildInfo";
import { AnalyticsEvent } from "@/core/analytics";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { shouldGateAndroidPaymentUi } from "@/core/platform";
import type { RootStore } from "@/core/rootStore";

/** The rows of the account tab below the user's own. Observable. */
export function getAccountRows({ accountStore, configStore, devicesStore }: RootStore): AccountListItem[] {
  const { multiLocation, shoppingUrl } = configStore;
  // The shop needs an address, and the platform check, which goes by the number of devices, must
  // not hold it back.
  const canShop = shoppingUrl && !shouldGateAndroidPaymentUi(devicesStore.devices.length);
  const rows: (AccountListItem | false | undefined)[] = [
    accountStore.subscriptionsListItem,
    accountStore.notificationListItem,
    multiLocation?.multiLocationEnabled === true && {
      sectionTitleTx: "accountInfo.locationManagement",
      testID: "locationManagement",
      analyticEvent: AnalyticsEvent.LOCATION_MANAGEMENT_TAP,
      navigationAction: returnOrOpen("locationManagement"),
    },
    {
      sectionTitleTx: "accountInfo.contactSupport",
      testID: "support",
      analyticEvent: AnalyticsEvent.CONTACT_SUPPORT_TAP,
      navigationAction: returnOrOpen("contactSupport"),
    },
    {
      sectionTitleTx: "accountInfo.about",
      testID: "about",
      analyticEvent: AnalyticsEvent.ACCOUNT_ABOUT_TAP,
      navigationAction: returnOrOpen("about"),
    },
    Boolean(canShop) && {
      sectionTitleTx: "accountInfo.visitTheStore",
      testID: "visitTheStore",
      analyticEvent: AnalyticsEvent.NAV_STORE_ACCOUNT,
      navigationAction: returnOrOpen("shopBrowserView", { url: shoppingUrl }),
    },
    isDevBuild() && {
      sectionTitleTx: "accountInfo.debugItems",
      testID: "debug",
      navigationAction: returnOrOpen("debugScreen"),
    },
  ];
  // Drops undefined and false only. That is why canShop goes through Boolean() above: it may hold
  // the missing address itself, and another falsy value would stay in the list as a row.
  return rows.filter((row) => row !== undefined && row !== false);
}
