/*
 * Connects a countdown kept elsewhere to the timer control, and offers a sentence about what
 * happens when it ends. A given timer puts the control in its running state; without one, the user
 * sets a duration through the manager.
 */
import { type ReactNode, useReducer } from "react";
import { useConnectionState } from "@/common/useConnectionState";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { getRemainingMs } from "@/core/timers";
import { CoreControlTimer, type CoreControlTimerProps } from "@/deep-tiles/core-controls";

interface TimerControlProps
  extends Pick<CoreControlTimerProps, "onStart" | "onStop" | "onStopOverride" | "scrollRef"> {
  format?: CoreControlTimerProps["format"];
  /** The countdown that runs. */
  timer?: { readonly createdAt?: string; readonly duration?: number };
  manager: Pick<CoreControlTimerProps, "totalSeconds" | "setTotalSeconds"> & { timerLoading: boolean };
  isLocked?: boolean;
}

/** Shows the countdown that a device or a group keeps, and asks it for another one. */
export function TimerControl({
  format = "hh:mm",
  timer,
  manager,
  isLocked = false,
  ...actions
}: TimerControlProps) {
  const { isConnected } = useConnectionState();
  // The count itself is never read. Raising it forces a render at the end of a countdown, so that
  // the remaining time is worked out again.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // The key is built from start and duration, so a new countdown mounts a fresh control instead of
  // continuing the old one's state. Remaining time is rounded to seconds, so 89,600 ms gives 90.
  // Only a definite false from isConnected disables the control; an unknown connection doesn't.
  return (
    <CoreControlTimer
      {...actions}
      currentCount={timer && Math.round(getRemainingMs(timer) / 1000)}
      currentStatus={timer ? "running" : "setting"}
      disabled={manager.timerLoading || isLocked || isConnected === false}
      format={format}
      key={timer && `${timer.createdAt} ${timer.duration}`}
      onFinish={redraw}
      setTotalSeconds={manager.setTotalSeconds}
      stopIconOverride="cancel"
      stopTitleOverride="timer.cancel"
      testID="coreControlTimer"
      totalSeconds={timer?.duration ?? manager.totalSeconds}
    />
  );
}

/** What will be so after the countdown. */
export function TimerUsage({ children, turnsOn }: { children: ReactNode; turnsOn: boolean }) {
  const { cm, spacing } = useTheme();
  const style = {
    color: cm.onsurfacevariant,
    textAlign: "center",
    marginHorizontal: spacing.sizes[4],
  } as const;
  return (
    <Text preset="bodySmall" style={style} version={2}>
      {children}{" "}
      <Text preset="bodySmall" style={{ color: cm.onsurface }} version={2}>
        {translate(turnsOn ? "timer.ON" : "timer.OFF")}
      </Text>
      .
    </Text>
  );
}
