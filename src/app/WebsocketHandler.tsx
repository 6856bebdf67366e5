import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { useForeground } from "@/common/useForeground";
import { SOCKET_CLOSED_THRESHOLD, WebsocketManager } from "@/common/websocketManager";
import { askUntilAnswered } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import { useStartStores } from "@/core/rootStore";
import { VornixSdk } from "@/core/sdk/vornixSdk";

const logger = new VornixLogger({ name: "WebsocketHandler" });

/** The cloud module's word counts more than the brand's configuration. */
function useSocketAddress(): string {
  const { environment, vornixWebsocketUrl = "" } = useStartStores().configStore;
  const [reported, setReported] = useState("");

  // Without the address the app would hear nothing until its next start.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each environment has an address of its own
  useEffect(() => {
    let isCurrent = true;
    const endAsking = askUntilAnswered(async () => {
      try {
        const address = await VornixSdk.getWebsocketUrl();
        if (!isCurrent) return;
        logger.debug("Socket url: ", address || vornixWebsocketUrl);
        setReported(address);
      } catch (error) {
        logger.error("Failed to get websocket url: ", error);
        throw error;
      }
    });
    return () => {
      isCurrent = false;
      endAsking();
    };
  }, [environment, vornixWebsocketUrl]);

  return reported || vornixWebsocketUrl;
}

/** Holds the cloud's live channel while a user is signed in and the app is in the foreground. */
export const WebsocketHandler = observer(function WebsocketHandler() {
  const { authenticationStore, configStore } = useStartStores();
  const isForeground = useForeground();
  const url = useSocketAddress();
  const token = authenticationStore.profile?.cognitoProfile.Token ?? "";

  useEffect(() => {
    const listener = {
      onOpen(msSinceLastClose: number) {
        if (msSinceLastClose >= SOCKET_CLOSED_THRESHOLD) logger.info("Data needs to be refreshed");
      },
    };
    registerWSEventListener(listener);
    return () => unregisterWSEventListener(listener);
  }, []);

  useEffect(() => {
    if (token) logger.info("Cognito profile token changed, refreshing websocket");
  }, [token]);

  if (!url || !token || !isForeground) return null;
  return (
    <WebsocketManager
      url={url}
      token={token}
      brand={configStore.brand}
      isAuthenticated={authenticationStore.authenticated}
    />
  );
});
