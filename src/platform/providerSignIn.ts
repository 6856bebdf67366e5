import { GoogleSignin } from "@react-native-google-signin/google-signin";
import * as Apple from "expo-apple-authentication";
import Constants from "expo-constants";

/** What a provider gives as proof that the user agreed; short-lived secrets, to be passed on only. */
export interface Consent {
  authCode?: string;
  idToken?: string;
}

const isIOS = process.env.EXPO_OS === "ios";

export const isAppleSignInOffered = isIOS && Constants.expoConfig?.extra?.hasPaidAppleAccount !== false;

/** The system ends an iPhone's app that asks Google without having the address scheme that belongs to the client. */
export const canAskGoogle = (iosClientId = ""): boolean =>
  !isIOS || Constants.expoConfig?.extra?.googleScheme === iosClientId.split(".").reverse().join(".");

export async function askApple(): Promise<Consent> {
  const { EMAIL, FULL_NAME } = Apple.AppleAuthenticationScope;
  const answer = await Apple.signInAsync({ requestedScopes: [EMAIL, FULL_NAME] });
  return { authCode: answer.authorizationCode ?? undefined, idToken: answer.identityToken ?? undefined };
}

/** Undefined when the user closed Google's window. */
export async function askGoogle(webClientId: string, iosClientId: string): Promise<Consent | undefined> {
  GoogleSignin.configure({ webClientId, iosClientId });
  await GoogleSignin.hasPlayServices();
  const { type, data } = await GoogleSignin.signIn();
  if (type !== "success") return undefined;
  return { authCode: data.serverAuthCode ?? undefined, idToken: data.idToken ?? undefined };
}

/** Somebody who has signed in with Google, perhaps in an earlier run of the app. */
function hasGoogleUser(): boolean {
  if (!GoogleSignin.hasPreviousSignIn()) return false;
  // Android can't end anything for an app that hasn't introduced itself since its start.
  if (!isIOS) GoogleSignin.configure({});
  return true;
}

/** The phone's own sign-in with Google, which outlives the app's. */
export const googleAccount = {
  getUser: async (): Promise<object | undefined> => GoogleSignin.getCurrentUser() ?? undefined,
  signOut: async (): Promise<void> => {
    if (hasGoogleUser()) await GoogleSignin.signOut();
  },
  revokeAccess: async (): Promise<void> => {
    if (hasGoogleUser()) await GoogleSignin.revokeAccess();
  },
};
