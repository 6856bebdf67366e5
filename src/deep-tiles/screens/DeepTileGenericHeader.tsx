/*
 * Draws the header of a control page for either a device or a group, found in the stores by id.
 * DeviceHeader and GroupHeader each get the active state and the switch-off action from their own
 * UI manager and pass them to Bar, which knows neither kind and only draws and logs. Because the
 * components are observers, a changed name or state redraws the header. Devices can add battery or
 * channel details, which travel through the about prop.
 */
import { observer } from "mobx-react-lite";
import { type ComponentProps, useMemo } from "react";
import { BackHeader } from "@/components";
import type { HeaderButton } from "@/components/header/headerButtons";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { AC_POWER_SOURCE, type Device, DeviceType, type Group } from "@/devices";
import {
  BaseGroupActionTranslator,
  getDeepTileActionTranslator,
  useBaseDeviceUIManager,
  useBaseGroupUIManager,
} from "@/devices/control";

interface DeepTileGenericHeaderProps {
  /** Of the device or the group. */
  id: string;
  deepTileType: string;
  /** Offers to switch everything off while it is on. */
  hasPowerButton?: boolean;
  /** The page is left towards another one, not closed. */
  backIcon?: boolean;
}

interface BarProps extends DeepTileGenericHeaderProps {
  name: string;
  deviceType?: string;
  isActive: boolean;
  onPower: () => void;
  onSettings: () => void;
  /**
   * Extra BackHeader props. Bar spreads them last, so a prop named here would override the one
   * that Bar sets itself.
   */
  about?: ComponentProps<typeof BackHeader>;
}

/**
 * Settings is offered on every header, but the power button needs both hasPowerButton and
 * isActive: it only switches off, so it disappears once nothing is on.
 */
function Bar(props: BarProps) {
  const { id, deepTileType, hasPowerButton = false, backIcon = false, isActive } = props;
  const { cm } = useTheme();
  const navigation = useAppNavigation();

  const close = () => {
    // Only a device header passes deviceType, so closing a group's page is logged with the general
    // event.
    const event =
      props.deviceType === DeviceType.DOORBELL
        ? AnalyticsEvent.TAP_CLOSE_DEEP_TILE_DOORBELL
        : AnalyticsEvent.CLOSE_DEEP_TILE_TAP;
    Analytics.logTimedEvent(event, { deviceOrGroupId: id, deepTileType });
    navigation.goBack();
  };
  // Wraps an action so that the tap is logged before the action runs. The deviceType it logs is
  // the type the page was opened with, not the device_type from the device's data.
  const counted = (event: AnalyticsEvent, action: () => void) => () => {
    Analytics.logTimedEvent(event, { deviceType: deepTileType });
    action();
  };

  const power: HeaderButton = {
    iconName: "power",
    iconColor: cm.emphasis.surface,
    iconHasShadow: true,
    accessibilityLabel: translate("deepTiles.turnOff"),
    onPress: counted(AnalyticsEvent.POWER_OFF_HEADER_TAP, props.onPower),
  };
  const settings: HeaderButton = {
    iconName: "settings",
    onPress: counted(AnalyticsEvent.DEEP_TILE_SETTINGS_TAP, props.onSettings),
  };

  return (
    <BackHeader
      headerText={props.name}
      leftIcon={backIcon ? "back" : "cancel"}
      // "Cancel" is what ends a countdown.
      leftLabel={backIcon ? undefined : translate("common.close")}
      onBack={close}
      rightButtons={hasPowerButton && isActive ? [power, settings] : [settings]}
      {...props.about}
    />
  );
}

/**
 * Gives nothing for a device without battery support or without a numeric level. The typeof check
 * lets a level of 0 through, where a plain truth test would drop the battery just when it is
 * empty. A missing power source counts as AC.
 */
function batteryOf(device: Device): BarProps["about"] {
  const { batteryLevel, lowPowerThreshold, powerSource } = device.data;
  if (!device.isBatterySupported || typeof batteryLevel !== "number") return undefined;
  return {
    headerBattery: batteryLevel,
    isCharging: device.isBatteryCharging,
    lowBatteryThreshold: lowPowerThreshold ?? undefined,
    isOnline: device.online,
    powerSource: powerSource ?? AC_POWER_SOURCE,
  };
}

/**
 * Adds the number of cameras as a subtitle, for recorders only; a count of 0 or none at all leaves
 * the subtitle out.
 */
function channelsOf({ data }: Device): BarProps["about"] {
  if (data.device_type !== DeepTileTypes.RECORDER || !data.channelCount) return undefined;
  return {
    headerSubText: translate("components.header.headerDvrSubtitle", { numCameras: data.channelCount }),
  };
}

const DeviceHeader = observer(function DeviceHeader({
  device,
  ...props
}: DeepTileGenericHeaderProps & { device: Device }) {
  const navigation = useAppNavigation();
  const { deepTileType } = props;
  // The UI manager takes the translator inside an object with a current field, like a ref.
  // Memoizing the whole object keeps both the wrapper and the translator the same until the device
  // or the type changes.
  const translator = useMemo(
    () => ({ current: getDeepTileActionTranslator(deepTileType, device) }),
    [deepTileType, device],
  );
  const { isActive, toggleActiveToActionManager } = useBaseDeviceUIManager(device, translator);
  // The battery and channel helpers may return undefined, and spreading that adds nothing, so
  // about is then an empty object.
  return (
    <Bar
      {...props}
      name={device.name}
      deviceType={device.data.device_type}
      isActive={isActive}
      onPower={() => void toggleActiveToActionManager()}
      onSettings={() => navigation.push("deviceLanding", { vornixDeviceId: device.id })}
      about={{ ...batteryOf(device), ...channelsOf(device) }}
    />
  );
});

const GroupHeader = observer(function GroupHeader({
  group,
  ...props
}: DeepTileGenericHeaderProps & { group: Group }) {
  const navigation = useAppNavigation();
  // Passed bare, unlike the device's translator, which is wrapped in an object with a current
  // field.
  const translator = useMemo(() => new BaseGroupActionTranslator(group), [group]);
  const { isActive, toggleActiveToActionManager } = useBaseGroupUIManager(group, translator);
  // The explicit false asks for off, whereas the device header calls its toggle without an
  // argument. No deviceType or about is passed for a group.
  return (
    <Bar
      {...props}
      name={group.name}
      isActive={isActive}
      onPower={() => void toggleActiveToActionManager(false)}
      onSettings={() => navigation.navigate("groupLanding", { groupId: group.id })}
    />
  );
});

/** The header of every control page, and of the pages that belong to one. */
export const DeepTileGenericHeader = observer(function DeepTileGenericHeader(
  props: DeepTileGenericHeaderProps,
) {
  const { devicesStore, groupsStore } = useStores();
  const device = devicesStore.getDevice(props.id);
  const group = groupsStore.getGroup(props.id);
  // A device takes precedence over a group with the same id. When neither is found, as after the
  // device has been removed, no header is drawn.
  if (device) return <DeviceHeader device={device} {...props} />;
  return group ? <GroupHeader group={group} {...props} /> : null;
});
