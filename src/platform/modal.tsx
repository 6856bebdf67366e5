/** The framework's modal; in a browser, the back button asks it to close, as on Android. */
export { Modal } from "react-native";
