import type { Activity, SdActivity } from "@/activity/data/records";
import type { TranslationKey } from "@/content/i18n";
import type { DeviceRecord, RecorderChannel } from "@/devices/models/deviceRecord";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import type { FoundDeviceModel } from "@/pairing/types";
import type { PermissionType } from "@/pairing/vocabulary";
import type { RuleCreationOption, RuleFlowType } from "../enums";

/** A way on that a screen hands to the next one; the last screen of a flow dispatches it. */
export interface NextRoute {
  readonly type: string;
  readonly payload?: {
    readonly name?: string;
    readonly params?: object;
    readonly routes?: readonly { readonly name: string; readonly params?: object }[];
  };
}

/** What the screens of a flow pass along. */
type FlowParams = {
  nextRoute?: NextRoute;
  skipRoute?: NextRoute;
  /** The title of the header. */
  headerTx?: TranslationKey;
};

type HomeParams =
  | {
      initialRouteName?: keyof HomeTabParams;
      initialRulesTab?: string;
      idNewScene?: string;
      /** What the dashboard says when it shows. */
      snackbarTitle?: string;
      /** The page at which the devices tab opens: 0 the devices, 1 the groups. */
      tabIndex?: number;
    }
  | undefined;

export type HomeTabParams = {
  accountRoot: undefined;
  rulesRoot: { initialTab?: string; idNewScene?: string } | undefined;
  dashboardRoot: HomeParams;
  /** While the list is edited, its own bar stands at the lower edge. */
  activityRoot: { isEditing?: boolean } | undefined;
  devicesRoot: HomeParams;
};

type Credentials = { email: string; password: string };

/** A page of a device's settings; `settingItem` is the row that opened it. */
type DeviceSettingsPageParams = {
  vornixDeviceId: string;
  settingItem?: SettingEntry;
  isSceneAction?: false;
};

/** A rule that is complete but for its device. */
export interface QuickRuleTemplate {
  /** What the rule is called until it gets a name. */
  description: string;
  event_type: "motion" | "schedule";
  command?: "turn on" | "turn off";
  smart_detection_types?: readonly string[];
  /** Only devices of this type will do. */
  device_type?: string;
}

interface RuleTimeParams {
  /** The time frame to change; without it one is added. */
  timeFrameIndex?: number;
  /** The chosen time takes the place of all others. */
  isInitialTimeFrame?: boolean;
  /** The kind of time that the rule has already. */
  allowScheduleType?: "anytime" | "scheduledTime" | "timeRange";
  /** The stored automation that is being changed. */
  editingRuleId?: string;
}

/** What the camera that starts an automation does then; `edit` offers to take it out again. */
type CameraActionParams = { deviceId: string; editingRuleId?: string; edit?: boolean };

/** `vornixDeviceIds` are the members' object ids. */
type NewGroupParams = {
  vornixDeviceIds: readonly string[];
  deviceType: string;
  backRoute: keyof HomeTabParams;
  updateGroupName?: false;
};

/** What a camera recorded: an activity, with its picture if that is there already, or a file on a memory card. */
export type RecordingParams = { activity: Activity; poster?: string } | { file: SdActivity };

/** `screensNavigated` counts the screens that the end of the flow has to close; `devices` move into the new location. */
type NewLocationParams = FlowParams & { screensNavigated?: number; devices?: readonly string[] };

/**
 * Every route of the root stack with its parameters. They stay in memory: some carry passwords or callbacks, so
 * none may reach the address bar or a stored navigation state.
 */
export type RouteParams = {
  // Start, sign-in and sign-up
  splash: undefined;
  home: HomeParams;
  forceUpdate: undefined;
  login: undefined;
  signIn: { email?: string } | undefined;
  createAccount: undefined;
  signUp: undefined;
  verifyEmail: Credentials & { isSignUp?: boolean };
  forgotPassword: { email?: string } | undefined;
  mfaSignIn: { phoneNumber?: string; email?: string };
  termsOfService: undefined;
  privacyPolicy: undefined;
  frequentlyAskedQuestions: undefined;
  onboardingDeviceSetup: FlowParams | undefined;

  // Two-step verification and contact phone
  twoStepIsVerified: (FlowParams & { initialSetup?: boolean }) | undefined;
  twoStepInitialSetupInformation: FlowParams | undefined;
  twoStepUpdatePhoneNumberInformation: FlowParams | undefined;
  twoStepConfigureMethod: FlowParams | undefined;
  twoStepVerification: (FlowParams & { phoneNumber?: string; email?: string }) | undefined;
  contactPhoneNumberUpdate: (FlowParams & { verifyPhoneNumber?: boolean }) | undefined;
  contactPhoneNumberVerify: FlowParams & { phoneNumber: string };

  // Account and locations
  account: undefined;
  accountInfo: undefined;
  signInSettings: undefined;
  editName: undefined;
  editAddress: undefined;
  editPassword: undefined;
  editExistingLocationAddress: { locationId: string; headerTx?: TranslationKey };
  /** `showLocationNameField` asks for a home that doesn't exist yet; else `locationId` names the one to complete. */
  editNewLocationAddress:
    | (NewLocationParams & { locationId?: string; showLocationNameField?: boolean })
    | undefined;
  locationManagement: undefined;
  locationSettings: { locationId: string };
  nameYourLocationUpdate: { locationId: string };
  nameYourLocationCreate: NewLocationParams | undefined;
  locationDeviceList: { locationId: string };
  /** Brings devices from other locations to this one, or none with `allowEmptySave`. */
  locationDeviceMoveFrom: {
    locationId: string;
    screensNavigated?: number;
    subtitleText?: string;
    allowEmptySave?: boolean;
  };
  locationDeviceMoveTo: { locationId: string };
  removeLocationReassignDevices: { locationId: string };
  contactSupport: undefined;
  supportChatWithUs: undefined;
  about: undefined;
  privacyLanding: undefined;
  privacySettings: undefined;
  deleteAccount: undefined;
  debugScreen: undefined;
  appConfig: undefined;
  diagnostics: undefined;
  webSocket: undefined;

  // Dashboard
  dashboard: HomeParams;
  dashboardAddTile: undefined;

  // Rules and scenes
  /** The rules tab as a page of its own. */
  rules: HomeTabParams["rulesRoot"];
  rulesQuickAdd: undefined;
  rulesChooseDevice: { quickRuleOption: QuickRuleTemplate };
  rulesCreateEdit: undefined;
  simpleRulesCreateEdit: { editingRuleId: string };
  /** `editingRule` returns to the rule's editor; else the user ends on the list, with the rule that he has just made. */
  rulesEditName: { ruleId: string; editingRule?: boolean };
  rulesTime: RuleTimeParams | undefined;
  /** What starts a rule, and what it does: each a small stack of pages of its own. */
  rulesAddTrigger:
    | { initialRoute?: "rulesTriggerDevices" | "rulesDeviceTriggers" | "rulesDetections" | "rulesTime" }
    | undefined;
  rulesAddActions: { initialRoute?: "rulesActionDevices" | "rulesDeviceActions" } | undefined;
  rulesTriggerDevices: undefined;
  rulesActionDevices: undefined;
  rulesDeviceTriggers: undefined;
  rulesDetections: undefined;
  rulesDeviceActions: { deviceId: string };
  /** `onDeleteItem` deletes the automation after the screen has closed. Pages that return to it leave it out. */
  handleAutomationCreateEdit: { editingRuleId: string; onDeleteItem?: () => void };
  scenesCreateEdit: {
    initCreationSelected?: RuleCreationOption;
    /** The page at which it opens: 0 asks what to make, 1 begins it, 2 has all of it. */
    initPage?: number;
    /** Turns an automation that is being made to this page. */
    turnToPage?: number;
    /** Whether the way back leads to the question what to make; it does unless told otherwise. */
    showRuleCreation?: boolean;
    /** The device whose control page the user comes from. */
    deviceId?: string;
  };
  /** Names the scene that is being made, and saves it. `editingScene` only renames it, for the page before to save. */
  sceneEditName: { editingScene?: boolean } | undefined;
  /** `onDeleteScene` deletes the scene after the screen has closed. */
  scenesEditDetails: { editingSceneId: string; onDeleteScene: () => void };
  scenesEditDevice: undefined;

  // What an automation waits for and does; `editingRuleId` names the stored one that is being changed, if any
  automationCreateEditName: { editingRuleId?: string } | undefined;
  automationCategoryList: { automationType: RuleFlowType; editingRuleId?: string };
  automationCategoryListItem: {
    type: "detections" | "deviceStateChange";
    automationType: RuleFlowType;
    editingRuleId?: string;
  };
  automationsCommonTemplate: undefined;
  automationDetections: undefined;
  /** `onBack` takes back the choice of the device. */
  automationDeviceTriggers: { editingRuleId?: string; onBack?: () => void };
  deviceCondition: { deviceId: string; automationType: RuleFlowType; editingRuleId?: string };
  configureScene: { scene_id: string; editingRuleId?: string };
  automationPushNotification: CameraActionParams;
  automationRecordVideo: CameraActionParams;
  automationSpotlightOn: CameraActionParams;
  automationSpotlightOff: CameraActionParams;
  automationLightScene: {
    vornixDeviceId: string;
    selectedSceneName?: string;
    onSceneChange: (value: string) => void;
  };
  automationLightColor: {
    vornixDeviceId: string;
    /** "#rrggbb" */
    color?: string;
    /** Kelvin. */
    temperature?: number;
    /** In percent. */
    brightness?: number;
    onColorChanged: (color: string, brightness: number) => void;
    onTemperatureChanged: (temperature: number, brightness: number) => void;
  };

  // Devices
  /** The devices tab as a page of its own. */
  devices: HomeParams;
  /** The control page of a device or a group; `screen` names its first tab. */
  deepTile: { id: string; deepTileType?: string; screen?: string };
  /** The control page of a video recorder. */
  deepTileRecorder: { id: string; deepTileType?: string };
  /** How the colours of a light strip are arranged. */
  deepTileSegmentModes: { id: string; deepTileType: string };
  /** How they move; opened from the page before. */
  deepTileSegmentEffects: { id: string; deepTileType: string };
  /** The countdown of one outlet; `outletId` counts from 1. */
  deepTileTimer: { id: string; deepTileType: string; outletId: string };
  deviceLanding: {
    vornixDeviceId: string;
    /** Offers to take the device out of what is being put together; `onDeviceRemoved` hears of it. */
    isEditing?: boolean;
    onDeviceRemoved?: (device: DeviceRecord) => void;
    onBack?: () => void;
    /** Shows the kind of device, and not the product. */
    showIllustration?: boolean;
    /** How the page comes when it takes the place of another. */
    animationTypeForReplace?: "push" | "pop";
  };
  /** The states that a device takes in a scene. The scene's own pages may take over what its buttons do. */
  deviceScenesSettings: {
    vornixDeviceId: string;
    isSceneAction?: boolean;
    /** The scene exists already, and the device can be taken out of it. */
    isEditing?: boolean;
    onDeviceRemoved?: (device: DeviceRecord) => void;
    onRightButtonTapped?: () => void;
    onBack?: () => void;
    showIllustration?: boolean;
    animationTypeForReplace?: "push" | "pop";
  };
  /**
   * The colour or the white of a light, chosen for whoever opens the page. `settingItems` are the light's rows in a
   * scene, which tell what it starts from.
   */
  deviceLightColor: {
    vornixDeviceId: string;
    isSceneAction?: boolean;
    settingItems: readonly SettingEntry[];
    variant?: "color" | "temperature" | "scene";
    /** "#rrggbb" and percent. */
    onColorChanged?: (color: string, brightness: number) => void;
    /** Kelvin and percent. */
    onTemperatureChanged?: (temperature: number, brightness: number) => void;
  };
  /** The scenes that a light brings along, one of them chosen for whoever opens the page. */
  deviceScenes: {
    vornixDeviceId: string;
    isSceneAction?: boolean;
    /** Tells the scene to start from when no name is given. */
    sceneSettingItem?: SettingEntry;
    selectedSceneName?: string;
    onSceneChange?: (name: string) => void;
  };
  /** The cameras of a video recorder; the parameter has its channels. */
  deviceDVRChannels: { vornixDevicesId?: readonly RecorderChannel[] };
  /** For developers: a light that follows music, step by step. */
  debugSyncToMusic: { vornixDeviceId: string };
  deviceSettings: { vornixDeviceId: string; standalone?: boolean };
  deviceAbout: DeviceSettingsPageParams;
  deviceName: DeviceSettingsPageParams;
  deviceAudio: DeviceSettingsPageParams;
  deviceVideo: DeviceSettingsPageParams;
  deviceDetections: DeviceSettingsPageParams;
  deviceMotionZones: DeviceSettingsPageParams;
  deviceSpotlight: DeviceSettingsPageParams;
  deviceFloodlight: DeviceSettingsPageParams;
  deviceLightSensor: DeviceSettingsPageParams;
  deviceSiren: DeviceSettingsPageParams;
  devicePIRSensor: DeviceSettingsPageParams;
  deviceRecording: DeviceSettingsPageParams;
  deviceBellAndChime: DeviceSettingsPageParams;
  deviceBattery: DeviceSettingsPageParams;
  deviceTemperature: DeviceSettingsPageParams;
  deviceSdCard: DeviceSettingsPageParams;
  /** `showSnackbar` says on the page before that the filter was reset. */
  deviceResetFilter: DeviceSettingsPageParams & { showSnackbar?: (message: string) => void };
  deviceVoiceRecordingInstructions: DeviceSettingsPageParams;
  /** How much a pet gets, in cups; `onQuantityUpdated` has it served. */
  setFoodQuantity: {
    vornixDeviceId: string;
    onQuantityUpdated: (cups: number, cupsBefore: number) => unknown;
    feedButtonTx?: TranslationKey;
  };
  groupLanding: { groupId: string };
  groupSettings: { groupId: string };
  /** `backRoute` is where the last screen of the flow returns to. */
  groupSelectDevice: { backRoute: keyof HomeTabParams };
  groupAddDevice: { vornixDeviceId: string; backRoute: keyof HomeTabParams };
  groupName: NewGroupParams | { groupId: string; updateGroupName: true; backRoute: "groupLanding" };
  manageGroup: { groupId: string };
  microphonePermissions: undefined;
  /** The picture of a camera that has no control page. */
  liveView: { vornixDeviceId: string; talkEnabled?: boolean; startMuted?: boolean };

  // Activity
  /** The activity tab as a page of its own. */
  activity: { showHeader?: boolean } | undefined;
  /** Finds the activity of a notification and gives way to its clip or photo. */
  activityRedirect: { activityId: string };
  /** The recordings on a camera's memory card. */
  sdActivity: { vornixDeviceId: string; deviceName: string };
  videoView: RecordingParams;
  photoView: RecordingParams;

  // Pairing
  addDevices: (FlowParams & { isOnboarding?: boolean }) | undefined;
  getReadyToPair: undefined;
  /** `isGlobalPermission`: it is the phone's own switch that is off, for all apps. */
  permissionInfo: { permissionType: PermissionType; isGlobalPermission?: boolean };
  /** The content site's instructions for a category, or for one product. */
  pairingInstructions: { category?: string; deviceModel?: string; urlPath?: string };
  pairingHelp: { urlPath?: string } | undefined;
  verifyYourWifi: undefined;
  /** `fromDeviceList` returns to the catalogue, `nextRoute` goes on with what was found nearby. */
  wifiCredentials: { fromDeviceList?: boolean; nextRoute?: "devicesFound" } | undefined;
  bluetoothScan: undefined;
  devicesFound: { deviceModels: readonly FoundDeviceModel[] };
  noDeviceFound: undefined;
  bluetoothConnectDevice: { modelWithId: FoundDeviceModel };
  bluetoothEzConnectDevice: undefined;
  autoConnect: undefined;
  softApConnectDevice: undefined;
  qrCodeScan: undefined;
  qrCodeConnectDevice: undefined;
  /** `isWifiDoubtful` has the user look at the password before he tries again. */
  unableToPair: { isWifiDoubtful?: boolean } | undefined;
  changePairingMode: undefined;
  devicePaired: { vornixDeviceId: string };
  nameDevice: { vornixDeviceId: string };
  assignDeviceLocation: { vornixDeviceId: string };
  deviceReady: { vornixDeviceId: string };
  welcomeHome: undefined;
  bulkConnectToDevices: { deviceModels: readonly FoundDeviceModel[] };
  bulkDevicesPaired: undefined;
  bulkMotionDefaults: undefined;
  bulkNameDevices: undefined;
  bulkDevicesReady: undefined;
  addDevicePowerOn: RecorderParams | undefined;
  deviceFound: RecorderParams | undefined;
  installSystemStepsIntroduction: RecorderParams | undefined;
  installSystemStepsEthernetConnection: RecorderParams | undefined;
  installSystemStepsEthernetConnectionOffline: RecorderParams | undefined;
  addingRecorderToAccount: RecorderParams | undefined;
  recorderAdded: RecorderParams | undefined;
  unableToPairDvr: RecorderParams | undefined;
  updatingFirmware: undefined;
  setupCamerasInstructions: undefined;
  setupCameras: undefined;
  /** `cameraName` shows a camera again that has been set up. */
  checkImageAndSignal: CameraRunParams & { cameraName?: string };
  nameYourCamera: CameraRunParams;
  camerasFinalCheck: undefined;
  camerasInstalled: undefined;

  // Plans
  /** The account's plan. `upgradePlanGroupCode` offers others in its place, that one first. */
  subscriptions: { upgradePlanGroupCode?: string; upsellPlanId?: string } | undefined;
  /** A page of the account dashboard, by its path there: "plans?planId=plus". */
  accountDashboardWebScreen:
    | { nextPath?: string; headerText?: string; preset?: string; promo?: string; gateway?: string }
    | undefined;
  planSelection: { recommendedPlanId?: string } | undefined;
  shopBrowserView: { url: string };

  // Notifications
  notifications: undefined;
  notificationPermission: FlowParams | undefined;

  // Emergency help: its set-up, a request from a camera, and the alarm that came of it
  sendHelpSetupPage: undefined;
  sendHelpEnterAddress: FlowParams | undefined;
  sendHelpSetupConfirmationPage: undefined;
  sendHelpDetailsPage: undefined;
  sendHelpDispatchOptionsPage: { deviceId: string };
  sendHelpConfirmDetailsDispatchPage: undefined;
  sendHelpEditDispatchAddressPage: undefined;
  sendHelpDispatchStatus: undefined;
  sendHelpCancelAlarm: undefined;
};

/** What the pages of a recorder's installation hand on to each other; each reads what it needs. */
export interface RecorderParams {
  deviceModels?: readonly FoundDeviceModel[];
  modelWithId?: FoundDeviceModel;
  deviceName?: string;
}

/** Which of how many cameras is being set up, from 1. */
interface CameraRunParams {
  currentIndex: number;
  totalCameras: number;
}

export type RouteName = keyof RouteParams;

/** A route's parameters as the last arguments of a call: left out where the route needs none. */
export type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
