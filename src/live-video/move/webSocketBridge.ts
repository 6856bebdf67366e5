/*
 * Subscribes to the video module's connection events and passes them to the app's live event
 * listeners. Incoming messages are parsed first, and an opened connection is also registered
 * through the REST interface. The subscriptions and the time of the last closing are kept at
 * module level, so there is one bridge for the whole app, and starting and stopping it resets
 * them.
 */
import { type LiveEvent, tellEventListeners } from "@/common/eventListeners";
import { VornixLogger } from "@/core/logger";
import { nativeMove } from "./nativeMove";
import { VornixMove } from "./VornixMove";

const log = new VornixLogger({ name: "MoveWebSocketBridge" });

let subscriptions: (() => void)[] = [];
let closedAt: number | undefined;

/**
 * Gives -1 until a closing was seen. Closed at 1000 and asked at 1400, it gives 400; a reopening
 * does not reset it.
 */
const msSinceLastClose = () => (closedAt === undefined ? -1 : Date.now() - closedAt);

/** An address that is signed opens somebody's recording, and the log may be uploaded. */
const withoutAddresses = (message: LiveEvent): string =>
  JSON.stringify(message, (name, value: unknown) => (name === "signedUrl" ? "[redacted]" : value));

function onOpen({ mobileCid, userId }: { mobileCid?: string; userId?: string }): void {
  const elapsed = msSinceLastClose();
  log.info(`[${Date.now()}] moveConnectionOpen (msElapsed: ${elapsed}, mobileCid: ${mobileCid})`);
  tellEventListeners((listener) => listener.onOpen?.(elapsed));
  // Listeners have been told by now; only the REST registration needs both ids. Its failure is
  // logged and leaves the connection open.
  if (!mobileCid || !userId) return;
  VornixMove.getInstance()
    .registerMobileCidViaRestApi(userId, mobileCid)
    .catch((error) => log.warn("Failed to register mobile CID via REST API:", error));
}

function onClosed(): void {
  // Set before the listeners are told, so the next opening or error is measured from this closing.
  closedAt = Date.now();
  log.info(`[${closedAt}] moveConnectionClosed`);
  tellEventListeners((listener) => listener.onClosed?.());
}

function onError(event?: { message?: string }): void {
  const message = event?.message ? `"${event.message}"` : "none";
  const elapsed = msSinceLastClose();
  log.warn(`[${Date.now()}] moveConnectionError — message: ${message}, msSinceLastClose: ${elapsed}`);
  tellEventListeners((listener) => listener.onError?.());
}

function onMessage({ message }: { message: string }): void {
  let event: LiveEvent;
  try {
    event = JSON.parse(message);
  } catch (error) {
    log.warn("Failed to parse Move message:", error);
    // A message that cannot be parsed is dropped, and the subscription goes on to the next.
    return;
  }
  log.debug("Move message received:", withoutAddresses(event));
  tellEventListeners((listener) => listener.onMessage?.(event));
}

/** Passes on what the streaming service says, to everyone who hears the cloud's live events. */
export function startMoveWebSocketBridge(): void {
  // A second set of subscriptions would deliver each event twice.
  if (subscriptions.length > 0) {
    log.debug("Bridge already started");
    return;
  }
  if (!nativeMove) {
    log.warn("RNVornixMove native module not available");
    return;
  }
  subscriptions = [
    nativeMove.on("moveConnectionOpen", onOpen),
    nativeMove.on("moveConnectionClosed", onClosed),
    nativeMove.on("moveConnectionError", onError),
    nativeMove.on("moveMessage", onMessage),
  ];
  log.info("Bridge started");
}

export function stopMoveWebSocketBridge(): void {
  for (const end of subscriptions) end();
  subscriptions = [];
  // Forgotten with the session, so the first opening after a new start reports -1 again.
  closedAt = undefined;
  log.info("Bridge stopped");
}
