/*
 * Holds the pages of a recorder's installation as data: texts, picture, progress and what each
 * button does. InstallationPage draws an entry and calls its functions with the route's params, so
 * the entries must pass the device along themselves. The model starts as the first of deviceModels
 * on deviceFound and travels as modelWithId through the introduction and the Ethernet pages to
 * bluetoothConnectDevice. The table's keys double as route names.
 */
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import type { TranslateValues } from "@/core/i18n";
import type { AppNavigation } from "@/core/navigation/useAppNavigation";
import { describeDeviceType } from "@/devices/helpers";
import type { RecorderParams } from "../routes";

/** A button, and where it leads. */
interface PageButton {
  tx: TranslationKey;
  /**
   * Gets the params of the page it stands on, and must itself hand on what the next page needs:
   * nothing is passed along by default.
   */
  press(navigation: AppNavigation, params: RecorderParams): void;
}

/**
 * The title's key also serves as the React key of the item, so no two steps of a page may share
 * it.
 */
interface Step {
  titleTx: TranslationKey;
  subtitleTx: TranslationKey;
}

/** A page of the way on which a recorder comes into the account. */
export interface InstallationPage {
  /** Of the header; the second generation by default. */
  version?: 1;
  headerTx: TranslationKey;
  headerSubTx?: TranslationKey;
  /** From 0 to 100. */
  progress?: number;
  picture: ImageKey;
  badge?: ImageKey;
  titleTx?: TranslationKey;
  messageTx?: TranslationKey;
  secondMessageTx?: TranslationKey;
  /**
   * The result fills both the title and the message, so one set of names serves the two texts. It
   * runs at each render and must not have effects.
   */
  values?(params: RecorderParams): TranslateValues;
  /**
   * The order gives the numbers: the first step shows 1. Setting it, even to an empty list, also
   * turns on the shadow above the footer.
   */
  steps?: readonly Step[];
  secondary?: PageButton;
  /**
   * Without it the template gets neither a text nor an action, as on addingRecorderToAccount.
   */
  primary?: PageButton;
}

/**
 * The first of the models found; undefined when the params have no list or an empty one, so its
 * callers must allow for that.
 */
const foundDevice = ({ deviceModels = [] }: RecorderParams) => deviceModels[0];

/**
 * Here satisfies checks each entry and yet keeps the exact keys, from which InstallationRoute is
 * made below; an annotation as Record would turn them into plain strings.
 */
export const installationPages = {
  addDevicePowerOn: {
    version: 1,
    headerTx: "pairing.addDevice.pageName",
    picture: "device_dvr_wireless",
    badge: "instruct_badge_power_cycle",
    titleTx: "pairing.addDevice.title",
    messageTx: "pairing.addDevice.messageWithEthernetCable",
    primary: {
      tx: "pairing.addDevice.primaryText",
      press: (navigation) => navigation.navigate("bluetoothScan"),
    },
  },
  deviceFound: {
    version: 1,
    headerTx: "pairing.addDevice.pageName",
    picture: "device_dvr_wireless",
    titleTx: "pairing.addDevice.deviceFound.title",
    messageTx: "pairing.addDevice.deviceFound.message",
    secondMessageTx: "pairing.addDevice.deviceFound.secondMessage",
    // With no model in the params the texts still get values: the category of "dvr" and an empty
    // model name.
    values: (params) => ({
      category: describeDeviceType(foundDevice(params)?.type ?? "dvr"),
      model: foundDevice(params)?.product_name ?? "",
    }),
    primary: {
      tx: "pairing.addDevice.primaryText",
      // Here deviceModels ends and modelWithId begins: of two models found, only the first goes
      // on. It may be undefined, which the next page accepts.
      press: (navigation, params) =>
        navigation.navigate("installSystemStepsIntroduction", { modelWithId: foundDevice(params) }),
    },
  },
  installSystemStepsIntroduction: {
    headerTx: "pairing.installSystemStepsIntroduction.pageName",
    headerSubTx: "pairing.installSystemStepsIntroduction.subName",
    picture: "instruct_devices_manual",
    titleTx: "pairing.installSystemStepsIntroduction.title",
    steps: [
      {
        titleTx: "pairing.installSystemStepsIntroduction.step1.title",
        subtitleTx: "pairing.installSystemStepsIntroduction.step1.subtitle",
      },
      {
        titleTx: "pairing.installSystemStepsIntroduction.step2.title",
        subtitleTx: "pairing.installSystemStepsIntroduction.step2.subtitle",
      },
      {
        titleTx: "pairing.installSystemStepsIntroduction.step3.title",
        subtitleTx: "pairing.installSystemStepsIntroduction.step3.subtitle",
      },
    ],
    primary: {
      tx: "pairing.installSystemStepsIntroduction.primaryText",
      // Hands the model on unchanged; dropped here, it would be lacking on the Ethernet page,
      // which needs it to go on to Bluetooth.
      press: (navigation, { modelWithId }) => {
        navigation.navigate("installSystemStepsEthernetConnection", { modelWithId });
        Analytics.logTimedEvent(AnalyticsEvent.INSTALL_SYSTEM_CONTINUE);
      },
    },
  },
  installSystemStepsEthernetConnection: {
    headerTx: "pairing.installSystemStepsEthernetConnection.pageName",
    headerSubTx: "pairing.installSystemStepsEthernetConnection.subName",
    progress: 33,
    picture: "instruct_devices_ethernet_connection",
    titleTx: "pairing.installSystemStepsEthernetConnection.title",
    messageTx: "pairing.installSystemStepsEthernetConnection.message",
    secondary: {
      tx: "pairing.installSystemStepsEthernetConnection.secondaryText",
      // The model goes along although the offline page doesn't show it, because that page's
      // primary button brings it back here.
      press: (navigation, { modelWithId }) => {
        navigation.navigate("installSystemStepsEthernetConnectionOffline", { modelWithId });
        Analytics.logTimedEvent(AnalyticsEvent.KEEP_DEVICE_OFFLINE);
      },
    },
    primary: {
      tx: "pairing.installSystemStepsEthernetConnection.primaryText",
      press: (navigation, { modelWithId }) => {
        // Logged for each press, also when there is no model and the page stays.
        Analytics.logTimedEvent(AnalyticsEvent.USE_ETHERNET_CONNECTION);
        // The route bluetoothConnectDevice requires a model, while RecorderParams has it as
        // optional.
        if (modelWithId) navigation.navigate("bluetoothConnectDevice", { modelWithId });
      },
    },
  },
  installSystemStepsEthernetConnectionOffline: {
    headerTx: "pairing.installSystemStepsEthernetConnectionOffline.pageName",
    headerSubTx: "pairing.installSystemStepsEthernetConnectionOffline.subName",
    progress: 33,
    picture: "instruct_setup_change-wifi",
    messageTx: "pairing.installSystemStepsEthernetConnectionOffline.message1",
    secondMessageTx: "pairing.installSystemStepsEthernetConnectionOffline.message2",
    secondary: {
      tx: "pairing.installSystemStepsEthernetConnectionOffline.secondaryText",
      // Takes no model along, so the choice of a device starts afresh.
      press: (navigation) => navigation.navigate("addDevices"),
    },
    primary: {
      tx: "pairing.installSystemStepsEthernetConnectionOffline.primaryText",
      // Returns the model to the Ethernet page, which can't open bluetoothConnectDevice without
      // it.
      press: (navigation, { modelWithId }) =>
        navigation.navigate("installSystemStepsEthernetConnection", { modelWithId }),
    },
  },
  addingRecorderToAccount: {
    headerTx: "pairing.addingRecorderToAccount.pageName",
    headerSubTx: "pairing.addingRecorderToAccount.subName",
    progress: 66,
    picture: "instruct_devices_ethernet_connection",
    titleTx: "pairing.addingRecorderToAccount.title",
    messageTx: "pairing.addingRecorderToAccount.message",
  },
  recorderAdded: {
    headerTx: "pairing.recorderAdded.pageName",
    headerSubTx: "pairing.recorderAdded.subName",
    progress: 100,
    picture: "device_dvr_wireless",
    badge: "instruct_badge_success",
    titleTx: "pairing.recorderAdded.title",
    messageTx: "pairing.recorderAdded.message",
    // The default steps in when the name is missing, so that the text gets an empty string rather
    // than undefined.
    values: ({ deviceName = "" }) => ({ deviceName }),
    primary: {
      tx: "pairing.recorderAdded.primaryText",
      // Leaves this table: the cameras' pages have components of their own, and this route takes
      // no params.
      press: (navigation) => navigation.navigate("setupCamerasInstructions"),
    },
  },
  unableToPairDvr: {
    headerTx: "pairing.unableToPairDvr.pageName",
    picture: "device_dvr_wireless",
    badge: "instruct_badge_error",
    titleTx: "pairing.unableToPairDvr.title",
    messageTx: "pairing.unableToPairDvr.message",
    steps: [
      {
        titleTx: "pairing.unableToPairDvr.step1.title",
        subtitleTx: "pairing.unableToPairDvr.step1.subtitle",
      },
      {
        titleTx: "pairing.unableToPairDvr.step2.title",
        subtitleTx: "pairing.unableToPairDvr.step2.subtitle",
      },
      {
        titleTx: "pairing.unableToPairDvr.step3.title",
        subtitleTx: "pairing.unableToPairDvr.step3.subtitle",
      },
    ],
    secondary: {
      tx: "pairing.unableToPairDvr.secondaryText",
      press: (navigation) => navigation.navigate("addDevices"),
    },
    primary: { tx: "pairing.unableToPairDvr.primaryText", press: (navigation) => navigation.goBack() },
  },
} as const satisfies Record<string, InstallationPage>;

/**
 * A new entry above widens this type at once, and makeInstallationPage then accepts its name; the
 * route still has to be added to RecorderRoutes and to the screen stack.
 */
export type InstallationRoute = keyof typeof installationPages;
