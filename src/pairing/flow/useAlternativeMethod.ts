import { useState } from "react";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { COUNT_TO_SHOW_DEVICES } from "@/devices";
import { canPairBy } from "../transport/canPairBy";
import type { PairingMetadata, PairingSession } from "../types";
import type { PairingMethod } from "../vocabulary";
import { useHeldMethod } from "./useHeldMethod";

const log = new VornixLogger({ name: "UseAlternativeMethod" });

/** The first way to pair the product that hasn't been tried, and that this build knows. */
export function findAlternative(
  { methods = [] }: PairingMetadata,
  { method, attemptedMethods = [] }: PairingSession = {},
): PairingMethod | undefined {
  if (methods.length < 2) return undefined;
  return methods.find(
    (candidate) => candidate !== method && !attemptedMethods.includes(candidate) && canPairBy(candidate),
  );
}

/**
 * Another way to pair than the one that the page belongs to, and the way to its instructions. The page's own is that of
 * the session when it opened, unless it names one.
 */
export function useAlternativeMethod(ownMethod?: PairingMethod) {
  const { devicesStore, pairingStore } = useStores();
  const navigation = useAppNavigation();
  const [method] = useState(() => ownMethod ?? pairingStore.pairingSession?.method);
  const [alternativeMethod] = useState(() =>
    findAlternative(pairingStore.getPairingMetadata(), { ...pairingStore.pairingSession, method }),
  );
  useHeldMethod(method);

  const goOtherWay = (isReset: boolean) => {
    log.debug("Attempting alternative method: ", alternativeMethod);
    if (!pairingStore.pairingSession) return;
    pairingStore.increasePairingAttempt();
    const session = pairingStore.pairingSession;
    const { attemptedMethods = [], pendingCategory, pendingModel } = session;
    Analytics.logTimedEvent(AnalyticsEvent.TRY_ALTERNATIVE_PAIRING, {
      category: pairingStore.getSessionDeviceType() ?? "",
      pairingMethod: method ?? "",
    });
    // Where there is no other way, the user goes the same one again from the start.
    if (alternativeMethod)
      pairingStore.setPairingSession({
        ...session,
        method: alternativeMethod,
        attemptedMethods: method ? [...attemptedMethods, method] : attemptedMethods,
      });
    const model = pendingModel?.model[0];
    if (isReset) {
      const urlPath = "instructions/resetDevice";
      navigation.push("pairingInstructions", { category: pendingCategory, deviceModel: model, urlPath });
      return;
    }
    const deviceModel = devicesStore.deviceModelList.length > COUNT_TO_SHOW_DEVICES ? undefined : model;
    navigation.push("pairingInstructions", {
      category: pendingCategory,
      deviceModel,
      urlPath: `${deviceModel ? "installation-instructions/letsGetStarted" : "instructions/confirmPairingMode"}?returnToApp=true`,
    });
  };
  return {
    method,
    alternativeMethod,
    attemptAlternativeMethod: () => goOtherWay(false),
    /** The same, but the user reads first how the device is reset. */
    resetForAlternativeMethod: () => goOtherWay(true),
  };
}
