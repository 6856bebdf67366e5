import type { Consent } from "./providerSignIn";

export type { Consent };

// Both providers' windows belong to the phone apps. Here it is as if the user had closed them.

export const isAppleSignInOffered = false;

export const canAskGoogle = (_iosClientId?: string): boolean => false;

export async function askApple(): Promise<Consent> {
  throw new Error("Apple's sign-in was closed");
}

export async function askGoogle(_webClientId: string, _iosClientId: string): Promise<Consent | undefined> {
  return undefined;
}

export const googleAccount = {
  getUser: async (): Promise<object | undefined> => undefined,
  signOut: async (): Promise<void> => {},
  revokeAccess: async (): Promise<void> => {},
};
