import { useEffect, useState } from "react";
import { LoadingIndicator, type LoadingIndicatorProps } from "./LoadingIndicator";

const PATIENCE = 400;

/** For waits that are mostly over before an indicator would be more than a flicker. */
export function LateIndicator(props: LoadingIndicatorProps) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return isLate && <LoadingIndicator {...props} />;
}
