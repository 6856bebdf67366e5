/*
 * Keeps the last known microphone permission as a boolean and offers a silent check and a request
 * to the user. Both pass their promise through `settle`, which stores the answer and returns it.
 * Nothing is looked up on mounting, so the status is false until one is called.
 */
import { useCallback, useState } from "react";
import { checkPermission, MICROPHONE_PERMISSION, requestPermission } from "@/platform/permissions";
import { useIsMounted } from "./useIsMounted";

/** Whether the app may listen: as last looked up, looked up again, or asked of the user. */
export function useMicrophonePermission() {
  const [microphonePermissionStatus, setStatus] = useState(false);
  const isMounted = useIsMounted();

  const settle = useCallback(
    async (outcome: ReturnType<typeof checkPermission>) => {
      const isGranted = (await outcome) === "granted";
      // The user may answer after the component has gone: the state is then left alone, but the
      // caller still gets the result.
      if (isMounted()) setStatus(isGranted);
      return isGranted;
    },
    [isMounted],
  );
  const checkMicCurrentPermission = useCallback(
    () => settle(checkPermission(MICROPHONE_PERMISSION)),
    [settle],
  );
  const changeMicPermission = useCallback(() => settle(requestPermission(MICROPHONE_PERMISSION)), [settle]);

  return { microphonePermissionStatus, checkMicCurrentPermission, changeMicPermission };
}
