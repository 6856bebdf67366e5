import AsyncStorage from "@react-native-async-storage/async-storage";
import { observeMinutes } from "@/common/minuteClock";
import { isSessionEnded } from "@/common/session";
import { DateTimeUtils } from "@/core/dateTime";
import { askUntilAnswered } from "@/core/keepAsking";
import { readTimeTaken } from "@/core/pictureTimes";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { DeviceCamera } from "./DeviceCamera";
import { LiveRecord } from "./liveRecord";
import { hasVideoBridge, videoBridge } from "./videoBridge";

interface Picture {
  thumbnailUrl?: string;
  /** The cloud has said whether there is one. */
  isSettled?: boolean;
  /** In the words of whoever keeps the picture. */
  thumbnailTaken?: string;
}

interface ThumbnailSource {
  /** The storage path of the picture of a device's newest activity. */
  latestThumbnailForDevice(deviceId: string): string | null | undefined;
}

/** The picture that stands for a camera: the one that it took last, or one of the user's choice. */
export class DevicePicture extends DeviceCamera {
  private readonly picture = new LiveRecord<Picture>({});
  private endPictureSearch: (() => void) | undefined;

  override dispose(): void {
    super.dispose();
    this.endPictureSearch?.();
  }

  get thumbnailUrl(): string | undefined {
    return this.picture.fields.thumbnailUrl;
  }

  /** Nobody knows yet whether there is one. */
  get isThumbnailAwaited(): boolean {
    const { thumbnailUrl, isSettled } = this.picture.fields;
    return !thumbnailUrl && !isSettled;
  }

  get thumbnailAgeStr(): string | undefined {
    const { thumbnailTaken } = this.picture.fields;
    if (thumbnailTaken === undefined) return undefined;
    observeMinutes();
    return DateTimeUtils.getRelativeTimeString(thumbnailTaken);
  }

  setThumbnailUrl(url: string | null | undefined): void {
    if (url) this.picture.assign({ thumbnailUrl: url });
  }

  /** Where the storage path of a picture is kept that the user chose for the device. */
  static thumbnailOverrideKey(deviceId: string): string {
    return `thumbnail_override_${deviceId}`;
  }

  /** Never fails: without a new picture the old one stays, and a first one is asked for until it is there. */
  async updateThumbnailUrl(fallbackPath?: string): Promise<void> {
    if (this.isGone) return;
    this.endPictureSearch?.();
    const fetchPicture = () => this.fetchThumbnailUrl(this.data.deviceInfo.thumbnail || fallbackPath);
    try {
      await fetchPicture();
    } catch (error) {
      this.logError("Failed to update thumbnail url: ", error);
      if (this.thumbnailUrl || isSessionEnded(error)) return;
      this.endPictureSearch?.();
      this.endPictureSearch = askUntilAnswered(fetchPicture);
    }
  }

  private async fetchThumbnailUrl(path: string | undefined): Promise<void> {
    const url = path && (await VornixSdk.getPresignedS3Url(path));
    this.picture.assign({ isSettled: true });
    if (url) this.showThumbnail(url);
    else this.log(`Warn: No thumbnail found for device '${this.id}'`);
  }

  /** The age of the picture before it would be wrong for this one. */
  private showThumbnail(url: string): void {
    this.setThumbnailUrl(url);
    void this.getThumbnailAgeStr();
  }

  /** The camera may have taken a picture since its newest activity. */
  private async isOlderThumbnail(url: string): Promise<boolean> {
    const { thumbnailTaken } = this.picture.fields;
    const taken = thumbnailTaken && (await readTimeTaken(url).catch(() => undefined));
    return Boolean(taken) && Date.parse(taken ?? "") < Date.parse(thumbnailTaken ?? "");
  }

  /** Refreshes `thumbnailAgeStr`; never fails. */
  async getThumbnailAgeStr(): Promise<void> {
    const url = this.thumbnailUrl;
    if (!url) return;
    try {
      const taken = (await readTimeTaken(url)) ?? "";
      if (url === this.thumbnailUrl) this.picture.assign({ thumbnailTaken: taken });
    } catch (error) {
      this.logError("Failed to get thumbnail age string", error);
    }
  }

  /** Shows a picture of the user's choice from now on. */
  async setCustomThumbnail(path: string): Promise<void> {
    await AsyncStorage.setItem(DevicePicture.thumbnailOverrideKey(this.id), path);
    this.write("deviceInfo.thumbnail", path);
    await this.updateThumbnailUrl();
  }

  /** Every refresh of the record brings the cloud's own picture back. */
  async restoreCustomThumbnailIfNeeded(): Promise<void> {
    try {
      const path = await AsyncStorage.getItem(DevicePicture.thumbnailOverrideKey(this.id));
      if (path) this.write("deviceInfo.thumbnail", path);
    } catch (error) {
      this.logError("Failed to restore custom thumbnail override: ", error);
    }
  }

  /** Gives a camera a fresh picture when its live view closes, unless the user chose one. */
  async captureAndRefreshThumbnail(activityStore: ThumbnailSource): Promise<void> {
    try {
      if (await AsyncStorage.getItem(DevicePicture.thumbnailOverrideKey(this.id))) return;
    } catch (error) {
      this.logError("Failed to read thumbnail override key:", error);
    }
    try {
      const path = activityStore.latestThumbnailForDevice(this.id);
      const url = path && (await VornixSdk.getPresignedS3Url(path));
      if (url) {
        if (!(await this.isOlderThumbnail(url))) this.showThumbnail(url);
        return;
      }
    } catch (error) {
      if (isSessionEnded(error)) return;
      this.logError("Failed to sign activity thumbnail; falling through:", error);
    }
    if (!hasVideoBridge()) return;
    this.request(
      async () => videoBridge().takeSnapshot(this.id, "auto-snapshot"),
      "Auto-snapshot failed:",
    ).catch(() => undefined);
  }
}
