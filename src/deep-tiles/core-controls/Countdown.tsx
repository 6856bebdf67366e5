/*
 * Lets a plain isRunning prop drive TimerRunning, which is started and stopped through its ref.
 * The effect runs after mounting, when the ref is attached, and again with each change of
 * isRunning.
 */
import { type ComponentProps, useEffect, useRef } from "react";
import { TimerRunning } from "@/components";
import type { CountDownHandle } from "@/components/rings/TimerRunning";

interface CountdownProps extends Omit<ComponentProps<typeof TimerRunning>, "ref"> {
  isRunning: boolean;
}

/** Seconds that run down, or stand still. */
export function Countdown({ isRunning, ...display }: CountdownProps) {
  const handle = useRef<CountDownHandle>(null);
  useEffect(() => {
    if (isRunning) void handle.current?.startCountDown();
    else void handle.current?.stopCountDown();
  }, [isRunning]);
  return <TimerRunning {...display} ref={handle} />;
}
