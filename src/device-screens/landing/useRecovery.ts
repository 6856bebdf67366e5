/*
 * Turns one press into either a confirmed restart or a new pairing. `recover` checks the internet
 * connection first, then `device.online` picks the branch. The restart branch asks through an
 * alert, and its second button runs `restart`. `isBusy` is raised before the alert opens and
 * lowered on cancel or once the attempt has ended; the pairing branch leaves it alone.
 */
import { useState } from "react";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { type TranslateValues, translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import type { Device } from "@/devices";
import { onSettingsUpdateError } from "@/devices/helpers";
import { Alert } from "@/platform/alert";
import { usePairAgain } from "../usePairAgain";

const log = new VornixLogger({ name: "DeviceStatusListItem" });

async function restart(device: Device): Promise<void> {
  // A failed wake-up is logged and swallowed, so the restart is still tried.
  if (device.isBatterySupported) {
    await device.awakeDevice().catch((error) => log.warn("Device awakeDevice failed", error));
  }
  try {
    await device.restart();
    log.debug("Device restart completed successfully");
  } catch (error) {
    log.warn("Device restart failed", error);
    // The error goes no further than this, so `begin` still reaches `setBusy(false)` after a
    // failed restart.
    onSettingsUpdateError(device.name, error);
  }
}

/** What brings a device back: a restart while it answers, and pairing it again when it doesn't. */
export function useRecovery(device: Device, isDisabled: boolean) {
  const pairAgain = usePairAgain(device);
  const { showSnackbarIfNotConnected } = useInternetConnection();
  const [isBusy, setBusy] = useState(isDisabled);

  const confirmRestart = () => {
    setBusy(true);
    const values: TranslateValues = { device: device.displayableDeviceType };
    const begin = async () => {
      await restart(device);
      setBusy(false);
    };
    Alert.alert(
      translate("deviceLanding.restartDeviceCheck", values),
      translate("deviceLanding.restartDeviceDesc", values),
      [
        { text: translate("common.cancel"), style: "cancel", onPress: () => setBusy(false) },
        { text: translate("deviceLanding.restart"), onPress: () => void begin() },
      ],
    );
  };

  const recover = () => {
    // A falsy answer means that there is no connection, and neither branch is taken.
    if (!showSnackbarIfNotConnected()) {
      log.debug("Error: No internet connection. onButtonPress cannot proceed.");
    } else if (device.online) confirmRestart();
    else {
      Analytics.logEvent(AnalyticsEvent.REPAIR_DEVICE, { model: device.model });
      pairAgain(device.category);
    }
  };
  return { isBusy, recover };
}
