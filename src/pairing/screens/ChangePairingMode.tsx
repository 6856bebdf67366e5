import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useAlternativeMethod } from "../flow/useAlternativeMethod";
import { useExitPairingConfirmation } from "../flow/useExitPairingConfirmation";
import { BaseDeviceHero } from "./BaseDeviceHero";

/** Before a device is paired in another way it has to be reset. */
export const ChangePairingMode = observer(function ChangePairingMode() {
  const { pairingStore } = useStores();
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  const { alternativeMethod, attemptAlternativeMethod } = useAlternativeMethod();
  const { handleExitPress } = useExitPairingConfirmation();

  const showReset = () => {
    const { pendingCategory, pendingModel } = pairingStore.pairingSession ?? {};
    navigation.push("pairingInstructions", {
      category: pendingCategory,
      deviceModel: pendingModel?.model[0],
      urlPath: "instructions/resetDevice",
    });
  };

  return (
    <BaseDeviceHero
      isSuccess={false}
      leftHeaderButtons={[{ preset: "back", onPress: navigation.goBack }]}
      onPrimaryPress={attemptAlternativeMethod}
      onSecondaryPress={showReset}
      primaryButtonTx="deviceReady.continue"
      rightHeaderButtons={[
        {
          preset: "text",
          tx: "unableToPair.exit",
          textStyle: { color: cm.primary.surface },
          onPress: handleExitPress,
        },
      ]}
      secondaryButtonTx={alternativeMethod && "changePairingMode.stepsToResetDevice"}
      subtitleTx="changePairingMode.subtitle"
      testID="changePairingMode"
      titleTx="changePairingMode.title"
    />
  );
});
