import { layOver } from "@/common/layOver";
import type { PendingScene, PendingSceneAction } from "../models/pendingScene";

/** Half of one choice for a lamp and half of another would be a light that nobody wants. */
const UNITS = ["states"];

const byDevice = ({ actions, ...rest }: PendingScene) => {
  const devices = new Map<string | undefined, PendingSceneAction[]>();
  for (const action of actions)
    devices.set(action.device_id, [...(devices.get(action.device_id) ?? []), action]);
  return { ...rest, devices: [...devices].map(([device_id, states]) => ({ device_id, states })) };
};

/** The newest scene with only what its user has changed between `before`, as he found it, and `after`. */
export function withOwnSceneChange(
  newest: PendingScene,
  before: PendingScene,
  after: PendingScene,
): PendingScene {
  const { devices, ...rest } = layOver(byDevice(newest), byDevice(before), byDevice(after), { units: UNITS });
  return { ...rest, actions: devices.flatMap(({ states }) => states) };
}
