export { Account, getAccountScreenStack } from "./screens";
