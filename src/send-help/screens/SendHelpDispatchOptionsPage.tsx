/*
 * Lets the user choose a service for the camera given in the route, and begins the draft of a call
 * with it. The store sets up a dispatch for that camera, the choice is written into it, and the
 * confirmation page reads the same dispatch. Meanwhile the devices and the account are read anew.
 * An open call of the user's own replaces this page with the status page, while any other open
 * call only adds a row that leads there.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { readAccountAnew } from "@/auth";
import { BackHeader, Image, ListItem, Screen, Text } from "@/components";
import { KeepFree } from "@/components/notifications/KeepFree";
import { usePictureSide } from "@/components/pageTemplates/PicturePage";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { EmergencyServiceType } from "../types";
import { nameWish } from "../wishTexts";
import { InPlaceOf } from "./InPlaceOf";
import { useWitness } from "./useWitness";

const styles = StyleSheet.create({
  picture: { alignSelf: "center" },
  centred: { textAlign: "center" },
});

/** What all but the picture takes: on small phones too, all that can be chosen is in sight. */
const REST_HEIGHT = 430;
const OPEN_CALL_HEIGHT = 70;

/**
 * The service's value is part of the icon's name here and of the text's key elsewhere, so a new
 * service needs both an icon and a text to match. The confirmation page uses this too, which keeps
 * the badge the same on both pages.
 */
export const badgeOf = (service: EmergencyServiceType): IconName => `${service}Badge`;

/** Asks which service is needed at a camera. */
export const SendHelpDispatchOptionsPage = observer(function SendHelpDispatchOptionsPage() {
  const stores = useStores();
  const { locationStore, sendHelpStore } = stores;
  const { deviceId } = useRouteParams("sendHelpDispatchOptionsPage");
  const { images, spacing } = useTheme();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { isOwnCallOpen, standing, statusTranslationString, userHasActiveAlarm } = sendHelpStore;
  const isOtherOpen = userHasActiveAlarm && !isOwnCallOpen;
  // The row for the other call needs room as well: with it 430 + 70 = 500 is set aside instead of
  // 430. If nothing is left for the picture, the side isn't above 0 and the picture is left out.
  const side = usePictureSide(REST_HEIGHT + (isOtherOpen ? OPEN_CALL_HEIGHT : 0));

  // The arrow hands on what initializeDispatch returns. If that is a function, React calls it as
  // the clean-up when the camera changes or the page goes.
  useEffect(() => sendHelpStore.initializeDispatch(deviceId), [deviceId, sendHelpStore]);
  // Another phone may have changed where help is to go, and whom an agent calls, or have removed the camera.
  useEffect(() => {
    stores.devicesStore.getDeviceList(true);
    // Returned so that React can clean up with it when the page goes.
    return readAccountAnew(stores);
  }, [stores]);
  useWitness(isOwnCallOpen ? undefined : deviceId, 1);

  // Nothing else can be chosen while what the user has asked for is on its way.
  const isDone = isFocused && isOwnCallOpen;
  // Replaces instead of pushing, so that going back doesn't lead to the choice again. The focus
  // matters: while the confirmation page lies on top, that page makes the move itself, and without
  // the check both would navigate for the same call.
  useEffect(() => {
    if (isDone) navigation.replace("sendHelpDispatchStatus");
  }, [isDone, navigation]);

  // The service is written before the push, because the confirmation page shows it. If the draft
  // has no address to display, the address page goes on top as a second push, so the stack is
  // choice, confirmation, address, and finishing the address leads back to the confirmation. As
  // long as no location is known, a missing address may only mean that none has been loaded, and
  // the user isn't asked for one.
  const choose = (service: EmergencyServiceType) => {
    const { dispatch } = sendHelpStore;
    if (!dispatch) return;
    dispatch.updateDispatchOption(service);
    navigation.push("sendHelpConfirmDetailsDispatchPage");
    const isKnown = locationStore.locations.length > 0;
    if (isKnown && !dispatch.temporaryAddress.displayAddress)
      navigation.push("sendHelpEditDispatchAddressPage");
  };

  // The rows come in the order that Object.values gives, so rearranging EmergencyServiceType
  // rearranges this page.
  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="sendHelp.sendHelp" leftIcon="cancel" onBack={() => navigation.pop()} />}
      footer={
        <InPlaceOf tx="sendHelp.requestHelp">
          <Text tx="sendHelp.tutorialRequestHelpDescription" style={styles.centred} />
        </InPlaceOf>
      }
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[3] }}
      testID="sendHelpDispatchOptionsPage"
    >
      <KeepFree />
      {isOtherOpen && (
        <ListItem
          version={2}
          variant="button_deep"
          leftIconName="sendHelpActive"
          titleTx={statusTranslationString ?? "liveView.sendHelp.statusBannerDefault"}
          subtitle={standing && nameWish(standing.asked, locationStore)}
          rightItem={{ type: "icon", iconName: "chevronRight" }}
          onPress={() => navigation.navigate("sendHelpDispatchStatus")}
          testID="sendHelp_open"
        />
      )}
      {side > 0 && (
        <Image
          source={images.send_help_dispatch_options}
          style={[styles.picture, { width: side, height: side }]}
        />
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
          onPress={() => choose(service)}
          testID={`sendHelp_${service}`}
        />
      ))}
    </Screen>
  );
});
