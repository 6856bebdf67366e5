/*
 * Lets sockets be bound, used and closed with immediate success, though nothing sent goes anywhere
 * and nothing arrives.
 */
import type { NativePackage } from "./types";

type Done = (error: string | null, answer?: object) => void;

/** The home network, in which nobody answers. */
export const udp: NativePackage = () => ({
  modules: {
    UdpSockets: {
      addListener: () => undefined,
      bind: (_id: number, port: number, _address: string, _options: object, done: Done) =>
        done(null, { address: "0.0.0.0", port }),
      close: (_id: number, done: Done) => done(null),
      createSocket: () => undefined,
      removeListeners: () => undefined,
      send: (_id: number, _data: string, _port: number, _address: string, done: Done) => done(null),
      setBroadcast: (_id: number, _isOn: boolean, done: Done) => done(null),
    },
  },
});
