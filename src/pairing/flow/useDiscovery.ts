/*
 * Looks for devices nearby over Bluetooth while its page is in front, offers what it found, and
 * identifies the devices once the user agrees. Each focus starts a Visit; losing focus marks it
 * over and cancels its wait or scan, and search and identify check it before they touch stores or
 * navigation. The found devices and the two flags live in refs, so they outlast a change of page
 * while the hook stays mounted, and only the two states cause a render.
 */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef, useState } from "react";
import { Deferred, inTime } from "@/common/deferred";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { chooseDevices, identifyDevice } from "../transport/identifyDevice";
import { phone } from "../transport/phone";
import { PairingProviderManager } from "../transport/providerManager";
import type { FoundDevice } from "../transport/scanner";
import { restBeforeNextSearch } from "../transport/searchPace";
import { VornixPairing } from "../transport/VornixPairing";
import type { FoundDeviceModel, PairingSession } from "../types";
import { DEFAULT_PROVIDER, PairingMethod, PairingSessionType } from "../vocabulary";
import { maySearchNearby } from "./permissions";
import type { Visit } from "./useVisits";

const SCAN_SECONDS = 8;
/** A device that doesn't say by then what it is isn't waited for. */
const ANSWER_MS = 15_000;

/**
 * Asks for the rest again after each wait, because the answer may have changed meanwhile; it
 * returns only when nothing is left to wait for.
 */
async function untilSearchIsFree(visit: Visit): Promise<void> {
  for (let rest = restBeforeNextSearch(); rest > 0; rest = restBeforeNextSearch()) {
    const end = new Deferred();
    const timer = setTimeout(end.resolve, rest);
    // Leaving the page during the rest has to stop the timer as well. The scan puts its own cancel
    // in this place later.
    visit.cancelScan = () => {
      clearTimeout(timer);
      end.cancel();
    };
    await end.promise;
  }
}

const sessionFor = (model: FoundDeviceModel | undefined): PairingSession => ({
  pendingCategory: model?.type,
  rememberWifi: true,
  startedAt: Date.now(),
  method: PairingMethod.BT,
  attemptedMethods: [],
  type: PairingSessionType.CATEGORY,
  deviceTypes: [],
  pairAttempt: 0,
  provider: DEFAULT_PROVIDER,
});

/**
 * Looks once for devices that wait to be paired, in the background of the page that uses it, and leads on to them when
 * the user wants that. Asks for no permission, and gives way as soon as another page is in front.
 */
export function useDiscovery() {
  const { devicesStore, pairingStore } = useStores();
  const navigation = useAppNavigation();
  const [isOffered, setOffered] = useState(false);
  const [isIdentifying, setIdentifying] = useState(false);
  // Counts as over until the first focus puts a real visit here.
  const current = useRef<Visit>({ isOver: true });
  const found = useRef<readonly FoundDevice[]>([]);
  const hasSearched = useRef(false);
  const wasDismissed = useRef(false);

  const search = useCallback(
    async (visit: Visit): Promise<void> => {
      // Returning here or for want of a network name leaves hasSearched false, so the next focus
      // tries again.
      if (!(await maySearchNearby())) return;
      const wifi = await pairingStore.getWifiCredentials();
      if (!wifi?.ssid || visit.isOver) return;
      pairingStore.setWifiCredentials(wifi);
      await VornixPairing.getInstance().getBLEScanInstance();
      if (visit.isOver) return;
      await untilSearchIsFree(visit);
      const { promise, cancel } = PairingProviderManager.startBluetoothScan({ timeout: SCAN_SECONDS });
      visit.cancelScan = cancel;
      const devices = await promise;
      if (visit.isOver) return;
      // Set only after a scan that ended with the page still in front, even if it found nothing. A
      // search cut short is thus repeated at the next focus.
      hasSearched.current = true;
      found.current = devices;
      if (devices.length > 0) setOffered(true);
    },
    [pairingStore],
  );

  useFocusEffect(
    useCallback(() => {
      const visit: Visit = { isOver: false };
      current.current = visit;
      // Whoever looked at them and came back without pairing any is offered them again.
      if (hasSearched.current) setOffered(found.current.length > 0 && !wasDismissed.current);
      else
        search(visit).catch((error: unknown) => {
          logger.warn("Failed to look for devices nearby:", error);
        });
      return () => {
        // Comes before the cancel, so that whatever the cancel wakes already finds the visit over.
        visit.isOver = true;
        visit.cancelScan?.();
        setOffered(false);
      };
    }, [search]),
  );

  // With "Home" expected, a phone on "Home" gives true and one on "Guest" false. No expected name
  // counts as known, while a name that can't be read counts as unknown and leads to the
  // credentials page.
  const isInKnownNetwork = async (): Promise<boolean> => {
    try {
      const current = await phone.getWifiName();
      const expected = pairingStore.wifiInfo?.ssid;
      return !expected || expected === current;
    } catch (error) {
      logger.info("AutoDiscover: wifi check —", error);
      return false;
    }
  };

  const identify = async (visit: Visit): Promise<void> => {
    found.current = chooseDevices(found.current);
    if (devicesStore.deviceModelList.length === 0) await devicesStore.fetchDeviceModels();
    const models: FoundDeviceModel[] = [];
    for (const device of found.current) {
      const model = await identifyDevice(device, devicesStore.deviceModelList);
      // The user has gone elsewhere meanwhile, perhaps to pair something else.
      if (visit.isOver) return;
      // Each turn replaces the session, so the last device's remains. A device without a model
      // still sets one, with no pendingCategory.
      pairingStore.setPairingSession(sessionFor(model));
      if (model) models.push(model);
    }
    if (models.length > 1) Analytics.logEvent(AnalyticsEvent.MULTIPLE_DEVICES_FOUND);
    const isKnown = await isInKnownNetwork();
    if (visit.isOver) return;
    if (isKnown) {
      navigation.navigate("devicesFound", { deviceModels: models });
      return;
    }
    // The route to the credentials carries no models, so they wait in the store.
    pairingStore.setPendingDeviceModels(models);
    navigation.push("wifiCredentials", { fromDeviceList: false, nextRoute: "devicesFound" });
  };

  const show = async (): Promise<void> => {
    setOffered(false);
    setIdentifying(true);
    try {
      // Takes the visit of this moment: if the page loses focus later, that same visit is over and
      // identify stops before it navigates.
      await inTime(identify(current.current), ANSWER_MS);
    } catch (error) {
      logger.warn("Failed to identify the devices nearby:", error);
    } finally {
      setIdentifying(false);
    }
  };

  const dismiss = () => {
    wasDismissed.current = true;
    setOffered(false);
  };

  return { isOffered, isIdentifying, show, dismiss };
}
