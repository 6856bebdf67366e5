/*
 * Builds the settings rows that have no control of their own: a picture, plain values, and rows
 * that lead to another page. They take the same props, read their value from the setting entry or
 * the device, and hand the drawing to SettingRow, except for the picture. Rows that open a page
 * log their event before they navigate. Where the entry itself names the page, useOpenPage checks
 * that it is registered, and its callers decide what an unknown page means for the row.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Image } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { cloudText } from "@/core/cloudText";
import { isRegistered, returnOrOpen } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { StringUtils } from "@/core/strings";
import { getCurrentSettingValue } from "@/devices/helpers";
import { titleOf } from "../titleOf";
import { makeItemId, type SettingItemProps } from "./itemProps";
import { SettingRow } from "./SettingRow";

/* The rows that show something or open another page. */

const styles = StyleSheet.create({ picture: { width: "100%", height: 200, marginTop: 12 } });

export const ImageSettingListItem = observer(({ device, settingItem }: SettingItemProps) => {
  // An empty default counts as none and gives way to the model's icon. With neither, the row is
  // left out rather than drawn as a blank picture.
  const uri = String(settingItem.defaultValue || device.fullModel?.icon || "");
  return uri ? (
    <View>
      <Image source={{ uri }} style={styles.picture} />
    </View>
  ) : null;
});

export const TextSettingListItem = observer(function TextSettingListItem(props: SettingItemProps) {
  const { device, settingItem, disabled, separator, getSettingValue } = props;
  // Turns null into undefined. When the page supplies this function its answer is final: an
  // undefined result shows as empty and doesn't fall back to the device's value.
  const value = getSettingValue?.(settingItem) ?? undefined;
  const shown = getSettingValue ? value : getCurrentSettingValue(device, settingItem);
  const { unit } = settingItem.range;
  // String makes "0" of 0, so a zero is still shown with its unit, while a missing value becomes
  // empty text and gets no unit behind it.
  const text = cloudText(String(shown ?? ""));
  return (
    <SettingRow
      disabled={disabled}
      separators={separator}
      subtitle={text && unit ? `${text}${cloudText(unit)}` : text}
      testID={makeItemId("textSettingListItem", settingItem)("listItem")}
      title={titleOf(settingItem)}
    />
  );
});

export const NameSettingListItem = observer(function NameSettingListItem(props: SettingItemProps) {
  const { device, settingItem, disabled, separator } = props;
  const navigation = useAppNavigation();
  const edit = () => {
    const { id: deviceId, deviceType } = device;
    Analytics.logTimedEvent(AnalyticsEvent.DEVICE_NAME_EDIT_TAP, {
      deviceId,
      deviceType,
    });
    navigation.navigate("deviceName", { vornixDeviceId: deviceId });
  };
  return (
    <SettingRow
      disabled={disabled}
      onPress={edit}
      separators={separator}
      subtitle={String(getCurrentSettingValue(device, settingItem) ?? "")}
      testID={makeItemId("textSettingListItem", settingItem)("listItem")}
      title={titleOf(settingItem)}
    />
  );
});

export function FirmwareSettingListItem({ device, settingItem, disabled, separator }: SettingItemProps) {
  // The device type is filled in first and the first letter raised afterwards, which also covers a
  // title that begins with the inserted type.
  const title = cloudText(settingItem.title, { deviceType: device.displayableDeviceType });
  return (
    <SettingRow
      disabled={disabled}
      separators={separator}
      subtitle={String(settingItem.defaultValue ?? "")}
      testID={makeItemId("firmwareSettingListItem", settingItem)("listItem")}
      title={StringUtils.capitalizeFirstLetter(title)}
    />
  );
}

/**
 * An empty title from the entry is replaced by the app's own words for motion zones. The target
 * page is fixed here, so the entry's pageId plays no part in opening it.
 */
export function MotionZonesSettingListItem({ device, settingItem, disabled, separator }: SettingItemProps) {
  const navigation = useAppNavigation();
  const open = () => {
    const { id, deviceType } = device;
    Analytics.logTimedEvent(AnalyticsEvent.MOTION_ZONES_TAP, { deviceType });
    navigation.navigate("deviceMotionZones", { vornixDeviceId: id });
  };
  return (
    <SettingRow
      disabled={disabled}
      onPress={open}
      separators={separator}
      testID={makeItemId("settingsListItem", settingItem)("listItem")}
      title={titleOf(settingItem) || cloudText("deviceSettings.motionZones")}
    />
  );
}

/**
 * Keyed by pageId. A page that isn't listed still opens, only without an event.
 */
const PAGE_EVENTS: Partial<Record<string, AnalyticsEvent>> = {
  deviceDetections: AnalyticsEvent.DETECTIONS_TAP,
  deviceVideo: AnalyticsEvent.VIDEO_SETTINGS_TAP,
  deviceAudio: AnalyticsEvent.AUDIO_SETTINGS_TAP,
  deviceSdCard: AnalyticsEvent.SD_CARD_SETTINGS_TAP,
};

/** Opens the page that the cloud names; undefined when the app has none of that name. */
function useOpenPage({ device, settingItem }: SettingItemProps, event: AnalyticsEvent | undefined) {
  // Must stay above the early return: hooks have to run in the same order on each render, whether
  // or not the page is registered.
  const navigation = useAppNavigation();
  const { pageId = "" } = settingItem;
  if (!isRegistered(pageId)) return undefined;
  return () => {
    // Read at the press, not while drawing, so the event and the route get the device's values of
    // that moment.
    const { id: vornixDeviceId, model, deviceType } = device;
    if (event) Analytics.logTimedEvent(event, { model, deviceType });
    navigation.dispatch(returnOrOpen(pageId, { vornixDeviceId, settingItem }));
  };
}

export function NavigationSettingListItem(props: SettingItemProps) {
  const { settingItem, disabled, separator } = props;
  const open = useOpenPage(props, PAGE_EVENTS[settingItem.pageId ?? ""]);
  // A way that leads nowhere is none.
  if (!open) return null;
  return (
    <SettingRow
      disabled={disabled}
      onPress={open}
      separators={separator}
      testID={makeItemId("settingsListItem", settingItem)("listItem")}
      title={titleOf(settingItem)}
    />
  );
}

/**
 * Unlike NavigationSettingListItem, this row stays when its page isn't registered: onPress is then
 * undefined and the row only informs. The hook call inside the JSX is allowed because it runs
 * unconditionally on each render.
 */
export const SubscriptionSettingListItem = observer(function SubscriptionSettingListItem(
  props: SettingItemProps,
) {
  const { device, settingItem, disabled, separator } = props;
  return (
    <SettingRow
      disabled={disabled}
      onPress={useOpenPage(props, AnalyticsEvent.VIEW_PLAN_TAP)}
      separators={separator}
      subtitle={device.subscriptionDescription}
      testID={makeItemId("settingsListItem", settingItem)("listItem")}
      title={device.subscriptionName}
    />
  );
});
