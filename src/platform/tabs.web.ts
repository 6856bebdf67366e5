/** For so long nobody else begins the same: other tabs may come to it late. */
const CLAIM_MS = 2_000;

export function openTabChannel<Message>(
  name: string,
  listener: (message: Message) => void,
): ((message: Message) => void) | undefined {
  if (typeof BroadcastChannel === "undefined") return undefined;
  const channel = new BroadcastChannel(name);
  channel.addEventListener("message", ({ data }) => listener(data));
  return (message) => channel.postMessage(message);
}

export function doInOneTab(what: string, work: () => void | Promise<void>, otherwise: () => void): void {
  // Browsers offer locks to pages with a secure address only.
  if (!navigator.locks) void work();
  else
    void navigator.locks.request(what, { ifAvailable: true }, async (lock) => {
      if (!lock) return otherwise();
      await work();
      await new Promise((resolve) => setTimeout(resolve, CLAIM_MS));
    });
}
