/*
 * Simulates Bluetooth scanning, connecting and reading for two library interfaces over one set of
 * products. Both share the search, the connections and the current scan, so a scan started through
 * one silences the answers still due to the other. A search plans one timer for each product that
 * answers, and each timer checks on firing whether its scan is still the current one. Through
 * bluetoothPeripherals, a device has to be connected before its identity can be read.
 */
import type { BluetoothLe, BluetoothPeripherals, NearbyDevice } from "@/platform/pairingPhone";
import { productOf } from "../household/products";
import type { UnpackedProduct } from "../state";
import type { NearbyProducts } from "./NearbyProducts";

const SET_UP_SERVICE = "2378fd9d-0000-43be-a9d4-c21435c8bdb6";
const FIRST_ANSWER_MS = 1_200;
const BETWEEN_ANSWERS_MS = 500;
const CONNECTING_MS = 700;
const READING_MS = 300;

/** Cameras tell what they are only on request. */
const ANONYMOUS = "IOT";

const codeOf = (product: UnpackedProduct) => productOf(product)?.prefix?.[0] ?? "";

/**
 * A product with video support hides its code: an id ending in "1f2e" gives "IOT-1f2e", where
 * another product would show its own code before the dash.
 */
const nameOf = (product: UnpackedProduct) => {
  const isAnonymous = productOf(product)?.features?.videoSupport;
  return `${isAnonymous ? ANONYMOUS : codeOf(product)}-${product.deviceId.slice(-4)}`;
};

/** Those who listen to one kind of event. */
class Listeners<Event> {
  private readonly all = new Set<(event: Event) => void>();

  readonly add = (listener: (event: Event) => void) => {
    this.all.add(listener);
    return { remove: () => void this.all.delete(listener) };
  };

  tell(event: Event): void {
    // Goes through a copy, so a listener that adds or removes one while being told doesn't change
    // who hears this event.
    for (const listener of [...this.all]) listener(event);
  }
}

/** Bluetooth as both libraries show it, with the unpacked products in reach. */
export class DemoRadio {
  private readonly discovered = new Listeners<{ id: string; name: string }>();
  private readonly scanStopped = new Listeners<void>();
  private readonly disconnected = new Listeners<string>();
  private readonly connected = new Set<string>();
  /**
   * The token of the current scan. Each search makes a new symbol, so timers of an earlier scan
   * can't mistake a later one for theirs.
   */
  private scan: symbol | undefined;
  private scanEnd: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly products: NearbyProducts,
    private readonly isOn: () => boolean,
    private readonly onPowerChange: (listener: () => void) => () => void,
  ) {}

  private async search(onFound: (product: UnpackedProduct) => void): Promise<void> {
    const scan = Symbol("scan");
    // Set before the power check and the listing, so an earlier scan falls silent at once, even if
    // this one then fails.
    this.scan = scan;
    if (!this.isOn()) throw new Error("Bluetooth is off");
    const products = await this.products.listAnswering();
    products.forEach((product, index) => {
      // The third product has index 2 and answers after 1,200 + 2 × 500 = 2,200 ms. The search
      // itself resolves as soon as the timers are planned, before anything is found.
      setTimeout(
        () => {
          if (this.scan === scan) onFound(product);
        },
        FIRST_ANSWER_MS + index * BETWEEN_ANSWERS_MS,
      );
    });
  }

  private async connect(id: string): Promise<void> {
    await this.products.meet("connectBluetooth", CONNECTING_MS);
    // Reached only when the meeting ends well; a refused or lost connection leaves the id out.
    this.connected.add(id);
  }

  private toDevice(product: UnpackedProduct): NearbyDevice {
    const { bluetoothId: id } = product;
    return {
      id,
      name: nameOf(product),
      rssi: -50,
      isConnected: async () => this.connected.has(id),
      connect: () => this.connect(id),
      cancelConnection: async () => this.connected.delete(id),
      discoverServices: async () => [SET_UP_SERVICE],
      onDisconnected: () => undefined,
    };
  }

  readonly bluetoothLe: BluetoothLe = {
    onPowerChange: (listener) => {
      // Tells the present state at once, so the listener needn't wait for a change to learn it.
      listener(this.isOn());
      return this.onPowerChange(() => listener(this.isOn()));
    },
    startScan: (_services, onFound, onError) => {
      // With Bluetooth off the search rejects, and the error comes through onError, not as an
      // exception from startScan.
      this.search((product) => onFound(this.toDevice(product))).catch(onError);
    },
    stopScan: async () => {
      // The timers still run out, but without a current scan they report nothing.
      this.scan = undefined;
    },
    release: async () => undefined,
  };

  readonly bluetoothPeripherals: BluetoothPeripherals = {
    start: async () => undefined,
    switchOn: async () => undefined,
    onDiscovered: this.discovered.add,
    onScanStopped: this.scanStopped.add,
    onDisconnected: this.disconnected.add,
    scan: async ({ seconds }) => {
      await this.search((product) =>
        this.discovered.tell({ id: product.bluetoothId, name: nameOf(product) }),
      );
      // The time counts from when the answers were planned: a scan of 2 seconds hears products at
      // 1,200 and 1,700 ms and misses the one at 2,200.
      this.scanEnd = setTimeout(() => void this.bluetoothPeripherals.stopScan(), seconds * 1_000);
    },
    stopScan: async () => {
      // Without this, a scan stopped early would be reported as stopped a second time when its
      // time is up, or would cut short a later one.
      clearTimeout(this.scanEnd);
      this.scan = undefined;
      this.scanStopped.tell();
    },
    connect: (id) => this.connect(id),
    disconnect: async (id) => {
      // The set's delete is true only if the id was there, so disconnecting twice is told once.
      if (this.connected.delete(id)) this.disconnected.tell(id);
    },
    retrieveServices: async () => ({ services: [{ uuid: SET_UP_SERVICE }] }),
    read: async (id) => {
      await this.products.meet("readIdentity", READING_MS);
      const product = (await this.products.list()).find(({ bluetoothId }) => bluetoothId === id);
      // Looked at after the reading time, so a connection dropped meanwhile makes the reading
      // fail.
      if (!product || !this.connected.has(id)) throw new Error("The device is not connected");
      const identity = JSON.stringify({ deviceID: `${codeOf(product)}${product.deviceId}` });
      // The identity goes out as a list of character codes, as bytes would: its opening brace
      // becomes 123.
      return Array.from(identity, (character) => character.charCodeAt(0));
    },
  };
}
