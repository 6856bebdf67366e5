/*
 * Turns the app's suspend and resume calls into state, so that the component redraws on either.
 * The state starts as true and changes only when a handler is called.
 */
import { useEffect, useState } from "react";
import { useAppState } from "./useAppState";

/** False while the app is in the background. */
export function useForeground(): boolean {
  const { setAppSuspendedHandler, setAppResumedHandler } = useAppState();
  const [isForeground, setForeground] = useState(true);
  useEffect(() => {
    setAppSuspendedHandler(() => setForeground(false));
    setAppResumedHandler(() => setForeground(true));
  }, [setAppSuspendedHandler, setAppResumedHandler]);
  return isForeground;
}
