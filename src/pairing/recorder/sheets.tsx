/*
 * Makes the sheets that help with a recorder's cameras and hands them to the dialogs as overlays.
 * useCameraSheets gives its caller three functions: two show fixed advice, and offerMore reports
 * the user's answer through callbacks. The numbered lists aren't written out here but read from
 * the translations, by keys built from a list's name and a number. Buttons that lead on take the
 * overlay away before they do anything else.
 */
import { StyleSheet, View } from "react-native";
import { Button, Icon, Image, ListItem, ListItemVariants } from "@/components";
import { useDialogs } from "@/components/dialogs";
import { PictureAdvice } from "@/components/pageTemplates/PictureAdvice";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { isTranslationKey, translate } from "@/core/i18n";
import { navigate } from "@/core/navigation/rootNavigation";
import { useStores } from "@/core/rootStore";
import { RECORDER_NAME } from "./cameras";

const styles = StyleSheet.create({
  badge: { width: 80, height: 80 },
  list: { alignSelf: "stretch" },
});

/**
 * Each name is a part of the translation keys, so it must match a section under
 * pairing.setupCameras.
 */
type ListName = "instructions" | "fixing" | "tips";

/**
 * Collects the items from number 1 on until one lacks its title or its content. With full texts
 * for items 1 and 2 and only a title for item 3 it returns two; a gap in the numbers hides
 * whatever comes after it.
 */
const itemsOf = (list: ListName) => {
  const items: { title: TranslationKey; content: TranslationKey }[] = [];
  for (;;) {
    // The number comes from the count so far: none yet gives items.1, two give items.3.
    const item = `pairing.setupCameras.${list}.items.${items.length + 1}`;
    const title = `${item}.title`;
    const content = `${item}.content`;
    // The only way out of the loop. It also narrows both strings to TranslationKey, which the push
    // needs.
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
  // Without an address the button is still shown, but disabled.
  const { supportUrl: url } = useStores().configStore;
  const { dequeueOverlay } = useDialogs();
  return (
    <Button
      disabled={!url}
      onPress={() => {
        // Taken away first, since a change of page doesn't by itself remove a sheet.
        dequeueOverlay();
        // This is the root's navigate and not the one of the hook, because the sheet has no
        // navigator around it. The check narrows url to a string for the params.
        if (url) navigate("shopBrowserView", { url });
      }}
      preset="secondary"
      testID={testID}
      tx={tx}
    />
  );
}

function FixingCameraConnection() {
  const { cm } = useTheme();
  return (
    <PictureAdvice
      corner={
        <Icon
          name="errorBadge"
          size={88}
          color={cm.error.surface}
          testID="fixingCameraConnection_main_icon"
        />
      }
      testID="fixingCameraConnection_main_image"
      picture="outdoor_camera"
      lines={[{ tx: "pairing.setupCameras.fixing.subTitle" }]}
    >
      <Steps list="fixing" testID="fixingCameraConnection" />
      <SupportButton
        testID="fixingCameraConnection_visitSupport_button"
        tx="pairing.setupCameras.fixing.visitSupport"
      />
    </PictureAdvice>
  );
}

const TipsForMountingCameras = () => (
  <PictureAdvice
    testID="tipsForMountingCameras_main_image"
    picture="instruct_devices_manual"
    lines={[{ tx: "pairing.setupCameras.tips.subTitle" }]}
  >
    <Steps list="tips" testID="tipsForMountingCameras" />
    <SupportButton
      testID="tipsForMountingCameras_howToMountYourDevice_button"
      tx="pairing.setupCameras.tips.howToMountYourDevice"
    />
  </PictureAdvice>
);

/**
 * Shows the offer only. Accepting is the footer's button and declining is tied to the closing of
 * the sheet, both in offerMore.
 */
function AdditionalCamerasFound({ recorderName }: { recorderName: string }) {
  const { images } = useTheme();
  return (
    <PictureAdvice
      corner={
        <Image
          source={images.instruct_badge_setup}
          style={styles.badge}
          testID="additionalCamerasFound_main_icon"
        />
      }
      testID="additionalCamerasFound_main_image"
      picture="outdoor_camera"
      lines={[{ tx: "pairing.additionalCamerasFound.content", txOptions: { recorderName } }]}
    />
  );
}

/** The sheets that help with a recorder's cameras. */
export function useCameraSheets() {
  // The object below and its functions are new at each render, so they make poor dependencies for
  // an effect.
  const { enqueueOverlay, dequeueOverlay } = useDialogs();
  return {
    // Passes no footer, unlike the other two sheets: the button for support is part of the
    // content.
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
              // The offer goes before onAccept runs. The other way round, this call could take
              // away an overlay that onAccept has just opened.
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
