// A browser tells nobody about the adapter, so it answers like a phone whose user keeps Bluetooth off.

export const isBluetoothOn = (): Promise<boolean> => Promise.resolve(false);

export const requestBluetoothOn = (): Promise<boolean> => Promise.resolve(false);
