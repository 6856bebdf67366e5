export type TabMessage = "signedOut";

/** On a phone the app runs once. */
export function tellOtherTabs(_message: TabMessage): void {}

export function listenToOtherTabs(_listener: (message: TabMessage) => void): void {}
