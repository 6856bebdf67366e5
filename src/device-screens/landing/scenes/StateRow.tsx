/*
 * Turns an entry that a scene can set into a row with a title, and often a heading, that suit the
 * device. A table maps setting ids to functions that give the words; an id without words, such as
 * a colour, gives no row here and is left to the light section.
 */
import { View } from "react-native";
import type { TranslationKey } from "@/content/i18n";
import { SceneSettingId } from "@/core/enums";
import { translate } from "@/core/i18n";
import { type Device, DeviceType } from "@/devices";
import { findKindOnPages } from "@/devices/kindsOnPages";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import { SettingListItem } from "../../settings/SettingListItem";
import { StatesHeading } from "./StatesHeading";

interface Words {
  /**
   * Absent for a row that needs no heading of its own; even when given, it only shows for kinds of
   * device with headed states.
   */
  headerTx?: TranslationKey;
  title: string;
}

const isFloodlight = ({ deviceType }: Device) => deviceType === DeviceType.FLOODLIGHT;

function describeLight(device: Device): Words {
  if (isFloodlight(device))
    return {
      headerTx: "deviceScenesSettings.floodlightTitle",
      title: translate("deviceSettings.turnDeviceFloodlight"),
    };
  // Only a strip is called by its name; other lights get the general wording.
  const isStrip = device.deviceType === DeviceType.LIGHT_STRIP;
  return {
    headerTx: "deviceLanding.light.stateOnTitle",
    title: isStrip
      ? translate("deviceSettings.turnDeviceLight", { device: device.name })
      : translate("deviceSettings.turnDevice"),
  };
}

/** The states that a scene sets by a row of their own. */
const words: Readonly<Record<string, ((device: Device) => Words | undefined) | undefined>> = {
  // Functions rather than ready texts, so that translate runs when a row is drawn and not when the
  // module loads.
  [SceneSettingId.POWER_ON]: () => ({
    headerTx: "deviceLanding.powerStateOnTitle",
    title: translate("deviceSettings.turnDevice"),
  }),
  [SceneSettingId.POWER_STATE_ON]: describeLight,
  [SceneSettingId.PRIVACY_MODE]: () => ({
    headerTx: "deviceLanding.privacyModeTitle",
    title: translate("deviceStatesAndStatuses.privacyMode"),
  }),
  [SceneSettingId.SIREN]: () => ({
    headerTx: "deviceScenesSettings.deviceSirenTitle",
    title: translate("deviceScenesSettings.turnSiren"),
  }),
  // Brightness has a row of its own for floodlights only; for other lights it belongs to how they
  // shine, and undefined hides the row.
  [SceneSettingId.BRIGHTNESS]: (device) =>
    isFloodlight(device) ? { title: translate("deviceScenesSettings.setBrightnessTitle") } : undefined,
};

/** A state that the device can take in a scene; nothing for those that are part of how a light shines. */
export function StateRow({ device, entry }: { device: Device; entry: SettingEntry }) {
  const { settingId = "" } = entry;
  const described = words[settingId]?.(device);
  if (!described) return null;
  const { headerTx, title } = described;
  return (
    <View testID={`deviceLanding_${settingId}_listItem`}>
      {headerTx && findKindOnPages(device.deviceType)?.hasHeadedStates && <StatesHeading tx={headerTx} />}
      <SettingListItem device={device} isSceneAction settingItem={{ ...entry, titleText: title }} />
    </View>
  );
}
