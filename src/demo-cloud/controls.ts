import type { CloudModule, CloudOperation, CloudOperations, CloudRefusal } from "@/core/sdk/operations";
import { announceAlarm, announceEvent } from "./activity/journal";
import type { DemoCloud } from "./cloud";
import { newestCode } from "./codes";
import { Conditions, type Weather } from "./conditions";
import { joinHousehold, unpack } from "./devices/joining";
import { applyChange } from "./devices/settings";
import { newDevice } from "./household/devices";
import { product } from "./household/products";
import { createModule } from "./module";
import { sendPush } from "./pushes";
import { pushText } from "./pushTexts";
import type { CustomerState, DemoPhoneState, DeviceRecord, Json } from "./state";
import type { PairingOperation } from "./surroundings/operations";
import type { CameraOperation } from "./video/DemoCameras";

/** A call of the app to the cloud or to a device. Losing "startVideo" withholds a camera's picture. */
type Call = CloudOperation | CameraOperation | PairingOperation;

/** What cameras tell apart. */
const RECOGNISED = ["person", "vehicle", "animal", "package"];

function fineWeather(): Conditions {
  const conditions = new Conditions();
  conditions.reset();
  return conditions;
}

/**
 * For tests, and for people who try the app: what the world outside it would do. In the browser's console of a
 * development build, `demoCloud.change("Living room lamp", "light.stateOn", 0)` switches a lamp off as another phone would.
 */
export class DemoControls {
  private other: CloudModule | undefined;

  constructor(
    private readonly cloud: DemoCloud,
    private readonly conditions: Conditions,
  ) {}

  // What is arranged for a call waits for it, also over a reload: that is how the calls of a start are hit.

  /** The next call of the operation reaches the cloud so much later, and is answered then. */
  delay(operation: Call, delayMs: number): void {
    this.conditions.arrange(operation, { delayMs });
  }

  /** The cloud turns the next call of the operation down. */
  refuse(operation: Call, refusal: CloudRefusal = {}): void {
    this.conditions.arrange(operation, { refusal });
  }

  /** The next call of the operation never reaches the cloud, which shows after so long. */
  lose(operation: Call, delayMs = 0): void {
    this.conditions.arrange(operation, { lost: true, delayMs });
  }

  /** The next call of the operation reaches the cloud, but the answer never reaches the phone. */
  loseAnswer(operation: CloudOperation): void {
    this.conditions.arrange(operation, { unanswered: true });
  }

  /** The next call of the operation reaches the cloud at once, but the answer takes so much longer. */
  delayAnswer(operation: CloudOperation, delayMs: number): void {
    this.conditions.arrange(operation, { delayMs, isHeardAtOnce: true });
  }

  /**
   * From now on any call may fail: `{ lost: 0.2, unanswered: 0.1, refused: 0.1, slowestMs: 3000 }`. `{}` brings fine weather
   * back.
   */
  weather(weather: Weather): void {
    this.conditions.setWeather(weather);
  }

  /** A device changes as if somebody had pressed its button. "status" takes "ATTACHED", "OFFLINE" and "UPGRADING". */
  change(nameOrId: string, settingId: string, value: Json): void {
    applyChange(this.cloud, this.cloud.customer, this.find(nameOrId), settingId, value);
  }

  /** A camera or sensor notices something, such as "motion", "person" or "audio", which may set off a rule. */
  detect(nameOrId: string, kind = "motion"): void {
    const { customer } = this.cloud;
    const device = this.find(nameOrId);
    const event = RECOGNISED.includes(kind) ? { type: "motion", sees: kind } : { type: kind };
    const activityId = announceEvent(this.cloud, customer, device, event);
    const eventType = kind === "audio" ? "audio" : "motion";
    sendPush(customer, device, { eventType, activityId, body: pushText(kind) });
    this.cloud.rules.detected(customer, device, kind);
  }

  /** Somebody is at the door. */
  ring(nameOrId: string): void {
    const { customer } = this.cloud;
    const device = this.find(nameOrId);
    applyChange(this.cloud, customer, device, "audio.chimeActive", true);
    const activityId = announceEvent(this.cloud, customer, device, { type: "chime" });
    sendPush(customer, device, { eventType: "chime", activityId, body: pushText("chime") });
  }

  /** Another phone of the household has the cloud do something: `demoCloud.otherPhone("updatePhoneNumber", { phoneNumber })`. */
  async otherPhone<Name extends CloudOperation>(
    operation: Name,
    ...args: Parameters<CloudOperations[Name]>
  ): Promise<void> {
    this.other ??= createModule(this.cloud, fineWeather());
    await this.other[operation]?.(
      ...args.map((arg) => (typeof arg === "object" ? JSON.stringify(arg) : arg)),
    );
  }

  /** Another phone calls for help at a camera: "police", "fire" or "medical". */
  callForHelp(nameOrId: string, service = "police"): Promise<void> {
    const { firstName: name, locations, phoneNumber } = this.cloud.customer;
    const deviceId = this.find(nameOrId).vornixDeviceId;
    const { address } = locations.find(({ devices }) => devices?.includes(deviceId)) ?? locations[0];
    const { address_line_1: line1, city, state, postal_code: zip } = address ?? {};
    const [fire, police, medical] = ["fire", "police", "medical"].map((one) => one === service);
    return this.otherPhone("createAlarmRequest", {
      deviceId,
      location: { address: { line1, city, state, zip } },
      name,
      phone: phoneNumber,
      services: { fire, police, medical },
      testAlarm: false,
    });
  }

  /** Changes what the customer pays for: `{ isPastDue: true }`, `{ planCode: "plus_yearly" }`, `{ planCode: undefined }`. */
  changePlan(
    change: Partial<Pick<CustomerState, "planCode" | "subscription" | "hadTrial" | "isPastDue">>,
  ): void {
    Object.assign(this.cloud.customer, change);
    this.cloud.save();
  }

  /**
   * The latest call for help gets on: an agent has sent somebody, or it is over. Otherwise it takes its minutes. An agent may
   * also say something that the app doesn't know, such as "on_site".
   */
  advanceAlarm(status?: string): void {
    const { alarm } = this.cloud.customer;
    const next = alarm?.steps.find(({ at }) => at > Date.now());
    if (!alarm || !next) throw new Error("Nobody is waiting for help");
    const time = next.at - Date.now();
    next.status = status ?? next.status;
    alarm.steps = alarm.steps.map((step) => (step.at < next.at ? step : { ...step, at: step.at - time }));
    announceAlarm(this.cloud);
  }

  /** From its next start on, the app has the simple rules, or else automations and scenes. */
  useSimpleRules(simpleRulesUXEnabled: boolean): void {
    this.cloud.state.appConfig = { rules: { simpleRulesUXEnabled } };
    this.cloud.save();
  }

  /** A device no longer answers, and nobody has noticed yet. */
  silence(nameOrId: string): void {
    this.cloud.silent.add(this.find(nameOrId).vornixDeviceId);
  }

  /** A new device of a product joins the primary home, as at the end of a pairing. Returns its id. */
  addDevice(model: string, name?: string): string {
    const device = newDevice(model, name);
    joinHousehold(this.cloud, this.cloud.customer, device);
    return device.vornixDeviceId;
  }

  /** A new device of a product lies beside the phone, plugged in, and waits to be paired. */
  unpack(nameOrModel: string): void {
    unpack(this.cloud, product(nameOrModel).model);
  }

  /** Changes the phone: `{ wifi: "Cafe 5G" }`, `{ isBluetoothOn: false }`, `{ refuses: ["location"] }`. */
  changePhone(change: Partial<DemoPhoneState>): void {
    this.cloud.changePhone(change);
  }

  dropLiveChannel(): void {
    this.cloud.live.drop();
  }

  restoreLiveChannel(): void {
    this.cloud.live.restore();
  }

  /** The newest code that was "sent" to an e-mail address or phone number. */
  readCode(emailOrPhone: string): string | undefined {
    return newestCode(this.cloud, emailOrPhone)?.code;
  }

  private find(nameOrId: string): DeviceRecord {
    const device = this.cloud.customer.devices.find(
      ({ name, vornixDeviceId }) => name === nameOrId || vornixDeviceId === nameOrId,
    );
    if (!device) throw new Error(`There is no device "${nameOrId}"`);
    return device;
  }
}
