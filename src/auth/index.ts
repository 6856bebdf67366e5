export { returnToSignIn } from "./landing";
export { AppPermissionOverlay, isPermissionOverlayDue } from "./permissions";
export { getAuthenticationScreenStack } from "./screens";
export {
  authenticationStoreModel,
  LocationAddressModel,
  setAuthenticationPluginRootStore,
  useStores,
} from "./stores";
export { readRefreshToken } from "./stores/refreshToken";
export { ENVIRONMENTS, type Environment, SignInMethod } from "./stores/types";
