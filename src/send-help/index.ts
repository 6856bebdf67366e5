export { sendHelpStoreModel, setSendHelpPluginRootStore } from "./plugin";
export { getSendHelpScreenStack } from "./screenStack";
export { useSendHelpStatusBadge } from "./useSendHelpStatusBadge";
