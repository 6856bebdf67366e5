import type { TabMessage } from "./otherTabs";

// The app can be open in several tabs of a browser, which share its storage.
const channel = typeof BroadcastChannel === "undefined" ? undefined : new BroadcastChannel("halvo");

export function tellOtherTabs(message: TabMessage): void {
  channel?.postMessage(message);
}

export function listenToOtherTabs(listener: (message: TabMessage) => void): void {
  channel?.addEventListener("message", ({ data }) => listener(data));
}
