import { newId } from "../ids";
import type { DeviceRecord, Json } from "../state";
import { type Changes, newDevice } from "./devices";

const wiredId = ({ deviceId }: Pick<DeviceRecord, "deviceId">, channel: number) => `${deviceId}-${channel}`;

/** A camera that is wired to a recorder reports under its id. The cloud's own id names the channel too. */
export const onChannel = (
  recorder: Pick<DeviceRecord, "deviceId">,
  channel: number,
  camerasId: string,
): Changes => ({ deviceId: wiredId(recorder, channel), vornixDeviceId: `${camerasId}.${channel}` });

/** Only recorders have channels. */
const channelsOf = ({ channelCount }: DeviceRecord): number[] =>
  Array.from({ length: Number(channelCount ?? 0) }, (_, index) => index + 1);

/** The cameras that a new recorder comes with. */
export function newCameras(recorder: DeviceRecord): DeviceRecord[] {
  const camerasId = newId();
  return channelsOf(recorder).map((channel) =>
    newDevice("HR-CH-1", `Camera ${channel}`, onChannel(recorder, channel, camerasId)),
  );
}

const findCameras = (recorder: DeviceRecord, devices: readonly DeviceRecord[]) =>
  channelsOf(recorder).map((channel) =>
    devices.find(({ deviceId }) => deviceId === wiredId(recorder, channel)),
  );

/** The device, and the cameras that are wired to it: they go where it goes. */
export const withCameras = (device: DeviceRecord, devices: readonly DeviceRecord[]): DeviceRecord[] => [
  device,
  ...findCameras(device, devices).filter((camera) => camera !== undefined),
];

/** A recorder also tells what is on its channels. */
export function withChannels(device: DeviceRecord, devices: readonly DeviceRecord[]): DeviceRecord {
  const { channelCount } = device;
  if (channelCount === undefined) return device;
  const channels = findCameras(device, devices).map(
    (camera): Json =>
      camera ? { id: camera.deviceId, state: camera.status === "ATTACHED" ? "active" : "inactive" } : {},
  );
  return { ...device, dvr: { channelCount, channels } };
}
