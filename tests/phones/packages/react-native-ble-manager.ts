/*
 * Offers the phone's bluetooth object through callbacks, with subscriptions held in one emitter
 * for each package instance. An iPhone needs start first: until its delay has run, the state reads
 * unknown and connect fails, while Android knows the state from the beginning. A finished connect
 * puts the id into the connected set, which read and retrieveServices check and from which
 * disconnect takes it. Event details pass through the engine's adopt before listeners get them.
 */
import { SET_UP_SERVICE } from "../bluetooth";
import { EventEmitter } from "./expoObjects";
import type { NativePackage } from "./types";

type Done = (error?: string | null, answer?: unknown) => void;

const STARTING_MS = 60;
const CONNECTING_MS = 400;
const READING_MS = 200;

const names = { PoweredOff: "off", PoweredOn: "on", Unauthorized: "unauthorized", Unknown: "unknown" };

/** A second way to the radio, which an iPhone gets to know a moment after it was started. */
export const bleManager: NativePackage = ({ bluetooth, isIos }, app) => {
  const events = new EventEmitter();
  const on = (event: string) => (listener: (details: unknown) => void) => events.addListener(event, listener);
  const connected = new Set<string>();
  let isKnown = !isIos;
  const state = () => (isKnown ? names[bluetooth.state] : "unknown");
  const tellState = () => events.emit("state", app.engine.adopt({ state: state() }));

  return {
    modules: {
      BleManager: {
        checkState(done: (state: string) => void) {
          tellState();
          done(state());
        },
        /** An iPhone that doesn't know its radio yet finds nothing. */
        connect(id: string, _options: object, done: Done) {
          if (state() !== "on" || !bluetooth.find(id)) done(`Could not find peripheral ${id}.`, null);
          else
            app.later(CONNECTING_MS, () => {
              connected.add(id);
              done();
            });
        },
        disconnect(id: string, _force: boolean, done: Done) {
          // delete returns false for an id that isn't in the set, so test and removal are one
          // step, and a second disconnect gets an error but sends no event.
          if (!connected.delete(id))
            return done(isIos ? `Could not find peripheral ${id}.` : "Peripheral not found");
          done();
          events.emit("disconnected", app.engine.adopt({ peripheral: id, status: 0 }));
        },
        enableBluetooth: (done: Done) => done(isIos ? "Not supported" : null),
        onDidUpdateState: on("state"),
        onDisconnectPeripheral: on("disconnected"),
        onDiscoverPeripheral: on("discovered"),
        onStopScan: on("stopped"),
        read(id: string, _service: string, _characteristic: string, done: Done) {
          const device = bluetooth.find(id);
          // The identity is answered as an array of its UTF-8 bytes: "AB" arrives as [65, 66].
          if (!device || !connected.has(id)) done("Peripheral not connected", null);
          else app.later(READING_MS, () => done(null, [...Buffer.from(device.identity)]));
        },
        retrieveServices(id: string, _services: string[], done: Done) {
          if (!connected.has(id)) done("Peripheral not found or not connected");
          else app.later(READING_MS, () => done(null, { id, services: [{ uuid: SET_UP_SERVICE }] }));
        },
        start(_options: object, done: Done) {
          // This answers before an iPhone knows its radio; the state event 60 ms later is what
          // tells the app that it can connect.
          done();
          app.later(STARTING_MS, () => {
            isKnown = true;
            tellState();
          });
        },
      },
    },
  };
};
