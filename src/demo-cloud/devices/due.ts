/*
 * Applies a planned change once it is due, either to the reachable members of a group or to one
 * device. Each item goes through acceptValue and then applyChange, so it is announced and has the
 * consequences of any other change.
 */
import type { DemoCloud } from "../cloud";
import type { CustomerState, DeviceRecord, DueChange, SettingChange } from "../state";
import { groupChanged, membersOf } from "./groups";
import { applyChange, isReachable, readSetting } from "./settings";
import { endTimer } from "./timers";
import { acceptValue } from "./values";

function change(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  { name, value }: SettingChange,
): void {
  const accepted = acceptValue(name, value, readSetting(device, name));
  if (accepted !== undefined) applyChange(cloud, customer, device, name, accepted);
}

/** Has happen what was planned, unless its device or group is gone by now. */
export function carryOut(
  cloud: DemoCloud,
  { accountId, deviceId, groupId, changes, timerId }: DueChange,
): void {
  const customer = cloud.state.customers.find((candidate) => candidate.accountId === accountId);
  if (!customer) return;
  const group = customer.groups.find(({ _id }) => _id === groupId);
  if (group) {
    // The whole list is emptied before a member is looked at, so it goes even when no member is
    // reachable.
    group.timers = [];
    groupChanged(cloud, customer, group, "timers");
    for (const device of membersOf(customer, group))
      if (isReachable(device)) for (const item of changes) change(cloud, customer, device, item);
    return;
  }
  const device = customer.devices.find(({ vornixDeviceId }) => vornixDeviceId === deviceId);
  if (!device) return;
  if (timerId !== undefined) {
    endTimer(cloud, customer, device, timerId);
    // The countdown has left the list by now even if the device is offline. Follow-ups without a
    // timerId, such as a siren going quiet, skip this test.
    if (!isReachable(device)) return;
  }
  for (const item of changes) change(cloud, customer, device, item);
}
