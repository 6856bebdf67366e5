/*
 * Feeds pets and plays lullabies by writing settings of the device. A dispenser takes cups and
 * stores quarters, and the feeder adds a start command, a state and meal times to it. Where two
 * settings belong together, both entries are checked before the first write, and the second write
 * waits for the first, so a failure of the first keeps the second back.
 */
import { type Lullabies, PetFeederState } from "../../enums";
import { DeepTileActionTranslator } from "./DeepTileActionTranslator";

/** 1.5 cups are 6 quarters. */
export function quantityToQuarterUnits(cups: number): number {
  const whole = Math.floor(cups);
  // 2.75 gives a whole of 2 and a part of 0.75, so the result is 8 + 3 = 11. Quarters are exact in
  // binary, so comparing the part with === is enough for them.
  const part = cups - whole;
  // Anything else than a quarter step is the device's to judge.
  return whole * 4 + ([0.25, 0.5, 0.75].includes(part) ? part * 4 : part);
}

export class DispenseActionTranslator extends DeepTileActionTranslator {
  /** In quarters of a cup. */
  get dispenseQuantity(): number {
    return Number(this.read("level_setting_id") ?? 0);
  }

  /** A device that dispenses as soon as it has a quantity clears it when it is done. */
  get isDispensing(): boolean {
    return this.dispenseQuantity > 0;
  }

  async updateDispenseQuantity(cups: number): Promise<void> {
    await this.changeAtOnce("level_setting_id", quantityToQuarterUnits(cups));
  }
}

export class PetFeederActionTranslator extends DispenseActionTranslator {
  get dispenseState(): PetFeederState | undefined {
    const state = this.read("dispense_setting_id");
    // A value that the enum lacks becomes undefined, which startDispensing does not take for
    // feeding.
    return Object.values(PetFeederState).find((known) => known === state);
  }

  async startDispensing(): Promise<void> {
    this.settingId("toggle_setting_id");
    // Guards against a second portion while the first is still being given.
    if (this.dispenseState === PetFeederState.FEEDING) throw new Error("The device is feeding");
    await this.changeAtOnce("toggle_setting_id", 1);
  }

  async updateMealTime(time: unknown, days: unknown): Promise<void> {
    this.requireSettings(
      "No dispense_time_setting_id or dispense_days_setting_id defined",
      "dispense_time_setting_id",
      "dispense_days_setting_id",
    );
    await this.changeAtOnce("dispense_days_setting_id", days);
    await this.changeAtOnce("dispense_time_setting_id", time);
  }
}

export class MusicActionTranslator extends DeepTileActionTranslator {
  get isMusicPlaying(): boolean {
    return Boolean(this.read("toggle_music_setting_id"));
  }

  async playMusic(lullaby: Lullabies): Promise<void> {
    this.requireSettings("No settingIds defined", "toggle_music_setting_id", "music_selection_setting_id");
    // The player is switched on before the lullaby is chosen.
    await this.changeAtOnce("toggle_music_setting_id", true);
    await this.changeAtOnce("music_selection_setting_id", lullaby);
  }

  async stopMusic(): Promise<void> {
    await this.changeAtOnce("toggle_music_setting_id", false);
  }
}
