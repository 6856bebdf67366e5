import { buildSettings } from "@/common/buildInfo";
import { DeviceType } from "@/devices/enums";
import type { DeviceModelDocument } from "@/devices/models/deviceModelDocument";
import type { PairingMetadata } from "./types";
import { PairingMethod } from "./vocabulary";

/** Cameras that stand behind a window. Most catalogues list them among the cameras. */
export const WINDOW_CAMERA = "window_camera";

const MODEL = "RJ582";
const { devicePicturesUrl } = buildSettings;
const PICTURE = devicePicturesUrl && `${devicePicturesUrl}/halvo/window_camera/windowCamera.svg`;

/** Behind a window a camera can't read a code from the phone. */
function withoutCode({
  methods,
  default_method,
  ...rest
}: DeviceModelDocument["pairing_metadata"]): PairingMetadata {
  const { AP, BT, QR_SCAN } = PairingMethod;
  return {
    ...rest,
    methods: [...new Set([...methods.filter((method) => method !== QR_SCAN), BT, AP])],
    default_method: default_method === QR_SCAN ? BT : default_method,
  };
}

/** How window cameras look and pair; without a camera in the catalogue there is nothing to go by. */
export function describeWindowCamera(catalogue: readonly DeviceModelDocument[]): {
  icon: string;
  metadata?: PairingMetadata;
} {
  const own = catalogue.find(({ type }) => type === WINDOW_CAMERA);
  const cameras = catalogue.filter(({ type }) => type === DeviceType.CAMERA);
  const pictured = cameras.find(({ model }) => model.some((code) => code.toUpperCase().includes(MODEL)));
  const model = own ?? cameras[0];
  return {
    icon: own?.icon || pictured?.icon || PICTURE,
    metadata: model && withoutCode(model.pairing_metadata),
  };
}
