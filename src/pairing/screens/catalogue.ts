import { isTranslationKey, translate } from "@/core/i18n";
import { DeviceType } from "@/devices/enums";
import { describeDeviceType } from "@/devices/helpers";
import type { DeviceModelDocument } from "@/devices/models/deviceModelDocument";
import { typesOffered } from "../kinds";
import { PairingMethod } from "../vocabulary";
import { describeWindowCamera, WINDOW_CAMERA } from "../windowCamera";

/** A kind of device that the user can choose. */
export interface Category {
  /** The type of its first product. */
  name: string;
  label: string;
  icon: string;
  /** All types that go by this label. */
  types: readonly string[];
  defaultMethod?: PairingMethod;
}

/** The order in which categories are offered; the others follow. */
const CATEGORY_ORDER = typesOffered("first");

/** They have no category of their own. */
const EXCLUDED = typesOffered("amongOthers");

const rankOf = ({ name }: Category) => {
  const place = CATEGORY_ORDER.indexOf(name);
  return place < 0 ? CATEGORY_ORDER.length : place;
};

function labelOf(type: string): string {
  const key = `addDevices.categories.${type}`;
  return isTranslationKey(key) ? translate(key) : describeDeviceType(type);
}

/** The catalogue by kind of device; kinds that have the same name in the user's language are one. */
export function toCategories(catalogue: readonly DeviceModelDocument[]): Category[] {
  const byLabel = new Map<string, Category>();
  for (const { type, icon = "", pairing_metadata } of catalogue) {
    if (!type || EXCLUDED.includes(type)) continue;
    const label = labelOf(type);
    const known = byLabel.get(label);
    if (!known)
      byLabel.set(label, {
        name: type,
        label,
        icon,
        types: [type],
        defaultMethod: pairing_metadata.default_method,
      });
    else if (!known.types.includes(type)) byLabel.set(label, { ...known, types: [...known.types, type] });
  }
  const isWindowCamera = ({ name }: Category) => name === WINDOW_CAMERA;
  const categories = [...byLabel.values()];
  // Even where the cloud lists them among the cameras they are a kind of their own: they are set up in another way.
  const { icon, metadata = { default_method: PairingMethod.BT } } = describeWindowCamera(catalogue);
  const windowCameras: Category = {
    name: WINDOW_CAMERA,
    label: labelOf(WINDOW_CAMERA),
    icon,
    types: categories.find(isWindowCamera)?.types ?? [DeviceType.CAMERA],
    defaultMethod: metadata.default_method,
  };
  return [...categories.filter((category) => !isWindowCamera(category)), windowCameras].sort(
    (one, other) => rankOf(one) - rankOf(other),
  );
}
