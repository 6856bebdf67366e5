import type { RuleRecord, SceneRecord } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { isRecord } from "../devices/paths";
import { newId } from "../ids";
import { changeSetting } from "../operations/devices";
import { sendPush } from "../pushes";
import { pushText } from "../pushTexts";
import { RequestError } from "../refusal";
import type { CustomerState, DeviceRecord, Json } from "../state";
import { parseJson } from "../wire";
import { isWithin, nextRun } from "./clock";
import { changesOf, triggersOf } from "./commands";

/** The names under which rules keep how a light shall shine. */
const LIGHT_SETTINGS: Readonly<Record<string, string>> = {
  bulbColor: "light.color",
  bulbColorTemp: "light.colorTemp",
  bulbBrightness: "light.brightness",
  ledPattern: "light.scene",
};

/** What rules call a thing that cameras have other names for, or none. */
const DETECTION_NAMES: Readonly<Record<string, readonly string[]>> = {
  audio: ["audio", "sound"],
  motion: ["motion", "other-motion"],
};

interface Occasion {
  /** What set off the rule. */
  seen: string;
  /** What had happened by then. The rule's own deeds come after it. */
  history: CustomerState["happenings"];
}

/** Tells of what set off the rule, where the history has that, or else of the device that the rule names. */
function notify(customer: CustomerState, rule: RuleRecord, device: DeviceRecord, occasion: Occasion): void {
  const cause = customer.devices.find(({ vornixDeviceId }) => vornixDeviceId === rule.device_id) ?? device;
  const happening = occasion.history?.findLast(({ deviceId }) => deviceId === cause.vornixDeviceId);
  const body = pushText(occasion.seen.replace(/_\d$/, ""));
  sendPush(customer, cause, { eventType: "default", activityId: happening?.id ?? newId(), body });
}

/** Carries out the household's rules: when a device does what they wait for, and by the clock. */
export class RuleEngine {
  /** Under way. A rule that sets itself off, perhaps by way of others, runs once. */
  private readonly running = new Set<RuleRecord>();
  /** What the clock had set off before has been seen to. */
  checkedUntil = Date.now();

  constructor(private readonly cloud: DemoCloud) {}

  /** A device has changed, whoever changed it. */
  deviceChanged(customer: CustomerState, device: DeviceRecord, settingId: string, value: Json): void {
    const triggers = triggersOf(device, settingId, value);
    const isMeant = ({ event_type = "" }: RuleRecord) => triggers.includes(event_type);
    // Rules call it a motion when a door opens.
    this.runFor(customer, device, isMeant, triggers.includes("motion") ? "device_open" : undefined);
  }

  /** A camera or sensor has noticed something: "motion", "audio", or what moved there. */
  detected(customer: CustomerState, device: DeviceRecord, kind: string): void {
    const names = DETECTION_NAMES[kind] ?? [kind];
    const isNamed = (name: string) => names.includes(name);
    this.runFor(
      customer,
      device,
      ({ event_type = "", smart_detection_types: wanted = [] }) => {
        // "motion" stands for every motion and sound, unless the rule says for which.
        const isMeant = isNamed(event_type) || event_type === "motion";
        return isMeant && (wanted.length === 0 || wanted.some(isNamed));
      },
      kind,
    );
  }

  /** When the clock next sets off a rule. */
  get nextTime(): number {
    const rules = this.cloud.state.customers.flatMap((customer) => customer.rules);
    return Math.min(...rules.map((rule) => nextRun(rule, this.checkedUntil)), Number.POSITIVE_INFINITY);
  }

  /** Begins to watch the clock now: what should have happened before doesn't any more. */
  restartClock(): void {
    this.checkedUntil = Date.now();
  }

  checkClock(): void {
    const now = Date.now();
    for (const customer of this.cloud.state.customers)
      for (const rule of customer.rules)
        if (nextRun(rule, this.checkedUntil) <= now)
          this.carryOut(customer, rule, { seen: "schedule", history: customer.happenings });
    this.checkedUntil = now;
  }

  runScene(customer: CustomerState, { actions }: SceneRecord): void {
    for (const { device_id, target_state } of actions) {
      const states = parseJson(target_state ?? "{}");
      if (isRecord(states)) this.change(customer, device_id, Object.entries(states));
    }
  }

  private runFor(
    customer: CustomerState,
    { vornixDeviceId }: DeviceRecord,
    isMeant: (rule: RuleRecord) => boolean,
    /** Where that is more than the rule's own event says. */
    seen?: string,
  ): void {
    const now = new Date();
    const { happenings: history } = customer;
    for (const rule of customer.rules)
      if (
        rule.enabled &&
        rule.device_id === vornixDeviceId &&
        isMeant(rule) &&
        isWithin(rule.timeFrames, now)
      )
        this.carryOut(customer, rule, { seen: seen ?? rule.event_type ?? "", history });
  }

  private carryOut(customer: CustomerState, rule: RuleRecord, occasion: Occasion): void {
    if (this.running.has(rule)) return;
    this.running.add(rule);
    for (const { device_id, scene_id, commands = [] } of rule.actions ?? []) {
      const scene = customer.scenes.find((one) => one.scene_id === scene_id);
      if (scene) this.runScene(customer, scene);
      const device = customer.devices.find(({ vornixDeviceId }) => vornixDeviceId === device_id);
      for (const command of device ? commands : []) {
        if (device && command === "notify") notify(customer, rule, device, occasion);
        else if (device) this.change(customer, device_id, changesOf(device, command));
      }
    }
    for (const { device_id, commands = {} } of rule.settings ?? []) {
      const changes = Object.entries(commands).flatMap(([name, value]): [string, Json][] => {
        const settingId = LIGHT_SETTINGS[name];
        return settingId && value !== undefined ? [[settingId, value]] : [];
      });
      this.change(customer, device_id, changes);
    }
    this.running.delete(rule);
  }

  private change(
    customer: CustomerState,
    deviceId: string | undefined,
    changes: readonly (readonly [settingId: string, value: Json])[],
  ): void {
    const device = customer.devices.find(({ vornixDeviceId }) => vornixDeviceId === deviceId);
    if (!device) return;
    for (const [settingId, value] of changes) {
      try {
        changeSetting(this.cloud, customer, device, settingId, value);
      } catch (error) {
        // One lamp without power doesn't keep the rest of the house from what it should do.
        if (!(error instanceof RequestError)) throw error;
      }
    }
  }
}
