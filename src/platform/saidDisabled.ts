import type { Ref } from "react";
import type { View } from "react-native";

/** Tells screen readers that a control can't be used now, though it still takes presses. Phones know it from its state. */
export const useSaidDisabled = (_isDisabled: boolean, ref: Ref<View> | undefined): Ref<View> | undefined =>
  ref;
