import { phone } from "./phone";

/**
 * Jest lets a factory use an outer variable only if its name begins with `mock`. Being a function,
 * it loads `./phone` when a factory asks and not before.
 */
const mockPackages = () => jest.requireActual<typeof import("./phone")>("./phone").nativePackages;

jest.mock("react-native/Libraries/Utilities/NativePlatformConstantsAndroid", () => {
  const { default: constants } = jest.requireActual(
    "react-native/Libraries/Utilities/NativePlatformConstantsAndroid",
  );
  // Keeps the other constants and changes the version alone, which `Platform.Version` reads on
  // Android.
  return {
    __esModule: true,
    default: { getConstants: () => ({ ...constants.getConstants(), Version: 34 }) },
  };
});
// Without it the framework moves everything by script, which hides what phones refuse to move in both ways.
jest.mock("react-native/Libraries/Animated/NativeAnimatedModule", () => ({
  __esModule: true,
  default: jest.requireActual<typeof import("./phoneAnimations")>("./phoneAnimations").nativeAnimations(),
}));
// Showing a sheet never calls back, so no option gets chosen.
jest.mock("react-native/Libraries/ActionSheetIOS/NativeActionSheetManager", () => ({
  __esModule: true,
  default: { showActionSheetWithOptions: () => undefined, dismissActionSheet: () => undefined },
}));
jest.mock("@react-native-async-storage/async-storage", () =>
  jest.requireActual("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);
// A string in place of a component renders as an element of that name, which keeps its props
// within a test's reach.
jest.mock("@react-native-community/datetimepicker", () => ({
  __esModule: true,
  default: "DateTimePicker",
  DateTimePickerAndroid: { open: () => undefined, dismiss: async () => true },
}));
jest.mock("@react-native-community/netinfo", () => ({ __esModule: true, default: mockPackages().netInfo() }));
jest.mock("@react-native-google-signin/google-signin", () => mockPackages().googleSignIn());
jest.mock("expo-audio", () => mockPackages().audio());
// The factory's result is kept in the module registry, so modules that import the package share
// one set of files.
jest.mock("expo-file-system", () =>
  jest.requireActual<typeof import("./phoneFiles")>("./phoneFiles").fileSystem(),
);
jest.mock("expo-media-library", () => mockPackages().gallery());
jest.mock("expo-notifications", () => mockPackages().notifications());
jest.mock("expo-secure-store", () => mockPackages().secureStore());
jest.mock("expo-task-manager", () => mockPackages().tasks());
jest.mock("expo-video", () => ({ VideoView: "VideoView", useVideoPlayer: () => ({}) }));
jest.mock("react-native-ble-manager", () => ({ __esModule: true, default: {} }));
jest.mock("react-native-ble-plx", () => mockPackages().bluetooth());
jest.mock("react-native-notify-kit", () => {
  // The enumeration is a named export of the package and the functions hang on its default export,
  // so the two are parted here.
  const { AndroidForegroundServiceType, ...notifee } = mockPackages().notifyKit();
  return { __esModule: true, default: notifee, AndroidForegroundServiceType };
});
jest.mock("react-native-pdf", () => ({ __esModule: true, default: "Pdf" }));
jest.mock("react-native-permissions", () => mockPackages().permissions());
jest.mock("react-native-share", () => ({ __esModule: true, default: mockPackages().share() }));
jest.mock("react-native-udp", () => ({ __esModule: true, default: mockPackages().datagrams() }));
jest.mock("react-native-webview", () => ({ WebView: "WebView" }));

afterEach(() => phone.reset());
