/*
 * Holds the chosen brand and environment and the configuration that the cloud gives for them. One
 * table of field types serves both as part of the model and as the filter for incoming answers, so
 * a malformed field is left out instead of spoiling the rest. Changing brand or environment
 * doesn't fetch anything by itself: the old values stay until fetchAppConfig has run again. The
 * steps that talk to the cloud are flows, and a fetch compares brand and environment after
 * waiting, since both can change in the meantime.
 */
import { applySnapshot, flow, type IAnyType, toGenerator, types } from "mobx-state-tree";
import { LocalStorage } from "@/common/localStorage";
import { VornixLogger } from "@/core/logger";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { getAppVersion, operatingSystem } from "@/platform/deviceInfo";
import { flag, lenient, number, text } from "./lenient";
import {
  type AppConfig,
  BRANDS,
  type Brand,
  type DeveloperFlags,
  ENVIRONMENTS,
  type Environment,
} from "./types";

const logger = new VornixLogger({ name: "ConfigStoreModel" });

const AuthModel = types.model("AuthModel", {
  appleSignin: flag,
  googleSignin: flag,
  includePhoneInRegistration: flag,
  iosSignInRedirectURI: text,
  googleAPIConsoleWebClientId: text,
  googleAPIConsoleIosClientId: text,
  mfaRegistrationRequired: flag,
  mfaRegistrationPrompt: flag,
  displayMfa: flag,
});

/**
 * The cloud sends these switches as the texts "0" and "1", not as booleans. The text "0" is
 * truthy, so compare it instead of testing it.
 */
const ruleSwitch = lenient(types.enumeration<"0" | "1">(["0", "1"]));

const PasswordPolicyModel = types.model("PasswordPolicyModel", {
  lowercaseChar: ruleSwitch,
  uppercaseChar: ruleSwitch,
  number: ruleSwitch,
  specialChars: ruleSwitch,
  minLength: number,
  maxLength: number,
});

const KaltrexProviderModel = types.model("KaltrexProviderModel", { serverUrl: types.string });
const VornixProviderModel = types.model("VornixProviderModel", { serverUrl: types.string });

/**
 * The server address is required within each provider, and each provider is lenient by itself: an
 * answer of { vornix: {} } leaves vornix undefined without touching kaltrex.
 */
const ProvidersModel = types.model("ProvidersModel", {
  kaltrex: lenient(KaltrexProviderModel),
  vornix: lenient(VornixProviderModel),
});

const AppUpgradeModel = types.model("AppUpgradeModel", {
  force_upgrade: types.optional(types.boolean, false),
  upgrade_version: text,
});

/**
 * Apart from props, each field is required. A tile that lacks one of them isn't accepted as a
 * configuration value at all, so readers never get half a tile.
 */
export const DefaultSceneTileModel = types.model("DefaultSceneTileModel", {
  type: types.string,
  rows: types.number,
  columns: types.number,
  icon_active: types.string,
  icon_inactive: types.string,
  background_color: types.string,
  background_color_active: types.string,
  dashboard_default: types.boolean,
  display_type: types.string,
  props: lenient(types.model("PropsSceneTileModel", {})),
});

/**
 * The default applies to an absent value, which is also what a field returns to when the store is
 * emptied.
 */
const off = types.optional(types.boolean, false);
const on = types.optional(types.boolean, true);

/**
 * The check at the end makes the compiler complain when a developer flag is missing here. These
 * fields are part of the cloud's configuration too, so a fetch can overwrite what was set by hand.
 */
const developerFlags = {
  tilePriorityEnabled: on,
  bulkPairingEnabled: off,
  bulkPairingByTypeEnabled: off,
  dashboardShowSirens: on,
  dashboardSpotlightWithCamera: on,
  dashboardGroupLightsByName: on,
  dashboardShowCameras: on,
  dashboardShowLights: on,
  dashboardShowPlugs: on,
  dashboardShowOther: on,
  figmaCaptureButtonEnabled: off,
  useAsThumbnailEnabled: off,
} satisfies Record<keyof DeveloperFlags, IAnyType>;

/**
 * A field added here becomes part of the model and passes the filter below; nothing else has to
 * list it.
 */
const appConfig = {
  ...developerFlags,
  auth: lenient(AuthModel),
  accountDashboard: text,
  appTestId: text,
  animatedLogo: text,
  apiBaseUrl: text,
  appStoreId: text,
  shoppingUrl: text,
  supportUrl: text,
  authProvider: text,
  brandName: text,
  email: text,
  emailTemplates: lenient(types.model("EmailTemplatesModel", { forgotPassword: types.string })),
  displaySubscriptions: off,
  displayDeviceGroups: off,
  faqPage: text,
  includeLocationSetupInSignup: flag,
  loadingIndicator: text,
  moveUrl: text,
  pairingSupportedModels: types.optional(types.array(types.string), []),
  passwordPolicy: lenient(PasswordPolicyModel),
  vornixContentUrl: text,
  vornixWebsocketUrl: text,
  phone: text,
  playStoreId: text,
  primaryColor: text,
  privacyPolicy: text,
  providers: lenient(ProvidersModel),
  recordingBucket: text,
  supportEmail: text,
  supportChatUrl: text,
  supportTypes: types.optional(types.array(types.string), ["chat", "email"]),
  staticLogo: text,
  termsOfService: text,
  displaySendHelp: off,
  sendHelpTestAlarm: off,
  externalForceUpgrade: off,
  multiLocation: lenient(types.model("MultiLocationModel", { multiLocationEnabled: flag })),
  multiUser: lenient(types.model("MultiUserModel", { multiUserMVPEnabled: flag })),
  rules: lenient(types.model("SimpleRulesUXEnabledModel", { simpleRulesUXEnabled: on })),
  defaultSceneTile: lenient(DefaultSceneTileModel),
} satisfies Record<keyof AppConfig, IAnyType>;

/** The fields of the cloud's answer that the app knows and that hold what they should; the others keep their value. */
function usableFields(answer: object): object {
  // Goes through the known fields rather than the sent ones, so an unknown name in the answer is
  // never looked at.
  const known = Object.entries<IAnyType>(appConfig);
  const sent = new Map<string, unknown>(Object.entries(answer));
  return Object.fromEntries(
    known.flatMap(([name, type]) => {
      const value = sent.get(name);
      // Undefined has to be ruled out separately: an optional type accepts it, and assigning it
      // would replace the value held by the default. For example, supportTypes sent as "phone"
      // isn't a list, so it is dropped and the current list stays.
      return value === undefined || value === null || !type.is(value) ? [] : [[name, value]];
    }),
  );
}

/** The brand or its environment changed while the cloud's answer was on its way. */
class OutOfDateError extends Error {
  /**
   * Lets callers recognise the error by name, as the class itself isn't exported.
   */
  override name = "OutOfDateError";

  constructor() {
    super("Ignoring app config as it is out of date");
  }
}

export const ConfigStoreModel = types
  .model("ConfigStore", {
    isLoadingConfig: off,
    brand: types.optional(types.enumeration<Brand>([...BRANDS]), "vornix"),
    environment: types.optional(types.enumeration<Environment>([...ENVIRONMENTS]), "development"),
    configToken: types.maybe(types.string),
    app_upgrade: types.maybe(AppUpgradeModel),
    ...appConfig,
  })
  .volatile(() => ({ lastAppConfigFetch: "", isChangingEnvironment: false }))
  .actions((self) => ({
    // Changes the brand alone. A fetch still under way for the earlier brand notices this and
    // rejects.
    setBrand(brand: Brand): void {
      logger.debug("Setting brand to", brand);
      self.brand = brand;
    },

    setEnvironment: flow(function* (environment: Environment) {
      logger.info("Setting environment to", environment);
      // The automatic sign-in waits while this is set, so that it doesn't present its token in the
      // middle of the change.
      self.isChangingEnvironment = true;
      try {
        // The SDK goes first: if it refuses, neither the store nor the storage has changed. If
        // only the storage fails, the new environment holds for this run but isn't remembered.
        yield VornixSdk.setEnvironment(environment);
        self.environment = environment;
        yield LocalStorage.set("environment", environment);
      } catch (error) {
        // The error ends here and the promise fulfils all the same. A caller who needs to know the
        // outcome has to compare the environment.
        logger.error("setEnvironment FAILED :(", error);
      } finally {
        self.isChangingEnvironment = false;
      }
    }),

    setConfigToken: flow(function* (token: string) {
      // Logs the length only, to keep the token itself out of the log.
      logger.debug("Setting SDK bearer token:", `(${token.length} characters)`);
      // Remembered before waiting: a token that was meant for an earlier environment must not be
      // noted as the one for the current environment.
      const { environment } = self;
      try {
        yield VornixSdk.setBearerToken(token);
        if (self.environment === environment) self.configToken = token;
      } catch (error) {
        logger.error("Failed to set bearer token in SDK:", error);
        // Passed on, unlike in setEnvironment. The configToken then keeps its earlier value, and
        // while that is undefined the automatic sign-in waits until its time limit.
        throw error;
      }
    }),

    fetchAppConfig: flow(function* () {
      self.isLoadingConfig = true;
      // Copies from before the wait. The function below compares them with the store's values at
      // the time it is called.
      const { brand, environment } = self;
      const isOutOfDate = () => self.brand !== brand || self.environment !== environment;
      try {
        logger.info("Fetching app config for brand", brand, environment);
        // Points the SDK at the store's environment before each question, so the answer belongs to
        // the environment noted above.
        yield VornixSdk.setEnvironment(environment);
        const { config } = yield* toGenerator(VornixSdk.getAppConfig("vornix", brand));
        // An empty answer counts as a failure, which leaves the present values and the time of the
        // last fetch as they are.
        if (!config) throw new Error("The answer holds no configuration");
        // Has to stand after the last wait and before the assignment. Nothing can change the brand
        // between this check and the lines that take the answer over.
        if (isOutOfDate()) throw new OutOfDateError();
        logger.info("App config fetched successfully for brand", brand, environment);
        // Merges the top level only. A field missing from the answer keeps its value, but an
        // object such as auth is replaced as a whole, so a part that it no longer contains is
        // lost.
        Object.assign(self, usableFields(config));
        self.lastAppConfigFetch = new Date().toISOString();
      } catch (error) {
        // A late answer is an expected event and isn't logged as an error, but the caller still
        // gets the rejection.
        if (!(error instanceof OutOfDateError)) logger.error("fetchAppConfig FAILED :(", error);
        throw error;
      } finally {
        self.isLoadingConfig = false;
      }
    }),

    fetchAppMetadata: flow(function* () {
      try {
        const answer = yield* toGenerator(
          VornixSdk.getAppMetadata(getAppVersion(), "vornix", operatingSystem, self.brand),
        );
        logger.info("fetchAppMetadata completed", JSON.stringify(answer));
        // Reached only when the cloud has answered; after a failed question the earlier upgrade
        // information stays.
        self.app_upgrade = AppUpgradeModel.create(answer.app_upgrade);
      } catch (error) {
        logger.error("fetchAppMetadata FAILED :(", error);
        throw error;
      }
    }),

    // Applying a snapshot sets each property that it doesn't name back to its default. By default
    // three fields are carried over, while the token, the flags and the rest go. With keep set to
    // false even the brand returns to "vornix" and the environment to "development".
    clearStore(keep = true): void {
      const { brand, environment, app_upgrade } = self;
      applySnapshot(self, keep ? { brand, environment, app_upgrade } : {});
      // Volatile state isn't part of a snapshot, so it has to be emptied by hand.
      self.lastAppConfigFetch = "";
      logger.debug(keep ? "Cleared database-populated fields from store" : "Cleared store");
    },
  }))
  .actions((self) => {
    // Changes the flag in the store only; nothing is sent or stored. The value lasts until a fetch
    // brings another one or the store is emptied.
    const setter = (name: keyof DeveloperFlags) => (value: boolean) => {
      self[name] = value;
    };
    return {
      setTilePriorityEnabled: setter("tilePriorityEnabled"),
      setBulkPairingEnabled: setter("bulkPairingEnabled"),
      setBulkPairingByTypeEnabled: setter("bulkPairingByTypeEnabled"),
      setDashboardShowSirens: setter("dashboardShowSirens"),
      setDashboardSpotlightWithCamera: setter("dashboardSpotlightWithCamera"),
      setDashboardGroupLightsByName: setter("dashboardGroupLightsByName"),
      setDashboardShowCameras: setter("dashboardShowCameras"),
      setDashboardShowLights: setter("dashboardShowLights"),
      setDashboardShowPlugs: setter("dashboardShowPlugs"),
      setDashboardShowOther: setter("dashboardShowOther"),
      setFigmaCaptureButtonEnabled: setter("figmaCaptureButtonEnabled"),
      setUseAsThumbnailEnabled: setter("useAsThumbnailEnabled"),
    };
  });
