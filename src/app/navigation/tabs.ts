/*
 * Describes the five tabs of the home as data: the route name, the component that fills the tab,
 * its label, its icons and, for four of them, a way to time the loading. The table itself starts
 * nothing: a timing begins only when a caller runs `trace` with the root store. The dashboard has
 * no `trace`, so callers must allow for its absence.
 */
import type { ComponentType } from "react";
import { Account } from "@/account";
import { Activity } from "@/activity";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import type { HomeTabParams } from "@/core/navigation/routes";
import type { RootStore } from "@/core/rootStore";
import { Dashboard } from "@/dashboard";
import { Devices } from "@/device-screens";
import { Rules } from "@/rules";
import { startActivityTracking } from "../tracing/activity";
import { startTabTracking } from "../tracing/tabs";

interface HomeTab {
  /**
   * Has to be a key of `HomeTabParams`, the same names that `initialRouteName` of the home route
   * takes.
   */
  name: keyof HomeTabParams;
  component: ComponentType;
  /**
   * A key into the translations, not the text itself.
   */
  labelTx: TranslationKey;
  icon: { focused: IconName; other: IconName };
  testID: string;
  /** Times how long the tab takes to show its data. */
  trace?: (rootStore: RootStore) => void;
}

/** The home tabs from left to right. All but the first to show are fetched when they are opened. */
export const homeTabs: readonly HomeTab[] = [
  {
    name: "accountRoot",
    component: Account,
    labelTx: "home.accountTabLabel",
    icon: { focused: "topNavAccountFill", other: "topNavAccountOutline" },
    testID: "home_account_tabButton",
    trace: (rootStore) => startTabTracking("account", rootStore),
  },
  {
    name: "rulesRoot",
    component: Rules,
    labelTx: "home.rulesTabLabel",
    icon: { focused: "topNavRulesFill", other: "topNavRulesOutline" },
    testID: "home_rules_tabButton",
    trace: (rootStore) => startTabTracking("rules", rootStore),
  },
  {
    name: "dashboardRoot",
    component: Dashboard,
    labelTx: "home.homeTabLabel",
    icon: { focused: "topNavHomeFill", other: "topNavHomeOutline" },
    testID: "home_dashboard_tabButton",
  },
  {
    name: "activityRoot",
    component: Activity,
    labelTx: "home.activityTabLabel",
    icon: { focused: "topNavActivityFill", other: "topNavActivityOutline" },
    testID: "home_activity_tabButton",
    // This tab has its own tracker, which follows the fetches and the first signed thumbnail in
    // the activity store; the second argument gives it the `configStore`.
    trace: (rootStore) => startActivityTracking(rootStore.activityStore, rootStore),
  },
  {
    name: "devicesRoot",
    component: Devices,
    labelTx: "home.devicesTabLabel",
    icon: { focused: "topNavDevicesFill", other: "topNavDevicesOutline" },
    testID: "home_devices_tabButton",
    trace: (rootStore) => startTabTracking("devices", rootStore),
  },
];
