import { LocalStorage } from "@/common/localStorage";
import { addLeaveListener, isAway } from "@/platform/leaving";
import { RuleEngine } from "./automation/engine";
import { carryOut } from "./devices/due";
import { newId } from "./ids";
import { LiveChannel, type LiveEvent } from "./liveChannel";
import { notFound, refuse } from "./refusal";
import type { CloudState, CustomerState, DemoPhoneState, DeviceRecord, DueChange } from "./state";
import { Tabs } from "./tabs/Tabs";
import type { News } from "./tabs/words";

const STORAGE_KEY = "demoCloud";
/** Counted up when the form of the records changes; a state of an older form is forgotten. */
const STATE_VERSION = 9;
const SAVE_DELAY_MS = 50;
/** Longer waits overflow the platform's timers; the agenda just looks again. */
const LONGEST_WAIT_MS = 86_400_000;
/** Another tab does what is due: if nothing is heard of it, this one sees to it after all. */
const OTHERS_TIME_MS = 3_000;

interface StoredState {
  version: number;
  state: CloudState;
}

/** It was asked for Bluetooth when its user signed in. */
const READY_PHONE: DemoPhoneState = {
  wifi: "Home",
  isBluetoothOn: true,
  isLocationOn: true,
  allows: ["bluetooth"],
  refuses: [],
};

const isStored = (value: unknown): value is StoredState =>
  typeof value === "object" && value !== null && "version" in value && value.version === STATE_VERSION;

/** The records of all customers, who is signed in, and what is due to happen next. */
export class DemoCloud {
  state: CloudState = { customers: [], due: [], codes: [] };
  /** Ids of devices that don't answer, though nobody has noticed yet. */
  readonly silent = new Set<string>();
  /** Called after each change of the phone. */
  readonly phoneListeners = new Set<() => void>();
  readonly rules = new RuleEngine(this);
  readonly live = new LiveChannel((token) => this.customerOfToken(token)?.accountId);

  private readonly tabs = new Tabs(this, `demoCloud ${STATE_VERSION}`);
  private loading: Promise<void> | undefined;
  private persistent = true;
  /** Whether the request that was answered last has signed somebody in. */
  private isSignIn = false;
  private saveTimer: ReturnType<typeof setTimeout> | undefined;
  private dueTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly initialState: () => CloudState) {
    addLeaveListener(() => {
      if (this.saveTimer) this.store();
    });
  }

  /** Takes up the state of the app's last run, once. */
  ready(): Promise<void> {
    this.loading ??= this.load();
    return this.loading;
  }

  /** Starts anew with these records, in memory only. */
  restart(state: CloudState): void {
    clearTimeout(this.saveTimer);
    this.persistent = false;
    this.loading = Promise.resolve();
    this.state = state;
    this.silent.clear();
    this.live.reset();
    this.rules.restartClock();
    this.planDue();
  }

  private async load(): Promise<void> {
    const stored = await LocalStorage.get(STORAGE_KEY).catch(() => undefined);
    this.state = isStored(stored) ? stored.state : this.initialState();
    // An older form may hold what this one no longer keeps.
    if (stored !== undefined && !isStored(stored)) this.save();
    this.tabs.begin();
    this.rules.restartClock();
    this.planDue();
  }

  /** Stores the state soon; to be called after every change. */
  save(): void {
    if (!this.persistent) return;
    if (isAway()) this.store();
    else this.saveTimer ??= setTimeout(() => this.store(), SAVE_DELAY_MS);
  }

  private store(): void {
    clearTimeout(this.saveTimer);
    this.saveTimer = undefined;
    const stored: StoredState = { version: STATE_VERSION, state: this.state };
    LocalStorage.set(STORAGE_KEY, stored).catch((error: unknown) =>
      console.warn("The demo cloud could not keep its state", error),
    );
    this.tabs.stored();
  }

  /** Another tab of the browser has changed the state, here too, and tells what the household heard of it. */
  changedElsewhere(news: readonly News[]): void {
    for (const { accountId, event } of news) this.live.announce(accountId, event);
    for (const listener of [...this.phoneListeners]) listener();
    this.planDue();
  }

  /** Until when the household's clock has been followed. */
  get clock(): number {
    return this.rules.checkedUntil;
  }

  set clock(time: number) {
    this.rules.checkedUntil = time;
  }

  /** The customer whose app is asking. */
  get customer(): CustomerState {
    const { customers, signedIn } = this.state;
    return (
      customers.find(({ accountId }) => accountId === signedIn) ??
      refuse("Nobody is signed in", undefined, 401)
    );
  }

  /** A request speaks for whoever sent it, though somebody else may have signed in while it was on its way. */
  answerFor<Answer>(sender: string | undefined, answer: () => Answer): Answer {
    const { signedIn } = this.state;
    this.state.signedIn = sender;
    this.isSignIn = false;
    try {
      return answer();
    } finally {
      if (signedIn !== sender && !this.isSignIn) this.state.signedIn = signedIn;
    }
  }

  signIn(customer: CustomerState | undefined): void {
    this.isSignIn = customer !== undefined;
    this.state.signedIn = customer?.accountId;
    this.save();
  }

  customerByEmail(email: string): CustomerState | undefined {
    const wanted = email.trim().toLowerCase();
    return this.state.customers.find((customer) => customer.email.toLowerCase() === wanted);
  }

  /** Session and refresh tokens end in the account's id, so that they hold after a reload of the page. */
  customerOfToken(token: string): CustomerState | undefined {
    const accountId = /^demo-\w+:(.+)$/.exec(token)?.[1];
    return this.state.customers.find((customer) => customer.accountId === accountId);
  }

  get phone(): DemoPhoneState {
    return { ...READY_PHONE, ...this.state.phone };
  }

  changePhone(change: Partial<DemoPhoneState>): void {
    this.state.phone = { ...this.state.phone, ...change };
    for (const listener of [...this.phoneListeners]) listener();
    this.save();
  }

  device(deviceId: string): DeviceRecord {
    return (
      this.customer.devices.find(({ vornixDeviceId }) => vornixDeviceId === deviceId) ?? notFound("device")
    );
  }

  announce(event: LiveEvent, { accountId }: CustomerState = this.customer): void {
    this.live.announce(accountId, event);
    this.tabs.announced({ accountId, event });
    this.save();
  }

  /** Has a device change by itself at some later time. */
  schedule(change: Omit<DueChange, "id">): void {
    this.state.due.push({ ...change, id: newId() });
    this.planDue();
    this.save();
  }

  unschedule(isDropped: (change: DueChange) => boolean): void {
    this.state.due = this.state.due.filter((change) => !isDropped(change));
    this.planDue();
    this.save();
  }

  /** To be called after every change of a customer's rules. */
  rulesChanged(): void {
    this.planDue();
    this.save();
  }

  private planDue(): void {
    clearTimeout(this.dueTimer);
    const next = Math.min(...this.state.due.map(({ at }) => at), this.rules.nextTime);
    if (!Number.isFinite(next)) return;
    const wait = Math.min(Math.max(next - Date.now(), 0), LONGEST_WAIT_MS);
    this.dueTimer = setTimeout(() => {
      const takeOver = () => {
        clearTimeout(this.dueTimer);
        this.dueTimer = setTimeout(() => this.planDue(), OTHERS_TIME_MS);
      };
      this.tabs.take(next, () => this.carryOutDue(), takeOver);
    }, wait);
  }

  private carryOutDue(): void {
    const now = Date.now();
    const due = this.state.due.filter(({ at }) => at <= now).sort((a, b) => a.at - b.at);
    this.state.due = this.state.due.filter(({ at }) => at > now);
    for (const change of due) carryOut(this, change);
    this.rules.checkClock();
    this.planDue();
    this.save();
  }
}
