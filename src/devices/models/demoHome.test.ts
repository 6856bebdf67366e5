/*
 * Runs the demo cloud's products, devices, settings and groups through the models of this folder,
 * and checks that devices find their product and groups their type.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { DeviceModelModel } from "./deviceModelDocument";
import { DeviceModel } from "./deviceRecord";
import { GroupModel, GroupModelModel } from "./groups";
import { DeviceSettingsSchemaModel } from "./settingsSchema";

it("shows in the demo home what the records of a cloud look like", async () => {
  startDemoCloud({ demoHome: true });

  const { docs } = await VornixSdk.getDeviceModelsByBrand("halvo");
  const products = docs.map((document) => DeviceModelModel.parse(document));

  for (const record of await VornixSdk.listDevices()) {
    const device = DeviceModel.parse(record);
    // One document can cover several model codes, so a device is matched by its provider and by
    // membership in that list.
    const product = products.find(
      ({ provider_name, model }) => provider_name === device.provider && model.includes(device.model ?? ""),
    );
    // A missing product makes the length undefined and the two pairs equal, which fails the test;
    // the name shows which device it was.
    expect([device.name, product?.tile_config.length]).not.toEqual([device.name, undefined]);
    const schema = await VornixSdk.getDeviceSettingsForBrandModelVersion("2", device.model ?? "", "halvo");
    DeviceSettingsSchemaModel.parse(schema.docs[0]);
  }

  const groupTypes = await VornixSdk.getDeviceGroupModelsByBrandAndVersion("1.0.0", "halvo");
  const types = groupTypes.docs[0]?.groups.map((type) => GroupModelModel.parse(type).type);
  for (const group of await VornixSdk.listDeviceGroups())
    expect(types).toContain(GroupModel.parse(group).type);
});
