export { About } from "./About";
export { ContactSupport } from "./ContactSupport";
export { SupportChatWithUs } from "./SupportChatWithUs";
