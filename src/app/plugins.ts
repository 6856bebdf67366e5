import { types } from "mobx-state-tree";
import type { ReactElement } from "react";
import { getAccountScreenStack } from "@/account";
import { activityStoreModel, getActivityScreenStack, setActivityPluginRootStore } from "@/activity";
import type { RootStack } from "@/core/navigation/screenStack";
import type { SetPluginRootStore } from "@/core/rootStore";
import { dashboardStoreModel, getDashboardScreenStack, setDashboardPluginRootStore } from "@/dashboard";
import { registerTourHints } from "@/deep-tiles/onboarding";
import { getDevicesScreenStack } from "@/device-screens";
import { devicesStoreModel, setDevicesPluginRootStore } from "@/devices";
import { getLiveViewScreenStack, setLiveViewPluginRootStore, setMovePluginRootStore } from "@/live-video";
import {
  getNotificationsScreenStack,
  notificationStoreModel,
  setNotificationsPluginRootStore,
} from "@/notifications";
import { getPairingScreenStack, pairingStoreModel, setPairingPluginRootStore } from "@/pairing";
import { getRulesScreenStack, rulesStoreModel, setRulesPluginRootStore } from "@/rules";
import { getSendHelpScreenStack, sendHelpStoreModel, setSendHelpPluginRootStore } from "@/send-help";
import {
  getSubscriptionsScreenStack,
  setSubscriptionsPluginRootStore,
  subscriptionsStoreModel,
} from "@/subscriptions";
import { mergeModels, type StoreModels } from "./featureStores";

/** What a feature brings to the app; some bring only a part of it. */
interface Plugin {
  /** Models by the names that the feature declares in `RootStore`. */
  stores?: StoreModels;
  start?: SetPluginRootStore;
  screens?(stack: RootStack): ReactElement;
}

/**
 * The features behind the sign-in, in the order in which they start: the reactions of an earlier one run already while the
 * later ones are set up. None of their code is there while the first screen opens.
 */
const list = [
  { stores: devicesStoreModel, start: setDevicesPluginRootStore, screens: getDevicesScreenStack },
  { stores: rulesStoreModel, start: setRulesPluginRootStore, screens: getRulesScreenStack },
  { stores: activityStoreModel, start: setActivityPluginRootStore, screens: getActivityScreenStack },
  { start: registerTourHints },
  { stores: dashboardStoreModel, start: setDashboardPluginRootStore, screens: getDashboardScreenStack },
  { start: setMovePluginRootStore },
  { stores: pairingStoreModel, start: setPairingPluginRootStore, screens: getPairingScreenStack },
  {
    stores: subscriptionsStoreModel,
    start: setSubscriptionsPluginRootStore,
    screens: getSubscriptionsScreenStack,
  },
  { start: setLiveViewPluginRootStore, screens: getLiveViewScreenStack },
  {
    stores: notificationStoreModel,
    start: setNotificationsPluginRootStore,
    screens: getNotificationsScreenStack,
  },
  { stores: sendHelpStoreModel, start: setSendHelpPluginRootStore, screens: getSendHelpScreenStack },
  { screens: getAccountScreenStack },
] satisfies Plugin[];

export const plugins: readonly Plugin[] = list;

export const FeatureStoresModel = types.model("FeatureStores", mergeModels(list));
