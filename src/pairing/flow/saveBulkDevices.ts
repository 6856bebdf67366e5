import { isCancelledError } from "@/common/deferred";
import { DateTimeUtils } from "@/core/dateTime";
import { VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { chosenCommandsOf, type MotionCommand } from "./motionDefaults";
import { putInHome } from "./newTiles";
import { switchOn } from "./saveName";

const log = new VornixLogger({ name: "BulkNameDevices" });

const DAY_END_MS = 86_399_999;

/** What a device does when it notices motion, at any time. */
function motionRule(deviceId: string, commands: readonly MotionCommand[]) {
  const days = DateTimeUtils.days.map(({ dayShort }) => dayShort);
  return {
    device_id: deviceId,
    event_type: "motion",
    actions: [{ device_id: deviceId, commands: [...commands] }],
    timeFrames: [
      {
        type: "anytime",
        // The week begins on Monday here.
        days: [...days.slice(1), ...days.slice(0, 1)],
        start_offset_ms: 0,
        end_offset_ms: DAY_END_MS,
      },
    ],
    smart_detection_types: [],
    settings: [],
    version: 3,
  };
}

/**
 * Gives the devices of a bulk run their names, their place and, where they notice motion, a rule for it, then switches
 * lights and plugs on. One device that is refused something keeps none of the others from it; the answer is false then.
 * `ruled` remembers which devices have their rule, so that trying again makes no second one. Rejects when the list of
 * devices can't be had.
 */
export async function saveBulkDevices(
  stores: RootStore,
  locationId: string | undefined,
  ruled: Set<string>,
): Promise<boolean> {
  const { devicesStore, pairingStore, rulesStore } = stores;
  const session = pairingStore.bulkSession;
  let isComplete = true;
  const tryTo = async (complaint: string, work: () => Promise<unknown>) => {
    try {
      await work();
    } catch (error) {
      if (isCancelledError(error)) throw error;
      log.warn(complaint, error);
      isComplete = false;
    }
  };
  const entries = session.successfulDevices.flatMap(({ vornixDeviceId: id, deviceName = "" }) =>
    id ? [{ id, name: deviceName.trim(), device: devicesStore.getDevice(id) }] : [],
  );
  for (const { id, name, device } of entries)
    if (device && name)
      await tryTo(`Failed to rename device ${id}:`, () => device.updateSetting("name", name));

  if (locationId) {
    session.setLocationId(locationId);
    for (const { id } of entries)
      await tryTo(`Failed to assign location for ${id}:`, () => putInHome(stores, id, locationId));
  }

  for (const { id, device } of entries) {
    const commands = device ? chosenCommandsOf(device, session) : [];
    if (commands.length === 0 || ruled.has(id)) continue;
    await tryTo(`Failed to create motion rule for ${id}:`, async () => {
      await rulesStore.createRule(motionRule(id, commands));
      ruled.add(id);
    });
  }

  for (const { device } of entries) if (device) switchOn(device);
  await devicesStore.fetchDeviceList();
  return isComplete;
}
