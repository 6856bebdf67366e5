/** How long nothing may move before a scroll view counts as at rest. */
const QUIET_TIME = 100;

/** How far a pressed mouse moves before that is a drag. */
const DRAG_START = 4;

/** How far ahead, in milliseconds, a throw is looked at to see where it would end. */
const THROW_TIME = 150;

export interface ScrollEvents {
  beginDrag(): void;
  endDrag(): void;
  /** The move that the user began has ended, with all that it set off. Moves that the app makes are not told. */
  rest(): void;
}

export interface MouseDrag {
  isHorizontal: boolean;
  /** Distance between the offsets at which the view may rest; 0 when it may rest anywhere. */
  interval: number;
  /** A throw takes the view no more than one interval on. */
  isPaged: boolean;
}

/**
 * Tells of what the user does to a scrolling element, until the returned function ends it. With `getMouseDrag`, it can
 * also be dragged with the mouse, as with a finger.
 */
export function followScroll(
  element: HTMLElement,
  events: ScrollEvents,
  getMouseDrag?: () => MouseDrag,
): () => void {
  const listeners = new AbortController();
  const options = { passive: true, signal: listeners.signal };
  let isHeld = false;
  let isDragged = false;
  /** The user did something that may move the view. */
  let isMoveExpected = false;
  let isMoving = false;
  let quietTimer: ReturnType<typeof setTimeout> | undefined;
  let snapType: string | undefined;

  const waitForRest = () => {
    clearTimeout(quietTimer);
    quietTimer = setTimeout(() => {
      if (isHeld) return;
      if (snapType !== undefined) element.style.scrollSnapType = snapType;
      snapType = undefined;
      if (!isMoving) return;
      isMoving = false;
      events.rest();
    }, QUIET_TIME);
  };
  const hold = () => {
    isHeld = true;
  };
  const release = () => {
    isHeld = false;
    if (isDragged) events.endDrag();
    isDragged = false;
    waitForRest();
  };
  const expectMove = () => {
    isMoveExpected = true;
  };

  element.addEventListener(
    "scroll",
    () => {
      if (isHeld && !isDragged) {
        isDragged = true;
        events.beginDrag();
      }
      isMoving ||= isHeld || isMoveExpected;
      isMoveExpected = false;
      waitForRest();
    },
    options,
  );
  element.addEventListener("touchstart", hold, options);
  for (const end of ["touchend", "touchcancel"] as const) {
    element.addEventListener(end, ({ touches }) => touches.length === 0 && release(), options);
  }
  element.addEventListener("wheel", expectMove, options);
  element.addEventListener("keydown", expectMove, options);

  /** The browser sends one to what the mouse has dragged, as if that had been pressed. */
  const ignoreClick = () => {
    const click = new AbortController();
    window.addEventListener("click", (event) => event.stopPropagation(), {
      capture: true,
      signal: AbortSignal.any([click.signal, listeners.signal]),
    });
    setTimeout(() => click.abort());
  };

  const dragWithMouse = (start: PointerEvent, { isHorizontal, interval, isPaged }: MouseDrag) => {
    const side = isHorizontal ? "left" : "top";
    const positionOf = (event: PointerEvent) => (isHorizontal ? event.clientX : event.clientY);
    const offset = () => (isHorizontal ? element.scrollLeft : element.scrollTop);
    const firstOffset = offset();
    let last = { position: positionOf(start), time: start.timeStamp };
    let speed = 0;

    const drag = new AbortController();
    const dragOptions = { signal: AbortSignal.any([drag.signal, listeners.signal]) };
    window.addEventListener(
      "pointermove",
      (event) => {
        if (event.defaultPrevented && !isHeld) return drag.abort();
        const position = positionOf(event);
        if (!isHeld && Math.abs(position - positionOf(start)) < DRAG_START) return;
        if (!isHeld) {
          hold();
          snapType ??= element.style.scrollSnapType;
          element.style.scrollSnapType = "none";
        }
        // The press began on a text, perhaps; it is no selection.
        window.getSelection()?.removeAllRanges();
        speed = (last.position - position) / Math.max(event.timeStamp - last.time, 1);
        last = { position, time: event.timeStamp };
        element.scroll({ [side]: firstOffset + positionOf(start) - position, behavior: "instant" });
      },
      dragOptions,
    );
    const end = (event: PointerEvent) => {
      drag.abort();
      if (!isHeld) return;
      ignoreClick();
      release();
      if (interval === 0) return;
      const isThrown = event.timeStamp - last.time < QUIET_TIME / 2;
      const aim = Math.round((offset() + (isThrown ? speed * THROW_TIME : 0)) / interval);
      const firstStop = Math.round(firstOffset / interval);
      const stop = isPaged ? Math.min(Math.max(aim, firstStop - 1), firstStop + 1) : aim;
      element.scroll({ [side]: stop * interval, behavior: "smooth" });
    };
    window.addEventListener("pointerup", end, dragOptions);
    window.addEventListener("pointercancel", end, dragOptions);
  };
  element.addEventListener(
    "pointerdown",
    (event) => {
      if (event.pointerType !== "mouse" || event.button !== 0) return;
      // On the scrollbar, for one.
      expectMove();
      const isOnContent = event.target !== element;
      if (getMouseDrag && isOnContent) dragWithMouse(event, getMouseDrag());
    },
    options,
  );

  return () => {
    listeners.abort();
    clearTimeout(quietTimer);
  };
}
