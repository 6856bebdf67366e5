import { type ReactNode, useEffect } from "react";
import { forgetTouches, noteTouch } from "./meantPress";

const note = ({ clientX, clientY }: PointerEvent) => noteTouch(clientX, clientY);

/** Sees where finger and mouse go down, before anything else does. */
export function TouchWatch({ children }: { children: ReactNode }) {
  useEffect(() => {
    window.addEventListener("pointerdown", note, true);
    window.addEventListener("keydown", forgetTouches, true);
    return () => {
      window.removeEventListener("pointerdown", note, true);
      window.removeEventListener("keydown", forgetTouches, true);
    };
  }, []);
  return children;
}
