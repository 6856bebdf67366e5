import type { TranslationKey } from "@/content/i18n";
import type { HomeTabParams } from "@/core/navigation/routes";
import type { DeviceRecord, RecorderChannel } from "@/devices/models/deviceRecord";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import type { CategoryRoute } from "./settings/categoryPages";

/** `tabIndex` is the page at which it opens: 0 the devices, 1 the groups. */
type DevicesParams = { tabIndex?: number } | undefined;

/** A page of a device's settings; `settingItem` is the row that opened it. */
type DeviceSettingsPageParams = {
  vornixDeviceId: string;
  settingItem?: SettingEntry;
  isSceneAction?: false;
};

/** `vornixDeviceIds` are the members' object ids. */
type NewGroupParams = {
  vornixDeviceIds: readonly string[];
  deviceType: string;
  backRoute: keyof HomeTabParams;
  updateGroupName?: false;
};

export interface DevicesRoutes extends Record<CategoryRoute, DeviceSettingsPageParams> {
  /** The devices tab as a page of its own. */
  devices: DevicesParams;
  /**
   * The control page of a device or a group. `screen` names its first tab, or is "doorbell" when somebody has rung and
   * waits at the door.
   */
  deepTile: { id: string; deepTileType?: string; screen?: string };
  /** The control page of a video recorder. */
  deepTileRecorder: { id: string; deepTileType?: string };
  /** How the colours of a light strip are arranged. */
  deepTileSegmentModes: { id: string; deepTileType: string };
  /** How they move; opened from the page before. */
  deepTileSegmentEffects: { id: string; deepTileType: string };
  /** The countdown of one outlet; `outletId` counts from 1. */
  deepTileTimer: { id: string; deepTileType: string; outletId: string };
  deviceLanding: {
    vornixDeviceId: string;
    /** Offers to take the device out of what is being put together; `onDeviceRemoved` hears of it. */
    isEditing?: boolean;
    onDeviceRemoved?: (device: DeviceRecord) => void;
    onBack?: () => void;
    /** Shows the kind of device, and not the product. */
    showIllustration?: boolean;
    /** How the page comes when it takes the place of another. */
    animationTypeForReplace?: "push" | "pop";
  };
  /** The states that a device takes in a scene. The scene's own pages may take over what its buttons do. */
  deviceScenesSettings: {
    vornixDeviceId: string;
    isSceneAction?: boolean;
    /** The scene exists already, and the device can be taken out of it. */
    isEditing?: boolean;
    onDeviceRemoved?: (device: DeviceRecord) => void;
    onRightButtonTapped?: () => void;
    onBack?: () => void;
    showIllustration?: boolean;
    animationTypeForReplace?: "push" | "pop";
  };
  /**
   * The colour or the white of a light, chosen for whoever opens the page. `settingItems` are the light's rows in a
   * scene, which tell what it starts from.
   */
  deviceLightColor: {
    vornixDeviceId: string;
    isSceneAction?: boolean;
    settingItems: readonly SettingEntry[];
    variant?: "color" | "temperature" | "scene";
    /** In percent; called with either of the other two. */
    onBrightnessChanged?: (brightness: number) => void;
    /** "#rrggbb" and percent. */
    onColorChanged?: (color: string, brightness: number) => void;
    /** Kelvin and percent. */
    onTemperatureChanged?: (temperature: number, brightness: number) => void;
  };
  /** The scenes that a light brings along, one of them chosen for whoever opens the page. */
  deviceScenes: {
    vornixDeviceId: string;
    isSceneAction?: boolean;
    /** Tells the scene to start from when no name is given. */
    sceneSettingItem?: SettingEntry;
    selectedSceneName?: string;
    onSceneChange?: (name: string) => void;
  };
  /** The cameras of a video recorder; the parameter has its channels. */
  deviceDVRChannels: { vornixDevicesId?: readonly RecorderChannel[] };
  /** For developers: a light that follows music, step by step. */
  debugSyncToMusic: { vornixDeviceId: string };
  deviceSettings: { vornixDeviceId: string; standalone?: boolean };
  deviceName: DeviceSettingsPageParams;
  deviceMotionZones: DeviceSettingsPageParams;
  deviceSdCard: DeviceSettingsPageParams;
  /** `showSnackbar` says on the page before that the filter was reset. */
  deviceResetFilter: DeviceSettingsPageParams & { showSnackbar?: (message: string) => void };
  deviceVoiceRecordingInstructions: DeviceSettingsPageParams;
  /** How much a pet gets, in cups; `onQuantityUpdated` has it served. */
  setFoodQuantity: {
    vornixDeviceId: string;
    onQuantityUpdated: (cups: number, cupsBefore: number) => unknown;
    feedButtonTx?: TranslationKey;
  };
  groupLanding: { groupId: string };
  groupSettings: { groupId: string };
  /** `backRoute` is where the last screen of the flow returns to. */
  groupSelectDevice: { backRoute: keyof HomeTabParams };
  groupAddDevice: { vornixDeviceId: string; backRoute: keyof HomeTabParams };
  groupName: NewGroupParams | { groupId: string; updateGroupName: true; backRoute: "groupLanding" };
  manageGroup: { groupId: string };
  /** Says that the microphone is for talking through a camera; otherwise it is for lights that follow music. */
  microphonePermissions: { isForTalking?: boolean } | undefined;
  shopBrowserView: { url: string };
}

declare module "@/core/navigation/routes" {
  interface HomeTabs {
    devicesRoot: DevicesParams;
  }

  interface Routes extends DevicesRoutes {}
}
