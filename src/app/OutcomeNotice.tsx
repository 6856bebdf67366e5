import { observer } from "mobx-react-lite";
import { Snackbar } from "@/components/snackbar/Snackbar";
import { SnackbarDuration } from "@/components/snackbar/snackbarProps";
import { forgetNews, isNewsOfSuccess, isOutcomeUnknown } from "@/core/sdk/truth";

/** Says that the app is still finding out what became of something that the user asked for, and then that it was done. */
export const OutcomeNotice = observer(function OutcomeNotice() {
  if (isOutcomeUnknown())
    return <Snackbar visible titleTx="common.outcomeUnknown" duration={Number.POSITIVE_INFINITY} />;
  return (
    <Snackbar
      visible={isNewsOfSuccess()}
      titleTx="common.outcomeDone"
      duration={SnackbarDuration.SHORT}
      onDismiss={forgetNews}
    />
  );
});
