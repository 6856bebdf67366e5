/*
 * Leads the user through two permissions in a row and calls `onEnd` when the way through them is
 * finished. The returned function starts with notifications; `askForBluetooth` is the second
 * stage, reached directly, by dismissing the advice, or on coming back from the settings. A
 * refusal puts up a sheet whose button opens the settings and whose dismissal carries on. The
 * stages are linked by callbacks rather than by one awaited chain, because the user may stay on a
 * sheet or in the settings for any length of time.
 */
import { pause } from "@/common/pause";
import { useBluetooth } from "@/common/useBluetooth";
import { useSettingsReturn } from "@/common/useSettingsReturn";
import { useDialogs } from "@/components/dialogs";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { VornixPlatform } from "@/core/platform";
import { openSettings, openSystemSettings } from "@/platform/linking";
import { areNotificationsAllowed, requestNotificationPermission } from "@/platform/notificationPermission";
import { SettingsAdvice, SettingsButton, type SettingsPermission } from "./SettingsAdvice";

/** So that one sheet is gone before the next one rises. */
const BETWEEN_SHEETS = 500;

/** Asks for notifications, then for Bluetooth; what stays refused can be changed in the phone's settings. */
export function useAppPermissions(onEnd?: () => void): () => Promise<void> {
  const { enqueueOverlay, dequeueOverlay } = useDialogs();
  const { requestBluetoothEnabled } = useBluetooth();

  // `onChange` runs when the user chooses the settings, `onDismiss` when the sheet is closed
  // without them; each has to carry the sequence on.
  const adviseSettings = (permission: SettingsPermission, onChange: () => void, onDismiss?: () => void) =>
    enqueueOverlay({
      title: translate(`pairingPermissions.permissionInfo.appPermissions.${permission}.overlay.title`),
      children: <SettingsAdvice permission={permission} />,
      footerElement: (
        <SettingsButton
          permission={permission}
          onPress={() => {
            dequeueOverlay();
            onChange();
          }}
        />
      ),
      onDismiss,
      onRequestClose: onDismiss,
    });

  const changeBluetooth = async () => {
    Analytics.logEvent(AnalyticsEvent.BLUETOOTH_PERMISSION_CHANGED);
    try {
      await openSystemSettings("bluetooth");
    } catch (error) {
      logger.error("Error while changing permission due to:", error);
    }
    // Runs whether or not the settings opened, as Bluetooth is the last question and a failure
    // here mustn't hold the user up.
    onEnd?.();
  };

  const askForBluetooth = async () => {
    try {
      await pause(BETWEEN_SHEETS);
      if (await requestBluetoothEnabled()) {
        onEnd?.();
        Analytics.logEvent(AnalyticsEvent.BLUETOOTH_ALLOW);
        return;
      }
      Analytics.logEvent(AnalyticsEvent.BLUETOOTH_DENIED);
      // `onEnd` serves as the dismissal: declining the advice finishes the sequence.
      adviseSettings("bluetooth", () => void changeBluetooth(), onEnd);
    } catch (error) {
      logger.error("Failed to request permissions: ", error);
    }
  };

  // The ref tells the hook that the user was sent to the settings from here, so that the return
  // leads to Bluetooth.
  const isInSettings = useSettingsReturn(askForBluetooth);
  const changeNotifications = async () => {
    Analytics.logEvent(AnalyticsEvent.ALLOW_NOTIFICATIONS_CHANGE);
    // Set before the settings open, since the app may already be in the background by the time the
    // call resolves.
    isInSettings.current = true;
    try {
      await openSettings();
    } catch (error) {
      // The user never left, so there is no return to wait for: the mark is taken back and
      // Bluetooth is asked for at once.
      isInSettings.current = false;
      logger.error("Error while changing permission due to:", error);
      await askForBluetooth();
    }
  };

  return async () => {
    Analytics.logTimedEvent(AnalyticsEvent.APP_PERMISSION_VIEWED);
    await pause(BETWEEN_SHEETS);
    if (!(await areNotificationsAllowed())) {
      if (!(await requestNotificationPermission())) {
        if (!VornixPlatform.isIOS) Analytics.logTimedEvent(AnalyticsEvent.DONT_ALLOW_NOTIFICATIONS_TAP);
        adviseSettings(
          "notification",
          () => void changeNotifications(),
          () => void askForBluetooth(),
        );
        // The sheet's callbacks take over from here; going on would ask for Bluetooth while the
        // advice is still up.
        return;
      }
      Analytics.logEvent(AnalyticsEvent.ALLOW_NOTIFICATIONS_TAP);
    }
    await askForBluetooth();
  };
}
