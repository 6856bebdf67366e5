import { useState } from "react";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { COUNT_TO_SHOW_DEVICES } from "@/devices";
import type { PairingMetadata, PairingSession } from "../types";
import type { PairingMethod } from "../vocabulary";

const log = new VornixLogger({ name: "UseAlternativeMethod" });

/** The first way to pair the product that hasn't been tried. */
export function findAlternative(
  { methods = [] }: PairingMetadata,
  { method, attemptedMethods = [] }: PairingSession = {},
): PairingMethod | undefined {
  if (methods.length < 2) return undefined;
  return methods.find((candidate) => candidate !== method && !attemptedMethods.includes(candidate));
}

/** Another way to pair, as it stood when the page opened, and the way to its instructions. */
export function useAlternativeMethod() {
  const { devicesStore, pairingStore } = useStores();
  const navigation = useAppNavigation();
  const [alternativeMethod] = useState(() =>
    findAlternative(pairingStore.getPairingMetadata(), pairingStore.pairingSession),
  );

  const attemptAlternativeMethod = () => {
    log.debug("Attempting alternative method: ", alternativeMethod);
    if (!pairingStore.pairingSession) return;
    pairingStore.increasePairingAttempt();
    const session = pairingStore.pairingSession;
    const { method, attemptedMethods = [], pendingCategory, pendingModel } = session;
    Analytics.logEvent(AnalyticsEvent.TRY_ALTERNATIVE_PAIRING, {
      category: pairingStore.getSessionDeviceType() ?? "",
      timestamp: DateTimeUtils.timestamp,
      pairingMethod: method ?? "",
    });
    // Where there is no other way, the user goes the same one again from the start.
    if (alternativeMethod)
      pairingStore.setPairingSession({
        ...session,
        method: alternativeMethod,
        attemptedMethods: method ? [...attemptedMethods, method] : attemptedMethods,
      });
    const deviceModel =
      devicesStore.deviceModelList.length > COUNT_TO_SHOW_DEVICES ? undefined : pendingModel?.model[0];
    navigation.push("pairingInstructions", {
      category: pendingCategory,
      deviceModel,
      urlPath: `${deviceModel ? "installation-instructions/letsGetStarted" : "instructions/confirmPairingMode"}?returnToApp=true`,
    });
  };
  return { alternativeMethod, attemptAlternativeMethod };
}
