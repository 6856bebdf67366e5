import type { OrientationName } from "./orientation";

export type { OrientationName };

// In a browser it is the user who turns the screen or shapes the window.

export function lockOrientation(_name: OrientationName): void {}

export function unlockOrientation(): void {}

export function getAutoRotateState(callback: (autoRotates: boolean) => void): void {
  callback(true);
}
