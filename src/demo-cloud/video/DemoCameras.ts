/*
 * Plays the cameras of the demo home behind the interface of the video service. Whoever shows a
 * picture calls watch, which puts a stream into a shared set; after the time to connect and wake,
 * the stream opens and sightOf tells what to draw. A picture also needs the connection that
 * registerMove opens. Calls through module pass carryOut, which may delay, lose or refuse them
 * before the work is done on a device of the signed-in customer. Taking a stream out of the set
 * ends it, and a battery camera falls asleep only when no open stream shows it.
 */
import { fetchCode } from "@/common/fetchCode";
import { pause } from "@/common/pause";
import type { Completion, VideoEvents, VideoModule, VideoService } from "@/platform/videoService";
import { noteEvent } from "../activity/journal";
import type { DemoCloud } from "../cloud";
import type { Conditions } from "../conditions";
import { isRecord } from "../devices/paths";
import { applyChange, isReachable } from "../devices/settings";
import { recordingOf } from "../household/pictures";
import { productOf } from "../household/products";
import { type View, viewOf } from "../household/views";
import { newId } from "../ids";
import { RequestError, refuse } from "../refusal";
import type { CustomerState, DeviceRecord } from "../state";
import { type Aim, PanTilt } from "./aim";
import type { SdCards } from "./sdCard";

/** What the demo controls can delay, refuse or lose; "startVideo" is the way to a stream's first picture. */
export type CameraOperation =
  | "startVideo"
  | "takeSnapshot"
  | "startRecording"
  | "stopRecording"
  | "ptzControl"
  | "ptzTapMove"
  | "awakeDevice"
  | "getSdCardInfo"
  | "formatSdCard"
  | "deleteSdCardFile"
  | "uploadSdCardFile"
  | "getDeviceInfo";

/** Whoever shows a stream, with what only he can do: the picture is made where it is seen. */
export interface Monitor {
  /**
   * The entry in the household's history waits for this, and a rejection goes to the caller's
   * completion instead.
   */
  takePhoto(): Promise<void>;
  startRecording(): void;
  /** Resolves when the clip is where its owner finds it. */
  stopRecording(): Promise<void>;
  setMute(on: boolean): void;
  setSendAudio(on: boolean): void;
}

/** What a camera sees right now. */
export interface Sight {
  view: View;
  name: string;
  aim: Aim;
  /** Whether its own lamp is on. */
  isLit: boolean;
  isUpsideDown: boolean;
  showsClock: boolean;
}

type Listener<Name extends keyof VideoEvents> = (event: VideoEvents[Name]) => void;

/**
 * Being in the set of streams tells that it is still wanted; isOpen tells that its first picture
 * has come.
 */
interface Stream {
  readonly deviceId: string;
  readonly monitor: Monitor;
  isOpen: boolean;
}

const CONNECT_MS = 150;
/**
 * A sleeping battery camera takes 900 + 1800 = 2700 ms to its first picture, any other 900, both
 * before an added delay.
 */
const FIRST_PICTURE_MS = 900;
const WAKE_MS = 1800;
/** A battery camera that nobody watches sleeps after this. */
const STAYS_AWAKE_MS = 60_000;
const UPLOAD_MS = 1500;
/** What is sent to a device of the demo home stays on the phone. */
const LOOPBACK = "127.0.0.1";

/** The cameras of the demo home, in the place of the maker's video module. */
export class DemoCameras implements VideoService {
  private readonly listeners: { readonly [Name in keyof VideoEvents]: Set<Listener<Name>> } = {
    log: new Set(),
    moveConnectionOpen: new Set(),
    moveConnectionClosed: new Set(),
    moveConnectionError: new Set(),
    moveMessage: new Set(),
  };
  /**
   * In the order of watching, on which newestStream relies.
   */
  private readonly streams = new Set<Stream>();
  /**
   * Motors outlive the streams, so a camera still looks where it was turned when somebody watches
   * it again.
   */
  private readonly motors = new Map<string, PanTilt>();
  private cards: Promise<SdCards> | undefined;
  /**
   * The timers that send battery cameras to sleep, by device id. A battery camera without an entry
   * counts as asleep.
   */
  private readonly awake = new Map<string, ReturnType<typeof setTimeout>>();
  private connection: { isOpen: boolean } | undefined;
  /** Whether the picture itself takes touches. */
  takesInput = false;

  constructor(
    private readonly cloud: DemoCloud,
    private readonly conditions: Conditions,
  ) {}

  on<Name extends keyof VideoEvents>(name: Name, listener: Listener<Name>): () => void {
    this.listeners[name].add(listener);
    return () => void this.listeners[name].delete(listener);
  }

  private tell<Name extends keyof VideoEvents>(name: Name, event: VideoEvents[Name]): void {
    // Goes through a copy, so that a listener may add or remove listeners while it is told.
    for (const listener of [...this.listeners[name]]) listener(event);
  }

  /** Starts a stream that sends once the camera is there. Returns what ends it. */
  watch(deviceId: string, monitor: Monitor): () => void {
    const stream: Stream = { deviceId, monitor, isOpen: false };
    this.streams.add(stream);
    void this.open(stream);
    return () => void this.streams.delete(stream);
  }

  private async open(stream: Stream): Promise<void> {
    const { delayMs = 0, lost, refusal } = await this.conditions.meet("startVideo" satisfies CameraOperation);
    const device = this.find(stream.deviceId);
    // Decided before the pause, because the answer sets how long the pause is.
    const isAsleep = device && sleeps(device) && !this.awake.has(stream.deviceId);
    await pause(FIRST_PICTURE_MS + delayMs + (isAsleep ? WAKE_MS : 0));
    // Each stream is opened just once, so a lost or refused start stays without a picture until
    // somebody watches anew. A stream that was ended during the pause must not wake the camera.
    if (lost || refusal || !this.streams.has(stream)) return;
    // A camera that doesn't answer is not woken, yet its stream opens: one without a battery shows
    // its picture as soon as it answers again.
    if (device && this.answers(device)) this.stayAwake(device);
    stream.isOpen = true;
  }

  /** Nothing while no picture comes. */
  sightOf(deviceId: string): Sight | undefined {
    const device = this.find(deviceId);
    const isWatched = [...this.streams].some((stream) => stream.isOpen && stream.deviceId === deviceId);
    // All of this is looked up at each call, so a picture goes when the connection closes and
    // returns with the next one, without a new stream.
    if (!device || !isWatched || !this.connection?.isOpen || !this.answers(device)) return undefined;
    const view = viewOf(device);
    if (!view || device.privacyMode === true || (sleeps(device) && !this.awake.has(deviceId)))
      return undefined;
    const { light, video } = device;
    // Without video settings a camera is upright and shows its clock, since only a watermarkOn of
    // exactly 0 hides it.
    const options = isRecord(video) ? video : {};
    return {
      view,
      name: device.name,
      aim: this.motors.get(deviceId)?.aim ?? { x: 0, y: 0 },
      isLit: isRecord(light) && Boolean(light.stateOn),
      isUpsideDown: Boolean(options.flipStatus),
      showsClock: options.watermarkOn !== 0,
    };
  }

  nameOf(deviceId: string): string {
    return this.find(deviceId)?.name ?? "camera";
  }

  canTurn(deviceId: string): boolean {
    const device = this.find(deviceId);
    return Boolean(device && productOf(device)?.features?.ptzSupport);
  }

  readonly module: VideoModule = {
    setLogAdapter: () => undefined,

    registerMove: (_serverUrl, _username, cognitoToken) => {
      // Listeners hear that an open connection has closed before they hear of the next one.
      this.disconnect();
      const connection = { isOpen: false };
      this.connection = connection;
      setTimeout(() => {
        const customer = this.cloud.customerOfToken(cognitoToken);
        // The object itself is the ticket: after a disconnect or a second registerMove within the
        // 150 ms, this timer finds another connection, or none, and stays silent.
        if (this.connection !== connection) return;
        if (!customer) {
          this.tell("moveConnectionError", { message: "The token is not valid" });
          return;
        }
        // Set before the event goes out, so that a listener who asks for a sight at once can
        // already get one.
        connection.isOpen = true;
        this.tell("moveConnectionOpen", { mobileCid: newId(), userId: customer.userId });
      }, CONNECT_MS);
    },
    unregister: () => undefined,
    disconnect: () => this.disconnect(),

    stopVideo: (deviceId) => this.closeStreams((stream) => stream.deviceId === deviceId),
    stopAllVideoSessions: () => this.closeStreams(() => true),
    // Names no camera, so it goes to the stream that was started last among the open ones, and to
    // nobody when none is open.
    setSendAudio: (on) => this.newestStream()?.monitor.setSendAudio(on),
    setMute: (on) => this.newestStream()?.monitor.setMute(on),
    setInputEnabled: (on) => {
      this.takesInput = on;
    },

    setAwsCredentials: async () => undefined,
    registerMobileCid: async () => undefined,
    unregisterMobileCid: async () => undefined,

    takeSnapshot: (id, done) =>
      this.carryOut("takeSnapshot", id, done, async (device) => {
        // Without a picture on the screen it is the app that wants a new one for the camera's tile.
        const stream = this.newestStream(id);
        await stream?.monitor.takePhoto();
        this.addToHistory(device, stream ? "manual_picture" : "auto_snapshot");
      }),
    startRecording: (id, done) =>
      this.carryOut("startRecording", id, done, () => this.streamOf(id).monitor.startRecording()),
    stopRecording: (id, done) => {
      // Whoever leaves asks for his clip on the way out.
      const stream = this.newestStream(id);
      // The stream was looked up before carryOut begins to wait. If stopVideo follows at once, the
      // set no longer has it when the work is done, but its monitor can still hand over the clip.
      this.carryOut("stopRecording", id, done, async (device) => {
        await (stream ?? this.streamOf(id)).monitor.stopRecording();
        this.addToHistory(device, "manual_video");
      });
    },
    ptzControl: (id, direction, done) =>
      this.carryOut("ptzControl", id, done, () => this.motorOf(id).turn(direction)),
    ptzTapMove: (id, direction, done) =>
      this.carryOut("ptzTapMove", id, done, () => this.motorOf(id).step(direction)),

    awakeDevice: (id, done) => this.carryOut("awakeDevice", id, done, (device) => this.wake(device)),
    sendToService: (id, name, _payload, done) => {
      // Takes the same way as awakeDevice, delays included, whereas an unknown name is answered
      // within the call itself.
      if (name === "wake") this.module.awakeDevice(id, done);
      else done(new RequestError({ description: `The camera has no service "${name}"` }));
    },

    getSdCardInfo: (id, done) =>
      this.carryOut("getSdCardInfo", id, done, async (device) => (await this.sdCards()).describe(device)),
    formatSdCard: (id, done) =>
      this.carryOut("formatSdCard", id, done, async (device) => (await this.sdCards()).format(device)),
    deleteSdCardFile: (id, filename, done) =>
      this.carryOut("deleteSdCardFile", id, done, async (device) =>
        (await this.sdCards()).remove(device, filename),
      ),
    uploadSdCardFile: (id, filename, done) =>
      this.carryOut("uploadSdCardFile", id, done, (device) => this.upload(device, filename)),
    getDeviceInfo: (id, done) => this.carryOut("getDeviceInfo", id, done, () => ({ wifi: { ip: LOOPBACK } })),
  };

  /** A call that goes to a device, with what may happen to it on the way. */
  private carryOut(
    operation: CameraOperation,
    deviceId: string,
    completion: Completion,
    work: (device: DeviceRecord) => unknown,
  ): void {
    // Loss comes before refusal, and both before the look at the device, so a forced failure shows
    // even for a camera that doesn't exist.
    const answer = async (): Promise<unknown> => {
      const { delayMs = 0, refusal, lost } = await this.conditions.meet(operation);
      await pause(delayMs + this.conditions.latencyMs);
      if (lost) throw new RequestError({ description: "The camera can't be reached" });
      // What the refusal brings along replaces the status and the description given here.
      if (refusal) throw new RequestError({ status: 400, description: "The camera refused", ...refusal });
      // Looked up after the pause, so a device that was removed or went offline meanwhile gives a
      // 408.
      const device = this.find(deviceId);
      if (!device || !this.answers(device)) return refuse("The camera doesn't answer", undefined, 408);
      return work(device);
    };
    // Completions get JSON text, and "{}" when the work returns nothing. With both handlers in one
    // then, a completion that throws on success is not called a second time with its own error.
    answer().then(
      (result) => completion(null, JSON.stringify(result ?? {})),
      (error: unknown) => completion(error),
    );
  }

  /**
   * Undefined while nobody is signed in. Then find knows no device, and each call that goes
   * through carryOut without loss or refusal ends in a 408.
   */
  private get customer(): CustomerState | undefined {
    const { customers, signedIn } = this.cloud.state;
    return customers.find(({ accountId }) => accountId === signedIn);
  }

  private find(deviceId: string): DeviceRecord | undefined {
    return this.customer?.devices.find(({ vornixDeviceId }) => vornixDeviceId === deviceId);
  }

  /**
   * Only a level of exactly 0 silences a camera, so one without a battery level still answers.
   */
  private answers(device: DeviceRecord): boolean {
    return isReachable(device) && !this.cloud.silent.has(device.vornixDeviceId) && device.batteryLevel !== 0;
  }

  private newestStream(deviceId?: string): Stream | undefined {
    return [...this.streams].findLast(
      (stream) => stream.isOpen && (deviceId === undefined || stream.deviceId === deviceId),
    );
  }

  private streamOf(deviceId: string): Stream {
    return this.newestStream(deviceId) ?? refuse("Nobody watches the camera");
  }

  /**
   * Also ends streams that still wait for their first picture, as open looks for them in the set
   * after its pause.
   */
  private closeStreams(isMeant: (stream: Stream) => boolean): void {
    for (const stream of this.streams) if (isMeant(stream)) this.streams.delete(stream);
  }

  private disconnect(): void {
    const wasOpen = this.connection?.isOpen;
    // Forgotten before the listeners are told, so that one who registers again from within the
    // event keeps his new connection.
    this.connection = undefined;
    if (wasOpen) this.tell("moveConnectionClosed", {});
  }

  private motorOf(deviceId: string): PanTilt {
    if (!this.canTurn(deviceId)) refuse("The camera can't turn");
    // Made at the first move. Until then sightOf gives the middle, which is also where a new motor
    // starts.
    const motor = this.motors.get(deviceId) ?? new PanTilt();
    this.motors.set(deviceId, motor);
    return motor;
  }

  /** Nobody asks for them in the first seconds. */
  private sdCards(): Promise<SdCards> {
    // Keeps the promise and not the result, so that calls made while the code is still loading
    // share one SdCards.
    this.cards ??= fetchCode(() => import("./sdCard")).then(({ SdCards }) => new SdCards(this.cloud));
    return this.cards;
  }

  private async wake(device: DeviceRecord): Promise<{ activeState: string }> {
    if (sleeps(device) && !this.awake.has(device.vornixDeviceId)) await pause(WAKE_MS);
    // Read after the pause: if the customer has signed out meanwhile, nothing is announced and no
    // timer starts.
    const { customer } = this;
    if (customer)
      this.cloud.announce({ event_type: "device_awake", device_id: device.vornixDeviceId }, customer);
    this.stayAwake(device);
    return { activeState: "awake" };
  }

  /**
   * Begins the 60 seconds anew at each call, and does nothing for a camera without a battery.
   */
  private stayAwake(device: DeviceRecord): void {
    const { customer } = this;
    if (!sleeps(device) || !customer) return;
    const id = device.vornixDeviceId;
    clearTimeout(this.awake.get(id));
    const fallAsleep = () => {
      this.awake.delete(id);
      // While an open stream shows the camera, another 60 seconds begin. Otherwise the change goes
      // to the customer for whom the timer was set, whoever is signed in by then.
      if (this.newestStream(id)) this.stayAwake(device);
      else applyChange(this.cloud, customer, device, "deviceActive", false);
    };
    this.awake.set(id, setTimeout(fallAsleep, STAYS_AWAKE_MS));
  }

  /** The household finds it among its activities, with a picture. */
  private addToHistory(device: DeviceRecord, type: string): void {
    const { customer } = this;
    if (!customer) return;
    // The event is noted first because the announcement carries the thumbnail that this yields.
    const { thumbnail } = noteEvent(customer, device, { type });
    this.cloud.announce(
      {
        event_type: "device_thumbnail_update",
        device_id: device.vornixDeviceId,
        thumbnail_url: thumbnail,
      },
      customer,
    );
  }

  private async upload(device: DeviceRecord, originalFilename: string): Promise<void> {
    const deviceId = device.vornixDeviceId;
    // A name that the card doesn't have fails the call here, before any upload begins.
    const { time, kind } = (await this.sdCards()).find(device, originalFilename);
    const announce = async () => {
      const view = viewOf(device);
      // Both run side by side, so the notice comes after the slower of the two, and after 1500 ms
      // at the earliest.
      const [signedUrl] = await Promise.all([
        view ? recordingOf({ view, time, name: device.name }, kind) : "",
        pause(UPLOAD_MS),
      ]);
      const notice = { type: "sdcard_upload", deviceId, originalFilename, signedUrl };
      this.tell("moveMessage", { message: JSON.stringify(notice) });
    };
    // Not awaited: the caller gets his answer at once and the address later, as a moveMessage. A
    // failure can therefore no longer reach his completion and is only logged.
    announce().catch((error: unknown) => console.warn("The camera could not upload its file", error));
  }
}

/** Cameras with a battery sleep while nobody needs them. */
const sleeps = (device: DeviceRecord): boolean => Boolean(productOf(device)?.features?.batterySupport);
