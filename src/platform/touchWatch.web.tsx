import { type ReactNode, useEffect } from "react";
import { forgetTouches, noteTouch } from "./meantPress";

const note = ({ clientX, clientY }: PointerEvent) => noteTouch(clientX, clientY);

/** Only the clicks of a finger or a mouse are counted. */
function noteClick({ detail }: MouseEvent): void {
  if (detail === 0) forgetTouches();
}

/** Sees where finger and mouse go down, before anything else does. */
export function TouchWatch({ children }: { children: ReactNode }) {
  useEffect(() => {
    window.addEventListener("pointerdown", note, true);
    window.addEventListener("keydown", forgetTouches, true);
    window.addEventListener("click", noteClick, true);
    return () => {
      window.removeEventListener("pointerdown", note, true);
      window.removeEventListener("keydown", forgetTouches, true);
      window.removeEventListener("click", noteClick, true);
    };
  }, []);
  return children;
}
