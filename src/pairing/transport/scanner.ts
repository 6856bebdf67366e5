import type { BluetoothPairingParams } from "@/platform/pairingPhone";

export interface ScanRequest {
  serviceUuids: readonly string[];
  scanSeconds: number;
  numMatches?: number;
}

export interface FoundDevice {
  /** As the device advertises it. */
  name: string;
  /** What Bluetooth calls it on this phone. */
  id: string;
}

/** Finds devices that wait to be set up, and sets up one of those that it found last. */
export interface BluetoothScanner {
  /** Null when nothing answers. */
  startScan(request: ScanRequest): Promise<FoundDevice[] | null>;
  stopScan(): Promise<true>;
  pairBLE(params: BluetoothPairingParams): Promise<{ deviceId: string } | undefined>;
}

export const UNNAMED = "No name";

export const notFound = (id: string) => new Error(`Device with id ${id} not found`);

export function connectingFailed(id: string, cause: unknown): Error {
  const reason = cause instanceof Error ? cause.message : String(cause);
  return new Error(`Error connecting to ${id}: ${reason}`, { cause });
}
