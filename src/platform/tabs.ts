/** Several tabs of a browser can have the app open, each with a memory of its own. On a phone it runs once. */
export function openTabChannel<Message>(
  _name: string,
  _listener: (message: Message) => void,
): ((message: Message) => void) | undefined {
  return undefined;
}

/** Has one tab alone do what all of them are about to do. The others hear that they needn't. */
export function doInOneTab(_what: string, work: () => void | Promise<void>, _otherwise: () => void): void {
  void work();
}
