import type { RefObject } from "react";
import type { View } from "react-native";

/** Keeps a drag from pressing what lies in the view. Phones do so by themselves. */
export function useNoClickAfterDrag(_ref: RefObject<View | null>, _wasDragged: () => boolean): void {}
