import { useFocusEffect } from "@react-navigation/native";
import { reaction } from "mobx";
import { useCallback, useRef } from "react";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { dismissQuestions, showActionSheet } from "@/platform/actionSheet";
import type { PairingSession } from "../types";
import { mayStillArrive } from "./expectedArrival";

/** Leaves pairing for the home tabs. */
export function useExitPairing(): () => void {
  const { pairingStore } = useStores();
  const navigation = useAppNavigation();
  return () => {
    pairingStore.exitPairing();
    navigation.dispatch(resetTo("home"));
  };
}

/** What becomes of the device when its user leaves now. */
export function describeExit({ deviceId }: PairingSession = {}, isTold: boolean): TranslationKey {
  if (deviceId) return "unableToPair.exitPairingAgainDesc";
  return isTold ? "unableToPair.exitPairingToldDesc" : "unableToPair.exitPairingDesc";
}

/**
 * Asks the user before he leaves a device half-paired. The question goes with its page, as when the device is there, and is
 * put anew when leaving comes to mean something else.
 */
export function useExitPairingConfirmation(): { handleExitPress: () => void } {
  const { pairingStore } = useStores();
  const exit = useExitPairing();
  /** While the user is being asked. */
  const endWatch = useRef<() => void>(undefined);

  const stopAsking = useCallback(() => {
    if (!endWatch.current) return;
    endWatch.current();
    endWatch.current = undefined;
    dismissQuestions();
  }, []);
  useFocusEffect(useCallback(() => stopAsking, [stopAsking]));

  const handleExitPress = () => {
    stopAsking();
    const describe = () => describeExit(pairingStore.pairingSession, mayStillArrive());
    endWatch.current = reaction(describe, handleExitPress);
    showActionSheet(
      {
        title: translate("unableToPair.exitPairing"),
        message: translate(describe()),
        options: [translate("unableToPair.exitPairingYes"), translate("unableToPair.exitPairingNo")],
        cancelButtonIndex: 1,
      },
      (choice) => {
        endWatch.current?.();
        endWatch.current = undefined;
        if (choice === 0) exit();
      },
    );
  };
  return { handleExitPress };
}
