/*
 * Reads and changes the light of a device for its control page. The state is taken from
 * device.data.light at each read, so nothing here has to be kept in step with the device. Writes
 * go through the inherited change or changeAtOnce, except for the temperature and for leaving a
 * scene, which call the device directly because they hand over more than one value. The fountain
 * subclass keeps all of this and adds a mode of its own.
 */
import { getTemperatureIndex, getTemperaturesRange, type TemperatureSegment } from "@/core/colors";
import { LightFeatures, LightWorkMode, PetFountainModes, SceneMode, type SegmentModes } from "../../enums";
import type { DeviceRecord } from "../../models/deviceRecord";
import { DeepTileActionTranslator } from "./DeepTileActionTranslator";

type Light = DeviceRecord["light"];

/**
 * The order matters: setCustomScene takes scene - 1 as the index, so scene 1 is the first entry
 * and scene 4 the last.
 */
const CUSTOM_SCENES = [
  LightWorkMode.SCENE_1,
  LightWorkMode.SCENE_2,
  LightWorkMode.SCENE_3,
  LightWorkMode.SCENE_4,
];

export class LightActionTranslator extends DeepTileActionTranslator {
  private get light(): Light {
    return this.device.data.light;
  }

  get scene(): Light["scene"] {
    return this.light.scene;
  }

  get lightModeActive(): Light["mode"] {
    return this.light.mode;
  }

  get lightStateOn(): Light["stateOn"] {
    return this.light.stateOn;
  }

  /** Of the UV lamp. */
  get runtime(): number | undefined {
    return this.light.runtime;
  }

  get color(): string | undefined {
    return this.light.color;
  }

  get temperature(): number | undefined {
    return this.light.colorTemp;
  }

  get segments(): readonly string[] {
    return this.light.segments;
  }

  get userColors(): readonly string[] {
    return this.light.userColors;
  }

  get segmentMode(): SegmentModes | undefined {
    return this.light.segmentsMode;
  }

  /** The number of an effect of a segmented strip. */
  get effect(): number | undefined {
    return this.light.sceneMode;
  }

  /** The ring of colour temperatures that the light can show. */
  get temperatures(): TemperatureSegment[] {
    const { min, max } = this.config.temperature_setting_values ?? {};
    return getTemperaturesRange(min, max);
  }

  get supportsColor(): boolean {
    return this.device.supportsFeature(LightFeatures.COLOR);
  }

  async toggleLight(): Promise<void> {
    // Sends the opposite of the state held now; an unset stateOn is falsy, so the light is then
    // switched on.
    await this.changeAtOnce("light_toggle_setting_id", !this.lightStateOn);
  }

  async setScene(scene: string): Promise<void> {
    // Both entries are required although only the scene is written, and the check comes before the
    // change.
    this.requireSettings("No settingIds defined", "mode_setting_id", "scene_setting_id");
    await this.changeAtOnce("scene_setting_id", scene);
  }

  /** Leaves the scene for plain light. */
  async setSceneLightMode(): Promise<void> {
    this.requireSettings("No settingIds defined", "mode_setting_id", "scene_setting_id");
    const mode = this.supportsColor ? LightWorkMode.COLOUR : LightWorkMode.WHITE;
    // Scene and mode are handed over in one call, so that they are not two separate changes. A
    // light with colour ends with SceneMode.NONE and LightWorkMode.COLOUR.
    await this.device.updateTogether([
      [this.settingId("scene_setting_id"), SceneMode.NONE],
      [this.settingId("mode_setting_id"), mode],
    ]);
  }

  /** One of the four scenes that the user made. */
  async setCustomScene(scene: number): Promise<void> {
    // The id itself is not used: the call is there for its check, which comes before the scene
    // number is looked at.
    this.settingId("mode_setting_id");
    const mode = CUSTOM_SCENES[scene - 1];
    // 0 looks up index -1 and 5 looks up index 4; both give undefined and end here.
    if (!mode) throw new Error(`Invalid scene ${scene}`);
    // A light without this feature resolves with nothing sent, but a wrong scene number has been
    // refused by then.
    if (this.device.supportsFeature(LightFeatures.CUSTOM_SCENES)) {
      await this.changeAtOnce("mode_setting_id", mode);
    }
  }

  async setColor(color: string): Promise<void> {
    await this.change("color_setting_id", color);
  }

  /** `index` is the slot of the ring on which the temperature was picked. */
  async setTemperature(
    kelvin: number,
    index = getTemperatureIndex(kelvin, this.temperatures),
  ): Promise<void> {
    // The slot goes along with the kelvin value. A caller that leaves it out gets the one worked
    // out from the light's own ring.
    await this.device.updateTemperatureSetting(this.settingId("temperature_setting_id"), kelvin, index);
  }

  async setMode(mode: LightWorkMode, localOnly = false): Promise<void> {
    await this.change("mode_setting_id", mode, localOnly);
  }

  async setEffect(effect: number, localOnly = false): Promise<void> {
    await this.change("motion_setting_id", effect, localOnly);
  }

  async setSegmentMode(mode: SegmentModes, localOnly = false): Promise<void> {
    await this.change("segments_mode_setting_id", mode, localOnly);
  }
}

/** A fountain has a ring of light. */
export class PetFountainActionTranslator extends LightActionTranslator {
  get fountainMode(): PetFountainModes {
    return this.device.data.petFountain?.mode ?? PetFountainModes.NORMAL;
  }

  async toggleMode(): Promise<void> {
    // A missing petFountain record reads as NORMAL, so the toggle then sets SMART; from a mode
    // other than NORMAL it goes back to NORMAL.
    const isNormal = this.fountainMode === PetFountainModes.NORMAL;
    await this.changeAtOnce("mode_setting_id", isNormal ? PetFountainModes.SMART : PetFountainModes.NORMAL);
  }
}
