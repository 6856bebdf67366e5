/*
 * Draws one of three things for a camera: a loading indicator, the rows about its card, or a
 * message saying why there are none. `useSdCard` supplies the card, the busy state and the
 * formatting, and the functions here turn its figures into text. Formatting starts only from the
 * confirmation alert that the red button opens.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { useConnectionState } from "@/common/useConnectionState";
import { BackHeader, Button, LoadingIndicator, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import { convertByteToReadable } from "@/devices/helpers";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { Alert } from "@/platform/alert";
import { SettingRow } from "./items/SettingRow";
import { usePageDevice } from "./usePageDevice";
import { type SdCard, useSdCard } from "./useSdCard";

/** The camera's own picture for its list of recordings. */
const THUMBNAIL = "thumbnail.jpg";

const styles = StyleSheet.create({ format: { marginTop: 32, marginBottom: 24 }, message: { margin: 24 } });

/**
 * Gives the rows and the button a common prefix for tests: "format_button" becomes
 * "deviceSdCard_format_button".
 */
const id = (element: string) => `deviceSdCard_${element}`;

/**
 * The thumbnail isn't counted as a recording. With the images "thumbnail.jpg" and "a.jpg" and one
 * video, the count is 1 + 1 = 2, which takes the plural text. Zero takes the plural too.
 */
function describeItems({ images, videos }: SdCard): string {
  const fileCount = images.filter((name) => name !== THUMBNAIL).length + videos.length;
  return translate(fileCount === 1 ? "deviceSdCard.itemsOnCard" : "deviceSdCard.itemsOnCardPlural", {
    fileCount,
  });
}

function describeCapacity({ used, size }: SdCard): string {
  // A zero or absent figure on either side leads here, so a card with a known size but nothing on
  // it is described as not used.
  if (!used || !size) return translate("deviceSdCard.sdCardNotUsed");
  return translate("deviceSdCard.sdCardCapacitySubtitle", {
    sdCardUsed: convertByteToReadable(used),
    sdCardSize: convertByteToReadable(size),
  });
}

/**
 * `onFormat` merely asks the question; the rows know nothing of how the card is emptied.
 */
function CardRows({ device, card, onFormat }: { device: Device; card: SdCard; onFormat: () => void }) {
  const navigation = useAppNavigation();
  const { id: vornixDeviceId, name: deviceName, displayableDeviceType: deviceType } = device;
  const openRecordings = () => navigation.navigate("sdActivity", { vornixDeviceId, deviceName });
  return (
    <>
      <SettingRow
        subtitle={describeCapacity(card)}
        testID={id("sdCapacity_listItem")}
        titleTx="deviceSdCard.sdCardCapacityTitle"
      />
      <SettingRow
        onPress={openRecordings}
        subtitle={describeItems(card)}
        testID={id("sdActivity_listItem")}
        titleTx="deviceSdCard.sdActivityBackup"
      />
      <SettingRow separators={false} subtitleTx="deviceSdCard.fullInfo" testID={id("fullInfo_text")} />
      <Button
        onPress={onFormat}
        preset="dangerInverse"
        style={styles.format}
        testID={id("format_button")}
        tx="deviceSdCard.formatCard"
        txOptions={{ deviceType }}
      />
    </>
  );
}

/** What is on a camera's memory card, and a way to empty it. */
export const DeviceSdCard = observer(function DeviceSdCard() {
  const sharedStyles = makeSharedStyles(useTheme());
  const device = usePageDevice(useRouteParams("deviceSdCard").vornixDeviceId);
  // Compared with `false` itself, so a state that is undefined or null doesn't count as offline.
  const isOffline = useConnectionState().isConnected === false;
  const { card, isBusy, format } = useSdCard(device, isOffline);

  // Closing the question with "no" needs no handler, because nothing was changed before asking.
  const onFormat = () =>
    Alert.alert(translate("deviceSdCard.formatCardQuestion"), translate("deviceSdCard.formatCardBody"), [
      { text: translate("deviceSettings.yes"), style: "destructive", onPress: () => void format() },
      { text: translate("deviceSettings.no"), style: "cancel" },
    ]);

  // The busy state is tested first, so the rows and the format button are gone while work is under
  // way. The message comes last, and being offline takes precedence over a card that wasn't
  // detected.
  return (
    <Screen
      contentStyle={sharedStyles.content}
      header={<BackHeader headerTx="deviceSettings.setting" />}
      preset="scroll"
      testID="sdCard"
    >
      {isBusy ? (
        <LoadingIndicator />
      ) : device && card ? (
        <CardRows card={card} device={device} onFormat={onFormat} />
      ) : (
        <Text
          style={[sharedStyles.centeredText, styles.message]}
          tx={isOffline ? "deviceSettings.noInternetConnection" : "deviceSdCard.notDetected"}
        />
      )}
    </Screen>
  );
});
