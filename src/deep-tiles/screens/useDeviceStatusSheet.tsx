/*
 * Watches one device and queues a sheet in the shared dialogs when something stands in the way of
 * using it. An effect runs `check` after changes of the device's state; `check` picks at most one
 * reason, and a low battery counts only when there is no obstacle. Both kinds of sheet go through
 * `show`, which enqueues the sheet and returns a function that closes it. The closer of a waking
 * sheet is kept in a ref, so that a second effect can take that sheet away when a visitor turns
 * up.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { useLatest } from "@/common/useLatest";
import { Button, Image, Text } from "@/components";
import { useDialogs } from "@/components/dialogs";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import VornixPlatform from "@/core/platform";
import type { Device } from "@/devices";
import { LOW_BATTERY_OVERLAY } from "@/devices/constants";

type Obstacle = "waking" | "updating" | "restarting" | "offline";

/**
 * The obstacle is itself a part of the translation key: "updating" reads
 * `deepTileStatusOverlay.updating.title`. A new member of `Obstacle` therefore needs its three
 * texts under the same name.
 */
export const getStatusOverlayContent = (kind: Obstacle) => ({
  title: translate(`deepTileStatusOverlay.${kind}.title`),
  message: translate(`deepTileStatusOverlay.${kind}.message`),
  buttonTitle: translate(`deepTileStatusOverlay.${kind}.buttonTitle`),
});

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  centred: { textAlign: "center" },
});

interface SheetTexts {
  title: string;
  message: string;
  buttonTitle: string;
}

function SheetBody({ device, message, name }: { device: Device; message: string; name: string }) {
  const { iconSizes, images, spacing } = useTheme();
  const size = iconSizes.sizes[10];
  // Without an icon of its own the device gets the general camera picture, and the test id changes
  // with it, to `device_camera_overlay_image`.
  const icon = device.fullModel?.icon;
  return (
    <View style={[styles.content, { gap: spacing.sizes[4] }]}>
      <Image
        source={icon ? { uri: icon } : images.device_camera}
        style={{ width: size, height: size }}
        testID={`${icon ? name : "device_camera"}_overlay_image`}
      />
      <Text text={message} style={styles.centred} testID={`${name}_overlay_message`} />
    </View>
  );
}

/**
 * The first match wins, so a device that is both asleep and offline counts as "waking", and one
 * that updates while offline as "updating". Undefined means that nothing stands in the way.
 */
const obstacleOf = (device: Device): Obstacle | undefined => {
  if (device.isAsleep) return "waking";
  if (device.updating) return "updating";
  if (device.isRestarting) return "restarting";
  return device.online ? undefined : "offline";
};

/**
 * For observers. Tells, each time that it becomes so, why a device can't be driven, and once that a battery is nearly empty.
 * A visitor at the door isn't hidden by the news that his camera is waking: the picture's own place says so.
 */
export function useDeviceStatusSheet(device: Device, isOpenedByRing: boolean): void {
  const navigation = useAppNavigation();
  const { enqueueOverlay, dequeueOverlay } = useDialogs();
  // Reading these while rendering lets an observing caller draw again when one changes, and the
  // effect below lists them for the same reason.
  const { isCamera, online, updating, isAsleep, isLowPowerMode } = device;
  const hasVisitor = isOpenedByRing || device.isChimeActive;
  const closeWakingSheet = useRef<() => void>(undefined);

  const show = (
    name: string,
    { title, message, buttonTitle }: SheetTexts,
    onPress: () => void,
    onClose?: () => void,
  ) => {
    // One flag is shared by all the ways in which this sheet can close, and the first of them
    // wins. A press sets it to false before `dequeueOverlay` runs; should that also fire
    // `onDismiss`, `onClose` isn't run on top of `onPress`.
    let isOpen = true;
    // What closes by itself leaves the queue by itself.
    const closing = (next?: () => void) => () => {
      if (!isOpen) return;
      isOpen = false;
      next?.();
    };
    const press = closing(() => {
      dequeueOverlay();
      onPress();
    });
    const withdraw = enqueueOverlay({
      title,
      dismissible: true,
      onRequestClose: closing(onClose),
      onDismiss: closing(onClose),
      children: <SheetBody device={device} message={message} name={name} />,
      footerElement: <Button title={buttonTitle} onPress={press} testID={`${name}_overlay_primary_btn`} />,
    });
    // Calling this after the sheet has closed does nothing, so a caller may keep it for as long as
    // it likes.
    return closing(withdraw);
  };

  const showObstacle = (kind: Obstacle) => {
    if (isCamera) VornixPlatform.setOrientation("portrait");
    // The device's state is read at the press, not when the sheet was queued. If the device has
    // come online meanwhile and neither updates nor restarts, the button just closes the sheet.
    const goOn = () => {
      if (device.updating || device.isRestarting) navigation.goBack();
      else if (!device.online) navigation.navigate("deviceLanding", { vornixDeviceId: device.id });
    };
    // Runs when the sheet is closed without its button. A device that is restarting or asleep but
    // still online leaves the user on the page.
    const leave = () => {
      if (device.updating || !device.online) navigation.navigate("home");
    };
    const close = show("waking-or-offline-or-updating", getStatusOverlayContent(kind), goOn, leave);
    // Other obstacles aren't kept here, so their sheets stay open when a visitor comes.
    if (kind === "waking") closeWakingSheet.current = close;
  };

  const warnOfBattery = async () => {
    if (await LocalStorage.get(LOW_BATTERY_OVERLAY)) return;
    const { deviceType } = device;
    const texts = {
      title: translate("deepTileStatusOverlay.batteryPoweredDevice.title", { deviceType }),
      message: translate("deepTileStatusOverlay.batteryPoweredDevice.message", { deviceType }),
      buttonTitle: translate("deepTileStatusOverlay.batteryPoweredDevice.buttonTitle"),
    };
    // The mark is stored by the press of the button, not when the sheet appears.
    show("low-battery-overlay", texts, () => {
      LocalStorage.set(LOW_BATTERY_OVERLAY, "true").catch((error: unknown) =>
        logger.warn("Failed to remember the warning of the battery:", error),
      );
    });
  };

  const check = useLatest(() => {
    const obstacle = obstacleOf(device);
    // This ends the whole check, so the battery isn't looked at either.
    if (hasVisitor && obstacle === "waking") return;
    // The page where it was restarted says so itself.
    if (obstacle === "restarting" && !navigation.isFocused()) return;
    if (obstacle) showObstacle(obstacle);
    else if (device.hasLowPowerOverlay && device.isLowPowerMode && !device.isBatteryCharging)
      warnOfBattery().catch((error: unknown) => logger.warn("Failed to warn of the battery:", error));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of any of these asks for another look
  useEffect(check, [check, device, isCamera, online, updating, isAsleep, isLowPowerMode]);

  // With no waking sheet so far the ref is empty and nothing happens; with one already closed, its
  // own flag makes the call harmless.
  useEffect(() => {
    if (hasVisitor) closeWakingSheet.current?.();
  }, [hasVisitor]);
}
