import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Text } from "@/components";
import { useStores } from "@/core/rootStore";
import { AccountPage, BesideRows } from "../AccountPage";

const CONNECTING = 0;
const CLOSED = 3;

/** Follows a websocket of its own for as long as the calling component shows. */
function useWebsocket(url: string) {
  const [readyState, setReadyState] = useState(url ? CONNECTING : CLOSED);
  const [messages, setMessages] = useState<readonly string[]>([]);
  useEffect(() => {
    if (!url) return;
    let socket: WebSocket;
    try {
      socket = new WebSocket(url);
    } catch {
      // An address of another kind, such as the demo's.
      setReadyState(CLOSED);
      return;
    }
    const follow = () => setReadyState(socket.readyState);
    socket.onopen = follow;
    socket.onclose = follow;
    socket.onerror = follow;
    socket.onmessage = ({ data }) => setMessages((known) => [...known, String(data)]);
    return () => {
      socket.onopen = socket.onclose = socket.onerror = socket.onmessage = null;
      socket.close();
    };
  }, [url]);
  return { readyState, messages };
}

/** What the cloud announces, as it comes. */
export const WebsocketEventsScreen = observer(function WebsocketEventsScreen() {
  const { vornixWebsocketUrl = "" } = useStores().configStore;
  const { readyState, messages } = useWebsocket(vornixWebsocketUrl);
  return (
    <AccountPage headerText="Websockets" testID="websocket">
      <BesideRows>
        <Text text={`Socket: ${vornixWebsocketUrl}`} />
        <Text text={`Status: ${readyState}`} />
        {messages.map((message, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: messages may be the same, and only grow in number.
          <Text key={index} text={message} />
        ))}
      </BesideRows>
    </AccountPage>
  );
});
