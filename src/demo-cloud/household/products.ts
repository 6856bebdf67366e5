import type { Written } from "@/core/cloudRecords";
import type { DeviceSettingsSchemaModel } from "@/devices/models/settingsSchema";
import type { DeviceRecord, Json } from "../state";
import { appliances } from "./appliances";
import { cameras } from "./cameras";
import { lights } from "./lights";
import { power } from "./power";
import type { Product, ProductDocument } from "./productParts";
import { sensors } from "./sensors";
import { settingEntries } from "./settingEntries";

const sold = [...lights, ...power, ...cameras, ...sensors, ...appliances];
// In a Bluetooth search, and as hotspots, the names of a product's devices begin with three characters of its own.
for (const [index, { document }] of sold.entries()) {
  const code = `H${String(index).padStart(2, "0")}`;
  document.prefix = [code];
  document.pairing_metadata = { ...document.pairing_metadata, ssid_prefixes: [`Halvo-${code}-`] };
}

const products = new Map<string, Product>(sold.map((product) => [product.model, product]));

export const productDocuments: ProductDocument[] = [...products.values()].map(({ document }) => document);

/** Finds a product by its model code or by its name in the shop. */
export function product(nameOrModel: string): Product {
  const found =
    products.get(nameOrModel) ??
    [...products.values()].find(({ document }) => document.product_name === nameOrModel);
  if (!found) throw new Error(`There is no product "${nameOrModel}"`);
  return found;
}

export const productOf = ({ model }: Pick<DeviceRecord, "model">): ProductDocument | undefined =>
  products.get(model)?.document;

export function settingsSchema(
  model: string,
  version: string,
): Written<typeof DeviceSettingsSchemaModel> | undefined {
  const found = products.get(model);
  return found && { model, version, settings: settingEntries(found) };
}

/** A limit in degrees has a row for each unit. */
const entriesOf = ({ model }: Pick<DeviceRecord, "model">, settingId: string) => {
  const found = products.get(model);
  return found ? settingEntries(found).filter((entry) => entry.settingId === settingId) : [];
};

/** Whether the product has the setting, also when this device has never reported a value for it. */
export function knowsSetting(device: DeviceRecord, settingId: string): boolean {
  const { action_config, features } = productOf(device) ?? {};
  if (settingId === "siren.turnOn") return features?.sirenSupport === true;
  const actions = action_config?.[0] ?? {};
  return Object.values(actions).includes(settingId) || entriesOf(device, settingId).length > 0;
}

/** The choice of the device's settings page that a value stands for. "Off" is a text even where the others are numbers. */
export function listedValue(device: DeviceRecord, settingId: string, value: Json): Json | undefined {
  const options = entriesOf(device, settingId).flatMap((entry) => entry.options ?? []);
  return options.find((option) => String(option.value) === String(value))?.value;
}

/** False for a number beyond the bounds that the device's settings page gives. */
export function isWithinRange(device: DeviceRecord, settingId: string, value: Json): boolean {
  const entries = entriesOf(device, settingId);
  if (typeof value !== "number" || entries.length === 0) return true;
  return entries.some(({ range: { min = value, max = value } = {} }) => value >= min && value <= max);
}
