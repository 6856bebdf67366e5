import { isBluetoothOn, requestBluetoothOn } from "@/platform/bluetooth";
import { requestPermission } from "@/platform/permissions";

const bluetooth = {
  isBluetoothEnabled: isBluetoothOn,

  /** Asks the user for what is missing; true when Bluetooth is on and allowed afterwards. */
  async requestBluetoothEnabled(): Promise<boolean> {
    // iOS and older Androids have no permission of this name, and ask when the adapter is first used.
    const outcome = await requestPermission("android.permission.BLUETOOTH_CONNECT");
    return (outcome === "granted" || outcome === "unavailable") && requestBluetoothOn();
  },
};

export const useBluetooth = () => bluetooth;
