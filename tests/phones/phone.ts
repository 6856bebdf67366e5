import { isNativeError } from "node:util/types";
import { App } from "./app";
import { Bluetooth } from "./bluetooth";
import type { Bundle } from "./bundle";
import { Clock } from "./clock";

export type Platform = "android" | "ios";

/** Something of the system's own that lies over the app until the user has chosen. */
export interface Alert {
  readonly title: string;
  readonly message: string;
  readonly choices: readonly string[];
  choose(choice: string): void;
}

/** A page in a web view. */
export interface WebPage {
  /** What follows the link, or presses the button, of this name. */
  findLink(name: string): (() => void) | undefined;
}

export interface Notification {
  readonly request: {
    readonly identifier: string;
    readonly content: object;
    readonly trigger: object | null;
  };
  readonly sentAt: number;
  readonly arrivedAt: number;
}

type AppState = "active" | "inactive" | "background";

/** How long a user reads what the system asks. */
const READING_MS = 1_200;
/** An app that has left an iPhone's screen goes on for a moment. Android stops its timers at once. */
const LAST_MOMENTS_MS = 5_000;

/** Of a fault, which names everything around the place where it happened. */
const MOST_LINES = 15;

/** A phone with the app on it, with what it keeps while the app comes and goes, and with its system's habits. */
export class Phone {
  readonly clock = new Clock();
  readonly isIos: boolean;

  /** What the app has put into its stores. */
  readonly storage = new Map<string, string>();
  readonly secrets = new Map<string, string>();
  readonly files = new Map<string, Uint8Array>();
  readonly folders = new Set<string>();
  /** What the pictures in it show. */
  readonly gallery: string[] = [];
  readonly notifications: Notification[] = [];

  /** What the user has decided on, by the system's names. */
  readonly permissions = new Map<string, "granted" | "refused">();
  /** What he refuses when he is asked for it. */
  readonly refuses = new Set<string>();
  /** What he has been asked for, each time. */
  readonly asked: string[] = [];

  /** What the system shows over the app now. */
  alerts: Alert[] = [];
  /** The newest last. */
  pages: WebPage[] = [];
  /** Addresses and system pages to which the app has sent its user. */
  readonly opened: string[] = [];

  /** What went wrong, whether the app caught it or not. */
  readonly faults = new Set<string>();
  /** Where the user is, for those who read of faults. */
  place = "On the way";
  restarts = 0;

  app: App | undefined;
  /** The link whose tap starts the app. */
  launchLink: string | undefined;
  readonly bluetooth = new Bluetooth(this);
  /** Whether the build has the native modules of the cloud's and the devices' makers. */
  hasMakersModules = false;
  /** Who has signed in with Google, by whatever app. */
  googleUser: object | null = null;
  /** Whether web pages in the app know their user. */
  hasWebSessions = false;
  /** Android's way for an app to go on in the background, with a notification that says so. */
  hasForegroundService = false;
  /** Where the app is now. */
  state: AppState = "active";
  /** Whether what is sent to it arrives, or waits until it can. */
  private hasSignal = true;
  private readonly waiting: Pick<Notification, "request" | "sentAt">[] = [];
  private press: Notification | undefined;
  private stateSince = 0;
  private isUserAway = false;
  private openQuestions = 0;

  constructor(
    readonly platform: Platform,
    readonly bundle: Bundle,
  ) {
    this.isIos = platform === "ios";
  }

  start(): void {
    this.stop();
    this.isUserAway = false;
    this.state = "active";
    this.app = new App(this);
  }

  /** The user puts an end to the app, or the system does for want of memory. */
  stop(): void {
    this.app?.end();
    this.alerts = [];
    this.pages = [];
  }

  /** The app starts its scripts anew. The system still has the link that once started it. */
  restart(): void {
    this.restarts += 1;
    this.start();
  }

  loseSignal(): void {
    this.hasSignal = false;
  }

  findSignal(): void {
    this.hasSignal = true;
    for (const notification of this.waiting.splice(0)) this.deliver(notification);
  }

  /** Somebody sends the phone a notification. */
  notify(request: Notification["request"]): void {
    const notification = { request, sentAt: this.clock.now };
    if (this.hasSignal) this.deliver(notification);
    else this.waiting.push(notification);
  }

  /** The app in front is told. In the tray a notification replaces one of the same name. */
  private deliver(sent: Pick<Notification, "request" | "sentAt">): void {
    const notification = { ...sent, arrivedAt: this.clock.now };
    if (this.isAppInFront && this.app?.isRunning) this.app.system.emit("notification", notification);
    else {
      this.dismiss(sent.request.identifier);
      this.notifications.push(notification);
    }
  }

  dismiss(identifier: string): void {
    const index = this.notifications.findIndex(({ request }) => request.identifier === identifier);
    if (index >= 0) this.notifications.splice(index, 1);
  }

  /** The user presses a notification, which starts the app where it has ended. */
  pressNotification(notification: Notification): void {
    this.dismiss(notification.request.identifier);
    if (this.app?.isRunning) {
      this.comeBack();
      this.app.system.emit("press", notification);
    } else {
      this.press = notification;
      this.start();
    }
  }

  /** The notification that has started the app, for the first who asks. */
  takePress(): Notification | undefined {
    const { press } = this;
    this.press = undefined;
    return press;
  }

  note(fault: unknown): void {
    const text = String(isNativeError(fault) ? fault.stack : fault);
    this.faults.add(`${this.place}: ${text.split("\n").slice(0, MOST_LINES).join("\n")}`);
  }

  /** An error that nobody caught ends a release build. */
  crash(error: unknown): void {
    this.note(error);
    this.app?.end();
  }

  rest(ms: number): Promise<void> {
    return new Promise((resolve) => {
      this.clock.start(resolve, ms);
    });
  }

  get isAsking(): boolean {
    return this.openQuestions > 0;
  }

  get isAppInFront(): boolean {
    return this.state === "active";
  }

  get isAppAsleep(): boolean {
    if (this.state !== "background" || this.hasForegroundService) return false;
    return !this.isIos || this.clock.now > this.stateSince + LAST_MOMENTS_MS;
  }

  /** Tells the app where it is now: Android's questions are pages of their own, iOS lays them over the app. */
  private moveApp(): void {
    const asked = this.isIos ? "inactive" : "background";
    const now = this.isUserAway ? "background" : this.isAsking ? asked : "active";
    if (now === this.state) return;
    if (this.isIos && this.state === "active" && now === "background") this.enter("inactive");
    this.enter(now);
  }

  private enter(state: AppState): void {
    this.state = state;
    this.stateSince = this.clock.now;
    if (!this.isIos) this.app?.emit("appStateFocusChange", state === "active");
    this.app?.emit("appStateDidChange", { app_state: state });
  }

  /** The user turns to something else. */
  leave(): void {
    this.isUserAway = true;
    this.moveApp();
  }

  comeBack(): void {
    this.isUserAway = false;
    this.moveApp();
  }

  /** Shows something of the system's own until the user is through with it. */
  async show(onDone: () => void = () => undefined): Promise<void> {
    this.openQuestions += 1;
    this.moveApp();
    await this.rest(READING_MS);
    onDone();
    this.openQuestions -= 1;
    this.moveApp();
  }

  /** iOS asks once for each permission, Android a second time after a refusal. */
  mayAsk(permission: string): boolean {
    if (this.permissions.get(permission) === "granted") return false;
    const times = this.asked.filter((one) => one === permission).length;
    return times < (this.isIos ? 1 : 2);
  }

  /** Has the system ask for what it still may. */
  async ask(permissions: readonly string[]): Promise<void> {
    const open = permissions.filter((one) => this.mayAsk(one));
    if (open.length === 0) return;
    this.asked.push(...open);
    await this.show(() => {
      for (const one of open) this.permissions.set(one, this.refuses.has(one) ? "refused" : "granted");
    });
  }
}
