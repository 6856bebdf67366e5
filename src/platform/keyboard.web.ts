import { useEffect, useState } from "react";

/** A browser tells only what of the page can still be seen. Somebody who has zoomed in sees less without a keyboard. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const view = window.visualViewport;
    if (!view) return undefined;
    const follow = () => {
      const covered = window.innerHeight - view.height - view.offsetTop;
      setHeight(view.scale === 1 ? Math.max(0, Math.round(covered)) : 0);
    };
    view.addEventListener("resize", follow);
    view.addEventListener("scroll", follow);
    return () => {
      view.removeEventListener("resize", follow);
      view.removeEventListener("scroll", follow);
    };
  }, []);
  return height;
}
