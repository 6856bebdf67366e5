import { useCallback, useEffect, useRef } from "react";

/** A function that tells whether the component is still there; it stays the same from one drawing to the next. */
export function useIsMounted(): () => boolean {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return useCallback(() => isMounted.current, []);
}
