/** The framework's modal. Browsers and iPhones need more of it. */
export { Modal } from "react-native";
