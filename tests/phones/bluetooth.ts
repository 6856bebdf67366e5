import type { Phone } from "./phone";

/** Under which the household's devices wait to be set up. */
export const SET_UP_SERVICE = "2378fd9d-0000-43be-a9d4-c21435c8bdb6";

export interface BluetoothDevice {
  readonly id: string;
  readonly name: string;
  /** What it answers when it is asked what it is. */
  readonly identity: string;
}

const IOS_PERMISSION = "ios.permission.BLUETOOTH";
const ANDROID_SEARCH = "android.permission.BLUETOOTH_SCAN";

/** Android refuses an app its sixth search within this time. */
const MOST_SEARCHES = 5;
const SEARCHES_MS = 30_000;

/** The phone's radio, with what lies in reach. Two packages of the app use it, each in its own way. */
export class Bluetooth {
  isOn = true;
  devices: readonly BluetoothDevice[] = [];
  private searches: readonly number[] = [];

  constructor(private readonly phone: Phone) {}

  rest(ms: number): Promise<void> {
    return this.phone.rest(ms);
  }

  find(id: string): BluetoothDevice | undefined {
    return this.devices.find((device) => device.id === id);
  }

  /** iOS asks by itself, as soon as an app wants to know of its radio. */
  async open(): Promise<void> {
    if (this.phone.isIos) await this.phone.ask([IOS_PERMISSION]);
  }

  switch(isOn: boolean): void {
    this.isOn = isOn;
    this.phone.app?.system.emit("bluetooth");
  }

  get state(): "PoweredOff" | "PoweredOn" | "Unauthorized" | "Unknown" {
    const { isIos, permissions } = this.phone;
    if (isIos && !permissions.has(IOS_PERMISSION)) return "Unknown";
    if (isIos && permissions.get(IOS_PERMISSION) === "refused") return "Unauthorized";
    return this.isOn ? "PoweredOn" : "PoweredOff";
  }

  /** Answers why the system doesn't search. */
  beginSearch(): "notAllowed" | "off" | "searchRefused" | undefined {
    const { clock, isIos, permissions } = this.phone;
    this.searches = [...this.searches.filter((time) => time > clock.now - SEARCHES_MS), clock.now];
    if (this.state === "Unauthorized" || (!isIos && permissions.get(ANDROID_SEARCH) !== "granted"))
      return "notAllowed";
    if (this.state !== "PoweredOn") return "off";
    return !isIos && this.searches.length > MOST_SEARCHES ? "searchRefused" : undefined;
  }
}
