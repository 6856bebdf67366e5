// The page shows that it is loading from its first byte on, and the app's first drawing replaces that.

export function holdSplash(): void {}

export function hideSplash(): void {}
