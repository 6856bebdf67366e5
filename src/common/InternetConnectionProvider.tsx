import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from "react";
import type { TranslationKey } from "@/content/i18n";
import { useConnectionState } from "./useConnectionState";

/** What the design system's snackbar needs to say that there is no connection. */
interface ConnectionSnackbar {
  visible: boolean;
  titleTx: TranslationKey;
  preset: "danger";
  testID: string;
  onDismiss(): void;
}

interface InternetConnection {
  connectionSnackbar: ConnectionSnackbar;
  /** True while the phone is online; else shows the snackbar and answers false. */
  showSnackbarIfNotConnected(): boolean;
  /** A screen that takes the phone off the internet on purpose switches the snackbar off meanwhile. */
  enableSnackbar(isEnabled: boolean): void;
}

const Context = createContext<InternetConnection | undefined>(undefined);

/** Says that the connection is lost when that happens, and again whenever something is asked for that needs it. */
export function InternetConnectionProvider({ children }: { children: ReactNode }) {
  const { isConnected } = useConnectionState();
  const [isEnabled, enableSnackbar] = useState(true);
  const [isShown, setIsShown] = useState(false);

  useEffect(() => setIsShown(isConnected === false), [isConnected]);

  const connection = useMemo<InternetConnection>(
    () => ({
      connectionSnackbar: {
        visible: isShown && isEnabled,
        titleTx: "common.noInternetConnection",
        preset: "danger",
        testID: "noInternetConnection_snackbar",
        onDismiss: () => setIsShown(false),
      },
      showSnackbarIfNotConnected: () => {
        if (isConnected === false) setIsShown(true);
        return isConnected !== false;
      },
      enableSnackbar,
    }),
    [isConnected, isEnabled, isShown],
  );
  return <Context value={connection}>{children}</Context>;
}

export function useInternetConnection(): InternetConnection {
  const connection = useContext(Context);
  if (!connection) throw new Error("useInternetConnection needs an InternetConnectionProvider above it");
  return connection;
}
