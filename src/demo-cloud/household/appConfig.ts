/*
 * Builds the app's configuration record for a brand. Only brandName depends on the argument, with
 * its first letter raised: "halvo" gives "Halvo". The dashboard and content addresses start from
 * appAddress and stop at "?page=", without a page name, while the help, legal, shop and chat pages
 * come from websitePage. The nested objects are made anew on each call, so changing one result
 * leaves the next as it was. In passwordPolicy the lengths are numbers but the character rules are
 * the texts "1" and "0"; since "0" is truthy in JavaScript, a plain truth test can't tell them
 * apart.
 */
import type { IconName } from "@/content/icons";
import type { AppConfigRecord } from "@/core/sdk/operations";
import { appAddress } from "@/platform/appAddress";
import { tileColors } from "./productParts";
import { websitePage } from "./website";

/**
 * The default scene tile shows this icon both when active and when inactive, so there only the
 * background colour tells the two apart. The annotation has the name checked against IconName
 * here.
 */
const sceneIcon: IconName = "devicesStatusScenes";

/** The brand's addresses, contacts and switches. Nothing answers at an address that ends in "example". */
export const appConfig = (brand: string): AppConfigRecord => ({
  // A small page in its place comes with the app.
  accountDashboard: `${appAddress}/account-dashboard/?page=`,
  apiBaseUrl: "https://api.halvo.example",
  appStoreId: "0000000000",
  authProvider: "loginradius",
  brandName: brand.charAt(0).toUpperCase() + brand.slice(1),
  email: "hello@halvo.example",
  moveUrl: "demo://video/ws",
  phone: "+1 555 010 0142",
  playStoreId: "com.halvo.home",
  primaryColor: "#1F6F5C",
  recordingBucket: "halvo-recordings",
  faqPage: websitePage("faq"),
  privacyPolicy: websitePage("privacy"),
  shoppingUrl: websitePage("store"),
  supportChatUrl: websitePage("chat"),
  supportEmail: "support@halvo.example",
  supportTypes: ["chat", "email", "phone"],
  termsOfService: websitePage("terms"),
  // So do the instructions.
  vornixContentUrl: `${appAddress}/content-site/?page=`,
  vornixWebsocketUrl: "",

  displayDeviceGroups: true,
  displaySendHelp: true,
  displaySubscriptions: true,
  externalForceUpgrade: false,
  includeLocationSetupInSignup: true,
  sendHelpTestAlarm: true,

  dashboardGroupLightsByName: false,
  dashboardShowCameras: true,
  dashboardShowLights: true,
  dashboardShowOther: true,
  dashboardShowPlugs: true,
  dashboardShowSirens: true,
  dashboardSpotlightWithCamera: false,
  bulkPairingByTypeEnabled: true,
  bulkPairingEnabled: true,
  figmaCaptureButtonEnabled: false,
  tilePriorityEnabled: true,
  useAsThumbnailEnabled: true,

  auth: {
    appleSignin: true,
    displayMfa: true,
    googleAPIConsoleIosClientId: "demo-ios-client",
    googleAPIConsoleWebClientId: "demo-web-client",
    googleSignin: true,
    includePhoneInRegistration: false,
    mfaRegistrationPrompt: false,
    mfaRegistrationRequired: false,
  },
  emailTemplates: { forgotPassword: "forgot-password" },
  multiLocation: { multiLocationEnabled: true },
  multiUser: { multiUserMVPEnabled: false },
  pairingSupportedModels: [],
  providers: { kaltrex: { serverUrl: "https://devices.halvo.example" } },
  passwordPolicy: {
    minLength: 8,
    maxLength: 32,
    lowercaseChar: "1",
    uppercaseChar: "0",
    number: "1",
    specialChars: "0",
  },
  rules: { simpleRulesUXEnabled: false },
  defaultSceneTile: {
    type: "scene",
    rows: 1,
    columns: 1,
    icon_active: sceneIcon,
    icon_inactive: sceneIcon,
    background_color: tileColors.quiet,
    background_color_active: tileColors.scene,
    dashboard_default: false,
    display_type: "Scene",
  },
});
