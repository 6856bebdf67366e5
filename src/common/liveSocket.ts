export interface LiveSocketRequest {
  url: string;
  token: string;
  brand: string;
}

export interface LiveSocketHandlers {
  onOpen(): void;
  /** A message as it came: JSON text. */
  onMessage(text: string): void;
  onError(): void;
  /** The connection ended, or never came about. Comes once, and last. */
  onClosed(): void;
}

/** Opens a connection and gives the function that closes it. */
export type OpenLiveSocket = (request: LiveSocketRequest, handlers: LiveSocketHandlers) => () => void;

const openers = new Map<string, OpenLiveSocket>();

/** Lets a cloud that lives inside the app answer addresses of its own scheme, such as "demo:". */
export function registerLiveSocketScheme(scheme: string, open: OpenLiveSocket): void {
  openers.set(scheme, open);
}

export const openLiveSocket: OpenLiveSocket = (request, handlers) => {
  const scheme = request.url.slice(0, request.url.indexOf(":") + 1);
  const open = openers.get(scheme) ?? openWebSocket;
  return open(request, handlers);
};

const openWebSocket: OpenLiveSocket = ({ url, token, brand }, handlers) => {
  // Phones send headers with a websocket. Browsers can't, and the types know only theirs; there, the demo cloud
  // answers.
  const options = { headers: { Authorization: token, brand } };
  const socket: WebSocket = Reflect.construct(WebSocket, [url, undefined, options]);
  socket.onopen = () => handlers.onOpen();
  socket.onmessage = ({ data }) => typeof data === "string" && handlers.onMessage(data);
  socket.onerror = () => handlers.onError();
  socket.onclose = () => handlers.onClosed();
  return () => {
    // Without a network nobody answers the goodbye, and a phone would wait a minute for it.
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
    handlers.onClosed();
  };
};
