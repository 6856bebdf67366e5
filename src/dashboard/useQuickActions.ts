/*
 * Puts together the entries of the dashboard's add menu and hands them to `useActionList`, which
 * returns the function that opens it. The list is rebuilt on each render from the stores and the
 * argument, and the order in which entries are pushed is the order in which they are offered.
 * Pairing a device is offered in every case.
 */
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { type ActionListItem, useActionList } from "./useActionList";

/** For observers: what the add button offers, as a function that shows it. */
export function useQuickActions(hasDevicesOrGroups: boolean): () => void {
  const { analyticsStore, configStore, devicesStore } = useStores();
  const navigation = useAppNavigation();
  // Only an explicit `false` leads to the older-style route `scenesCreateEdit`; while the rules or
  // the setting are missing, it is `rulesQuickAdd`.
  const editor = configStore.rules?.simpleRulesUXEnabled === false ? "scenesCreateEdit" : "rulesQuickAdd";

  const createAutomation = () => {
    // Has to come before the event, which reads the page back through `getOriginPage`.
    analyticsStore.setOriginPage("dashboard");
    Analytics.logTimedEvent(AnalyticsEvent.CREATE_AUTOMATION_TAP, {
      page: analyticsStore.getOriginPage(),
    });
    if (editor === "rulesQuickAdd") navigation.navigate(editor);
    else {
      // This route takes parameters, which make it open for an automation; the other one is called
      // without any.
      navigation.navigate(editor, {
        initCreationSelected: "automation",
        initPage: 1,
        showRuleCreation: false,
      });
    }
  };

  const buttons: ActionListItem[] = [
    { text: translate("dashboard.pairNewDevice"), onClick: () => navigation.navigate("addDevices") },
  ];
  if (hasDevicesOrGroups) {
    buttons.push({
      text: translate("dashboard.addTiles"),
      onClick: () => {
        Analytics.logEvent(AnalyticsEvent.ADD_TILE_TAP);
        navigation.navigate("dashboardAddTile");
      },
    });
  }
  if (hasDevicesOrGroups)
    buttons.push({ text: translate("dashboard.addAutomation"), onClick: createAutomation });
  // Depends on the store alone and not on `hasDevicesOrGroups`.
  if (devicesStore.canCreateDeviceGroup) {
    buttons.push({
      text: translate("dashboard.createGroup"),
      onClick: () => navigation.navigate("groupSelectDevice", { backRoute: "dashboardRoot" }),
    });
  }

  return useActionList({
    title: translate("dashboard.quickActions"),
    buttons,
    cancelText: translate("dashboard.cancel"),
  });
}
