/*
 * Builds the native modules that React Native's JavaScript looks up by name, each time the app
 * starts. One set serves both systems, and a second is chosen by `phone.isIos`. Most members
 * answer with fixed values or do nothing. The rest read `phone` at the moment of the call, or act
 * on it: errors are noted or end the app, and the default back action sends it to the background.
 */
import { readFileSync } from "node:fs";
import { places } from "../../views";
import type { NativePackage } from "../types";

const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
const ANDROID_RELEASE = 36;
const VERSION = { major: 0, minor: 86, patch: 3, prerelease: null };

const nothing = () => undefined;
/** Some modules are told who listens to them. */
const listened = { addListener: nothing, removeListeners: nothing };

/** As the release has them. */
const defaults = readFileSync(
  "node_modules/react-native/ReactCommon/react/featureflags/ReactNativeFeatureFlagsDefaults.h",
  "utf8",
);
/**
 * Turns each C++ default that returns a single word into a function of the same name: `bool
 * someFlag() override { return true; }` gives `someFlag: () => true`. Any word but `true` counts
 * as false. The header's path is relative, so the process must start in the folder that holds
 * `node_modules`.
 */
const flags = Object.fromEntries(
  [...defaults.matchAll(/bool (\w+)\(\) override \{\s*return (\w+);/g)].map(([, name, value]) => [
    name,
    () => value === "true",
  ]),
);

/**
 * Answers through the callback, before the call itself returns.
 */
const isOff = (answer: (isOn: boolean) => void) => answer(false);

/** The phone as React Native describes it. */
export const system: NativePackage = (phone, app) => {
  const { isIos } = phone;
  // Android is told physical pixels, iOS gets `SCREEN` unscaled: 390 × 3 = 1170 wide, 844 × 3 =
  // 2532 high, 160 × 3 = 480 dpi. Width and height must follow the spread, or the unscaled ones
  // would win.
  const pixels = {
    ...SCREEN,
    width: SCREEN.width * SCREEN.scale,
    height: SCREEN.height * SCREEN.scale,
    densityDpi: 160 * SCREEN.scale,
  };
  const shared = {
    AppState: {
      ...listened,
      getConstants: () => ({ initialAppState: phone.state }),
      getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: phone.state }),
    },
    Appearance: { ...listened, getColorScheme: () => "light", setColorScheme: nothing },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: "content", BLOB_URI_HOST: "blobs" }),
      addNetworkingHandler: nothing,
      createFromParts: nothing,
      release: nothing,
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: isIos
          ? { window: SCREEN, screen: SCREEN }
          : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
      }),
    },
    ExceptionsManager: {
      // Both kinds of error end up in `phone.faults`, since `crash` notes the error too; only a
      // fatal one also ends the app.
      reportException({ isFatal, message, stack }: { isFatal: boolean; message: string; stack: object[] }) {
        const error = new Error(message, { cause: stack });
        if (isFatal) phone.crash(error);
        else phone.note(error);
      },
    },
    FileReaderModule: {},
    I18nManager: {
      getConstants: () => ({ doLeftAndRightSwapInRTL: true, isRTL: false, localeIdentifier: "en_US" }),
    },
    ImageLoader: {
      abortRequest: nothing,
      // The two systems answer in different shapes: a pair on iOS, an object on Android.
      getSize: async () => (isIos ? [10, 10] : { width: 10, height: 10 }),
      prefetchImage: async () => true,
    },
    NativeDOMCxx: {
      ...places,
      getChildNodes: () => [],
      getParentNode: () => null,
      isConnected: () => true,
      linkRootNode: () => ({}),
      setNativeProps: nothing,
    },
    NativeIdleCallbacksCxx: {
      cancelIdleCallback: nothing,
      // The call goes through `app.later`, not straight from here. `timeRemaining` stays at 10
      // however long the work takes, so a callback has to stop when its work is done rather than
      // wait for the time to run out.
      requestIdleCallback(call: (moment: object) => void) {
        app.later(1, () => call({ didTimeout: false, timeRemaining: () => 10 }));
        return {};
      },
    },
    NativeMicrotasksCxx: { queueMicrotask: (call: () => void) => queueMicrotask(call) },
    NativeReactNativeFeatureFlagsCxx: flags,
    SourceCode: {
      getConstants: () => ({
        scriptURL: isIos ? "file:///app/main.jsbundle" : "assets://index.android.bundle",
      }),
    },
    UIManager: { getConstants: () => ({}) },
    Vibration: { cancel: nothing, vibrate: nothing, vibrateByPattern: nothing },
  };
  const android = {
    AccessibilityInfo: {
      announceForAccessibility: nothing,
      isReduceMotionEnabled: isOff,
      isTouchExplorationEnabled: isOff,
      setAccessibilityFocus: nothing,
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: () => phone.leave() },
    PlatformConstants: {
      getConstants: () => ({
        Brand: "phone",
        isTesting: false,
        Model: "Phone",
        reactNativeVersion: VERSION,
        Release: "16",
        uiMode: "normal",
        Version: ANDROID_RELEASE,
      }),
    },
    SoundManager: { playTouchSound: nothing },
    StatusBarManager: {
      getConstants: () => ({ DEFAULT_BACKGROUND_COLOR: 0, HEIGHT: 24 }),
      setColor: nothing,
      setHidden: nothing,
      setStyle: nothing,
      setTranslucent: nothing,
    },
  };
  const ios = {
    AccessibilityManager: {
      announceForAccessibility: nothing,
      getCurrentReduceMotionState: isOff,
      getCurrentVoiceOverState: isOff,
      setAccessibilityFocus: nothing,
    },
    KeyboardObserver: listened,
    ModalManager: listened,
    PlatformConstants: {
      getConstants: () => ({
        forceTouchAvailable: false,
        interfaceIdiom: "phone",
        isTesting: false,
        osVersion: "18.0",
        reactNativeVersion: VERSION,
        systemName: "iOS",
      }),
    },
    SettingsManager: { getConstants: () => ({ settings: {} }) },
    StatusBarManager: {
      ...listened,
      getConstants: () => ({ HEIGHT: 47 }),
      setHidden: nothing,
      setNetworkActivityIndicatorVisible: nothing,
      setStyle: nothing,
    },
  };
  // The spread is shallow: a module named in both sets would come whole from the system's own, not
  // merged member by member.
  return { modules: { ...shared, ...(isIos ? ios : android) } };
};
