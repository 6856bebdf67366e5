/*
 * Hands components the platform's Bluetooth calls in one object that stays the same between
 * renders.
 */
import { isBluetoothOn, requestBluetoothOn } from "@/platform/bluetooth";

const bluetooth = { isBluetoothEnabled: isBluetoothOn, requestBluetoothEnabled: requestBluetoothOn };

export const useBluetooth = () => bluetooth;
