import type { TranslationKey } from "@/content/i18n";
import type { StartStores } from "@/core/rootStore";
import type { Device } from "../Device";
import type { Group } from "../Group";
import type { DeviceModelDocument } from "../models/deviceModelDocument";
import type { DeviceRecord } from "../models/deviceRecord";
import type { GroupRecord, GroupTypeDocument } from "../models/groups";
import type { DeviceSettingsSchema } from "../models/settingsSchema";

export interface SendHelpStatus {
  route: "sendHelpDispatchStatus";
  translationString: TranslationKey;
}

/** What the emergency-dispatch feature shows on the device screens. */
interface SendHelpActions {
  readonly dispatchButtonRoute: "sendHelpDispatchOptionsPage" | undefined;
  readonly status: SendHelpStatus | undefined;
  readonly showStatusBadge: boolean;
}

export interface DevicesStore {
  /** The cloud's records in name order; the live objects are `devices`. */
  readonly deviceList: readonly DeviceRecord[];
  readonly deviceModelList: readonly DeviceModelDocument[];
  readonly deviceSettingsSchemaMap: {
    readonly size: number;
    get(model: string): DeviceSettingsSchema | undefined;
  };
  readonly sendHelpActions: SendHelpActions;
  /** Absent while the account's plan has not been looked up: then nothing is sold to it or withheld from it. */
  readonly hasPaidPlan?: boolean;

  readonly attempting: boolean;
  readonly attemptingModels: boolean;
  readonly hasLoadedModels: boolean;
  readonly attemptingSettingsModels: readonly string[];
  readonly devices: readonly Device[];
  /** Devices of the household that this version of the app can't show. */
  readonly unreadableDeviceIds: readonly string[];
  /** 0 until the first answer after sign-in; grows with every answer and removal. */
  readonly deviceListFetches: number;
  /** When the list that is shown was asked for, in epoch milliseconds; it holds what the cloud knew by then. */
  readonly deviceListAskedAt: number;
  readonly removingDeviceId: string | null;
  readonly removingDeviceName: string | null;
  readonly removeDeviceFailed: boolean;
  readonly canCreateDeviceGroup: boolean;

  getDevice(vornixDeviceId: string): Device | undefined;
  /** Finds by the cloud's id or by the one that the device itself reports. */
  getDeviceById(id: string): Device | undefined;
  getModelForDeviceData(record: Pick<DeviceRecord, "provider" | "model">): DeviceModelDocument | undefined;
  getDeviceListByProvider(provider: string): Device[];
  getBatteryDeviceList(): Device[];
  getDevicesByVornixDeviceObjectIds(objectIds: readonly string[]): (Device | undefined)[];
  getDevicesByDeviceType(type: string): Device[];
  getDevicesByDeviceTypes(types: readonly string[]): Device[];
  getRecorderChannels(recorderDeviceId: string): Device[];
  /** Null while the list has not arrived yet; asking also starts the fetch. */
  getDeviceList(force?: boolean): readonly Device[] | null;
  getDeviceModels(force?: boolean): void;
  /** Null while the schema is not there; asking also starts the fetch. */
  getDeviceSettingsSchemaForModel(model: string): DeviceSettingsSchema | null;

  fetchDeviceList(): Promise<readonly DeviceRecord[] | undefined>;
  fetchDeviceModels(): Promise<void>;
  /** Tells whether the cloud has answered, be it that it has none. */
  fetchDeviceSettingsSchemaForModel(model: string): Promise<boolean>;
  removeDevice(vornixDeviceId: string): Promise<void>;
  setRemovingDevice(vornixDeviceId: string, name: string): void;
  clearRemoveDeviceError(): void;
  removeLocalDevice(vornixDeviceId: string): void;
  auditDevices(): void;
  /** Keeps the records for the next start of the app. */
  setCachedDeviceList(): void;
  updateDeviceThumbnails(): void;
  loadBatteryConfirmedIds(): Promise<void>;
  confirmBatteryDevice(vornixDeviceId: string): void;
  isBatteryConfirmed(vornixDeviceId: string): boolean;
  /** Undefined while nobody can tell. */
  setHasPaidPlan(hasPaidPlan?: boolean): void;
  fetchBrand(): string;
  clearStore(): void;
  /** Removes the list of devices that the phone keeps. */
  forgetStoredList(): Promise<void>;
}

export interface GroupsStore {
  readonly groupList: readonly GroupRecord[];
  readonly groupModelList: readonly GroupTypeDocument[];

  readonly attempting: boolean;
  readonly attemptingModels: boolean;
  readonly hasLoadedModels: boolean;
  readonly groups: readonly Group[];
  readonly groupListFetches: number;
  /** The group created last whose tiles the dashboard is to offer. */
  readonly groupId: string;
  readonly displayTimer: boolean;
  /** Those that the user has removed and the cloud still has to. */
  readonly removingGroupIds: readonly string[];
  /** The name of a group that the cloud didn't remove, until the user has seen that. */
  readonly failedRemoval: string | null;

  getGroup(groupId: string): Group | undefined;
  getGroupById(groupId: string): Group | undefined;
  getModelForGroupData(record: Pick<GroupRecord, "type">): GroupTypeDocument | undefined;
  getGroupList(force?: boolean): readonly Group[] | null;
  getGroupModels(force?: boolean): void;

  fetchGroupList(): Promise<readonly GroupRecord[] | undefined>;
  fetchGroupModels(): Promise<void>;
  createDeviceGroup(
    name: string,
    type: string,
    memberObjectIds: readonly string[],
    offerTiles: boolean,
  ): Promise<void>;
  removeGroup(groupId: string): Promise<void>;
  getGroupsEndingWith(device: Device): readonly GroupRecord[];
  dissolveGroup(group: GroupRecord): void;
  clearFailedRemoval(): void;
  changeGroup(groupId: string, change: Partial<GroupRecord>): void;
  updateDevicesDataInGroup(groupId: string, memberObjectIds: readonly string[]): void;
  auditGroups(): void;
  showWaitingGroups(): void;
  clearStore(): void;
}

/** The dashboard's say in which battery cameras stay awake. */
interface KeepAwakeBoard {
  readonly loaded: boolean;
  readonly keepAwakeDeviceIds: readonly string[];
  addKeepAwakeDeviceId(deviceId: string): void;
}

/** The part of the root store that the device layer lives in. */
export interface DeviceLayerRoot {
  readonly devicesStore: DevicesStore;
  readonly groupsStore: GroupsStore;
  readonly authenticationStore: Pick<StartStores["authenticationStore"], "authenticated" | "attempting"> & {
    readonly profile: { readonly vornixUser: { readonly account_id?: string } } | null;
  };
  readonly configStore: Pick<StartStores["configStore"], "brand" | "recordingBucket" | "displayDeviceGroups">;
  readonly locationStore: Pick<StartStores["locationStore"], "updateDeviceInfo">;
  readonly dashboardStore?: KeepAwakeBoard;
}
