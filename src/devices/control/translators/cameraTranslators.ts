/*
 * Carries out what is tapped on a camera's page by acting on its device. Privacy mode and motion
 * tracking are written as settings through the inherited changeAtOnce, while photos, talk,
 * recording, panning and the siren go straight to methods of the device. The subclasses add a
 * second translator over the same device, so that both halves of such a page work on one state.
 */
import type { PTZDirection } from "../../enums";
import { DeepTileActionTranslator } from "./DeepTileActionTranslator";
import { LightActionTranslator } from "./lightTranslators";
import { DispenseActionTranslator, MusicActionTranslator } from "./petAndMusicTranslators";

/** On a camera's page, "active" is its privacy mode. */
export class CameraActionTranslator extends DeepTileActionTranslator {
  override get active(): boolean {
    // Without a toggle_setting_id the camera counts as not active, and nothing is read.
    return this.config.toggle_setting_id !== undefined && Boolean(this.read("toggle_setting_id"));
  }

  override async setActive(on: boolean): Promise<void> {
    await this.changeAtOnce("toggle_setting_id", on);
  }

  /** Whether the camera turns after what moves. */
  get tracking(): boolean {
    return Boolean(this.device.data.motion?.motionTrackingOn);
  }

  async toggleAutoTracking(on: boolean): Promise<void> {
    await this.changeAtOnce("motion_detection_setting_id", on);
  }

  async capture(): Promise<void> {
    await this.device.takePhoto();
  }

  async talk(on: boolean): Promise<void> {
    await this.device.setTwoWayTalk(on);
  }

  async record(): Promise<void> {
    // The state is checked before the call, so a second start rejects and leaves the running
    // recording alone. stopRecording has the opposite guard.
    if (this.device.isRecording) throw new Error("The device is currently recording");
    await this.device.startRecording();
  }

  async stopRecording(): Promise<void> {
    if (!this.device.isRecording) throw new Error("The device is not currently recording");
    await this.device.stopRecording();
  }

  async setMute(muted: boolean): Promise<void> {
    await this.device.setMute(muted);
  }

  async panTilt(direction: PTZDirection): Promise<void> {
    await this.device.ptzControl(direction);
  }

  async panTiltTap(target: unknown): Promise<void> {
    await this.device.ptzTapMove(target);
  }

  get isSirenActive(): boolean {
    return this.device.isSirenActive;
  }

  async toggleSiren(): Promise<void> {
    await (this.isSirenActive ? this.device.stopSiren() : this.device.playSiren());
  }
}

export class PetCameraActionTranslator extends CameraActionTranslator {
  /**
   * Field initializers run after the base constructor, so this.device can be used here.
   */
  readonly dispense = new DispenseActionTranslator(this.device);
}

export class BabyMonitorActionTranslator extends CameraActionTranslator {
  readonly music = new MusicActionTranslator(this.device);
}

export class FloodLightCameraActionTranslator extends CameraActionTranslator {
  readonly light = new LightActionTranslator(this.device);
}
