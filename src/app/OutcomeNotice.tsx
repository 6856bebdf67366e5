import { observer } from "mobx-react-lite";
import { Snackbar } from "@/components/snackbar/Snackbar";
import { isOutcomeUnknown } from "@/core/sdk/truth";

/** Says that the app is still finding out what became of something that the user asked for. */
export const OutcomeNotice = observer(function OutcomeNotice() {
  return (
    <Snackbar
      visible={isOutcomeUnknown()}
      titleTx="common.outcomeUnknown"
      duration={Number.POSITIVE_INFINITY}
    />
  );
});
