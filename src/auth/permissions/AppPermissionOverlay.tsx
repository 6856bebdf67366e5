/*
 * Shows a new user two steps, notifications and Bluetooth, before the phone's own questions
 * appear. The page only explains: the asking is done by the function from `useAppPermissions`,
 * started by the main button. Whether the page shows is up to the parent, through `visible` and
 * `setVisible`. The component has to stay mounted after it closes, because the asking goes on from
 * its hook.
 */
import { observer } from "mobx-react-lite";
import { StepsOverlay } from "@/components/pageTemplates/StepsOverlay";
import { translate } from "@/core/i18n";
import { useStartStores } from "@/core/rootStore";
import { useAppPermissions } from "./useAppPermissions";

interface AppPermissionOverlayProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Leads on once the user has been asked for everything. */
  successConfirm?: () => void;
}

/** Tells a new user what the app would like to be allowed, then has the phone ask. */
export const AppPermissionOverlay = observer(function AppPermissionOverlay({
  visible,
  setVisible,
  successConfirm,
}: AppPermissionOverlayProps) {
  const { brandName = "" } = useStartStores().configStore;
  // `successConfirm` is handed to the asking and not to the closing, so a user who merely closes
  // the page is asked for nothing and isn't led on from here.
  const askForPermissions = useAppPermissions(successConfirm);
  const close = () => setVisible(false);

  return (
    <StepsOverlay
      visible={visible}
      name="appPermissionOverlay"
      titleTx="pairingPermissions.permissionInfo.appPermissions.title"
      picture="instruct_devices_configure-device"
      textTx="pairingPermissions.permissionInfo.appPermissions.message"
      steps={[
        {
          bulletLetter: "1",
          title: translate("pairingPermissions.permissionInfo.appPermissions.notification.title", {
            brandName,
          }),
          subtitle: translate("pairingPermissions.permissionInfo.appPermissions.notification.subtitle"),
          testID: "appPermissionOverlay_item_1",
        },
        {
          bulletLetter: "2",
          title: translate("pairingPermissions.permissionInfo.appPermissions.bluetooth.title"),
          subtitle: translate("pairingPermissions.permissionInfo.appPermissions.bluetooth.subtitle"),
          testID: "appPermissionOverlay_item_2",
        },
      ]}
      buttonTx="pairingPermissions.permissionInfo.appPermissions.primaryText"
      onContinue={() => {
        // The page closes first, as the phone's question and any advice about the settings come up
        // after it.
        close();
        void askForPermissions();
      }}
      onClose={close}
    />
  );
});
