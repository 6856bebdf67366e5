export { getAuthenticationScreenStack } from "./screens";
export {
  authenticationStoreModel,
  LocationAddressModel,
  setAuthenticationPluginRootStore,
  useStores,
} from "./stores";
export { ALLOW_APP_PERMISSIONS_OVERLAY } from "./stores/constants";
export { ENVIRONMENTS, type Environment, SignInMethod } from "./stores/types";
