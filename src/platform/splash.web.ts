// The page shows that it is loading from its first byte on, below whatever the app draws.

export function holdSplash(): void {}

export function hideSplash(): void {
  document.getElementById("starting")?.remove();
}
