import { useCallback, useEffect, useInsertionEffect, useRef } from "react";

/**
 * A function that stays the same and does what `callback` did at the last drawing. React's `useEffectEvent` would be
 * that, but in memoised components, which all observers are, it goes on doing what it did at the first.
 */
export function useLatest<Args extends unknown[]>(callback: (...args: Args) => unknown) {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args): void => void latest.current(...args), []);
}

/** Calls `follow` when the page opens, and whenever the value is another one. */
export function useOnChange<Value>(value: Value, follow: (value: Value) => unknown): void {
  const latestFollow = useLatest(follow);
  useEffect(() => latestFollow(value), [latestFollow, value]);
}
