import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Icon, Image, ListItem, ListItemVariants, Text } from "@/components";
import { useDialogs } from "@/components/dialogs";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { isTranslationKey, translate } from "@/core/i18n";
import { navigate } from "@/core/navigation/rootNavigation";
import { useStores } from "@/core/rootStore";
import { RECORDER_NAME } from "./cameras";

const styles = StyleSheet.create({
  column: { alignItems: "center", gap: 16 },
  picture: { width: 240, height: 240 },
  corner: { position: "absolute", top: 0, right: 0 },
  badge: { width: 80, height: 80 },
  centred: { textAlign: "center" },
  list: { alignSelf: "stretch" },
});

type ListName = "instructions" | "fixing" | "tips";

const itemsOf = (list: ListName) => {
  const items: { title: TranslationKey; content: TranslationKey }[] = [];
  for (;;) {
    const item = `pairing.setupCameras.${list}.items.${items.length + 1}`;
    const title = `${item}.title`;
    const content = `${item}.content`;
    if (!isTranslationKey(title) || !isTranslationKey(content)) return items;
    items.push({ title, content });
  }
};

/** The steps of one of the set-up's lists, numbered. */
export const Steps = ({ list, testID }: { list: ListName; testID: string }) => (
  <View style={styles.list}>
    {itemsOf(list).map(({ title, content }, index) => (
      <ListItem
        key={title}
        bulletLetter={String(index + 1)}
        subtitle={translate(content)}
        testID={`${testID}_bulletListItem${index + 1}`}
        title={translate(title)}
        variant={ListItemVariants.BULLET}
        version={2}
      />
    ))}
  </View>
);

/** Leads to the brand's support, which has films and more advice. Sheets lie outside of the navigator. */
export function SupportButton({ tx, testID }: { tx: TranslationKey; testID: string }) {
  const { supportUrl: url } = useStores().configStore;
  const { dequeueOverlay } = useDialogs();
  return (
    <Button
      disabled={!url}
      onPress={() => {
        dequeueOverlay();
        if (url) navigate("shopBrowserView", { url });
      }}
      preset="secondary"
      testID={testID}
      tx={tx}
    />
  );
}

interface AdviceProps {
  name: string;
  picture: ImageKey;
  corner?: ReactNode;
  text: string;
  children?: ReactNode;
}

function Advice({ name, picture, corner, text, children }: AdviceProps) {
  const { images } = useTheme();
  return (
    <View style={styles.column}>
      <View>
        <Image source={images[picture]} style={styles.picture} testID={`${name}_main_image`} />
        <View style={styles.corner} testID={`${name}_main_icon`}>
          {corner}
        </View>
      </View>
      <Text style={styles.centred} text={text} />
      {children}
    </View>
  );
}

function FixingCameraConnection() {
  const { cm } = useTheme();
  return (
    <Advice
      corner={<Icon name="errorBadge" size={88} color={cm.error.surface} />}
      name="fixingCameraConnection"
      picture="outdoor_camera"
      text={translate("pairing.setupCameras.fixing.subTitle")}
    >
      <Steps list="fixing" testID="fixingCameraConnection" />
      <SupportButton
        testID="fixingCameraConnection_visitSupport_button"
        tx="pairing.setupCameras.fixing.visitSupport"
      />
    </Advice>
  );
}

const TipsForMountingCameras = () => (
  <Advice
    name="tipsForMountingCameras"
    picture="instruct_devices_manual"
    text={translate("pairing.setupCameras.tips.subTitle")}
  >
    <Steps list="tips" testID="tipsForMountingCameras" />
    <SupportButton
      testID="tipsForMountingCameras_howToMountYourDevice_button"
      tx="pairing.setupCameras.tips.howToMountYourDevice"
    />
  </Advice>
);

function AdditionalCamerasFound({ recorderName }: { recorderName: string }) {
  const { images } = useTheme();
  return (
    <Advice
      corner={<Image source={images.instruct_badge_setup} style={styles.badge} />}
      name="additionalCamerasFound"
      picture="outdoor_camera"
      text={translate("pairing.additionalCamerasFound.content", { recorderName })}
    />
  );
}

/** The sheets that help with a recorder's cameras. */
export function useCameraSheets() {
  const { enqueueOverlay, dequeueOverlay } = useDialogs();
  return {
    showTroubleshooting: () =>
      enqueueOverlay({ titleTx: "pairing.setupCameras.fixing.title", children: <FixingCameraConnection /> }),

    showTips: () =>
      enqueueOverlay({
        titleTx: "pairing.setupCameras.tips.title",
        children: <TipsForMountingCameras />,
        footerElement: (
          <Button
            onPress={dequeueOverlay}
            testID="setupCamerasTips_gotIt_button"
            tx="pairing.setupCameras.tips.gotIt"
          />
        ),
      }),

    /** The recorder has found more cameras than the user has set up. */
    offerMore: (onAccept: () => void, onDecline: () => void) =>
      enqueueOverlay({
        titleTx: "pairing.additionalCamerasFound.title",
        children: <AdditionalCamerasFound recorderName={RECORDER_NAME} />,
        onDismiss: onDecline,
        onRequestClose: onDecline,
        footerElement: (
          <Button
            onPress={() => {
              dequeueOverlay();
              onAccept();
            }}
            testID="setupCamerasTips_setUpNow_button"
            tx="pairing.additionalCamerasFound.setUpNow"
          />
        ),
      }),
  };
}
