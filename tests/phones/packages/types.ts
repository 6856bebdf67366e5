import type { App } from "../app";
import type { Phone } from "../phone";
import type { View } from "../views";

/** What the app finds in a native module: functions, classes and constants. Anything else fails the run. */
export type NativeModule = object;

/** A kind of view that does more than to be there. */
export interface NativeView {
  appear?(view: View): void;
  disappear?(view: View): void;
  /** What the app can tell it to do. */
  readonly commands?: Record<string, (view: View, ...args: never[]) => void>;
}

/** By the names under which the app asks for them; undefined where this system hasn't got one. */
export type Modules = Record<string, NativeModule | undefined>;

/** The native half of a package. */
export interface NativeHalf {
  readonly modules?: Modules;
  /** Those that are written for Expo's way to native code. */
  readonly expoModules?: Modules;
  readonly views?: Record<string, NativeView>;
}

/** Makes it anew for each start of the app. */
export type NativePackage = (phone: Phone, app: App) => NativeHalf;

/** A refusal of native code, which the app may tell by its code. */
export class NativeError extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

/** Constants that a package reads on both systems, though this one hasn't got them. */
export const lacking = (...names: string[]): NativeModule =>
  Object.fromEntries(names.map((name) => [name, undefined]));
