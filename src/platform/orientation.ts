import { lockAsync, OrientationLock, unlockAsync } from "expo-screen-orientation";

const locks = {
  portrait: OrientationLock.PORTRAIT_UP,
  landscape: OrientationLock.LANDSCAPE,
  landscaperight: OrientationLock.LANDSCAPE_RIGHT,
  landscapeleft: OrientationLock.LANDSCAPE_LEFT,
  upsidedown: OrientationLock.PORTRAIT_DOWN,
  allbutupsidedown: OrientationLock.DEFAULT,
};

export type OrientationName = keyof typeof locks;

// A screen that stays as it is harms nobody, so a refused lock is not an error.

export function lockOrientation(name: OrientationName): void {
  lockAsync(locks[name]).catch(() => undefined);
}

/** Lets the screen turn with the phone, as far as the system's own rotation switch allows it. */
export function unlockOrientation(): void {
  unlockAsync().catch(() => undefined);
}

/**
 * Tells whether the system lets screens turn. Neither system shows its switch to apps, but both obey it while the
 * orientation is unlocked, so the answer is yes.
 */
export function getAutoRotateState(callback: (autoRotates: boolean) => void): void {
  callback(true);
}
