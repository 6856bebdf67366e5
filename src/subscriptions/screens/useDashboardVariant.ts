import { useCallback, useEffect, useRef, useState } from "react";
import { isCancelledError } from "@/common/deferred";
import { remoteConfigManager } from "@/common/firebase";
import { cancellableRetryFn } from "@/common/retry";
import { logger } from "@/core/logger";
import { useStores } from "@/core/rootStore";

const RETRIES = 3;
const PAUSE = 1_000;
const USUAL_TEST = "QA_TEST_ENABLED";

/** Which form of the account dashboard the user sees: an A/B test decides for those without a plan of their own. */
export function useDashboardVariant() {
  const { configStore, subscriptionsStore } = useStores();
  const [isVariantA, setVariantA] = useState<boolean>();
  /** Only what the test has decided counts for it. */
  const [isDecided, setDecided] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const cancel = useRef<() => void>(undefined);
  const test = configStore.appTestId?.split(",")[0]?.trim() || USUAL_TEST;
  const hasVisiblePlan = subscriptionsStore.subscriptionPlan?.visible === true;

  const load = useCallback(async (): Promise<boolean> => {
    cancel.current?.();
    const readTest = async () => {
      if (!remoteConfigManager.isReady()) await remoteConfigManager.initialize();
      return remoteConfigManager.getBoolean(test);
    };
    const run = cancellableRetryFn(readTest, RETRIES, PAUSE);
    cancel.current = run.cancel;
    try {
      setVariantA(await run.promise);
      return true;
    } catch (error) {
      if (!isCancelledError(error)) {
        logger.error("Remote config fetch failed:", error);
        setFailed(true);
      }
      return false;
    }
  }, [test]);
  useEffect(() => () => cancel.current?.(), []);

  useEffect(() => {
    if (!hasVisiblePlan) {
      void load().then(setDecided);
      return;
    }
    // The plan may have become known while the test was being read.
    cancel.current?.();
    setVariantA(false);
  }, [hasVisiblePlan, load]);

  const retry = () => {
    setFailed(false);
    void load();
  };
  return { isVariantA: isVariantA ?? false, isDecided, hasFailed, retry };
}
