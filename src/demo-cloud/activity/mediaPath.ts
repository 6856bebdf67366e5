import type { DeviceRecord } from "../state";

interface Recording {
  time: Date;
  /** Who or what is in it. */
  sees?: string;
  kind: "jpg" | "mp4";
}

/** Where a picture or clip lies in the cloud's storage. Its name has all that is needed to make it. */
export const mediaPath = (
  { vornixDeviceId }: Pick<DeviceRecord, "vornixDeviceId">,
  time: number,
  kind: Recording["kind"],
  sees?: string,
): string =>
  `halvo-recordings/${vornixDeviceId}/${[Math.floor(time / 1000), ...(sees ? [sees] : [])].join("-")}.${kind}`;

export function readMediaPath(path: string): Recording | undefined {
  const [, seconds, sees, kind] = /\/(\d+)(?:-(\w+))?\.(jpg|mp4)$/.exec(path) ?? [];
  if (kind !== "jpg" && kind !== "mp4") return undefined;
  return { time: new Date(Number(seconds) * 1000), sees, kind };
}
