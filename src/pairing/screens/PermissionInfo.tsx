/*
 * Explains the permission named by the route and lets the user change it with one button. `change`
 * picks the way by platform: the app's settings on iOS, the system's Bluetooth settings for a
 * global permission on Android, and otherwise a direct request through `obtain`. The page closes
 * itself after a successful request, but stays open when it has led to settings.
 */
import { StyleSheet } from "react-native";
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader, Button, Screen } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { VornixPlatform } from "@/core/platform";
import { openSettings, openSystemSettings } from "@/platform/linking";
import { requestPermission } from "../flow/permissions";
import { phone } from "../transport/phone";
import { PermissionType } from "../vocabulary";
import { PermissionAdvice } from "./PermissionAdvice";
import { permissionContent } from "./permissionContent";

const log = new VornixLogger({ name: "PermissionInfo" });

const styles = StyleSheet.create({ content: { padding: 16 } });

/** Explains one permission, and gets it or leads to where it can be given. */
export function PermissionInfo() {
  const { permissionType, isGlobalPermission = false } = useRouteParams("permissionInfo");
  const navigation = useAppNavigation();
  const content = permissionContent[permissionType];

  // Also runs after a permission was obtained, so the exit event does not mean that the user gave
  // up.
  const close = () => {
    Analytics.logEvent(AnalyticsEvent.PERMISSION_BANNER_EXIT);
    navigation.goBack();
  };

  // For Bluetooth the permission is not enough, it must be switched on as well. That is asked only
  // once the permission is given; other permissions skip it.
  const obtain = async () => {
    log.debug("Requesting app permission: ", permissionType);
    const isAllowed = await requestPermission(permissionType);
    return isAllowed && (permissionType !== PermissionType.BLUETOOTH || phone.requestBluetoothOn());
  };

  const change = useOneAtATime(async () => {
    Analytics.logEvent(content.changeEvent);
    try {
      if (VornixPlatform.isIOS) await openSettings();
      else if (VornixPlatform.isAndroid && isGlobalPermission) await openSystemSettings("bluetooth");
      else if (await obtain()) close();
      else await openSettings();
    } catch (error) {
      log.error("Error while changing permission due to:", error);
    }
  });

  return (
    <Screen
      preset="scroll"
      contentStyle={styles.content}
      footer={
        <Button
          onPress={() => void change()}
          testID="permissionInfo_change_button"
          tx="pairingPermissions.change"
        />
      }
      header={<BackHeader leftIcon="cancel" onBack={close} />}
      testID="permissionInfo"
    >
      <PermissionAdvice content={content} name="permissionInfo" isPage />
    </Screen>
  );
}
