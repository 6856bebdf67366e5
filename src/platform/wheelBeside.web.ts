/** What one of the wheel's lines is in pixels, for browsers that count in lines. */
const LINE_HEIGHT = 16;

function findScroller(start: Element | null): Element | undefined {
  for (let element = start; element; element = element.parentElement) {
    const isTaller = element.scrollHeight > element.clientHeight;
    if (isTaller && /auto|scroll/.test(getComputedStyle(element).overflowY)) return element;
  }
  return undefined;
}

/** In a wide window, the page in the middle also scrolls while the mouse is beside it. Ends with what it returns. */
export function followWheelBeside(): () => void {
  const follow = ({ target, clientY, ctrlKey, deltaMode, deltaY }: WheelEvent) => {
    if (ctrlKey || !(target instanceof Element) || findScroller(target)) return;
    const middle = window.innerWidth / 2;
    const scroller = [clientY, window.innerHeight / 2]
      .map((y) => findScroller(document.elementFromPoint(middle, y)))
      .find(Boolean);
    scroller?.scrollBy({ top: deltaMode === WheelEvent.DOM_DELTA_LINE ? deltaY * LINE_HEIGHT : deltaY });
  };
  window.addEventListener("wheel", follow, { passive: true });
  return () => window.removeEventListener("wheel", follow);
}
