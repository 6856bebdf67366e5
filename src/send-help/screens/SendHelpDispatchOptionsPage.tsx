import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { autorun } from "mobx";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect } from "react";
import { StyleSheet } from "react-native";
import { useFreshLocations } from "@/auth";
import { BackHeader, Image, ListItem, LoadingIndicator, Screen, Text } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { EmergencyServiceType } from "../types";

const styles = StyleSheet.create({
  picture: { width: 240, height: 240, alignSelf: "center" },
  centred: { textAlign: "center" },
});

export const badgeOf = (service: EmergencyServiceType): IconName => `${service}Badge`;

/** Asks which service is needed at a camera. */
export const SendHelpDispatchOptionsPage = observer(function SendHelpDispatchOptionsPage() {
  const { locationStore, sendHelpStore } = useStores();
  const { deviceId } = useRouteParams("sendHelpDispatchOptionsPage");
  const { images, spacing } = useTheme();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { dispatch, userHasActiveAlarm } = sendHelpStore;

  useFreshLocations();
  useFocusEffect(useCallback(() => sendHelpStore.initializeDispatch(deviceId), [deviceId, sendHelpStore]));
  useEffect(
    () =>
      autorun(() => {
        if (sendHelpStore.dispatch || locationStore.locations.length === 0) return;
        logger.debug("trying to initialize dispatch again");
        sendHelpStore.initializeDispatch(deviceId);
      }),
    [deviceId, locationStore, sendHelpStore],
  );
  // Help is on its way already, called for from here or by somebody else of the household.
  const isDone = isFocused && userHasActiveAlarm;
  useEffect(() => {
    if (isDone) navigation.replace("sendHelpDispatchStatus");
  }, [isDone, navigation]);

  const choose = (service: EmergencyServiceType) => {
    // A row's arrow takes presses also while the row doesn't.
    if (!dispatch) return;
    dispatch.updateDispatchOption(service);
    navigation.push("sendHelpConfirmDetailsDispatchPage");
    if (!dispatch.temporaryAddress.displayAddress) navigation.push("sendHelpEditDispatchAddressPage");
  };

  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="sendHelp.sendHelp" leftIcon="cancel" onBack={() => navigation.pop()} />}
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[3] }}
      testID="sendHelpDispatchOptionsPage"
    >
      {dispatch ? (
        <Image source={images.send_help_dispatch_options} style={styles.picture} />
      ) : (
        <LoadingIndicator absolute={false} />
      )}
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline3"
        tx="sendHelp.whatTypeOfHelpDoYouNeed"
        style={styles.centred}
      />
      {Object.values(EmergencyServiceType).map((service) => (
        <ListItem
          key={service}
          version={2}
          variant="button_deep"
          titleTx={`sendHelp.${service}`}
          leftIconName={badgeOf(service)}
          rightItem={{ type: "icon", iconName: "chevronRight", onPress: () => choose(service) }}
          disabled={!dispatch}
          onPress={() => choose(service)}
          testID={`sendHelp_${service}`}
        />
      ))}
    </Screen>
  );
});
