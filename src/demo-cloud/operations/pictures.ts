/*
 * Finds the device whose id occurs in the given path or address and answers with something to show
 * for it. Without a device or a view the answer is empty. If the path describes a recording, its
 * time, kind and content choose the result.
 */
import { newestPictureTime } from "../activity/history";
import { readMediaPath } from "../activity/mediaPath";
import type { DemoCloud } from "../cloud";
import { pictureOfView, recordingOf } from "../household/pictures";
import { viewOf } from "../household/views";
import type { Answers } from "./types";

export const pictureOperations = (cloud: DemoCloud): Answers<"getPresignedS3Url"> => ({
  /** Cameras have a picture, and recordings of what they saw; for everything else there is no address. */
  getPresignedS3Url(pathOrAddress) {
    const device = cloud.customer.devices.find(({ vornixDeviceId }) =>
      pathOrAddress.includes(vornixDeviceId),
    );
    const view = device && viewOf(device);
    if (!view) return "";
    const recording = readMediaPath(pathOrAddress);
    // A path that describes no recording gets the camera's view at its newest picture time.
    if (!recording) return pictureOfView(view, newestPictureTime(cloud.customer, device));
    const { time, sees, kind } = recording;
    return recordingOf({ view, time, name: device.name, sees }, kind);
  },
});
