import { useId } from "react";

/** A browser looks an identifier up in the whole page, where other rings have a gradient of the same name. */
export function useGradientId(name: string): string {
  return `${name}-${useId()}`;
}
