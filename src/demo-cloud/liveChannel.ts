import { type LiveSocketHandlers, type OpenLiveSocket, registerLiveSocketScheme } from "@/common/liveSocket";
import type { Json } from "./state";

/** What the cloud says when something happens in a home. */
export interface LiveEvent {
  event_type: string;
  event_subtype?: string;
  device_id?: string;
  /** The id under which a new device reports. */
  external_device_id?: string;
  device_group_id?: string;
  /** Where the picture of what happened lies. */
  thumbnail_url?: string;
  /** One setting in each item. */
  new_value?: { [settingId: string]: Json }[];
}

interface Connection {
  accountId: string;
  handlers: LiveSocketHandlers;
}

const SCHEME = "demo:";
export const LIVE_ADDRESS = `${SCHEME}//live-events`;

/** The cloud's side of the app's websocket. */
export class LiveChannel {
  private readonly connections = new Set<Connection>();
  private available = true;

  constructor(private readonly accountOf: (token: string) => string | undefined) {
    registerLiveSocketScheme(SCHEME, this.open);
  }

  announce(accountId: string, event: LiveEvent): void {
    const text = JSON.stringify(event);
    for (const connection of [...this.connections])
      if (connection.accountId === accountId) connection.handlers.onMessage(text);
  }

  /** Lets somebody hear an account's events; the answer ends it. */
  connect(accountId: string, handlers: LiveSocketHandlers): () => void {
    const connection = { accountId, handlers };
    this.connections.add(connection);
    handlers.onOpen();
    return () => this.close(connection);
  }

  /** Ends every connection and takes no new one until `restore`. */
  drop(): void {
    this.available = false;
    for (const connection of [...this.connections]) this.close(connection);
  }

  restore(): void {
    this.available = true;
  }

  /** Forgets everybody, without a word to them. */
  reset(): void {
    this.connections.clear();
    this.available = true;
  }

  private readonly open: OpenLiveSocket = ({ token }, handlers) => {
    let wanted = true;
    let disconnect: (() => void) | undefined;
    // A socket never opens within the call that asks for it.
    queueMicrotask(() => {
      if (!wanted) return;
      const accountId = this.available ? this.accountOf(token) : undefined;
      if (accountId === undefined) {
        handlers.onError();
        handlers.onClosed();
      } else disconnect = this.connect(accountId, handlers);
    });
    return () => {
      wanted = false;
      disconnect?.();
    };
  };

  private close(connection: Connection): void {
    if (this.connections.delete(connection)) connection.handlers.onClosed();
  }
}
