import type { GroupRecord } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import type { CustomerState, DeviceRecord, Json } from "../state";

export const membersOf = ({ devices }: CustomerState, group: GroupRecord): DeviceRecord[] =>
  devices.filter(({ vornixDevice_ObjectId }) => group.devices.includes(vornixDevice_ObjectId));

/** Tells everybody the new value of one field of a group's record. */
export function groupChanged(
  cloud: DemoCloud,
  customer: CustomerState,
  group: GroupRecord,
  field: "name" | "devices" | "timers",
): void {
  const value: Json = JSON.parse(JSON.stringify(group[field]));
  cloud.announce(
    {
      event_type: "device_group_change",
      // Listeners pass over events without a device.
      device_id: membersOf(customer, group)[0]?.vornixDeviceId,
      device_group_id: group._id,
      new_value: [{ [field]: value }],
    },
    customer,
  );
}
