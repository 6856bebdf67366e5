export { readAccountAnew, refreshLocations, useFreshAccount } from "./freshAccount";
export { openSignIn, returnToSignIn } from "./landing";
export { getValidatorsFromPolicy } from "./passwordPolicy";
export { AppPermissionOverlay, isPermissionOverlayDue } from "./permissions";
export { getAuthenticationScreenStack } from "./screenStack";
export { WebText } from "./screens/WebTextScreens";
export { checkAuthPref } from "./startRoute";
export {
  authenticationStoreModel,
  LocationAddressModel,
  setAuthenticationPluginRootStore,
} from "./stores";
export { ALLOW_APP_PERMISSIONS_OVERLAY } from "./stores/constants";
export { ENVIRONMENTS, type Environment, SignInMethod } from "./stores/types";
