import { type Ref, useMemo } from "react";
import type { View } from "react-native";

/** The framework says it only of a control that it has also turned off. */
export function useSaidDisabled(isDisabled: boolean, ref: Ref<View> | undefined): Ref<View> | undefined {
  return useMemo(() => {
    if (!isDisabled) return ref;
    let element: HTMLElement | undefined;
    return (view: View | null) => {
      const given: unknown = view;
      if (given instanceof HTMLElement) {
        element = given;
        element.setAttribute("aria-disabled", "true");
      } else {
        element?.removeAttribute("aria-disabled");
      }
      if (typeof ref === "function") ref(view);
      else if (ref) ref.current = view;
    };
  }, [isDisabled, ref]);
}
