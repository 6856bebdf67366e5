import { type RefObject, useEffect, useRef } from "react";
import { addFocusListener } from "@/platform/appFocus";
import { useLatest } from "./useLatest";

/** Goes on when the user is back from the phone's settings. Whoever sends him there notes it in what this returns. */
export function useSettingsReturn(goOn: () => Promise<void>): RefObject<boolean> {
  const isInSettings = useRef(false);
  const latest = useLatest(goOn);
  useEffect(
    () =>
      addFocusListener(() => {
        if (!isInSettings.current) return;
        isInSettings.current = false;
        void latest();
      }),
    [latest],
  );
  return isInSettings;
}
