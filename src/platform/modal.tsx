import { type ModalProps, Modal as PlainModal } from "react-native";
import { useCover } from "./useCover";

/** The framework's modal. Browsers and iPhones need more of it. */
export function Modal(props: ModalProps) {
  useCover(props.visible);
  return <PlainModal {...props} />;
}
