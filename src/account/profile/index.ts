export { AccountInfo } from "./AccountInfo";
export { EditName } from "./EditName";
export { EditPassword } from "./EditPassword";
export { SignInSettings } from "./SignInSettings";
