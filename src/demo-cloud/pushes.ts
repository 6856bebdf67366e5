/** What the demo cloud sends to the phones of a household, in the place of a push service. */
export interface Push {
  id: string;
  title: string;
  body: string;
  eventType: "chime";
  activityId: string;
  deviceId: string;
}

const listeners = new Set<(push: Push) => void>();

export function listenToPushes(listener: (push: Push) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function sendPush(push: Push): void {
  for (const listener of listeners) listener(push);
}
