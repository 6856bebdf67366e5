/*
 * Connects the account's route names to their screens and registers them on a navigation stack.
 * The screens come from five groups, each imported through one loader function, and the account
 * tab itself is imported on its own. A loader resolves to the group's module, from which the table
 * picks the component by its exported name.
 */
import { lazyScreen, type RootStack, registerScreens, type ScreensOf } from "@/core/navigation/screenStack";
import type { AccountRoutes } from "./routes";

/**
 * The import sits inside a function, so it starts when a screen asks for it and not when this
 * module is evaluated. Screens of one group share the loader, and a module that is already loaded
 * is not evaluated again.
 */
const loadProfile = () => import("./profile");
const loadSupport = () => import("./support");
const loadPrivacy = () => import("./privacy");
const loadLocations = () => import("./locations");
/**
 * A component used in the table must be exported from the index of its group, because the loaders
 * import the folder and not the single screen.
 */
const loadDeveloperTools = () => import("./developer");

/** The account tab. */
export const Account = lazyScreen(async () => (await import("./Account")).Account);

/**
 * The keys are the route names from AccountRoutes, so a new route needs its parameters there and
 * its screen here. The component's name may differ from the key: editAddress shows
 * EditAccountAddress, and webSocket shows WebsocketEventsScreen.
 */
const screens: ScreensOf<AccountRoutes> = {
  account: Account,
  accountInfo: lazyScreen(async () => (await loadProfile()).AccountInfo),
  editName: lazyScreen(async () => (await loadProfile()).EditName),
  editPassword: lazyScreen(async () => (await loadProfile()).EditPassword),
  signInSettings: lazyScreen(async () => (await loadProfile()).SignInSettings),

  contactSupport: lazyScreen(async () => (await loadSupport()).ContactSupport),
  supportChatWithUs: lazyScreen(async () => (await loadSupport()).SupportChatWithUs),
  about: lazyScreen(async () => (await loadSupport()).About),
  privacyLanding: lazyScreen(async () => (await loadPrivacy()).PrivacyLanding),
  privacySettings: lazyScreen(async () => (await loadPrivacy()).PrivacySettings),
  deleteAccount: lazyScreen(async () => (await loadPrivacy()).DeleteAccount),

  editAddress: lazyScreen(async () => (await loadLocations()).EditAccountAddress),
  editExistingLocationAddress: lazyScreen(async () => (await loadLocations()).EditExistingLocationAddress),
  editNewLocationAddress: lazyScreen(async () => (await loadLocations()).EditNewLocationAddress),
  locationManagement: lazyScreen(async () => (await loadLocations()).LocationManagement),
  locationSettings: lazyScreen(async () => (await loadLocations()).LocationSettings),
  nameYourLocationCreate: lazyScreen(async () => (await loadLocations()).NameYourLocationCreate),
  nameYourLocationUpdate: lazyScreen(async () => (await loadLocations()).NameYourLocationUpdate),
  locationDeviceList: lazyScreen(async () => (await loadLocations()).LocationDeviceList),
  locationDeviceMoveFrom: lazyScreen(async () => (await loadLocations()).LocationDeviceMoveFrom),
  locationDeviceMoveTo: lazyScreen(async () => (await loadLocations()).LocationDeviceMoveTo),
  removeLocationReassignDevices: lazyScreen(
    async () => (await loadLocations()).RemoveLocationReassignDevices,
  ),

  debugScreen: lazyScreen(async () => (await loadDeveloperTools()).DebugScreen),
  appConfig: lazyScreen(async () => (await loadDeveloperTools()).AppConfigScreen),
  diagnostics: lazyScreen(async () => (await loadDeveloperTools()).DiagnosticsScreen),
  webSocket: lazyScreen(async () => (await loadDeveloperTools()).WebsocketEventsScreen),
};

/**
 * The caller supplies the stack and gets back what registerScreens makes of it; the table itself
 * stays private to this module.
 */
export const getAccountScreenStack = (stack: RootStack) => registerScreens(stack, screens);
