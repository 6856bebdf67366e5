/*
 * Turns a customer's records into route parameters, so that pages can be opened in bulk without
 * choosing values for each. One function merges the needs of many pages into a single object; the
 * other makes a separate entry for each device and group. Both read the records at the time of the
 * call, so later changes to the household need a new call.
 */
import type { CustomerState } from "@/demo-cloud/state";

/** What opens any page of the app in this household. Each takes of it what it needs. */
export function pageParams(customer: CustomerState) {
  const camera = customer.devices.find(({ name }) => name === "Driveway");
  if (!camera) throw new Error("The household has no camera in its driveway");
  const { name: deviceName, vornixDeviceId: deviceId } = camera;
  // The first rule, scene, group and location supply their ids, so a household lacking one of
  // these throws here.
  return {
    activity: { id: "1", settings: {}, detectionNames: [], facesDetected: [] },
    activityId: "1",
    automationType: "trigger",
    backRoute: "devicesRoot",
    category: "camera",
    currentIndex: 1,
    deviceId,
    deviceModels: [],
    deviceName,
    deviceType: "light_group",
    editingRuleId: customer.rules[0].id,
    editingSceneId: customer.scenes[0].scene_id,
    email: "somebody@halvo.test",
    groupId: customer.groups[0]._id,
    id: deviceId,
    locationId: customer.locations[0].locationId,
    modelWithId: { id: "1", name: "Lamp" },
    onQuantityUpdated: () => undefined,
    outletId: "1",
    password: "Secret-12",
    permissionType: "location",
    phoneNumber: "+15185550100",
    quickRuleOption: { description: "Motion", event_type: "motion" },
    ruleId: customer.rules[0].id,
    scene_id: customer.scenes[0].scene_id,
    settingItems: [],
    totalCameras: 2,
    type: "detections",
    url: "https://halvo.test",
    vornixDeviceId: deviceId,
    vornixDeviceIds: [],
  };
}

/** The control pages of all devices and groups, by their names. */
export function controlPages({ devices, groups }: CustomerState) {
  // Devices and groups name their id and kind differently; both are brought to one shape, devices
  // first.
  const controlled = [
    ...devices.map(({ vornixDeviceId: id, name, device_type }) => ({ id, name, deepTileType: device_type })),
    ...groups.map(({ _id: id, name, type }) => ({ id, name, deepTileType: type })),
  ];
  // The name is split off as a label, leaving `id` and `deepTileType` as the route's parameters.
  return controlled.map(({ name, ...params }) => ({ name, params }));
}
