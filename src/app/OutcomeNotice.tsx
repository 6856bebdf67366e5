import { observer } from "mobx-react-lite";
import { Snackbar } from "@/components/snackbar/Snackbar";
import { SnackbarDuration } from "@/components/snackbar/snackbarProps";
import { forgetLateOutcome, getLateOutcome, isOutcomeUnknown } from "@/core/sdk/truth";

const titles = { done: "common.outcomeDone", failed: "common.outcomeFailed" } as const;

/** Says that the app is still finding out what became of something that the user asked for, and then what did. */
export const OutcomeNotice = observer(function OutcomeNotice() {
  const outcome = getLateOutcome();
  if (isOutcomeUnknown() || !outcome)
    return (
      <Snackbar
        visible={isOutcomeUnknown()}
        titleTx="common.outcomeUnknown"
        duration={Number.POSITIVE_INFINITY}
      />
    );
  return (
    <Snackbar
      visible
      titleTx={titles[outcome]}
      duration={SnackbarDuration.SHORT}
      onDismiss={forgetLateOutcome}
    />
  );
});
