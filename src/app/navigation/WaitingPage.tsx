import { useEffect } from "react";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { useIsLate } from "@/common/useIsLate";
import { useLatest } from "@/common/useLatest";
import { BackHeader, Screen } from "@/components";
import { LateIndicator } from "@/components/loading/LateIndicator";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

const PATIENCE = 2000;

/** Stands in for a page whose code is on its way: without a connection that takes long, and the user needs a way back. */
export function WaitingPage() {
  const { canGoBack } = useAppNavigation();
  const isLate = useIsLate(PATIENCE);
  const explain = useLatest(useInternetConnection().showSnackbarIfNotConnected);
  useEffect(() => {
    if (isLate) explain();
  }, [explain, isLate]);

  const header = isLate && canGoBack() ? <BackHeader /> : null;
  return (
    <Screen header={header}>
      <LateIndicator />
    </Screen>
  );
}
