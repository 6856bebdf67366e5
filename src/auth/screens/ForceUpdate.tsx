/*
 * Shows one of two update messages with a single button that opens the app's page in the store.
 * The config store decides both things: externalForceUpgrade picks the texts, picture and layout,
 * and the operating system picks which of the two store ids is used. As the component is an
 * observer, a config that changes while the screen is open is shown at once.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { Button, Image, Screen, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { useStartStores } from "@/core/rootStore";
import { operatingSystem } from "@/platform/deviceInfo";
import { openStore } from "../openStore";

/**
 * All that differs in content between the two cases. The differences in layout hang on
 * externalForceUpgrade in the component.
 */
interface Variant {
  picture: ImageKey;
  size: number;
  titleTx: TranslationKey;
  descriptionTx: TranslationKey;
  actionTx: TranslationKey;
}

const newVersion: Variant = {
  picture: "brand_logo_small",
  size: 64,
  titleTx: "forceUpdate.updateRequired",
  descriptionTx: "forceUpdate.updateRequiredDesc",
  actionTx: "forceUpdate.update",
};

/** The brand has given up this app for another one. */
const newApp: Variant = {
  picture: "app_store",
  size: 120,
  titleTx: "forceUpdate.updateRequiredExt",
  descriptionTx: "forceUpdate.updateRequiredDescExt",
  actionTx: "forceUpdate.updateExt",
};

/**
 * Twice the 120 of the picture in newApp, which leaves a rim of 60 on each side when the picture
 * sits in the middle.
 */
const DISC = 240;

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center" },
  centred: { alignItems: "center" },
  centredText: { textAlign: "center" },
  description: { fontSize: 17 },
});

/** Stops the use of an app that the cloud no longer serves. The store is the only way on. */
export const ForceUpdate = observer(function ForceUpdate() {
  // The empty default keeps undefined out of the texts, which all get brandName as an option.
  const { externalForceUpgrade, appStoreId, playStoreId, brandName = "" } = useStartStores().configStore;
  const { cm, images, spacing } = useTheme();
  useAndroidDisableBackButton();

  const { picture, size, titleTx, descriptionTx, actionTx } = externalForceUpgrade ? newApp : newVersion;
  // Any system other than "ios" gets the Play Store id.
  const appId = operatingSystem === "ios" ? appStoreId : playStoreId;
  // Does nothing without an id, the same condition that disables the button. A rejected openStore
  // is swallowed on purpose: the screen stays as it is and the user can press again, whereas an
  // uncaught rejection would surface as an unhandled one.
  const onUpdatePress = () => {
    if (appId) openStore(appId).catch(() => undefined);
  };
  const image = <Image source={images[picture]} style={{ width: size, height: size }} />;
  // Becomes false or undefined for a plain new version. React Native skips such values in a style,
  // so the texts then keep their default alignment.
  const centredText = externalForceUpgrade && styles.centredText;

  return (
    <Screen
      preset="scroll"
      contentStyle={[
        styles.content,
        externalForceUpgrade && styles.centred,
        { padding: spacing.sizes[4], gap: spacing.sizes[4] },
      ]}
      footer={
        <Button
          tx={actionTx}
          txOptions={{ brandName }}
          disabled={!appId}
          onPress={onUpdatePress}
          testID="forceUpdate_update_button"
        />
      }
      testID="forceUpdate"
    >
      {externalForceUpgrade ? (
        <Disc color={cm.surfacecontainer} size={DISC}>
          {image}
        </Disc>
      ) : (
        image
      )}
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline2"
        tx={titleTx}
        txOptions={{ brandName }}
        style={centredText}
      />
      <Text
        version={2}
        preset="headline3"
        tx={descriptionTx}
        txOptions={{ brandName }}
        style={[styles.description, { color: cm.onsurfacevariant }, centredText]}
      />
    </Screen>
  );
});
