export { useSendHelpStatusBadge } from "./useSendHelpStatusBadge";
