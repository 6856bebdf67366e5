import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import type { PairingMethod } from "../vocabulary";

const log = new VornixLogger({ name: "UseHeldMethod" });

/** For pages that belong to one way of pairing: whoever chose another and came back has not tried it. */
export function useHeldMethod(method: PairingMethod | undefined): void {
  const { pairingStore } = useStores();
  useFocusEffect(
    useCallback(() => {
      const session = pairingStore.pairingSession;
      if (!session || !method || session.method === method) return;
      log.debug("Reverting method back to ", method);
      const attemptedMethods = session.attemptedMethods?.slice(0, -1);
      pairingStore.setPairingSession({ ...session, attemptedMethods, method });
    }, [method, pairingStore]),
  );
}
