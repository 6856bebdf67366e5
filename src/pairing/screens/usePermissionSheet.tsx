import { Button } from "@/components";
import { useDialogs } from "@/components/dialogs";
import { Analytics } from "@/core/analytics";
import { logger } from "@/core/logger";
import { VornixPlatform } from "@/core/platform";
import { openSettings, openSystemSettings } from "@/platform/linking";
import { PermissionType } from "../vocabulary";
import { PermissionAdvice } from "./PermissionAdvice";
import { refusedContent } from "./permissionContent";

async function openSettingsFor(kind: PermissionType): Promise<void> {
  try {
    // Going back from the app's own page leads to the phone's switch.
    if (kind === PermissionType.BLUETOOTH && VornixPlatform.isAndroid) await openSystemSettings("bluetooth");
    await openSettings();
  } catch (error) {
    logger.error("Error while changing permission due to:", error);
  }
}

interface SheetActions {
  /** The user goes to the phone's settings. */
  onChange?: () => void;
  /** He closes the sheet instead. */
  onClose?: () => void;
}

/** Shows why a refused permission matters, with the way to the settings in which alone it can be given now. */
export function usePermissionSheet() {
  const { enqueueOverlay, dequeueOverlay } = useDialogs();
  return (kind: PermissionType, { onChange, onClose }: SheetActions = {}): void => {
    const content = refusedContent[kind];
    const change = () => {
      Analytics.logEvent(content.changeEvent);
      dequeueOverlay();
      onChange?.();
      void openSettingsFor(kind);
    };
    enqueueOverlay({
      titleTx: content.titleTx,
      children: <PermissionAdvice content={content} name={`${kind}_overlay`} />,
      footerElement: (
        <Button onPress={change} tx="pairingPermissions.change" testID={`${kind}_overlay_primary_btn`} />
      ),
      onDismiss: onClose,
      onRequestClose: onClose,
    });
  };
}
