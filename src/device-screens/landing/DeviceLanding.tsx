/*
 * Builds a device's landing page from its picture, its status and a column of rows that lead to
 * settings. The page looks up the device by the route's id, wakes it if it sleeps, and renders the
 * body only while there is a device. Rows come partly from the settings schema, partly from a
 * fixed table, and partly from the code here. Rows and the pages they open report back through one
 * function, which fills the snackbar at the bottom of this page.
 */
import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ComponentProps, useCallback, useEffect, useState } from "react";
import { View } from "react-native";
import { buildSettings } from "@/common/buildInfo";
import { BackHeader, Screen, Snackbar, SnackbarDuration } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { OnboardingOverlay } from "@/deep-tiles/onboarding";
import { type Device, TileType } from "@/devices";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { useSettingsSchema } from "@/devices/useSettingsSchema";
import { describeSetting } from "../settings/describeSetting";
import { SettingRow } from "../settings/items/SettingRow";
import { SettingsList } from "../settings/SettingsList";
import { titleOf } from "../settings/titleOf";
import { usePageDevice } from "../settings/usePageDevice";
import { getCondition } from "./condition";
import { DevicePicture } from "./DevicePicture";
import { DeviceStatusListItem } from "./DeviceStatusListItem";
import { GuidanceButton } from "./GuidanceButton";
import { pageEntries } from "./pageEntries";
import { ReminderRow } from "./ReminderRow";
import { TakeOutButton } from "./TakeOutButton";
import { useWayBack } from "./useWayBack";

/**
 * Settings of this category are shown on this page itself; the full list is still needed to work
 * out some routes.
 */
const HOME = "deviceSetting.home";
/**
 * Serves both as the page id to find in the schema and as the route to open.
 */
const RESET_FILTER = "deviceResetFilter";

const countTap = (event: AnalyticsEvent, { deviceType }: Device) =>
  Analytics.logTimedEvent(event, { deviceType });

/**
 * The test id comes before the spread, so a caller can override it. The name "recorder" gives
 * "deviceLanding_recorder_listItem".
 */
const EntryRow = ({ name, ...row }: { name: string } & ComponentProps<typeof SettingRow>) => (
  <SettingRow testID={`deviceLanding_${name}_listItem`} {...row} />
);

const RecorderEntry = observer(function RecorderEntry({ device }: { device: Device }) {
  const navigation = useAppNavigation();
  if (device.deviceType !== TileType.RECORDER) return null;
  // The defaults cover a recorder without such data yet, which then shows 0 of 0 cameras.
  const { channels = [], channelCount = 0 } = device.data.dvr ?? {};
  // The total is taken from the channel count and not from the list: three channels, two of them
  // active, and a count of 8 are told as 2 active of 8.
  const activeCameras = channels.filter(({ state }) => state === "active").length;
  return (
    <EntryRow
      name="recorder"
      onPress={() => navigation.navigate("deviceDVRChannels", { vornixDevicesId: channels })}
      subtitleTx="deviceLanding.camerasConnected"
      subtitleTxOptions={{ activeCameras, totalCameras: channelCount }}
      titleTx="deviceLanding.channels"
    />
  );
});

interface RowsProps {
  device: Device;
  tell: (message: string) => void;
}

/** The ways to all that can be set. */
const Rows = observer(function Rows({ device, tell }: RowsProps) {
  const navigation = useAppNavigation();
  const { displaySubscriptions } = useStores().configStore;
  const { settingsSchema } = useSettingsSchema(
    useNavigation(),
    device,
    "deviceSettings.noSettingsFound",
    "DeviceLanding",
  );
  // Without a schema the list is empty: the rows that depend on it are missing, while the fixed
  // ones are there at once.
  const settings = settingsSchema?.settings ?? [];
  const home = settings.filter(({ category }) => category === HOME);
  // Gets a row of its own below and is therefore left out of the settings list, or it would appear
  // twice.
  const resetFilter = home.find(({ pageId }) => pageId === RESET_FILTER);
  const vornixDeviceId = device.id;
  // Any obstacle blocks most rows. The row to the device settings has its own test, online but
  // asleep, and the one about the device stays usable in any condition.
  const disabled = getCondition(device).obstacle !== undefined;
  // Common to both reminder rows; each looks for its own entry among the home settings and renders
  // nothing if there is none.
  const reminder = { device, disabled, settings: home, tell };
  return (
    <>
      <EntryRow
        disabled={device.online && device.isAsleep}
        name="deviceSettings"
        onPress={() => navigation.navigate("deviceSettings", { vornixDeviceId })}
        titleTx="deviceLanding.deviceSettings"
      />
      {resetFilter && (
        <EntryRow
          disabled={disabled}
          name="resetFilter"
          onPress={() => navigation.navigate(RESET_FILTER, { vornixDeviceId, showSnackbar: tell })}
          title={titleOf(resetFilter)}
        />
      )}
      <SettingsList
        device={device}
        disabled={disabled}
        getSettingValue={describeSetting(device)}
        hideHeadingCategories={[HOME]}
        hideItemTitles={displaySubscriptions ? [] : ["device.subscriptionName"]}
        settings={home.filter(({ type, pageId }) => type !== "icon" && pageId !== RESET_FILTER)}
      />
      <ReminderRow {...reminder} name="resetFilterReminder" />
      {pageEntries
        .filter(({ isShown }) => isShown(device))
        .map(({ key, titleTx, routeOf, event }) => (
          <EntryRow
            disabled={disabled}
            key={key}
            name={key}
            onPress={() => {
              // Not all entries have an event to count.
              if (event) countTap(event, device);
              // The route may depend on the schema, so it is worked out at the press from all
              // settings and not just those of the home category.
              navigation.navigate(routeOf(settings), { vornixDeviceId });
            }}
            titleTx={titleTx}
          />
        ))}
      <RecorderEntry device={device} />
      <ReminderRow {...reminder} name="resetCleaningReminder" />
      <EntryRow
        name="aboutDevice"
        onPress={() => {
          countTap(AnalyticsEvent.TECHNICAL_INFO_TAP, device);
          navigation.navigate("deviceAbout", { vornixDeviceId });
        }}
        separators={false}
        titleTx="deviceLanding.about"
      />
    </>
  );
});

/** For observers: a sleeping camera is said to be activated, so somebody has to. */
function useWaking(device: Device | undefined): void {
  // Undefined for a device that is awake or offline. Going from undefined to the device is what
  // triggers the effect, so a camera that falls asleep again while the page is open is woken
  // again.
  const sleeper = device?.online && device.isAsleep ? device : undefined;
  useEffect(() => {
    // A failed attempt is passed over in silence; the page goes on showing the device as it is.
    sleeper?.awakeDevice().catch(() => undefined);
  }, [sleeper]);
}

/** The first page of a device beside its control page: how it is, and the ways to its settings. */
export const DeviceLanding = observer(function DeviceLanding() {
  const params = useRouteParams("deviceLanding");
  const { vornixDeviceId, isEditing = false, onBack, onDeviceRemoved } = params;
  const navigation = useAppNavigation();
  const sharedStyles = makeSharedStyles(useTheme());
  // Can be undefined, for instance once somebody else has removed the device; everything below has
  // to cope with that.
  const device = usePageDevice(vornixDeviceId);
  // Called with or without a device, since hooks must run in the same order on every render.
  const goBack = useWayBack(device, onBack);
  useWaking(device);
  // Text and visibility are separate, so that hiding the message doesn't have to empty it.
  const [message, setMessage] = useState({ text: "", isShown: false });
  // Stays the same function across renders. That matters because it is also passed as a route
  // parameter, through which the page for resetting the filter can show its message here.
  const tell = useCallback((text: string) => setMessage({ text, isShown: true }), []);
  // Keeps the last text, so the snackbar doesn't turn blank at the moment it is dismissed.
  const hideMessage = useCallback(() => setMessage(({ text }) => ({ text, isShown: false })), []);

  return (
    <Screen
      header={<BackHeader headerText={device?.name} onBack={goBack} />}
      preset="scroll"
      testID="deviceLanding"
    >
      {device && (
        <>
          <DevicePicture
            device={device}
            isIllustrated={params.showIllustration}
            obstacle={getCondition(device).obstacle}
          >
            <GuidanceButton device={device} />
          </DevicePicture>
          <View style={sharedStyles.content}>
            <DeviceStatusListItem
              device={device}
              disableRepair={device.supportsFeature("disableRepairSupport")}
              separator
            />
            <Rows device={device} tell={tell} />
            {isEditing && (
              <TakeOutButton
                device={device}
                onDeviceRemoved={onDeviceRemoved}
                tx="deviceLanding.removeDevice"
              />
            )}
            {buildSettings.debugSyncToMusic === "true" && (
              <EntryRow
                name="debugSyncToMusic"
                onPress={() => navigation.navigate("debugSyncToMusic", { vornixDeviceId })}
                title="[Debug] Sync to music"
              />
            )}
          </View>
        </>
      )}
      <Snackbar
        duration={SnackbarDuration.SHORT}
        onDismiss={hideMessage}
        preset="secondary"
        subtitle={message.text}
        visible={message.isShown}
      />
      <OnboardingOverlay deepTileType={device?.data.device_type} id={vornixDeviceId} />
    </Screen>
  );
});
