import { translate } from "@/core/i18n";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";

/** Leaves pairing for the home tabs. */
export function useExitPairing(): () => void {
  const { pairingStore } = useStores();
  const navigation = useAppNavigation();
  return () => {
    pairingStore.exitPairing();
    navigation.dispatch(resetTo("home"));
  };
}

/** Asks the user before he leaves a device half-paired. */
export function useExitPairingConfirmation(): { handleExitPress: () => void } {
  const exit = useExitPairing();
  return {
    handleExitPress: () =>
      Alert.alert(translate("unableToPair.exitPairing"), translate("unableToPair.exitPairingDesc"), [
        { text: translate("unableToPair.exitPairingYes"), onPress: exit },
        { text: translate("unableToPair.exitPairingNo"), style: "cancel" },
      ]),
  };
}
