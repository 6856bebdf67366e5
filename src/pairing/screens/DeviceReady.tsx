/*
 * Closes the pairing of a single device and offers two ways on: home, or a scan for the next
 * device. The second way rewrites the shared pairing session first, so that the next round starts
 * from a clean count of attempts. An upsell is laid over the page if the device is known.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { PairingMethod } from "../vocabulary";
import { BaseDeviceHero } from "./BaseDeviceHero";
import { UpsellOverlay } from "./UpsellOverlay";

/** The device is named and in its place. Whoever has another one goes on with that. */
export const DeviceReady = observer(function DeviceReady() {
  const { devicesStore, pairingStore } = useStores();
  const { vornixDeviceId } = useRouteParams("deviceReady");
  const navigation = useAppNavigation();

  // The empty dependency list ties the event to the page appearing, not to later renders.
  useEffect(() => Analytics.logEvent(AnalyticsEvent.PAIR_NEW_DEVICE_COMPLETED), []);

  const pairAnother = () => {
    logger.info("pairAnotherDevice press");
    Analytics.logEvent(AnalyticsEvent.TAP_PAIR_ANOTHER_DEVICE);
    // It is looked for over Bluetooth, and nothing has been tried with it yet.
    const { BT: method } = PairingMethod;
    const session = pairingStore.pairingSession;
    // Spreading keeps the other fields of the session, and also works when there is none yet. The
    // deviceId has to go: NameDevice takes any id still present as a sign that a device is being
    // paired anew and passes that on when it suggests a name.
    pairingStore.setPairingSession({
      ...session,
      method,
      attemptedMethods: [],
      pairAttempt: 1,
      deviceId: undefined,
    });
    navigation.navigate("bluetoothScan");
  };

  // May be undefined if the store does not hold the device. The page still works, without an icon
  // and without the overlay.
  const device = devicesStore.getDevice(vornixDeviceId);
  return (
    <>
      <BaseDeviceHero
        deviceIcon={device?.fullModel?.icon}
        onPrimaryPress={() => navigation.dispatch(resetTo("welcomeHome"))}
        onSecondaryPress={pairAnother}
        primaryButtonTx="deviceReady.continue"
        secondaryButtonTx="deviceReady.pairAnotherDevice"
        subtitleTx="deviceReady.subtitle"
        testID="deviceReady"
        titleTx="deviceReady.title"
        transitionType="end"
      />
      {device && <UpsellOverlay device={device} />}
    </>
  );
});
