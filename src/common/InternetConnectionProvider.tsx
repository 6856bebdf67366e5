import { observer } from "mobx-react-lite";
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from "react";
import type { TranslationKey } from "@/content/i18n";
import { addFocusListener } from "@/platform/appFocus";
import { isHomeOutdated } from "./outdated";
import { useConnectionState } from "./useConnectionState";
import { useOnChange } from "./useOnChange";

/** What the design system's snackbar needs to say that there is no connection. */
interface ConnectionSnackbar {
  visible: boolean;
  titleTx: TranslationKey;
  preset: "danger";
  testID: string;
  duration?: number;
  closeButton: boolean;
  onCloseButtonClick(): void;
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

interface InternetConnectionProviderProps {
  /** What shows of the home may be old while there is no connection. */
  isSignedIn?: boolean;
  children?: ReactNode;
}

/**
 * Says that the phone has no connection, or that nothing is heard of the home, to a signed-in user for as long as that is
 * so. Whoever hides it is told again when he comes back to the app or asks for something that needs a connection.
 */
export const InternetConnectionProvider = observer(function InternetConnectionProvider({
  isSignedIn = false,
  children,
}: InternetConnectionProviderProps) {
  const { isConnected } = useConnectionState();
  const isOffline = isConnected === false;
  const isLost = isOffline || isHomeOutdated();
  const [isEnabled, enableSnackbar] = useState(true);
  const [isHidden, setHidden] = useState(false);

  const show = () => setHidden(false);
  useOnChange(isLost, show);
  useOnChange(isSignedIn, show);
  useEffect(() => addFocusListener(() => setHidden(false)), []);

  const connection = useMemo<InternetConnection>(() => {
    const hide = () => setHidden(true);
    return {
      connectionSnackbar: {
        visible: isLost && isEnabled && !isHidden,
        titleTx: isOffline ? "common.noInternetConnection" : "common.homeOutdated",
        preset: "danger",
        testID: "noInternetConnection_snackbar",
        duration: isSignedIn ? Number.POSITIVE_INFINITY : undefined,
        closeButton: isSignedIn,
        onCloseButtonClick: hide,
        onDismiss: hide,
      },
      showSnackbarIfNotConnected: () => {
        if (isOffline) setHidden(false);
        return !isOffline;
      },
      enableSnackbar,
    };
  }, [isEnabled, isHidden, isLost, isOffline, isSignedIn]);
  return <Context value={connection}>{children}</Context>;
});

export function useInternetConnection(): InternetConnection {
  const connection = useContext(Context);
  if (!connection) throw new Error("useInternetConnection needs an InternetConnectionProvider above it");
  return connection;
}
