/*
 * Provides an empty module, so that a lookup finds an object.
 */
import type { NativePackage } from "./types";

export const screens: NativePackage = () => ({ modules: { RNSModule: {} } });
