/*
 * Shows the framework's modal in a browser and, while it is visible, passes presses of the back
 * button to its onRequestClose.
 */
import { useEffect, useRef } from "react";
import { type ModalProps, Modal as PlainModal } from "react-native";
import { addBackPressListener } from "./backButton";
import { useCover } from "./useCover";

interface Props extends Omit<ModalProps, "onRequestClose"> {
  onRequestClose?: () => void;
}

export function Modal(props: Props) {
  const { visible = true, onRequestClose } = props;
  useCover(visible);
  // The listener stays for as long as the modal is visible, so it reads the newest handler here
  // instead of being added anew with each render.
  const latest = useRef(onRequestClose);
  useEffect(() => {
    latest.current = onRequestClose;
  });

  useEffect(() => {
    if (!visible) return;
    return addBackPressListener(() => {
      latest.current?.();
      return true;
    });
  }, [visible]);

  return <PlainModal {...props} />;
}
