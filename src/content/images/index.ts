import type { ImageSourcePropType } from "react-native";
import type { AnimationDocument } from "@/platform/frameAnimation";
import type { ImageKey } from "./keys";

export type { ImageKey } from "./keys";

/** The app's pictures by key. A key without an entry shows no picture. */
export const images: Readonly<Partial<Record<ImageKey, ImageSourcePropType | AnimationDocument>>> = {};
