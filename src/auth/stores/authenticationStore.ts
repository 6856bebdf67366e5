import { AuthenticationState } from "./authenticationState";
import { preferences } from "./preferences";
import { preparation } from "./preparation";
import { profileChanges } from "./profileChanges";
import { registration } from "./registration";
import { signIn } from "./signIn";
import { signOut } from "./signOut";
import { twoStepSettings } from "./twoStep";

/** The app's one record of who is signed in, with all that he can do about it. */
export const AuthenticationStoreModel = AuthenticationState.actions(preferences)
  .actions(preparation)
  .actions(signOut)
  .actions(signIn)
  .actions(registration)
  .actions(twoStepSettings)
  .actions(profileChanges);
