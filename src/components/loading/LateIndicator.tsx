import { useIsLate } from "@/common/useIsLate";
import { LoadingIndicator, type LoadingIndicatorProps } from "./LoadingIndicator";

const PATIENCE = 400;

/** The phone's own indicator: the brand's animation would have to be fetched, too. */
const NO_ANIMATION = "";

/** For waits that are mostly over before an indicator would be more than a flicker. */
export function LateIndicator(props: Omit<LoadingIndicatorProps, "lottieSrc">) {
  return useIsLate(PATIENCE) && <LoadingIndicator {...props} lottieSrc={NO_ANIMATION} />;
}
