import type { ImageSourcePropType } from "react-native";
import type { AnimationDocument } from "@/platform/frameAnimation";
import { animations } from "./animations";
import { products } from "./products";
import { startStills } from "./startStills";
import { stills } from "./stills";

type StillKey = keyof typeof stills | keyof typeof startStills;
/** A device's picture is named after its product and comes in colour and, for a device that is offline, in grey. */
type ProductImageKey = `devices/placeholder_${string}` | `devices/greyscale_${string}`;

type AnimationKey = keyof typeof animations;

export type ImageKey = StillKey | ProductImageKey | AnimationKey;

const productImages = Object.fromEntries(
  Object.entries(products).flatMap(([product, device]) => [
    [`devices/placeholder_${product}`, stills[`devices/${device}`]],
    [`devices/greyscale_${product}`, stills[`devices/${device}_grey`]],
  ]),
);

export type Images = Readonly<
  Record<StillKey, ImageSourcePropType> &
    Record<AnimationKey, AnimationDocument> &
    // A product without a picture shows none.
    Partial<Record<ProductImageKey, ImageSourcePropType>>
>;

/** The app's pictures by key. */
export const images: Images = { ...startStills, ...stills, ...productImages, ...animations };
