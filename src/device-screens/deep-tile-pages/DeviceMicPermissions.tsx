/*
 * Explains what the microphone is needed for and helps the user to allow it. The button checks the
 * permission, and the result decides the way on: back to the previous page, a request to the user,
 * or the phone's settings. Where there is no settings page, an alert with advice takes its place.
 * The page closes when a check or a request reports the permission as granted, and otherwise stays
 * open for another try.
 */
import { StyleSheet, View } from "react-native";
import { useIsMounted } from "@/common/useIsMounted";
import { BackHeader, Button, Icon, Screen, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import PermissionsManager, { Permissions } from "@/core/permissions";
import { Alert } from "@/platform/alert";
import { HAS_SETTINGS_PAGE, openSettings } from "@/platform/linking";

const BADGE = 120;

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
});

/** Asks for the phone's microphone, after a feature has found that it may not listen. */
export function DeviceMicPermissions() {
  const { cm, iconSizes, spacing } = useTheme();
  const { goBack } = useAppNavigation();
  // The page may be opened without parameters; it then shows the text about music.
  const { isForTalking } = useRouteParams("microphonePermissions") ?? {};
  const isMounted = useIsMounted();

  const openPhoneSettings = () =>
    openSettings().catch((error: unknown) => logger.error("The settings can't be opened:", error));
  const adviseBrowser = () => Alert.alert("", translate("deepTiles.musicSync.micBlockedInBrowser"));

  // Requests the permission and turns the raw outcome into a yes or no. After a refusal on a phone
  // with a settings page nothing more happens here: the next press runs the check again.
  const ask = async () => {
    try {
      const outcome = await PermissionsManager.request(Permissions.MICROPHONE);
      const isGranted = await PermissionsManager.determineStatus(outcome);
      // The user can leave while the question is open. Going back after that would close some
      // other page.
      if (!isMounted()) return;
      if (isGranted) goBack();
      // A browser without a microphone asks nothing.
      else if (!HAS_SETTINGS_PAGE) adviseBrowser();
    } catch (error) {
      logger.error("Failed to request permission for: ", Permissions.MICROPHONE, error);
    }
  };
  // Checks anew on each press, so a permission that was granted in the settings meanwhile leads
  // straight back.
  const change = () =>
    PermissionsManager.check(Permissions.MICROPHONE, {
      onGranted: goBack,
      onDenied: HAS_SETTINGS_PAGE ? openPhoneSettings : adviseBrowser,
      // Here asking can still help, so the request is made instead of sending the user to the
      // settings.
      onPreviouslyDenied: () => void ask(),
    });

  return (
    <Screen header={<BackHeader leftIcon="cancel" />} preset="scroll" testID="deviceMicPermissions">
      <View style={[styles.content, { gap: spacing.sizes[4], padding: spacing.sizes[5] }]}>
        <Disc color={cm.surfacecontainer} size={BADGE}>
          <Icon color={cm.primary.surface} name="devicesControlsMicrophoneOn" size={iconSizes.sizes[5]} />
        </Disc>
        <Text
          accessibilityRole="header"
          preset="headline2"
          style={styles.centred}
          tx="deepTiles.musicSync.phoneMicPermissionHeading"
          version={2}
        />
        <Text
          preset="subtitle"
          style={[styles.centred, { color: cm.onsurfacevariant }]}
          tx={
            isForTalking
              ? "deepTiles.camera.microphoneForTalking"
              : "deepTiles.musicSync.phoneMicPermissionsDescription"
          }
          version={2}
        />
      </View>
      <Button
        onPress={change}
        preset="primary"
        style={{ margin: spacing.sizes[4] }}
        testID="changeMicrophonePermissions"
        tx="deviceSettings.change"
        version={2}
      />
    </Screen>
  );
}
