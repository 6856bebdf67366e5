import type { NativePackage } from "./types";

export const bleManager: NativePackage = () => ({ modules: { BleManager: {} } });
