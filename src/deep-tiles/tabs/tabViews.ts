/*
 * Maps each tab to a view that is loaded lazily, so importing this table doesn't pull in the
 * views' own modules. Entries that share a module go through the same loader, and the module is
 * evaluated once. The camera and rules views also wait for a fetch from another module, so they
 * are ready only when both parts have arrived.
 */
import { lazyScreen } from "@/core/navigation/screenStack";
import { CoreControlCamera } from "@/live-video";
import { DeviceRules } from "@/rules";

const loadCameras = async () => {
  // Both loads start together, and a failure of either fails the view.
  const [views] = await Promise.all([import("./CameraTabViews"), CoreControlCamera.fetch()]);
  return views;
};
const loadPower = () => import("./PowerTabViews");
const loadPowerGroups = () => import("./groups/PowerGroupTabViews");
/**
 * One constant for two entries, so a light and a plain light strip get the very same component.
 */
const light = lazyScreen(async () => (await import("./light/LightTabView")).LightTabView);

/** The views of all tabs. Each is fetched when its tab is first opened, or in a quiet moment before. */
export const tabViews = {
  BabyMonitor: lazyScreen(async () => (await loadCameras()).BabyMonitorTabView),
  Camera: lazyScreen(async () => (await loadCameras()).CameraTabView),
  DoorbellCamera: lazyScreen(async () => (await loadCameras()).DoorbellCameraTabView),
  Light: light,
  LightGroup: lazyScreen(async () => (await import("./groups/LightGroupTabView")).LightGroupTabView),
  LightStrip: light,
  PetCamera: lazyScreen(async () => (await loadCameras()).PetCameraTabView),
  Plug: lazyScreen(async () => (await loadPower()).PlugTabView),
  PlugGroup: lazyScreen(async () => (await loadPowerGroups()).PlugGroupTabView),
  PowerStrip: lazyScreen(async () => (await loadPower()).PowerStripTabView),
  SegmentedLightStrip: lazyScreen(
    async () => (await import("./light/SegmentedLightStripTabView")).SegmentedLightStripTabView,
  ),
  Switch: lazyScreen(async () => (await loadPower()).SwitchTabView),
  SwitchGroup: lazyScreen(async () => (await loadPowerGroups()).SwitchGroupTabView),

  MultiTimer: lazyScreen(async () => (await import("./MultiTimerTabView")).MultiTimerTabView),
  Music: lazyScreen(async () => (await import("./MusicSyncTabView")).MusicSyncTabView),
  Rules: lazyScreen(async () => {
    // The fetch is awaited for its effect alone; only the module's view is taken from the result.
    const [{ RulesTabView }] = await Promise.all([import("./RulesTabView"), DeviceRules.fetch()]);
    return RulesTabView;
  }),
  Scene: lazyScreen(async () => (await import("./SceneTabView")).SceneTabView),
  Siren: lazyScreen(async () => (await import("./SirenTabView")).SirenTabView),
  Timer: lazyScreen(async () => (await import("./TimerTabView")).TimerTabView),
};
