import { useEffect, useState } from "react";
import { useLatest } from "@/common/useLatest";
import type { Device } from "@/devices";
import { getRemainingTimeString } from "./remainingTime";

/**
 * How long the camera goes on recording; empty while it doesn't. The device ends a recording by itself, a second after
 * `onFinished`, for pages that have gone by then.
 */
export function useRecordingCountdown(device: Device | undefined, onFinished?: () => void): string {
  const [seconds, setSeconds] = useState(0);
  const finish = useLatest(() => onFinished?.());
  const isRecording = device?.isRecording ?? false;

  useEffect(() => {
    if (!device || !isRecording) return;
    const count = () => {
      const left = Math.max(Math.ceil(device.remainingRecordDuration / 1000) - 1, 0);
      setSeconds(left);
      if (left > 0) return;
      clearInterval(timer);
      finish();
    };
    const timer = setInterval(count, 1000);
    count();
    return () => clearInterval(timer);
  }, [device, isRecording, finish]);

  return isRecording ? getRemainingTimeString(seconds) : "";
}
