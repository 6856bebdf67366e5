/*
 * Makes a QR code from the stored home access and shows it for a camera to read. `useCode` holds
 * the request and its outcome: a new request starts the generation, and the result moves the page
 * from "coming" to a text or to "failed". The text is also handed to the phone while the page has
 * focus. Confirming the sound leads to the connecting page, and the code's size follows the room
 * that the buttons leave.
 */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { usePictureRoom } from "@/common/pictureRoom";
import { redactKey } from "@/common/redactKey";
import { BackHeader, Button, LoadingIndicator, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { getHomeAccess } from "../flow/homeAccess";
import { useAlternativeMethod } from "../flow/useAlternativeMethod";
import { canPairBy } from "../transport/canPairBy";
import { phone } from "../transport/phone";
import { PairingProviderManager } from "../transport/providerManager";
import { PairingMethod } from "../vocabulary";
import { QrCode } from "./QrCode";

const log = new VornixLogger({ name: "QRCodeScan" });

const CODE_SIZE = 300;
const MARGIN = 16;
/** A camera has to see the whole code, above the page's buttons. */
const HEADER_AND_BUTTON = 130;
/**
 * Added when the alternative method's button is there: 130 + 64 = 194 instead of 130.
 */
const OTHER_BUTTON = 64;

const styles = StyleSheet.create({
  page: { alignItems: "center", padding: MARGIN, gap: 16 },
  code: { alignItems: "center", justifyContent: "center", gap: 16 },
  texts: { alignItems: "center", gap: 16 },
  beside: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center" },
  textsBeside: { flexGrow: 1, flexBasis: 200 },
  centred: { textAlign: "center" },
});

/**
 * One value for three states, so a code and an error cannot show at the same time.
 */
type Code = { text: string } | "coming" | "failed";

/** The code for this visit: it holds the network that was entered last. */
function useCode(): { code: Code; makeCode: () => void } {
  const stores = useStores();
  // Read in the initializer, once for each visit, and not on every render: another request object
  // would start the generation again.
  const [request, setRequest] = useState(() => getHomeAccess(stores));
  const [code, setCode] = useState<Code>("coming");

  useEffect(() => {
    let isOpen = true;
    // The request holds the Wi-Fi password, which must not get into the log. Keep the redaction
    // when fields are added.
    log.debug("Generating QR Code with params: ", redactKey(request, "password"));
    // Success and failure are handled in the same `then`, so no rejection is left unhandled.
    PairingProviderManager.pairDeviceByQRSCan(request).onQRCode.then(
      (text) => isOpen && setCode({ text }),
      (error: unknown) => {
        log.warn("Failed to generate QR Code: ", error);
        if (isOpen) setCode("failed");
      },
    );
    // Runs when the page goes away and when a newer request takes over. An answer that comes after
    // that is dropped, or an old code could replace the current one.
    return () => {
      isOpen = false;
    };
  }, [request]);

  // Offered after a failure. "coming" takes the error away at once, and the access is read again,
  // so a network changed in the meantime is used. The effect runs when the request is a different
  // object from the last.
  const makeCode = () => {
    setCode("coming");
    setRequest(getHomeAccess(stores));
  };
  return { code, makeCode };
}

/** Shows a camera from the phone's screen how to come home. */
export function QRCodeScan() {
  const { pairingStore } = useStores();
  const { cm, styles: shared } = useTheme();
  const { width, isOnSide } = usePageSize();
  const navigation = useAppNavigation();
  const { alternativeMethod, attemptAlternativeMethod } = useAlternativeMethod(PairingMethod.QR_SCAN);
  const { code, makeCode } = useCode();

  // Undefined while the code is coming or has failed, which also keeps the phone from being told
  // of it.
  const text = typeof code === "object" ? code.text : undefined;
  // What `showCode` returns is the cleanup, run on losing focus or when the text changes.
  // `useCallback` is needed: a new function on every render would end and restart the showing each
  // time.
  useFocusEffect(useCallback(() => (text ? phone.showCode(text) : undefined), [text]));

  const room = usePictureRoom(HEADER_AND_BUTTON + (alternativeMethod ? OTHER_BUTTON : 0)).height;
  // The smallest limit wins. With a width of 320 and a room of 400 it is min(300, 320 - 32, 400) =
  // 288. As the size never exceeds the room, the top padding of min(16, room - size) is never
  // negative: it shrinks to 0 when the code needs all the height.
  const size = Math.min(CODE_SIZE, width - 2 * MARGIN, room);
  // Without a known device type the category is sent as an empty string.
  const count = (event: AnalyticsEvent) =>
    Analytics.logEvent(event, { category: pairingStore.getSessionDeviceType() ?? "" });
  const showHelp = () => {
    count(AnalyticsEvent.QRCODE_PAIRING_HELP);
    navigation.navigate("pairingHelp", { urlPath: "help/qr-code-pairing" });
  };
  // Relies on the user having heard the camera. Nothing here checks that the code was read; the
  // next page does the waiting.
  const goOn = () => {
    count(AnalyticsEvent.QRCODE_PAIRING_SOUND_CONFIRM);
    navigation.navigate("qrCodeConnectDevice");
  };

  return (
    <Screen
      preset="scroll"
      footer={
        <>
          {alternativeMethod && (
            <Button
              onPress={attemptAlternativeMethod}
              preset="secondary"
              testID="qrCodeScan_alternativeMethod_button"
              tx="qrCodeScan.useAlternativeMethod"
            />
          )}
          <Button onPress={goOn} testID="qrCodeScan_heardSound_button" tx="qrCodeScan.heardSound" />
        </>
      }
      header={<BackHeader rightButtons={[{ preset: "text", tx: "qrCodeScan.help", onPress: showHelp }]} />}
      testID="qrCodeScan"
    >
      <View style={[styles.page, isOnSide && styles.beside, { paddingTop: Math.min(MARGIN, room - size) }]}>
        <View style={[styles.code, { width: size, height: size }]}>
          {text && (
            <QrCode label={translate("qrCodeScan.code")} size={size} testID="qrCodeScan_code" text={text} />
          )}
          {code === "coming" && <LoadingIndicator absolute={false} size="small" />}
          {code === "failed" && (
            <>
              <Text
                style={styles.centred}
                testID="qrCodeScan_error_text"
                tx={canPairBy(PairingMethod.QR_SCAN) ? "qrCodeScan.failed" : "unableToPair.unsupported"}
              />
              <Button onPress={makeCode} preset="secondary" tx="unableToPair.tryAgain" />
            </>
          )}
        </View>
        <View style={[styles.texts, isOnSide && styles.textsBeside]}>
          <Text accessibilityRole="header" style={[shared.h2, styles.centred]} tx="qrCodeScan.title" />
          <Text style={[styles.centred, { color: cm.onsurfacevariant }]} tx="qrCodeScan.subtitle" />
        </View>
      </View>
    </Screen>
  );
}
