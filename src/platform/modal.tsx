import { type ModalProps, Modal as PlainModal } from "react-native";

/** Without a word about it, an iPhone turns the whole screen upright for a modal, also one that lies on its side. */
const EVERY_WAY: ModalProps["supportedOrientations"] = ["portrait", "portrait-upside-down", "landscape"];

/** The framework's modal; in a browser, the back button asks it to close, as on Android. */
export function Modal(props: ModalProps) {
  return <PlainModal supportedOrientations={EVERY_WAY} {...props} />;
}
