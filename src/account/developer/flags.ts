/*
 * Describes on/off settings as rows that a list can draw without knowing which setting it handles.
 * `flag` ties a row to one boolean in the config store and to its setter, and the exported lists
 * group such rows. The rows hold no state: the store is passed in at each call.
 */
import type { ConfigStore, DeveloperFlags } from "@/auth/stores/types";

/**
 * Turns a flag's name into its setter's, such as "tilePriorityEnabled" into
 * "setTilePriorityEnabled".
 */
type SetterOf<Flag extends keyof DeveloperFlags> = `set${Capitalize<Flag>}`;

export interface FlagRow {
  key: string;
  title: string;
  isOn: (configStore: ConfigStore) => boolean;
  toggle: (configStore: ConfigStore) => void;
}

/**
 * `Flag` is inferred from `name`, so a setter that belongs to another flag does not compile.
 */
function flag<Flag extends keyof DeveloperFlags>(
  key: string,
  title: string,
  name: Flag,
  setter: SetterOf<Flag> & keyof ConfigStore,
): FlagRow {
  return {
    key,
    title,
    isOn: (configStore) => configStore[name],
    toggle: (configStore) => {
      // The annotation gives the looked-up member one plain function type, whichever flag the row
      // is for.
      const set: (value: boolean) => void = configStore[setter];
      set(!configStore[name]);
    },
  };
}

export const experimentalFlags: readonly FlagRow[] = [
  flag("bulkPairing", "Bulk Pairing", "bulkPairingEnabled", "setBulkPairingEnabled"),
  flag(
    "bulkPairingByType",
    "Bulk Pairing by Type",
    "bulkPairingByTypeEnabled",
    "setBulkPairingByTypeEnabled",
  ),
  flag(
    "figmaCaptureButton",
    "Show ◈ Capture Button",
    "figmaCaptureButtonEnabled",
    "setFigmaCaptureButtonEnabled",
  ),
  flag("useAsThumbnail", "Use as Thumbnail", "useAsThumbnailEnabled", "setUseAsThumbnailEnabled"),
];

/** How the dashboard is laid out when it is made anew. */
export const dashboardOrder: readonly FlagRow[] = [
  flag("tilePriority", "Priority Order", "tilePriorityEnabled", "setTilePriorityEnabled"),
  flag(
    "spotlightWithCamera",
    "Spotlight + Cam",
    "dashboardSpotlightWithCamera",
    "setDashboardSpotlightWithCamera",
  ),
  flag("groupLightsByName", "Group Lights", "dashboardGroupLightsByName", "setDashboardGroupLightsByName"),
];

/**
 * A row's `key` is its own and need not match the flag: "showCameras" stands for
 * `dashboardShowCameras`.
 */
export const dashboardContent: readonly FlagRow[] = [
  flag("showCameras", "Cameras", "dashboardShowCameras", "setDashboardShowCameras"),
  flag("showLights", "Lights", "dashboardShowLights", "setDashboardShowLights"),
  flag("showSirens", "Sirens", "dashboardShowSirens", "setDashboardShowSirens"),
  flag("showPlugs", "Plugs", "dashboardShowPlugs", "setDashboardShowPlugs"),
  flag("showOther", "Other", "dashboardShowOther", "setDashboardShowOther"),
];
