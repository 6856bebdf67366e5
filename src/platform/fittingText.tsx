/** The framework's text, for use with `adjustsFontSizeToFit`. */
export { Text as FittingText } from "react-native";
