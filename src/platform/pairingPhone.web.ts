import type { PairingPhone } from "./pairingPhone";

export type * from "./pairingPhone";

// A page sees neither the network that it is in nor the devices around it.
export const pairingPhone: PairingPhone | undefined = undefined;
