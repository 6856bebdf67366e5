import { useCallback, useInsertionEffect, useRef } from "react";

/**
 * A function that stays the same and does what `callback` did at the last drawing. React's `useEffectEvent` would be
 * that, but in memoised components, which all observers are, it goes on doing what it did at the first.
 */
export function useLatest<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args): Result => latest.current(...args), []);
}
