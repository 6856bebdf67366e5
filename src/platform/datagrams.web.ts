/*
 * Stands in for the datagram socket in a browser: one can be created and closed without harm, but
 * listening and sending are refused.
 */
import type { DatagramSocket, OnDatagram } from "./datagrams";
import { UnavailableError } from "./unavailable";

export type { DatagramSocket, OnDatagram };

/**
 * Being async, it rejects instead of throwing at the call, so callers handle it like a failed
 * send.
 */
const refuse = async (): Promise<never> => {
  throw new UnavailableError("browser", "A browser can't reach devices in the home network");
};

export const createDatagramSocket = (_onDatagram: OnDatagram): DatagramSocket => ({
  listen: refuse,
  send: refuse,
  close: () => undefined,
});
