import { useEffect, useState } from "react";

/** Whether the calling component has been on the screen for so long. */
export function useIsLate(patience: number): boolean {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience);
    return () => clearTimeout(timer);
  }, [patience]);
  return isLate;
}
