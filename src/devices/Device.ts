import { compareStructural, reaction } from "mobx";
import { LocalStorage } from "@/common/localStorage";
import { checkPermission, MICROPHONE_PERMISSION } from "@/platform/permissions";
import { restoreLight } from "./control/restoreLight";
import { DevicePicture } from "./DevicePicture";
import { LightWorkMode } from "./enums";
import { LiveRecord } from "./liveRecord";
import { type MusicSync, videoBridge } from "./videoBridge";

interface Music {
  musicSync: MusicSync | null;
  decibelsValue: number;
}

/** Where a phone remembers that a light follows its music. */
const musicKey = (deviceId: string) => `${deviceId}_music`;

/**
 * A device of the household as it is right now. Whatever changes it, the user, the cloud or somebody else in the
 * house, shows wherever it is read.
 *
 * It is made in layers, each in the file of its name: the record (`DeviceState`), what the product can do
 * (`DeviceFeatures`), settings, countdowns (`DeviceTimers`), commands (`DeviceActions`), the camera and its picture. Here
 * it follows the phone's music.
 */
export class Device extends DevicePicture {
  private readonly music = new LiveRecord<Music>({ musicSync: null, decibelsValue: 0 });
  private endMusicWatch: (() => void) | undefined;

  override dispose(): void {
    super.dispose();
    this.stopSyncToMusic();
  }

  get isSyncToMusicActive(): boolean {
    return this.music.fields.musicSync !== null;
  }

  /** Throws at once when the light follows music already, or can't. */
  startSyncToMusic(): Promise<void> {
    if (this.isSyncToMusicActive) throw new Error("Sync to music is already active");
    const musicSync = videoBridge().createMusicSync(this);
    this.music.assign({ musicSync });
    this.endMusicWatch = this.watchMusic();
    // The user may have stopped it, and begun anew, before it was through.
    const isCurrent = () => this.music.fields.musicSync === musicSync;
    return musicSync.start().then(
      async () => {
        if (isCurrent()) await LocalStorage.set(musicKey(this.id), true);
      },
      (error) => {
        if (isCurrent()) this.stopSyncToMusic();
        throw error;
      },
    );
  }

  /**
   * The music ends when the light goes off, which then looks as before, or gets another mode. It starts while the light
   * is still in its old one.
   */
  private watchMusic(): () => void {
    let hasArrived = false;
    return reaction(
      () => ({ isOn: Boolean(this.data.light.stateOn), isInMode: this.lightMode === LightWorkMode.MUSIC }),
      ({ isOn, isInMode }, before) => {
        const goesOff = before?.isOn === true && !isOn;
        if (goesOff || (hasArrived && !isInMode)) this.stopSyncToMusic();
        if (goesOff)
          restoreLight(this).catch((error) => this.logError("Failed to restore the light:", error));
        hasArrived ||= isInMode;
      },
      { equals: compareStructural, fireImmediately: true },
    );
  }

  /** The light stays in its music mode. */
  stopSyncToMusic(): void {
    const { musicSync } = this.music.fields;
    if (!musicSync) return;
    this.music.assign({ musicSync: null });
    this.endMusicWatch?.();
    musicSync.stop();
    LocalStorage.remove(musicKey(this.id)).catch((error) =>
      this.logError("Failed to forget the music:", error),
    );
  }

  /**
   * After a start of the app: goes on with the music that this phone was playing to the light, if the phone may still
   * listen. Not `isWanted` when the light does something else by now; what another phone starts later is not ours.
   */
  async resumeSyncToMusic(isWanted: boolean): Promise<void> {
    const key = musicKey(this.id);
    if (this.isSyncToMusicActive || !(await LocalStorage.get(key))) return;
    if (!isWanted) await LocalStorage.remove(key);
    else if ((await checkPermission(MICROPHONE_PERMISSION)) === "granted" && !this.isGone)
      await this.startSyncToMusic();
  }

  /** How loud the music is that the light follows. */
  get decibelsValue(): number {
    return this.music.fields.decibelsValue;
  }

  setDecibelsValue(value: number): void {
    this.music.assign({ decibelsValue: value });
  }
}

export default Device;
