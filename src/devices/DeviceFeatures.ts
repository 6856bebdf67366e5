/*
 * Answers what a device can do, one yes or no per ability, from the document of its product. Most
 * getters pass their flag to `supportsFeature` and leave it at that. The others go through
 * `flagOr`, which lets the device's own record decide where the document says nothing. Nothing is
 * stored here, so an answer follows the model and the record as they are when it is read.
 */
import { DeviceState } from "./DeviceState";
import type { FeatureFlag } from "./models/deviceModelDocument";

/** What a device can do, as its product's document says; for some abilities its own record answers in place of a silent document. */
export class DeviceFeatures extends DeviceState {
  /**
   * An explicit false in the document wins over the record, because `??` passes on only null and
   * undefined. With the flag false and a value in the record the answer is false; with no flag, or
   * no model yet, it is true.
   */
  private flagOr(name: FeatureFlag, foundInRecord: boolean): boolean {
    return this.fullModel?.features[name] ?? foundInRecord;
  }

  get isPrivacyModeSupported(): boolean {
    return this.supportsFeature("privacyModeSupport");
  }

  get hasLowPowerOverlay(): boolean {
    return this.supportsFeature("lowPowerOverlay");
  }

  /**
   * The type is checked, not the value: an `indicatorLight` of 0 still shows that there is one.
   */
  get isCameraLightIndicatorSupported(): boolean {
    return this.flagOr("indicatorLightSupport", typeof this.data.indicatorLight === "number");
  }

  get isLightColourSupported(): boolean {
    return this.supportsFeature("colorModeSupport");
  }

  get isColorTempColourSupported(): boolean {
    return this.supportsFeature("colorTempSupport");
  }

  get isScenesSupported(): boolean {
    return this.supportsFeature("scenesSupport");
  }

  get isPlugSupported(): boolean {
    return this.supportsFeature("plugSupport");
  }

  get isHistorySupported(): boolean {
    return this.supportsFeature("historySupport");
  }

  get isMotionDetectionSupported(): boolean {
    return this.supportsFeature("motionDetectionSupport");
  }

  get isSpotlightSupported(): boolean {
    return this.supportsFeature("spotlightSupport");
  }

  get isVideoSupported(): boolean {
    return this.supportsFeature("videoSupport");
  }

  get isCleanResetSupported(): boolean {
    return this.flagOr("cleanResetSupport", this.getCleanReset !== undefined);
  }

  get isFilterResetSupported(): boolean {
    return this.flagOr("filterResetSupport", this.getFilterReset !== undefined);
  }

  get isUvRunTimeSupported(): boolean {
    return this.flagOr("uvRuntimeSupport", this.getUvRunTime !== undefined);
  }

  get isCleaningReminderSupported(): boolean {
    return this.flagOr("cleanReminderSupport", this.getCleaningReminder !== undefined);
  }

  get isFilterReminderSupported(): boolean {
    return this.flagOr("filterReminderSupport", this.getFilterReminder !== undefined);
  }

  get isAudioSupported(): boolean {
    return this.supportsFeature("audioSupport");
  }

  get isRecordingSupported(): boolean {
    return this.flagOr("recordingSupport", typeof this.data.storage?.SD.sdRecordMode === "string");
  }

  /**
   * Unlike the checks against undefined above, a length of 0 counts as none here.
   */
  get isStripLengthSupported(): boolean {
    return this.flagOr("stripLengthSupport", Boolean(this.getStripLength));
  }

  /**
   * `DeviceCamera` asks this before each request about the card and throws when it is false.
   */
  get isSdCardSupported(): boolean {
    return this.supportsFeature("sdCardSupport");
  }

  get isTemperatureSupported(): boolean {
    return this.supportsFeature("temperatureSupport");
  }

  get isMusicSupported(): boolean {
    return this.supportsFeature("musicSupport");
  }

  get isLightSensorSupported(): boolean {
    return this.supportsFeature("lightSensorSupport");
  }

  get isSirenSupported(): boolean {
    return this.supportsFeature("sirenSupport");
  }

  get isPIRSupported(): boolean {
    return this.supportsFeature("pirSensorSupport");
  }

  /**
   * Reads another flag than `isFilterResetSupported` and has no fallback in the record, so the two
   * can differ.
   */
  get isResetFilterSupported(): boolean {
    return this.supportsFeature("resetFilterSupport");
  }

  get isChimeSupported(): boolean {
    return this.supportsFeature("chimeSupport");
  }
}
