/*
 * Answers which settings and devices count in scenes, and adds the switch-on actions that lamps
 * still lack. The settings are written as one block of text, which is split into a list when the
 * module loads. withLightsOn doesn't use that list: it reads pending actions, leaves the given
 * array as it is and returns a new one.
 */
import type { Device } from "@/devices";
import type { PendingSceneAction } from "../models/pendingScene";
import { targetOf } from "./pendingActions";
import { isLightPower, LIGHT_STATE_ON_DEFAULT_ACTION } from "./vocabulary";

/** Settings that count in a scene; it may hold others, of which the user need not know. */
export const SceneActions: readonly string[] = `
  switch_1 switch_2 switch_3 switch_4 switch_5 switch_6 powerStateOn powerStateOn-1 powerStateOn-2
  powerStateOn-3 powerStateOn-4 switch_led switch_spray switch doorbell_ring_exist doorcontact_state
  feed_num feed_report manual_feed uv led_switch floodlight_switch siren_switch siren_duration
  siren_volume switch_led_1 quick_feed alerts.cleanReset alerts.daysUntilCleanSetting
  alerts.daysUntilFilterSetting alerts.filterReset audio.chimeLength audio.chimeMode audio.chimeTune
  audio.chimeVolume audio.sensitivityLevel audio.soundVolume automaticUpdates battery.batteryStatus
  batteryLevel deviceId doNotDisturbState firmware.version garage.timeToOpen indicatorLight ipAddress
  light.runtime light.warningSwitch light.warningTime light.stateOn linked lowPowerThreshold
  manageDevice manufacturer model motion.areaMap motion.gridMap motion.motionTrackingOn
  motion.personDetectionOn motion.sensitivityLevel motion.status music.lullabySelection name
  petFeeder.foodQuantity petFeeder.quickFeeding pirSensors.pirSensor1On pirSensors.pirSensor2On
  pirSensors.pirZoneDistance powerSource privacyMode deviceSiren siren.turnOn product_name ringTone
  siren.autooff siren.duration siren.volume storage.SD.sdRecordMode storage.SD.sdRemainingStorage
  storage.SD.sdTotalStorage storage.SD.sdUsedStorage stripLength temperature.maxSwitch
  temperature.maxValue temperature.minSwitch temperature.minValue timeZone timers.timer_1_duration
  video.basicNightVision video.flipStatus video.nightMode video.nightVision video.resolution
  video.shimmerMode video.watermarkOn volume wifi.wifiNetworkName light.color light.brightness
  light.colorTemp light.scene
`
  .trim()
  .split(/\s+/);

/**
 * The whole id must match, case and prefix included: "light.color" counts, "color" doesn't. The
 * trim before the split keeps empty strings out of the list.
 */
export const isSceneSetting = (settingId: string): boolean => SceneActions.includes(settingId);

/** Whether a scene could set anything. A product that the app doesn't know yet may turn out to have something. */
export const canJoinScenes = ({ fullModel }: Pick<Device, "fullModel">): boolean =>
  !fullModel || fullModel.scenes_metadata.length > 0;

/** A scene that only colours a lamp is meant to light it, too. */
export function withLightsOn(
  actions: readonly PendingSceneAction[],
  isLight: (deviceId: string) => boolean,
): PendingSceneAction[] {
  // The Set keeps one entry per device, so a lamp with both a colour and a brightness action is
  // lit once, not twice.
  const lights = [...new Set(actions.map(({ device_id = "" }) => device_id))].filter(isLight);
  // Looks at the setting's id, not at its value: an action that turns the lamp off counts as well,
  // and no switch-on is added against it.
  const hasPower = (light: string) =>
    actions.some((action) => action.device_id === light && isLightPower(targetOf(action)[0]));
  const unlit = lights.filter((light) => !hasPower(light));
  // Colour and brightness for lamp a and power for lamp b give lights [a, b] and unlit [a], so one
  // action for a follows the three given ones.
  return [...actions, ...unlit.map((light) => ({ device_id: light, ...LIGHT_STATE_ON_DEFAULT_ACTION }))];
}
