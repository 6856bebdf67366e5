/*
 * Checks that a modal which opens while another is leaving shows once that one has gone. The
 * framework's modal is replaced by one that refuses as a phone does, so the second question can
 * appear only if the wrapper holds it back until the first reports its dismissal.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { Modal } from "./modal";

/** As an iPhone has it: one at a time, and one that was refused doesn't come later. */
jest.mock("react-native/Libraries/Modal/Modal", () => {
  const { useEffect, useRef, useState } = jest.requireActual<typeof import("react")>("react");
  // Shared by all modals of the fake, which makes them shut each other out.
  let isTaken = false;
  function PhoneModal(props: import("react-native").ModalProps) {
    // The dismissal comes after a later render, and has to call that render's handler: the
    // wrapper's handler acts only once its modal is no longer visible.
    const latest = useRef(props);
    const [isShown, setShown] = useState(false);
    useEffect(() => {
      latest.current = props;
    });
    useEffect(() => {
      // A refused modal isn't tried again until its visible changes.
      if (!props.visible || isTaken) return;
      isTaken = true;
      setShown(true);
      return () => {
        setTimeout(() => {
          isTaken = false;
          setShown(false);
          latest.current.onDismiss?.();
        }, 300);
      };
    }, [props.visible]);
    return isShown ? props.children : null;
  }
  return { __esModule: true, default: PhoneModal };
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("a question that comes while another one goes is asked after it", async () => {
  jest.useFakeTimers();
  const questions = (first: boolean, second: boolean) => (
    <>
      <Modal animationType="slide" visible={first}>
        <Text>first</Text>
      </Modal>
      <Modal animationType="slide" visible={second}>
        <Text>second</Text>
      </Modal>
    </>
  );
  const { rerender } = render(questions(true, false));
  screen.getByText("first");
  rerender(questions(false, true));
  expect(screen.queryByText("second")).toBeNull();
  // The first is gone after 300 ms. The wrapper would give up waiting for that only after 1000, so
  // it is the dismissal that lets the second in.
  await pass(400);
  expect(screen.queryByText("first")).toBeNull();
  screen.getByText("second");
  jest.useRealTimers();
});
