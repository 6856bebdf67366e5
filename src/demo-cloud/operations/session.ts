/*
 * Answers the calls that set up or end the app's session: credentials, configuration, the live
 * channel's address and logout. Who is signed in is held by the cloud; these methods only tell it.
 */
import type { DemoCloud } from "../cloud";
import { appConfig } from "../household/appConfig";
import { LIVE_ADDRESS } from "../liveChannel";
import type { Answers } from "./types";

type Names =
  | "setEnvironment"
  | "setBearerToken"
  | "setCredentials"
  | "getAppConfig"
  | "getAppMetadata"
  | "getWebsocketUrl"
  | "logout";

export const sessionOperations = (cloud: DemoCloud): Answers<Names> => ({
  // One demo cloud stands for all environments, and it asks nobody for a configuration token.
  setEnvironment: () => ({}),
  setBearerToken: () => ({}),

  setCredentials(_accessKeyId, _secretAccessKey, _sessionToken, _region, token) {
    // Credentials without a token sign the customer out, just as `logout` does.
    cloud.signIn(token === undefined ? undefined : cloud.customerOfToken(token));
    return {};
  },

  // Values in the cloud's state win over the brand's usual ones.
  getAppConfig: (_app, brand) => ({
    config: { ...appConfig(brand), ...cloud.state.appConfig },
  }),
  getAppMetadata: (appVersion) => ({ app_upgrade: { force_upgrade: false, upgrade_version: appVersion } }),
  getWebsocketUrl: () => LIVE_ADDRESS,

  logout() {
    cloud.signIn(undefined);
    return {};
  },
});
