import type { ImageSourcePropType } from "react-native";
import type { AnimationDocument } from "@/platform/frameAnimation";
import { products } from "./products";
import { stills } from "./stills";

type StillKey = keyof typeof stills;
/** A device's picture is named after its product and comes in colour and, for a device that is offline, in grey. */
type ProductImageKey = `devices/placeholder_${string}` | `devices/greyscale_${string}`;

type AnimationKey =
  | "lottie/lottie-loading-icon"
  | "lottie/lottie-looking-for-device"
  | "lottie/lottie-bouncing-arrow"
  | "lottie/lottie-pulse"
  | "lottie/lottie-loading-indicator-1"
  | "lottie/lottie-loading-indicator-2"
  | "lottie/lottie-pairing-success"
  | "lottie/firmware-update"
  | `lottie/onboarding/${string}`;

export type ImageKey = StillKey | ProductImageKey | AnimationKey;

const productImages = Object.fromEntries(
  Object.entries(products).flatMap(([product, device]) => [
    [`devices/placeholder_${product}`, stills[`devices/${device}`]],
    [`devices/greyscale_${product}`, stills[`devices/${device}_grey`]],
  ]),
);

/** The app's pictures by key. A product without an entry shows no picture. */
export const images: Readonly<Partial<Record<ImageKey, ImageSourcePropType | AnimationDocument>>> = {
  ...stills,
  ...productImages,
};
