/*
 * Gives the remaining recording time as text, renewed at once and then every second while the
 * device records.
 */
import { useEffect, useState } from "react";
import type { Device } from "@/devices";
import { getRemainingTimeString } from "./remainingTime";

/** How long the camera goes on recording; empty while it doesn't. */
export function useRecordingCountdown(device: Device | undefined): string {
  const [text, setText] = useState("");
  const isRecording = device?.isRecording ?? false;

  useEffect(() => {
    if (!device || !isRecording) return;
    const show = () => {
      // Rounds down to whole seconds and stops at zero: 12,900 ms give 12, and -300 ms give -1,
      // which becomes 0.
      const seconds = Math.floor(device.remainingRecordDuration / 1000);
      setText(getRemainingTimeString(Math.max(seconds, 0)));
    };
    show();
    const timer = setInterval(show, 1000);
    return () => clearInterval(timer);
  }, [device, isRecording]);

  return isRecording ? text : "";
}
