/*
 * Prepares a new pairing of a known device and opens the matching instructions. The session goes
 * into the pairing store first, so that it is there when the instructions open; the number of
 * known models then decides which instructions those are.
 */
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { COUNT_TO_SHOW_DEVICES, type Device } from "@/devices";

const log = new VornixLogger({ name: "PairAgain" });

/** Leads to the instructions for pairing a device anew; `category` is the kind of device that they are about. */
export function usePairAgain(device: Device): (category: string) => void {
  const { devicesStore, pairingStore } = useStores();
  const navigation = useAppNavigation();
  return (category) => {
    const { fullModel, model } = device;
    // Without a full model no session is set, yet the instructions still open.
    if (fullModel) {
      pairingStore.setPairingSession({
        startedAt: Date.now(),
        type: "deviceModel",
        pendingModel: fullModel,
        method: fullModel.pairing_metadata.default_method ?? "AP",
        deviceId: device.data.deviceId,
      });
    }
    // The count must be exceeded: at exactly COUNT_TO_SHOW_DEVICES the model's own instructions
    // open, and `category` goes unused.
    if (devicesStore.deviceModelList.length > COUNT_TO_SHOW_DEVICES) {
      log.debug("Re-pairing through category flow");
      const urlPath = "instructions/confirmPairingMode?returnToApp=true";
      navigation.navigate("pairingInstructions", { category, urlPath });
    } else {
      log.debug("Re-pairing through device model flow");
      const urlPath = "installation-instructions/pairingModeReset?returnToApp=true";
      navigation.navigate("pairingInstructions", { deviceModel: model, urlPath });
    }
  };
}
