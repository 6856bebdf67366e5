/*
 * Reports to analytics whether the phone could hand a device its network, with the method taken
 * from the pairing session at the time of the call.
 */
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import type { RootStore } from "@/core/rootStore";

type Stores = Pick<RootStore, "devicesStore" | "pairingStore">;

/**
 * Undefined without a session, whereas category and model fall back to an empty string.
 */
const methodOf = ({ pairingStore }: Stores) => pairingStore.pairingSession?.method;

/** The phone has told a device how to come home. */
export function countConnected(stores: Stores, externalDeviceId: string): void {
  Analytics.logTimedEvent(AnalyticsEvent.PAIRING_CONNECTION_SUCCESS, {
    pairingMethod: methodOf(stores),
    externalDeviceId,
    deviceModel: stores.devicesStore.getDeviceById(externalDeviceId)?.fullModel?.product_name ?? "",
  });
}

export function countNotConnected(stores: Stores): void {
  const category = stores.pairingStore.getSessionDeviceType() ?? "";
  Analytics.logTimedEvent(AnalyticsEvent.PAIRING_CONNECTION_FAILURE, {
    pairingMethod: methodOf(stores),
    category,
  });
}
