import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import type { RootStore } from "@/core/rootStore";

type Stores = Pick<RootStore, "devicesStore" | "pairingStore">;

const factsOf = ({ pairingStore }: Stores) => ({
  timestamp: DateTimeUtils.timestamp,
  pairingMethod: pairingStore.pairingSession?.method,
});

/** The phone has told a device how to come home. */
export function countConnected(stores: Stores, externalDeviceId: string): void {
  Analytics.logEvent(AnalyticsEvent.PAIRING_CONNECTION_SUCCESS, {
    ...factsOf(stores),
    externalDeviceId,
    deviceModel: stores.devicesStore.getDeviceById(externalDeviceId)?.fullModel?.product_name ?? "",
  });
}

export function countNotConnected(stores: Stores): void {
  const category = stores.pairingStore.getSessionDeviceType() ?? "";
  Analytics.logEvent(AnalyticsEvent.PAIRING_CONNECTION_FAILURE, { ...factsOf(stores), category });
}
