import { asyncStorage } from "./async-storage";
import { dateTimePicker } from "./datetimepicker";
import { appleAuthentication } from "./expo-apple-authentication";
import { application } from "./expo-application";
import { asset } from "./expo-asset";
import { audio } from "./expo-audio";
import { brightness } from "./expo-brightness";
import { constants } from "./expo-constants";
import { crypto } from "./expo-crypto";
import { device } from "./expo-device";
import { expoFetch } from "./expo-fetch";
import { fileSystem } from "./expo-file-system";
import { font } from "./expo-font";
import { localization } from "./expo-localization";
import { mediaLibrary } from "./expo-media-library";
import { notifications } from "./expo-notifications";
import { screenOrientation } from "./expo-screen-orientation";
import { secureStore } from "./expo-secure-store";
import { splashScreen } from "./expo-splash-screen";
import { taskManager } from "./expo-task-manager";
import { video } from "./expo-video";
import { googleSignIn } from "./google-signin";
import { lottie } from "./lottie-react-native";
import { makers } from "./makers";
import { netInfo } from "./netinfo";
import { animations } from "./react-native/animations";
import { controls } from "./react-native/controls";
import { dialogs } from "./react-native/dialogs";
import { links } from "./react-native/links";
import { system } from "./react-native/system";
import { bleManager } from "./react-native-ble-manager";
import { blePlx } from "./react-native-ble-plx";
import { blobUtil } from "./react-native-blob-util";
import { notifyKit } from "./react-native-notify-kit";
import { pdf } from "./react-native-pdf";
import { permissions } from "./react-native-permissions";
import { safeAreaContext } from "./react-native-safe-area-context";
import { screens } from "./react-native-screens";
import { share } from "./react-native-share";
import { svg } from "./react-native-svg";
import { udp } from "./react-native-udp";
import { webView } from "./react-native-webview";
import type { NativePackage } from "./types";
import { webSessions } from "./web-sessions";

/** The native half of the app: all packages that have one. */
export const packages: readonly NativePackage[] = [
  animations,
  asyncStorage,
  blePlx,
  controls,
  dialogs,
  application,
  appleAuthentication,
  asset,
  brightness,
  constants,
  crypto,
  device,
  expoFetch,
  font,
  localization,
  screenOrientation,
  splashScreen,
  taskManager,
  video,
  safeAreaContext,
  screens,
  fileSystem,
  links,
  mediaLibrary,
  googleSignIn,
  dateTimePicker,
  share,
  notifyKit,
  udp,
  svg,
  bleManager,
  blobUtil,
  pdf,
  webView,
  webSessions,
  lottie,
  makers,
  audio,
  netInfo,
  notifications,
  permissions,
  secureStore,
  system,
];
