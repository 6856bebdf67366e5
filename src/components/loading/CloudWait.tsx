import { observer } from "mobx-react-lite";
import { useConnectionState } from "@/common/useConnectionState";
import { askAgain, isCloudFailing } from "@/core/keepAsking";
import { EmptyState } from "../emptyState/EmptyState";
import { LateIndicator } from "./LateIndicator";

/** Stands where something from the cloud will be. While the cloud keeps failing, it says so and offers another try. */
export const CloudWait = observer(function CloudWait() {
  const { isConnected } = useConnectionState();
  if (!isCloudFailing()) return <LateIndicator />;
  const subtitleTx = isConnected === false ? "common.noInternetConnection" : "common.errorPageLoadIssue";
  return <EmptyState state={{ subtitleTx, action: askAgain, actionTx: "common.reload" }} version={2} />;
});
