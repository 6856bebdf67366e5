/*
 * Plays a phone that pairs new devices, with permissions, Bluetooth, Wi-Fi and hotspots simulated
 * against the demo cloud. What is allowed or switched on is read from the cloud's phone state at
 * each call, while the hotspot that the phone has joined is held in the object itself. The ways to
 * give a device its access data first wait in NearbyProducts.meet, which can delay, refuse or
 * never end, and then send the device home without waiting for it to arrive. On the hotspot way,
 * autoJoinHotspot must have found a device before pairBySoftAP can work, and disconnectNetwork
 * leads back.
 */
import { pause } from "@/common/pause";
import type { BluetoothSetUp, HomeAccess, PairingModule, PairingPhone } from "@/platform/pairingPhone";
import type { PermissionId, PermissionOutcome } from "@/platform/permissions";
import { playTone } from "@/platform/tone";
import { WifiNameError } from "@/platform/wifiNameError";
import type { DemoCloud } from "../cloud";
import type { Conditions } from "../conditions";
import { productOf } from "../household/products";
import { refuse } from "../refusal";
import type { DemoPhoneState, PhonePermission, UnpackedProduct } from "../state";
import { DemoRadio } from "./DemoRadio";
import { NearbyProducts } from "./NearbyProducts";

const SET_UP_MS = 2_000;
const HOTSPOT_MS = 2_500;
const WAY_BACK_MS = 1_500;
const CODE_MS = 300;
/** How long a user has to hold the phone before the camera. */
const READING_CODE_MS = 2_000;

/**
 * Joins the product's first SSID prefix to the last four characters of its device id: "Plug-" and
 * an id ending in "1f2e" give "Plug-1f2e". A product without a prefix gets an empty name, which
 * stands for having no hotspot.
 */
const hotspotOf = (product: UnpackedProduct): string => {
  const [prefix] = productOf(product)?.pairing_metadata?.ssid_prefixes ?? [];
  return prefix ? prefix + product.deviceId.slice(-4) : "";
};

/**
 * Both Android Bluetooth permissions share one entry in the state, so granting either grants the
 * other. An id that isn't listed here counts as unavailable.
 */
const PERMISSIONS: Partial<Record<PermissionId, PhonePermission>> = {
  "android.permission.ACCESS_FINE_LOCATION": "location",
  "android.permission.BLUETOOTH_SCAN": "bluetooth",
  "android.permission.BLUETOOTH_CONNECT": "bluetooth",
  "ios.permission.LOCATION_WHEN_IN_USE": "location",
  "ios.permission.BLUETOOTH": "bluetooth",
};

/** The phone of whoever tries the app, in a home with a Wi-Fi network and new devices beside it. */
export class DemoPhone implements PairingPhone {
  private readonly products: NearbyProducts;
  private readonly radio: DemoRadio;
  /** The device in whose hotspot the phone is. */
  private host: UnpackedProduct | undefined;

  constructor(
    private readonly cloud: DemoCloud,
    conditions: Conditions,
  ) {
    this.products = new NearbyProducts(cloud, conditions);
    // The radio gets the same NearbyProducts, so both see the same devices as busy joining. The
    // power state goes in as a function, because a plain value would stay as it was at
    // construction.
    this.radio = new DemoRadio(
      this.products,
      () => this.state.isBluetoothOn,
      (listener) => this.onChange(listener),
    );
  }

  private get state(): DemoPhoneState {
    return this.cloud.phone;
  }

  private onChange(listener: () => void): () => void {
    this.cloud.phoneListeners.add(listener);
    return () => void this.cloud.phoneListeners.delete(listener);
  }

  checkPermission = async (id: PermissionId): Promise<PermissionOutcome> => {
    const permission = PERMISSIONS[id];
    if (!permission) return "unavailable";
    // A refusal is looked at first and so outweighs a grant, should a permission be in both lists.
    if (this.state.refuses.includes(permission)) return "blocked";
    return this.state.allows.includes(permission) ? "granted" : "denied";
  };

  requestPermission = async (id: PermissionId): Promise<PermissionOutcome> => {
    const permission = PERMISSIONS[id];
    // Asking turns only "denied" into a grant. A blocked or unavailable permission stays as it is,
    // and the second check reports the outcome in each case.
    if (permission && (await this.checkPermission(id)) === "denied")
      this.cloud.changePhone({ allows: [...this.state.allows, permission] });
    return this.checkPermission(id);
  };

  isBluetoothOn = async () => this.state.isBluetoothOn;

  requestBluetoothOn = async () => {
    if ((await this.requestPermission("android.permission.BLUETOOTH_CONNECT")) !== "granted") return false;
    this.cloud.changePhone({ isBluetoothOn: true });
    return true;
  };

  getWifiName = async () => {
    const { allows, isLocationOn, refuses } = this.state;
    // The order decides which error the caller gets when several things are missing: refused
    // permission, permission not yet given, location switched off, and last no network.
    if (refuses.includes("location")) throw new WifiNameError("locationPermissionDenied");
    if (!allows.includes("location")) throw new WifiNameError("locationPermissionMissing");
    if (!isLocationOn) throw new WifiNameError("locationServicesOff");
    if (!this.network) throw new WifiNameError("noWifi");
    return this.network;
  };

  private get network(): string {
    // A joined hotspot hides the home Wi-Fi, whose name stays in the state and shows again once
    // the host is gone.
    return this.host ? hotspotOf(this.host) : this.state.wifi;
  }

  onWifiJoined = (listener: () => void) => {
    // Remembers the last name so that other changes of the phone, such as Bluetooth being switched
    // on, don't count as joining. Losing the network isn't reported but is remembered, so coming
    // back to the same network is reported again.
    let before = this.network;
    return this.onChange(() => {
      const { network } = this;
      if (network && network !== before) listener();
      before = network;
    });
  };

  get bluetoothLe() {
    return this.radio.bluetoothLe;
  }

  get bluetoothPeripherals() {
    return this.radio.bluetoothPeripherals;
  }

  onPairingLog = () => () => undefined;

  setUpOverBluetooth: BluetoothSetUp = async (params) => {
    await this.products.meet("setUpDevice", SET_UP_MS);
    // The products are listed after the wait, so one that has gone home meanwhile isn't found. The
    // caller's productId is compared with the Bluetooth id, not with the device id.
    const product = (await this.products.list()).find(({ bluetoothId }) => bluetoothId === params.productId);
    if (!product) return refuse("The device doesn't answer", undefined, 408);
    // Not awaited: the caller gets the device id while the device is still joining the network.
    this.sendHome(product, { ...params, serverUrl: "" });
    return { deviceId: product.deviceId };
  };

  /** A device's hotspot leads nowhere else. */
  private enter(host: UnpackedProduct | undefined): void {
    // Must be set before changePhone below, since the listeners of onWifiJoined work out the
    // network name from it.
    this.host = host;
    if (host) this.cloud.live.drop();
    else this.cloud.live.restore();
    // The host isn't part of the phone state, so there is nothing to pass on; the empty change is
    // for those who listen to the phone.
    this.cloud.changePhone({});
  }

  private sendHome(product: UnpackedProduct, access: HomeAccess): void {
    // Whatever keeps it from coming home, the phone hears nothing of it.
    this.products.bringHome(product, access).catch(() => undefined);
  }

  readonly pairingModule: PairingModule = {
    setLogAdapter: () => undefined,

    autoJoinHotspot: async (prefixes) => {
      await this.products.meet("joinHotspot", HOTSPOT_MS);
      const products = await this.products.list();
      const prefixOf = (product: UnpackedProduct) =>
        prefixes.find((prefix) => hotspotOf(product).startsWith(prefix));
      const host = products.find(prefixOf);
      if (host) this.enter(host);
      // Gives the prefix that matched and not the full hotspot name, or undefined when no product
      // matched. In that case the phone stays in the network where it was.
      return host && prefixOf(host);
    },
    autoJoinHotspotWithPrefix: (prefix) => this.pairingModule.autoJoinHotspot([prefix]),

    disconnectNetwork: async () => {
      // Without a hotspot there is no way back to wait for, and the live connection is left alone.
      if (!this.host) return;
      await pause(WAY_BACK_MS);
      this.enter(undefined);
    },
    disconnect: () => undefined,

    pairBySoftAP: async (_setup, access) => {
      // Taken before the wait, so the device that gets the access data is the one whose hotspot
      // the phone was in at the start, even if the phone leaves meanwhile.
      const { host } = this;
      if (!host) return refuse("The phone is in no device's hotspot");
      await this.products.meet("pairBySoftAP", SET_UP_MS);
      this.sendHome(host, access);
      return { deviceId: host.deviceId };
    },

    pairByQRCodeScan: async (access) => {
      await this.products.meet("pairByQRCodeScan", CODE_MS);
      // This text is what showCode parses again when a camera reads it, so both have to agree on
      // the format.
      return JSON.stringify(access);
    },

    invokeLocalNetworkAlert: () => undefined,
    checkLocalNetworkAccess: async () => !this.state.refuses.includes("localNetwork"),
  };

  /** A camera that lies ready reads the code, unless it vanishes before, and says so with a sound. */
  showCode = (text: string) => {
    let isShown = true;
    const read = async () => {
      await this.products.meet("readCode", READING_CODE_MS);
      const products = await this.products.list();
      const camera = products.find((product) => productOf(product)?.features?.videoSupport);
      // Checked after the wait: a code taken off the screen within the reading time is neither
      // read nor answered with a tone.
      if (!camera || !isShown) return;
      playTone();
      this.sendHome(camera, JSON.parse(text));
    };
    // The caller gets just the function that hides the code, so a refused reading has nobody to go
    // to and ends here.
    read().catch(() => undefined);
    return () => {
      isShown = false;
    };
  };
}
