/*
 * Starts the configuration keeper and the session keeper in one effect and ends them in its
 * cleanup, together with the latest reading of the account. Going to the background concerns the
 * session alone. Coming back locks the orientation again, checks the configuration's age, repeats
 * open questions and reads the account anew before the session resumes.
 */
import { useEffect } from "react";
import { readAccountAnew } from "@/auth";
import { useAppState } from "@/common/useAppState";
import { askAgain } from "@/core/keepAsking";
import { VornixPlatform } from "@/core/platform";
import { useStartStores } from "@/core/rootStore";
import { configuration, type GetConfigToken } from "./configurationKeeper";
import { keepSession } from "./sessionKeeper";
import { WebsocketHandler } from "./WebsocketHandler";

interface AppManagerProps {
  getConfigToken: GetConfigToken;
  onSessionTimeout: () => void;
}

/** Keeps the cloud's configuration, the user's session and the live channel for as long as the app runs. */
export function AppManager({ getConfigToken, onSessionTimeout }: AppManagerProps) {
  const rootStore = useStartStores();
  const { setAppSuspendedHandler, setAppResumedHandler } = useAppState();

  useEffect(() => {
    const { dispose, refreshWhenStale } = configuration.take(rootStore, getConfigToken);
    const session = keepSession(rootStore, onSessionTimeout);
    const lockOrientation = () => VornixPlatform.setOrientation("portrait");

    // Does nothing at first, so that the first return to the app, or a cleanup before it, can call
    // it as well.
    let endReading = () => {};

    lockOrientation();
    setAppSuspendedHandler(session.suspended);
    setAppResumedHandler(() => {
      lockOrientation();
      refreshWhenStale();
      askAgain();
      // The reading begun at the previous return ends before its handle is overwritten; otherwise
      // nothing could end it any more.
      endReading();
      endReading = readAccountAnew(rootStore);
      void session.resumed();
    });
    return () => {
      dispose();
      endReading();
      session.dispose();
    };
  }, [rootStore, getConfigToken, onSessionTimeout, setAppSuspendedHandler, setAppResumedHandler]);

  return <WebsocketHandler />;
}
