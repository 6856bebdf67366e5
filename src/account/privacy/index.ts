export { DeleteAccount } from "./DeleteAccount";
export { PrivacyLanding } from "./PrivacyLanding";
export { PrivacySettings } from "./PrivacySettings";
