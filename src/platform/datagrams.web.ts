import type { DatagramSocket, OnDatagram } from "./datagrams";

export type { DatagramSocket, OnDatagram };

const refuse = async (): Promise<never> => {
  throw new Error("A browser can't reach devices in the home network. The app on a phone can.");
};

export const createDatagramSocket = (_onDatagram: OnDatagram): DatagramSocket => ({
  listen: refuse,
  send: refuse,
  close: () => undefined,
});
