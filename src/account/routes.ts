import type { TranslationKey } from "@/content/i18n";
import type { FlowParams } from "@/core/navigation/routes";

/** `screensNavigated` counts the screens that the end of the flow has to close; `devices` move into the new location. */
type NewLocationParams = FlowParams & { screensNavigated?: number; devices?: readonly string[] };

export interface AccountRoutes {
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
}

declare module "@/core/navigation/routes" {
  interface HomeTabs {
    accountRoot: undefined;
  }

  interface Routes extends AccountRoutes {}
}
