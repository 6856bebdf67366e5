/*
 * Keeps the signed-in account on the phone object but the configured flag in this closure, so a
 * package set up anew for the same phone finds the account and still has to be configured again.
 * Signing in needs configure first on both systems, while signing out and revoking need it on
 * Android only. Both of those run the same function, which clears the account.
 */
import { NativeError, type NativePackage } from "./types";

/** Google's own account on the phone, which outlives the app's session. */
export const googleSignIn: NativePackage = (phone) => {
  let isConfigured = false;
  const needClient = () => {
    if (!isConfigured) throw new NativeError("NULL_CLIENT", "apiClient is null - call configure() first");
  };
  const leave = async () => {
    // iOS remembers whom to sign out.
    if (!phone.isIos) needClient();
    phone.googleUser = null;
    return null;
  };
  return {
    modules: {
      RNGoogleSignin: {
        configure: async () => {
          isConfigured = true;
          return null;
        },
        getConstants: () => ({
          IN_PROGRESS: "ASYNC_OP_IN_PROGRESS",
          PLAY_SERVICES_NOT_AVAILABLE: "PLAY_SERVICES_NOT_AVAILABLE",
          SIGN_IN_CANCELLED: phone.isIos ? "-5" : "12501",
          SIGN_IN_REQUIRED: "4",
        }),
        getCurrentUser: () => phone.googleUser,
        hasPreviousSignIn: () => phone.googleUser !== null,
        playServicesAvailable: async () => true,
        revokeAccess: leave,
        signIn: async () => {
          needClient();
          // The account is written only after this resolves, so a rejection here leaves the
          // earlier one in place.
          await phone.show();
          const user = { email: "somebody@halvo.test", id: "1", name: "Somebody", photo: null };
          phone.googleUser = { idToken: "token", scopes: [], serverAuthCode: null, user };
          return phone.googleUser;
        },
        signOut: leave,
      },
    },
  };
};
