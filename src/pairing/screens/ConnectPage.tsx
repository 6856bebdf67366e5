/*
 * Turns the current stage of a PairedDeviceWait into a title and an animation; the wait itself is
 * run elsewhere and handed in as a prop.
 */
import { observer } from "mobx-react-lite";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import type { PairedDeviceWait, ViewMode } from "../flow/PairedDeviceWait";
import { useExitPairingConfirmation } from "../flow/useExitPairingConfirmation";
import { BaseConnectToDevice } from "./BaseConnectToDevice";

/**
 * Being a Record over ViewMode, this table must have an entry for each mode: adding a mode without
 * a look here is a type error.
 */
const looks: Record<ViewMode, { titleTx: TranslationKey; animationSrc: string }> = {
  connecting: { titleTx: "connectToDevice.connectingTitle", animationSrc: "lottie-loading-indicator-1" },
  pairing: { titleTx: "connectToDevice.addingToAccountTitle", animationSrc: "lottie-loading-indicator-2" },
};

/** Shows how far a device is on its way home. */
export const ConnectPage = observer(function ConnectPage({ wait }: { wait: PairedDeviceWait }) {
  const { pairingStore } = useStores();
  const { handleExitPress } = useExitPairingConfirmation();
  // Read inside the observer, so a change from connecting to pairing swaps title and animation
  // together on the same page.
  const { titleTx, animationSrc } = looks[wait.viewMode];
  return (
    <BaseConnectToDevice
      animationSrc={animationSrc}
      icon={pairingStore.getSessionIcon()}
      onExitPress={handleExitPress}
      subtitle={translate("connectToDevice.connectingSubtitle")}
      title={translate(titleTx)}
    />
  );
});
