import { observer } from "mobx-react-lite";
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from "react";
import type { TranslationKey } from "@/content/i18n";
import { addFocusListener } from "@/platform/appFocus";
import { isHomeOutdated } from "./outdated";
import { useConnectionState } from "./useConnectionState";

/** What the design system's snackbar needs to say that there is no connection. */
interface ConnectionSnackbar {
  visible: boolean;
  titleTx: TranslationKey;
  preset: "danger";
  testID: string;
  /** Until there is a connection again, unless the user hides it. */
  duration: number;
  closeButton: true;
  onCloseButtonClick(): void;
}

interface InternetConnection {
  connectionSnackbar: ConnectionSnackbar;
  /** True while the phone is online; else shows the snackbar and answers false. */
  showSnackbarIfNotConnected(): boolean;
  /** A screen that takes the phone off the internet on purpose switches the snackbar off meanwhile. */
  enableSnackbar(isEnabled: boolean): void;
}

const Context = createContext<InternetConnection | undefined>(undefined);

/**
 * Says that the phone has no connection, or that nothing is heard of the home, for as long as that is so. Whoever hides it
 * is told again when he comes back to the app or asks for something that needs a connection.
 */
export const InternetConnectionProvider = observer(function InternetConnectionProvider({
  children,
}: {
  children: ReactNode;
}) {
  const { isConnected } = useConnectionState();
  const isOffline = isConnected === false;
  const isLost = isOffline || isHomeOutdated();
  const [isEnabled, enableSnackbar] = useState(true);
  const [isHidden, setHidden] = useState(false);

  useEffect(() => {
    if (!isLost) setHidden(false);
  }, [isLost]);
  useEffect(() => addFocusListener(() => setHidden(false)), []);

  const connection = useMemo<InternetConnection>(
    () => ({
      connectionSnackbar: {
        visible: isLost && isEnabled && !isHidden,
        titleTx: isOffline ? "common.noInternetConnection" : "common.homeOutdated",
        preset: "danger",
        testID: "noInternetConnection_snackbar",
        duration: Number.POSITIVE_INFINITY,
        closeButton: true,
        onCloseButtonClick: () => setHidden(true),
      },
      showSnackbarIfNotConnected: () => {
        if (isOffline) setHidden(false);
        return !isOffline;
      },
      enableSnackbar,
    }),
    [isEnabled, isHidden, isLost, isOffline],
  );
  return <Context value={connection}>{children}</Context>;
});

export function useInternetConnection(): InternetConnection {
  const connection = useContext(Context);
  if (!connection) throw new Error("useInternetConnection needs an InternetConnectionProvider above it");
  return connection;
}
