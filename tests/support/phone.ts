import { Platform } from "react-native";

/** Outcomes as the permission service words them. */
type Outcome = "unavailable" | "denied" | "limited" | "granted" | "blocked";

type ConnectionListener = (state: ReturnType<typeof connectionState>) => void;

const connectionListeners = new Set<ConnectionListener>();
let isOnline = true;

const connectionState = () => ({
  type: isOnline ? "wifi" : "none",
  isConnected: isOnline,
  isInternetReachable: isOnline,
});

interface Datagram {
  text: string;
  address: string;
  port: number;
}

type Handler = (...args: unknown[]) => void;

/** The sockets that are open to the home network. */
const sockets = new Set<Map<string, Handler>>();
/** Those who listen to the microphone. */
const microphones = new Set<(buffer: { data: ArrayBuffer; sampleRate: number; channels: number }) => void>();

interface SystemRequest {
  identifier?: string;
  content: { title?: string; body?: string; data: object };
}

/** Who hears of notifications, by event. */
const notificationListeners = new Map<string, (event: unknown) => void>();

type BackgroundTask = (body: { data: object }) => Promise<unknown>;

/** What the app does while nobody sees it, and which of it the phone runs for a push. */
const tasks = new Map<string, BackgroundTask>();
let pushTask = "";

/** Some releases of Android 12 ignore a question for the one without the other. */
const EXACT_PLACE = "android.permission.ACCESS_FINE_LOCATION";
const ROUGH_PLACE = "android.permission.ACCESS_COARSE_LOCATION";

/** What a test may do with the phone that the app runs on. Every test starts with a new phone. */
export const phone = {
  /** What the user has been asked for so far, and with what outcome. */
  permissions: new Map<string, Outcome>(),
  /** What the user answers when he is asked next. */
  answers: new Map<string, Outcome>(),
  /** What was handed to the share sheet. */
  shared: [] as unknown[],
  /** The addresses of the files that were saved to the gallery. */
  gallery: [] as string[],
  /** What lies in the protected storage. */
  secrets: new Map<string, string>(),
  /** Whether the user would have to unlock it first. */
  isLocked: false,

  isBluetoothOn: true,

  /** What went out into the home network. */
  datagrams: [] as Datagram[],
  /** Somebody in the home network answers. */
  receive(text: string, address: string): void {
    for (const handlers of sockets) handlers.get("message")?.(text, { address });
  },

  get isListening(): boolean {
    return microphones.size > 0;
  },
  /** The microphone hears these samples, between -1 and 1, 8000 of them in a second. */
  hear(samples: number[]): void {
    const data = Int16Array.from(samples, (sample) => Math.round(sample * 32767)).buffer;
    for (const listen of microphones) listen({ data, sampleRate: 8000, channels: 1 });
  },

  /** Whether it plays music itself. */
  isPlaying: false,

  /** What lets the app work on behind others, and what it may do there. */
  service: undefined as { title: string; types: string[] } | undefined,

  /** What Google answers when the user is asked to sign in with it; undefined when he closes its window. */
  googleConsent: undefined as { serverAuthCode: string | null; idToken: string | null } | undefined,
  /** What Google knows of the app: whether its user is signed in, and what he has allowed it. */
  google: { hasUser: false, hasAccess: false },

  /** The notifications that the phone shows while the app is away. */
  tray: [] as (SystemRequest & { shownAt: number })[],
  isAppInFront: true,
  /** Whether the push service would deliver anything. */
  hasPushAddress: false,
  /** A push has it run the app's code without a screen; tells whether that has anything to do for it. */
  async wakeApp(data: object): Promise<boolean> {
    for (const run of tasks.values()) await run({ data: { notification: null, data } });
    return tasks.size > 0;
  },
  /** The user presses a notification in the tray, or one of its buttons. */
  pressNotification(request: SystemRequest, actionIdentifier = "default"): void {
    const notification = { request: { trigger: null, ...request } };
    notificationListeners.get("pressed")?.({ actionIdentifier, notification });
  },

  setOnline(online: boolean): void {
    isOnline = online;
    for (const listener of connectionListeners) listener(connectionState());
  },

  reset(): void {
    isOnline = true;
    phone.permissions.clear();
    phone.answers.clear();
    phone.shared.length = 0;
    phone.gallery.length = 0;
    phone.secrets.clear();
    phone.isLocked = false;
    phone.googleConsent = undefined;
    phone.google = { hasUser: false, hasAccess: false };
    phone.isBluetoothOn = true;
    phone.isPlaying = false;
    phone.service = undefined;
    phone.isAppInFront = true;
    phone.hasPushAddress = false;
    phone.tray.length = 0;
    phone.datagrams.length = 0;
    sockets.clear();
    microphones.clear();
  },
};

/** Stand-ins for the packages whose other half is native code, with no more of them than the app uses. */
export const nativePackages = {
  permissions: () => {
    const stateOf = (id: string): Outcome => phone.permissions.get(id) ?? "denied";
    /** Android doesn't tell whether it would ask again, unless it is asked to. */
    const check = async (id: string): Promise<Outcome> => {
      const state = stateOf(id);
      return Platform.OS === "android" && state === "blocked" ? "denied" : state;
    };
    const ask = (ids: string[]) => {
      const isIgnored = ids.includes(EXACT_PLACE) && !ids.includes(ROUGH_PLACE);
      for (const id of isIgnored ? [] : ids)
        if (stateOf(id) === "denied") phone.permissions.set(id, phone.answers.get(id) ?? "granted");
    };
    const requestMultiple = async (ids: string[]) => {
      ask(ids);
      return Object.fromEntries(ids.map((id) => [id, stateOf(id)]));
    };
    const request = async (id: string) => (await requestMultiple([id]))[id];
    const notifications = "notifications";
    return {
      check,
      request,
      requestMultiple,
      checkNotifications: async () => ({ status: await check(notifications) }),
      requestNotifications: async () => ({ status: await request(notifications) }),
    };
  },

  netInfo: () => ({
    configure: () => undefined,
    fetch: async () => connectionState(),
    addEventListener: (listener: ConnectionListener) => {
      connectionListeners.add(listener);
      listener(connectionState());
      return () => connectionListeners.delete(listener);
    },
  }),

  bluetooth: () => ({
    State: { PoweredOn: "PoweredOn", PoweredOff: "PoweredOff", Resetting: "Resetting", Unknown: "Unknown" },
    BleManager: class {
      onStateChange(listener: (state: string) => void) {
        listener(phone.isBluetoothOn ? "PoweredOn" : "PoweredOff");
        return { remove: () => undefined };
      }
    },
  }),

  gallery: () => ({ Asset: { create: async (uri: string) => void phone.gallery.push(uri) } }),

  secureStore: () => {
    const AFTER_FIRST_UNLOCK = 0;
    const readable = new Set<string>();
    return {
      AFTER_FIRST_UNLOCK,
      /** A locked iPhone keeps to itself what wasn't meant to be read then. */
      getItemAsync: async (key: string) => {
        const isHidden = Platform.OS === "ios" && phone.isLocked && !readable.has(key);
        if (isHidden && phone.secrets.has(key)) throw new Error("User interaction is not allowed.");
        return phone.secrets.get(key) ?? null;
      },
      setItemAsync: async (key: string, text: string, options: { keychainAccessible?: number } = {}) => {
        phone.secrets.set(key, text);
        if (options.keychainAccessible === AFTER_FIRST_UNLOCK) readable.add(key);
        else readable.delete(key);
      },
      deleteItemAsync: async (key: string) => void phone.secrets.delete(key),
    };
  },

  googleSignIn: () => ({
    GoogleSignin: {
      configure: () => undefined,
      hasPlayServices: async () => true,
      hasPreviousSignIn: () => phone.google.hasUser,
      signIn: async () => {
        if (!phone.googleConsent) return { type: "cancelled", data: null };
        phone.google = { hasUser: true, hasAccess: true };
        return { type: "success", data: phone.googleConsent };
      },
      signOut: async () => {
        phone.google.hasUser = false;
      },
      revokeAccess: async () => {
        phone.google = { hasUser: false, hasAccess: false };
      },
    },
  }),

  share: () => ({ open: async (options: unknown) => void phone.shared.push(options) }),

  datagrams: () => ({
    createSocket: () => {
      const handlers = new Map<string, Handler>();
      const on = (event: string, handler: Handler) => void handlers.set(event, handler);
      return {
        on,
        once: on,
        address: () => ({ address: "0.0.0.0", port: 8899 }),
        bind: () => {
          sockets.add(handlers);
          void Promise.resolve().then(() => handlers.get("listening")?.());
        },
        send(text: string, _offset: unknown, _length: unknown, port: number, address: string, sent: Handler) {
          phone.datagrams.push({ text, address, port });
          void Promise.resolve().then(() => sent());
        },
        close: () => void sockets.delete(handlers),
      };
    },
  }),

  audio: () => {
    let mode = { allowsRecording: false, interruptionMode: "mixWithOthers" };
    return {
      AudioQuality: {},
      IOSOutputFormat: {},
      setAudioModeAsync: async (change: Partial<typeof mode>) => {
        mode = { ...mode, ...change };
      },
      AudioModule: {
        AudioRecorder: class {
          uri = null;
          getStatus = () => ({ metering: phone.isPlaying ? -20 : -160 });
          async prepareToRecordAsync() {
            if (mode.interruptionMode !== "mixWithOthers") phone.isPlaying = false;
          }
          record() {
            if (!mode.allowsRecording) throw new Error("Recording not allowed on iOS");
          }
          stop = async () => undefined;
          release = () => undefined;
        },
        AudioStream: class {
          addListener(_event: string, listener: Parameters<typeof microphones.add>[0]) {
            microphones.add(listener);
            return { remove: () => microphones.delete(listener) };
          }
          /** iOS gives it the microphone, and silence around it. */
          async start() {
            if (Platform.OS === "ios") phone.isPlaying = false;
          }
          stop = () => undefined;
          release = () => undefined;
        },
      },
    };
  },

  tasks: () => ({
    defineTask: (name: string, run: BackgroundTask) => void tasks.set(name, run),
  }),

  notifications: () => {
    const on = (event: string) => (listener: (event: unknown) => void) => {
      notificationListeners.set(event, listener);
      return { remove: () => notificationListeners.delete(event) };
    };
    return {
      AndroidImportance: {},
      setNotificationHandler: () => undefined,
      getLastNotificationResponse: () => null,
      clearLastNotificationResponse: () => undefined,
      addNotificationReceivedListener: on("received"),
      addNotificationResponseReceivedListener: on("pressed"),
      addPushTokenListener: on("token"),
      getDevicePushTokenAsync: async () => {
        phone.hasPushAddress = true;
        return { type: "ios", data: "this phone" };
      },
      unregisterForNotificationsAsync: async () => {
        phone.hasPushAddress = false;
      },
      registerTaskAsync: async (name: string) => {
        pushTask = name;
        return null;
      },
      setNotificationChannelAsync: async () => null,
      setNotificationCategoryAsync: async () => undefined,
      getPresentedNotificationsAsync: async () =>
        phone.tray.map(({ shownAt, ...request }) => ({
          date: Platform.OS === "ios" ? shownAt / 1000 : shownAt,
          request: { trigger: null, ...request },
        })),
      dismissNotificationAsync: async (id: string) => {
        phone.tray = phone.tray.filter(({ identifier }) => identifier !== id);
      },
      dismissAllNotificationsAsync: async () => void phone.tray.splice(0),
      scheduleNotificationAsync: async (request: SystemRequest) => {
        if (!phone.isAppInFront) {
          phone.tray.push({ ...request, shownAt: Date.now() });
          // Android names the body also where there is none.
          const body = Platform.OS === "android" && { dataString: null };
          await tasks.get(pushTask)?.({
            data: { notification: null, data: { ...body, ...request.content.data } },
          });
        } else notificationListeners.get("received")?.({ request: { trigger: null, ...request } });
      },
    };
  },

  notifyKit: () => ({
    AndroidForegroundServiceType: {
      FOREGROUND_SERVICE_TYPE_MICROPHONE: "microphone",
      FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK: "playback",
    },
    registerForegroundService: () => undefined,
    createChannel: async () => "",
    displayNotification: async ({
      title,
      android,
    }: {
      title: string;
      android: { foregroundServiceTypes: string[] };
    }) => {
      phone.service = { title, types: android.foregroundServiceTypes };
      return "";
    },
    stopForegroundService: async () => {
      phone.service = undefined;
    },
  }),
};
