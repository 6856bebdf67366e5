import { useEffect } from "react";
import { useLatest } from "./useLatest";

/** Calls `follow` when the page opens, and whenever the value is another one. */
export function useOnChange<Value>(value: Value, follow: (value: Value) => unknown): void {
  const latestFollow = useLatest(follow);
  useEffect(() => {
    latestFollow(value);
  }, [latestFollow, value]);
}
