/*
 * Chooses the title and the buttons above the dashboard from the stores and from the state its
 * owner passes in. It holds no state itself: editing, saving and opening the manager are reported
 * through callbacks. While the tiles are being arranged, Cancel and Save take the place of the
 * other buttons.
 */
import { observer } from "mobx-react-lite";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { Header } from "@/components";
import type { HeaderButton } from "@/components/header/headerButtons";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { useSendHelpStatusBadge } from "@/send-help";
import { useQuickActions } from "./useQuickActions";

interface DashboardHeaderProps {
  hasDevicesOrGroups: boolean;
  hasTiles: boolean;
  isEditing: boolean;
  onManagerOpen: () => void;
  onSave: () => void;
  onToggleEditing: () => void;
}

/** On its own, so that what arrives for the tiles doesn't draw it anew each time. */
export const DashboardHeader = observer(function DashboardHeader({
  hasDevicesOrGroups,
  hasTiles,
  isEditing,
  onManagerOpen,
  onSave,
  onToggleEditing,
}: DashboardHeaderProps) {
  const { authenticationStore, configStore, dashboardStore, devicesStore } = useStores();
  const { showSnackbarIfNotConnected } = useInternetConnection();
  const sendHelpBadge = useSendHelpStatusBadge();
  const showQuickActions = useQuickActions(hasDevicesOrGroups);
  // Turns off the manager and the add button while signing in or working on devices. Cancel, Save
  // and Edit stay usable.
  const isBusy = authenticationStore.attempting || devicesStore.attempting;
  // Compared with true, so that a configuration that hasn't come yet counts as a single home.
  const hasLocations = configStore.multiLocation?.multiLocationEnabled === true;

  const openManager = () => {
    Analytics.logEvent(AnalyticsEvent.HOME_DASHBOARD_MENU);
    onManagerOpen();
  };
  // The quick actions open without a connection too; the snackbar then tells why they may not
  // work.
  const add = () => {
    showQuickActions();
    showSnackbarIfNotConnected();
  };

  const leftButtons = (): HeaderButton[] => {
    // Whatever else the user does here, the way to the help that is coming stays where it is.
    const buttons: HeaderButton[] = dashboardStore.showSendHelpBadge ? [sendHelpBadge] : [];
    // The order decides: editing wins over everything, and with several locations there is no Edit
    // button, because arranging starts from the manager's sheet.
    if (isEditing) buttons.push({ tx: "dashboard.cancel", onPress: onToggleEditing });
    else if (hasLocations) {
      const accessibilityLabel = translate("dashboard.homeManagerOverlay.title");
      buttons.push({ iconName: "homeRegular", accessibilityLabel, disabled: isBusy, onPress: openManager });
    } else if (hasTiles) buttons.push({ tx: "dashboard.edit", onPress: onToggleEditing });
    return buttons;
  };

  const rightButtons = (): HeaderButton[] => {
    if (isEditing) return [{ tx: "dashboard.save", onPress: onSave }];
    const accessibilityLabel = translate("dashboard.quickActions");
    return [{ iconName: "add", accessibilityLabel, disabled: isBusy, onPress: add }];
  };

  // Until a location is selected there is no name to show, and just the default title is passed.
  return (
    <Header
      version={2}
      headerText={hasLocations ? dashboardStore.selectedLocation?.displayName : undefined}
      headerTx={hasLocations ? "dashboard.defaultHeaderTitle" : "dashboard.headerTitle"}
      leftButtons={leftButtons()}
      rightButtons={rightButtons()}
    />
  );
});
