import { useEffect } from "react";
import { noteUncovered } from "./meantPress";

/** For what lies over a page: the second of two quick taps on it must not press what it has covered. */
export function useCover(isShown = true): void {
  useEffect(() => (isShown ? noteUncovered : undefined), [isShown]);
}
