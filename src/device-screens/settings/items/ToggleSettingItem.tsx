/*
 * Draws a setting with two values as a row with a switch, and turns a flip into a write and its
 * analytics events. The shown value and the way to change it both come from useSetting, which
 * picks the device or the pending scene as the target. A flip picks the option's value, starts the
 * change, logs it, and outside scenes may send a second write to the device once the first was
 * taken. A row without options draws nothing.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { WordedSwitch } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { cloudText } from "@/core/cloudText";
import { SceneSettingId } from "@/core/enums";
import { VornixLogger } from "@/core/logger";
import type { Device } from "@/devices";
import { titleOf } from "../titleOf";
import { makeItemId, type SettingItemProps } from "./itemProps";
import { SettingRow } from "./SettingRow";
import { type SettingValue, useSetting } from "./useSetting";

const log = new VornixLogger({ name: "ToggleSettingItem" });

const EVENTS: Partial<Record<string, AnalyticsEvent>> = {
  privacyMode: AnalyticsEvent.PRIVACY_MODE_TOGGLE_TAP,
  "motion.motionTrackingOn": AnalyticsEvent.SETTINGS_AUTO_TRACKING_TAP,
  "video.flipStatus": AnalyticsEvent.ROTATE_TOGGLE_180_TAP,
  "audio.sensitivityLevel": AnalyticsEvent.SOUND_SENSITIVITY_TAP,
};

/** For on and for off, in scenes. */
function sceneEventsOf(settingId: string): readonly [AnalyticsEvent, AnalyticsEvent] | undefined {
  if (settingId === "privacyMode")
    return [
      AnalyticsEvent.SCENE_STATUS_PRIVACY_MODE_ON_TAP,
      AnalyticsEvent.SCENE_STATUS_PRIVACY_MODE_OFF_TAP,
    ];
  if (settingId === "siren.turnOn")
    return [AnalyticsEvent.SCENE_SIREN_ON_TAP, AnalyticsEvent.SCENE_SIREN_OFF_TAP];
  // Matches a part of the id, so the name may stand anywhere in a longer one; the two checks above
  // need the whole id.
  if (settingId.includes("powerStateOn"))
    return [AnalyticsEvent.SET_DEVICE_ON_IN_SCENE_TAP, AnalyticsEvent.SET_DEVICE_OFF_SCENE_TAP];
  return undefined;
}

/** What shines or runs has words of its own in some languages: a lamp is "encendido", a function "activado". */
const POWER_SETTINGS: readonly string[] = [SceneSettingId.POWER_ON, SceneSettingId.POWER_STATE_ON];
/**
 * Keyed by the word that the option yields, not by the setting. A word that is missing here falls
 * through to itself, even for a power setting.
 */
const POWER_WORDS: Partial<Record<string, TranslationKey>> = {
  "deviceSettings.on": "tiles.light.on",
  "deviceSettings.off": "tiles.light.off",
};

const AUTO_OFF = "light.autooff";

/** Lights wait for the word "OFF", and some for the same time once more. */
function followUp(device: Device, written: SettingValue): SettingValue | undefined {
  // With lightAutoOffInt at 30 and no isLightMotionDetected, writing 0 is followed by "OFF" and
  // writing 60 by nothing. With isLightMotionDetected, 60 is sent a second time.
  const seconds = Number(written);
  if (device.lightAutoOffInt === seconds) return undefined;
  if (device.isLightMotionDetected) return written;
  return seconds === 0 ? "OFF" : undefined;
}

/** A row that switches between two values, the first for off. */
export const ToggleSettingItem = observer(function ToggleSettingItem({
  device,
  settingItem,
  disabled = false,
  separator,
  isSceneAction = false,
}: SettingItemProps) {
  const { value, change } = useSetting(device, settingItem, { isSceneAction });
  const { settingId, options } = settingItem;
  const [off, on] = options;
  // The text "0" is truthy in JavaScript, so it has to be ruled out by hand; 0, false, null and
  // undefined are off already.
  const isOn = Boolean(value) && value !== "0";
  const idOf = makeItemId("toggleSettingItem", settingItem);

  const hasOptions = off !== undefined;
  // Runs as an effect, ahead of the early return, so that the hook order stays the same and
  // redraws don't repeat the message.
  useEffect(() => {
    if (!hasOptions) log.error("No options exist for setting.");
  }, [hasOptions]);
  if (!hasOptions) return null;

  const toggle = (newState: boolean) => {
    const newValue = newState ? on?.value : off.value;
    // A list with a single option has no value for on, so switching on writes and logs nothing.
    if (newValue === undefined) return;
    const taken = change(newValue);
    // Without a settingId the change has only reached the row's own state in useSetting, and there
    // is no id to look up events by.
    if (!settingId) return;
    const { id: deviceId, model, deviceType } = device;
    const event = EVENTS[settingId];
    if (event) Analytics.logTimedEvent(event, { newState, model, deviceType });
    if (isSceneAction) {
      const [onEvent, offEvent] = sceneEventsOf(settingId) ?? [];
      const sceneEvent = newValue ? onEvent : offEvent;
      if (sceneEvent) Analytics.logTimedEvent(sceneEvent, { deviceId });
      // The second write goes straight to the device, which a choice made for a scene must not
      // touch.
      return;
    }
    const next = settingId === AUTO_OFF ? followUp(device, newValue) : undefined;
    // The user hears of a refusal from the change itself, which then is no change.
    if (next !== undefined)
      void taken
        .then((isTaken) => (isTaken ? device.updateSetting(settingId, next) : undefined))
        .catch(() => undefined);
  };

  // Falls back to the off option where the on option is missing, so that there is a word to show.
  const { label, value: shownValue } = (isOn ? on : off) ?? off;
  const word = label ?? String(shownValue);
  return (
    <SettingRow
      disabled={disabled}
      rightContent={
        <WordedSwitch
          accessibilityLabel={titleOf(settingItem)}
          disabled={disabled}
          onToggle={toggle}
          testID={idOf("switch")}
          value={isOn}
          word={cloudText(
            (POWER_SETTINGS.includes(settingId ?? "") && POWER_WORDS[word]) || word,
          ).toLocaleUpperCase()}
          wordTestID={idOf("switchText")}
        />
      }
      separators={separator}
      subtitle={settingItem.subtitle && cloudText(settingItem.subtitle)}
      testID={idOf("listItem")}
      title={titleOf(settingItem)}
    />
  );
});
