export { Alert, type AlertButton, type AlertOptions } from "react-native";
