/*
 * Keeps the household's device groups in two forms: plain records in `groupList`, as the cloud
 * lists them, and live `Group` objects in `live`, built from those records once their devices are
 * known. A fetched list replaces the records, then `auditGroups` drops live groups that no longer
 * fit, and `showRecord` makes or updates the others. Creating, changing or removing a group goes
 * through `showRecord` or `auditGroups` too, and calls `fetches.noteChange` first. A group being
 * removed is hidden at once, and its id stays in `removingGroupIds` so that no list brings it back
 * meanwhile.
 */
import { flow, toGenerator, types } from "mobx-state-tree";
import { byText } from "@/common/byText";
import { isSessionEnded } from "@/common/session";
import { readRows } from "@/core/cloudRecords";
import { Fetches } from "@/core/fetches";
import { askUntilAnswered } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import { isRefusal } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import type { Device } from "../Device";
import { Group } from "../Group";
import { clearGroupTimers, getGroupTimerForDevice, setGroupTimerForDevice } from "../groupTimerRegistry";
import { GroupModel, GroupModelModel, type GroupRecord, type GroupTypeDocument } from "../models/groups";
import { LiveList } from "./liveList";

const getAuthenticationStore = sibling("authenticationStore");
const getConfigStore = sibling("configStore");
const getDevicesStore = sibling("devicesStore");

const log = new VornixLogger({ name: "GroupsStoreModel" });

/**
 * These two names are the keys under which `fetches` tracks its work; `begin`, `request` and
 * `isRunning` must be given the same one, or `attempting` and `attemptingModels` would miss a
 * running fetch.
 */
const GROUP_LIST = "groups";
const GROUP_MODELS = "group models";
const GROUP_MODELS_VERSION = "1.0.0";

/**
 * Only the two lists belong to the snapshot; the volatile part, live groups included, starts anew
 * with each store. The lists are frozen, so every change puts a new array in place instead of
 * altering the old one.
 */
export const GroupsStoreModel = types
  .model("GroupsStore", {
    groupList: types.frozen<readonly GroupRecord[]>([]),
    groupModelList: types.frozen<readonly GroupTypeDocument[]>([]),
  })
  .volatile(() => ({
    live: new LiveList<Group>(),
    fetches: new Fetches(log),
    hasLoadedModels: false,
    groupListFetches: 0,
    groupId: "",
    displayTimer: false,
    removingGroupIds: [] as readonly string[],
    /** Each ends what is still tried for a group that nobody can reach. */
    dissolutions: new Set<() => void>(),
    failedRemoval: null as string | null,
  }))
  .views((self) => ({
    get groups(): readonly Group[] {
      return self.live.items;
    },
    get attempting(): boolean {
      return self.fetches.isRunning(GROUP_LIST);
    },
    get attemptingModels(): boolean {
      return self.fetches.isRunning(GROUP_MODELS);
    },
    getGroup(groupId: string): Group | undefined {
      return self.live.get(groupId);
    },
    getGroupById(groupId: string): Group | undefined {
      return self.live.get(groupId);
    },
    // Gives undefined for as long as the models haven't arrived; `fetchGroupModels` hands them to
    // the live groups afterwards.
    getModelForGroupData({ type }: Pick<GroupRecord, "type">): GroupTypeDocument | undefined {
      return self.groupModelList.find((model) => model.type === type);
    },
    /** The live devices behind the members' object ids; ids that the household no longer has give none. */
    findMembers(objectIds: readonly string[]): Device[] {
      return getDevicesStore(self)
        .getDevicesByVornixDeviceObjectIds(objectIds)
        .filter((device) => device !== undefined);
    },
  }))
  .views((self) => ({
    /** The groups that would have but one member left without the device. */
    getGroupsEndingWith({ vornixDeviceByObjectId: id }: Device): readonly GroupRecord[] {
      // Counts the members that are found, not the ids listed: a record of three ids, one of them
      // unknown to the household, has two members, so it ends when either goes. With three found
      // members, 3 <= 2 fails and the group goes on.
      return self.groupList.filter(
        ({ devices }) => devices.includes(id) && self.findMembers(devices).length <= 2,
      );
    },
  }))
  .actions((self) => {
    /** Drops the groups that lost their record or one of their members. */
    function auditGroups(): void {
      log.debug("Auditing groups...");
      const listed = new Set(self.groupList.map((record) => record._id));
      const objectIds = new Set(getDevicesStore(self).devices.map((device) => device.vornixDeviceByObjectId));
      // One lost member is enough to drop a group. Ids that were never found don't count here,
      // because `showRecord` gives a group only the members it found; `storeGroupList` then builds
      // a group anew if two members or more remain.
      const stays = (group: Group) =>
        listed.has(group.id) && group.deviceIds.every((id) => objectIds.has(id));
      log.debug("Groups audit completed. Removed: ", keepGroups(stays));
    }

    /** Tells how many went. */
    function keepGroups(stays: (group: Group) => boolean): number {
      // `stays` is asked here and once more in `live.keep`, so it has to give the same answer both
      // times. The countdowns are ended first, since `keep` disposes of the groups it drops.
      for (const group of self.live.items) if (!stays(group)) endCountdown(group, group.devices);
      return self.live.keep(stays);
    }

    /** For devices that leave the group; another group of theirs may show its countdown on them instead. */
    function endCountdown(group: Group, leaving: readonly Device[]): void {
      for (const device of leaving) {
        // The registry holds one countdown for a device. If it belongs to another group, it must
        // go on although the device leaves this one.
        if (getGroupTimerForDevice(device.id)?.groupId !== group.id) continue;
        device.clearTimerLocal();
        setGroupTimerForDevice(device.id);
        for (const other of self.live.items)
          if (other.devices.includes(device) && other.timers[0]?.duration)
            other.createAllDevicesLocalTimers();
      }
    }

    // Devices that leave are worked out against the old members, so this has to happen before
    // `updateDevicesData` replaces them.
    function changeMembers(group: Group, members: readonly Device[]): void {
      endCountdown(
        group,
        group.devices.filter((device) => !members.includes(device)),
      );
      group.updateDevicesData(members);
      // Comes after the new members are in place, so that a device that has just joined is covered
      // by a countdown that already runs.
      if (group.timers.length > 0) group.createAllDevicesLocalTimers();
    }

    // Brings the live group in line with its record, with three outcomes: dropped with fewer than
    // two members found, made if it isn't live yet, otherwise updated in place so that whoever
    // holds the `Group` keeps the same object.
    function showRecord(record: GroupRecord): void {
      const members = self.findMembers(record.devices);
      const known = self.getGroup(record._id);
      if (members.length < 2) {
        // Without a live group `known` is undefined, which equals no group, so nothing is dropped.
        keepGroups((group) => group !== known);
        return;
      }
      // The group gets the found ids only, while the record in `groupList` keeps them all;
      // `showWaitingGroups` relies on that difference to tell which members are still to come.
      const data = { ...record, devices: members.map((device) => device.vornixDeviceByObjectId) };
      if (!known) {
        const group = new Group(data, members, self.getModelForGroupData(record), () => self.live.items);
        if (group.timers.length > 0) group.createAllDevicesLocalTimers();
        self.live.add(group);
        return;
      }
      known.update(data);
      // Somebody may have changed the members or the timer from another phone.
      changeMembers(known, members);
      // `changeMembers` ends the countdown only for devices that leave. When the timer itself is
      // gone, those that stay have to be freed of it too.
      if (known.timers.length === 0) endCountdown(known, known.devices);
    }

    function storeGroupList(answer: readonly unknown[]): void {
      const misfit = (entry: unknown, error: unknown) =>
        log.error("Failed to add group to list:", JSON.stringify(entry), error);
      // Counts an empty answer as well: from here on `getGroupList` returns the live groups, even
      // if there are none, instead of asking again.
      self.groupListFetches += 1;
      // An answer can still hold a group whose removal is under way, so those ids are taken out
      // before the list is stored.
      self.groupList = readRows(answer, GroupModel, misfit)
        .filter(({ _id }) => !self.removingGroupIds.includes(_id))
        .sort(byText((record) => record.name));
      // The loop below visits listed records only and would never reach a live group that the new
      // list lacks; the audit drops those.
      auditGroups();
      for (const record of self.groupList) showRecord(record);
    }

    return {
      auditGroups,

      /** Those that the cloud listed before it listed their devices. */
      showWaitingGroups(): void {
        for (const record of self.groupList) {
          // Stricter than `showRecord`, which is content with two: a record of three ids with two
          // found is passed over here until the third device is known.
          const isComplete = self.findMembers(record.devices).length === record.devices.length;
          if (isComplete && !self.getGroup(record._id)) showRecord(record);
        }
      },

      fetchGroupList: flow(function* fetchGroupList() {
        // Ended in `finally`, so `attempting` falls back after a failure too. The error itself
        // goes on to the caller.
        const end = self.fetches.begin(GROUP_LIST);
        try {
          const answer = yield* toGenerator(self.fetches.ask(() => VornixSdk.listDeviceGroups()));
          log.debug("Fetched groups list");
          storeGroupList(answer);
          return self.groupList;
        } finally {
          end();
        }
      }),

      fetchGroupModels: flow(function* fetchGroupModels() {
        const end = self.fetches.begin(GROUP_MODELS);
        try {
          const { brand } = getConfigStore(self);
          const request = VornixSdk.getDeviceGroupModelsByBrandAndVersion(GROUP_MODELS_VERSION, brand);
          const { docs } = yield* toGenerator(request);
          log.debug("Fetched group models");
          // Only the first document counts. Without one the model list becomes empty and
          // `displayTimer` false.
          const [document] = docs;
          const misfit = (entry: unknown, error: unknown) =>
            log.error("Failed to add group model to list:", JSON.stringify(entry), error);
          self.groupModelList = readRows(document?.groups ?? [], GroupModelModel, misfit);
          self.displayTimer = document?.config?.displayTimer ?? false;
          // Groups made before the models came were built without one and get it now. A group
          // whose type has no model keeps what it has.
          for (const group of self.live.items) {
            const model = self.getModelForGroupData(group.data);
            if (model) group.updateFullModel(model);
          }
          // Reached only on success; after a failed fetch the flag keeps its former value.
          self.hasLoadedModels = true;
        } finally {
          end();
        }
      }),

      /** With `offerTiles` the dashboard offers the new group's tiles. */
      createDeviceGroup: flow(function* createDeviceGroup(
        name: string,
        type: string,
        memberObjectIds: readonly string[],
        offerTiles: boolean,
      ) {
        const request = { devices: [...memberObjectIds], name, type };
        try {
          const answer = yield* toGenerator(VornixSdk.createDeviceGroup(request));
          // An answer without an id counts as a failure. Like the other errors in this block it is
          // logged below and thrown on, so the caller learns of it.
          if (!answer?._id) throw new Error("Error while creating the group locally");
          const accountId = getAuthenticationStore(self).profile?.vornixUser.account_id;
          if (!accountId) {
            log.error("No accountId found, groups will not be added to dashboard");
            throw new Error("No accountId found, groups will not be added to dashboard");
          }
          // Of the answer only the id is used; name, type and devices come from the request.
          const record = GroupModel.parse({ ...request, _id: answer._id, accountId });
          self.fetches.noteChange();
          // The new record goes to the end; the order by name returns with the next fetched list.
          self.groupList = [...self.groupList, record];
          showRecord(record);
          if (offerTiles) self.groupId = record._id;
        } catch (error) {
          log.error("Failed to create device group:", error);
          throw error;
        }
      }),

      /** Takes over what the cloud tells of a group between two lists. */
      changeGroup(groupId: string, change: Partial<GroupRecord>): void {
        const group = self.getGroup(groupId);
        if (!group) return;
        // Only these three fields are taken over, and one that is left out keeps the group's
        // value. Empty lists aren't left out: `timers: []` ends the countdown, and `devices: []`
        // makes `showRecord` drop the live group.
        const { name = group.data.name, devices = group.data.devices, timers = group.data.timers } = change;
        self.fetches.noteChange();
        showRecord({ ...group.data, name, devices, timers });
      },

      /** For members that were changed in the cloud already. */
      updateDevicesDataInGroup(groupId: string, memberObjectIds: readonly string[]): void {
        const group = self.getGroup(groupId);
        if (group) changeMembers(group, self.findMembers(memberObjectIds));
      },

      /** Takes a group out of the house while the cloud removes it. */
      hideGroup(groupId: string): void {
        self.fetches.noteChange();
        self.removingGroupIds = [...self.removingGroupIds, groupId];
        self.groupList = self.groupList.filter((record) => record._id !== groupId);
        // With its record gone the group fails the audit, which ends its countdowns and disposes
        // of it.
        auditGroups();
      },

      /** After its removal; a group that stays is given back. */
      endRemoval(groupId: string, kept?: GroupRecord): void {
        self.fetches.noteChange();
        self.removingGroupIds = self.removingGroupIds.filter((id) => id !== groupId);
        // Without `kept` nothing is restored; the id is merely no longer held back from fetched
        // lists.
        if (!kept) return;
        self.groupList = [...self.groupList, kept];
        showRecord(kept);
      },

      clearFailedRemoval(): void {
        self.failedRemoval = null;
      },

      clearStore(): void {
        clearGroupTimers();
        // Has to run before the set is emptied, because the store keeps these functions nowhere
        // else and the requests would go on after the clearing.
        for (const end of self.dissolutions) end();
        self.dissolutions.clear();
        self.failedRemoval = null;
        self.removingGroupIds = [];
        self.live.clear();
        self.groupList = [];
        self.groupModelList = [];
        self.groupListFetches = 0;
        self.hasLoadedModels = false;
        self.groupId = "";
        self.fetches.clear();
        log.debug("Cleared groups store");
      },
    };
  })
  .actions((self) => ({
    /** Gone at once, and back when the cloud refuses. */
    removeGroup: flow(function* removeGroup(groupId: string) {
      const group = self.getGroup(groupId);
      if (!group) {
        log.warn("Cannot find group to remove with groupId = ", groupId);
        // An unknown id suggests that the caller saw an outdated list, so a new one is requested.
        self.fetches.request(GROUP_LIST, self.fetchGroupList, true);
        return;
      }
      self.failedRemoval = null;
      self.hideGroup(groupId);
      self.groupListFetches += 1;
      try {
        // `hideGroup` has disposed of the group by now, yet its `accountId`, `data` and `name` are
        // still read here and below, so `dispose` must leave them intact.
        yield* toGenerator(VornixSdk.removeDeviceGroup(group.accountId, groupId));
        self.endRemoval(groupId);
      } catch (error) {
        // Nothing is given back in this case; the id stays in `removingGroupIds` until
        // `clearStore` empties it.
        if (isSessionEnded(error)) return;
        log.error("Failed to remove group: ", error);
        self.endRemoval(groupId, group.data);
        self.failedRemoval = group.name;
        // Somebody else may have removed it before.
        self.fetches.request(GROUP_LIST, self.fetchGroupList, true);
      }
    }),

    /** For a group whose last but one member goes: nobody could reach it to try again, so the store does. */
    dissolveGroup({ _id, accountId = "" }: GroupRecord): void {
      self.hideGroup(_id);
      // The callback refers to `end`, which is assigned only once `askUntilAnswered` returns. The
      // `await` before its use gives that assignment, and the `add` below, time to happen.
      const end = askUntilAnswered(async () => {
        try {
          await VornixSdk.removeDeviceGroup(accountId, _id);
        } catch (error) {
          // A refusal is an answer too, so it ends the attempts. Any other error is thrown on,
          // which tells `askUntilAnswered` that there was no answer yet.
          if (!isRefusal(error)) throw error;
          log.error("The cloud keeps a group of one device:", error);
        }
        self.dissolutions.delete(end);
        // The group isn't given back even after a refusal. The change goes through an action
        // because mobx-state-tree rejects changes to the model made outside one, and after an
        // `await` the first action is over.
        self.endRemoval(_id);
      });
      self.dissolutions.add(end);
    },
  }))
  .views((self) => ({
    // Null means that a list has been requested and isn't there yet; a forced call returns null as
    // well, even when groups are at hand.
    getGroupList(force = false): readonly Group[] | null {
      if (self.groupListFetches > 0 && !force) return self.groups;
      self.fetches.request(GROUP_LIST, self.fetchGroupList, force);
      return null;
    },
    getGroupModels(force = false): void {
      // An empty list doesn't tell "not fetched" from "none exist", so both lead to a request.
      if (self.groupModelList.length === 0 || force)
        self.fetches.request(GROUP_MODELS, self.fetchGroupModels, force);
    },
  }));
