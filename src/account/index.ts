export { Account, getAccountScreenStack } from "./screenStack";
