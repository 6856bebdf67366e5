import { shouldGateAndroidPaymentUi } from "@/core/platform";
import { useStores } from "@/core/rootStore";

/** Whether an observer has to hide what it sells: on Android, until the account has a device. */
export const useAndroidPaymentGate = (): boolean =>
  shouldGateAndroidPaymentUi(useStores().devicesStore.devices.length);
