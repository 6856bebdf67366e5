/*
 * Keeps the customer's device groups and hands a group's setting change on to its members one by
 * one, through the same changeSetting as for a single device. A group gets at most one timer here,
 * which lives in two places: in group.timers for the app to see, and in the cloud's schedule under
 * the group's id. Both have to change together. Groups name their members by
 * vornixDevice_ObjectId, and changes to a group's name, members or timers are passed to
 * groupChanged.
 */
import type { GroupRecord } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { groupChanged, membersOf } from "../devices/groups";
import { isReachable } from "../devices/settings";
import { groupTypesDocument } from "../household/groupTypes";
import { newId } from "../ids";
import { notFound, RequestError, refuse } from "../refusal";
import { parseJson } from "../wire";
import { changeSetting } from "./devices";
import type { Answers } from "./types";

type Names =
  | "listDeviceGroups"
  | "getDeviceGroupModelsByBrandAndVersion"
  | "createDeviceGroup"
  | "removeDeviceGroup"
  | "updateDeviceGroup"
  | "updateDeviceGroupSetting"
  | "createDeviceGroupTimer"
  | "cancelDeviceGroupTimer";

export const groupOperations = (cloud: DemoCloud): Answers<Names> => {
  const find = (id: string) => cloud.customer.groups.find(({ _id }) => _id === id) ?? notFound("group");

  // The number of devices is checked first, so a single unknown device is refused for the number.
  // Each id must belong to one of the customer's own devices.
  function checkMembers(objectIds: readonly string[]): void {
    const known = new Set(cloud.customer.devices.map(({ vornixDevice_ObjectId }) => vornixDevice_ObjectId));
    if (objectIds.length < 2) refuse("A group needs two devices");
    if (!objectIds.every((objectId) => known.has(objectId))) notFound("device");
  }

  function stopTimer(group: GroupRecord): void {
    // Emptying the list alone would not be enough: the scheduled command would still be carried
    // out when due.
    cloud.unschedule(({ groupId }) => groupId === group._id);
    group.timers = [];
    groupChanged(cloud, cloud.customer, group, "timers");
  }

  return {
    listDeviceGroups: () => cloud.customer.groups,
    getDeviceGroupModelsByBrandAndVersion: () => ({ docs: [groupTypesDocument] }),

    createDeviceGroup({ devices, name, type }) {
      if (!name?.trim()) refuse("A group needs a name");
      checkMembers(devices);
      const { accountId, groups } = cloud.customer;
      const created = { _id: newId(), name, type, accountId, devices, timers: [] };
      groups.push(created);
      cloud.save();
      return { _id: created._id };
    },

    removeDeviceGroup(_accountId, groupId) {
      const removed = find(groupId);
      cloud.customer.groups = cloud.customer.groups.filter((group) => group !== removed);
      // A timer must not outlive its group.
      cloud.unschedule((due) => due.groupId === groupId);
      return {};
    },

    updateDeviceGroup({ name, devices }, _accountId, groupId) {
      const group = find(groupId);
      // A field that is undefined stays as it is; only those sent are checked and reported.
      if (name !== undefined) {
        if (!name.trim()) refuse("A group needs a name");
        group.name = name;
        groupChanged(cloud, cloud.customer, group, "name");
      }
      if (devices !== undefined) {
        checkMembers(devices);
        group.devices = devices;
        groupChanged(cloud, cloud.customer, group, "devices");
      }
      return {};
    },

    // The answer names only the reachable members that refused. Those left out as unreachable are
    // not reported as failed.
    updateDeviceGroupSetting({ settingId, value }, _accountId, groupId) {
      const wanted = parseJson(value);
      const group = find(groupId);
      // Nobody awaits an answer from those that are known to be away or busy.
      const reached = membersOf(cloud.customer, group).filter(isReachable);
      // The filter does the actual work: it tries the change on each reachable member and keeps
      // those that refused.
      const refusing = reached.filter((device) => {
        try {
          changeSetting(cloud, cloud.customer, device, settingId, wanted);
          return false;
        } catch (error) {
          // Only a refusal counts as a failed device; any other error ends the whole request.
          if (error instanceof RequestError) return true;
          throw error;
        }
      });
      // Whoever switches a group by hand has decided, unless nothing came of it.
      const isOverruled = group.timers.some(({ command }) => command?.name === settingId);
      // Stops the timer if at least one member took the change. With three reached and one
      // refusing, 1 < 3 stops it; with all three refusing, or nobody reached (0 < 0), it runs on.
      if (isOverruled && refusing.length < reached.length) stopTimer(group);
      return { failedDeviceIds: refusing.map(({ vornixDevice_ObjectId }) => vornixDevice_ObjectId) };
    },

    // Only the first timer of the request is used.
    createDeviceGroupTimer({ timers: [timer] }, groupId) {
      const group = find(groupId);
      const start = Date.parse(timer?.createTime ?? "");
      // A missing or unreadable start parses to NaN. Written as !(duration > 0), the test also
      // catches a duration that is NaN.
      if (!timer || !(timer.duration > 0) || Number.isNaN(start))
        return refuse("A timer needs a start and at least one minute");
      // The new timer takes the place of an earlier one, whose end must not fall due any more.
      cloud.unschedule((due) => due.groupId === groupId);
      // The duration comes in minutes, the group keeps seconds and the schedule needs
      // milliseconds: 5 becomes 300 in the group and 300,000 in the schedule.
      const { createTime, duration, command, timerId } = timer;
      group.timers = [
        {
          id: timerId,
          createdAt: createTime,
          duration: duration * 60,
          command: { name: command.name, value: String(command.value) },
        },
      ];
      groupChanged(cloud, cloud.customer, group, "timers");
      // The end counts from the timer's createTime, not from the arrival of the request. The
      // command goes in as sent, while the group's copy holds its value as text.
      cloud.schedule({
        at: start + duration * 60_000,
        accountId: cloud.customer.accountId,
        groupId,
        changes: [command],
        timerId,
      });
      return { id: timerId };
    },

    cancelDeviceGroupTimer(commandName, groupId) {
      const group = find(groupId);
      // Looked up before stopTimer empties the list, as the answer needs its id.
      const timer = group.timers.find(({ command }) => command?.name === commandName) ?? notFound("timer");
      stopTimer(group);
      return { id: timer.id };
    },
  };
};
