/*
 * Offers another attempt after pairing has not worked, by another method if useAlternativeMethod
 * knows one and otherwise by the same one. The hook supplies both the choice and the actions
 * behind the two buttons; the page turns them into texts.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useAlternativeMethod } from "../flow/useAlternativeMethod";
import { useExitPairingConfirmation } from "../flow/useExitPairingConfirmation";
import { BaseDeviceHero } from "./BaseDeviceHero";

/** Before a device is paired in another way, or in the same one where there is no other, it has to be reset. */
export const ChangePairingMode = observer(function ChangePairingMode() {
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  const { alternativeMethod, attemptAlternativeMethod, resetForAlternativeMethod } = useAlternativeMethod();
  const { handleExitPress } = useExitPairingConfirmation();

  // The presence of alternativeMethod switches title and subtitle together, so they must keep
  // testing the same value. Without an alternative the secondary button gets no text key, although
  // its handler is still passed.
  return (
    <BaseDeviceHero
      isSuccess={false}
      leftHeaderButtons={[{ iconName: "back", onPress: navigation.goBack }]}
      onPrimaryPress={attemptAlternativeMethod}
      onSecondaryPress={resetForAlternativeMethod}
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
      subtitleTx={alternativeMethod ? "changePairingMode.subtitle" : "changePairingMode.sameModeSubtitle"}
      testID="changePairingMode"
      titleTx={alternativeMethod ? "changePairingMode.title" : "changePairingMode.sameModeTitle"}
    />
  );
});
