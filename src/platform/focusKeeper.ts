export type FindPage = () => object | undefined;

/** Where the keyboard is, told well enough to be found again when the page has changed around it. */
interface Place {
  element: HTMLElement;
  name: string | null;
  /** All that had this name then: two rules may be called the same. */
  namesakes: Element[];
  /** From the nearest outwards, each with the number of the branch that leads to the element. */
  parents: { parent: Element; branch: number }[];
}

const MESSAGE = "[data-passing]";
/** What comes and goes above a page: the keyboard is only on a visit there. */
const PASSING = `dialog, [role=dialog], ${MESSAGE}`;
const REACHED = "button, a[href], [tabindex='0']";
/** Whoever presses a key twice must not press what has taken the place of the first control, or led to it. */
const DOUBLE_PRESS = 400;

const nameOf = (element: Element) => element.getAttribute("aria-label") ?? element.textContent;

const isReached = (element: HTMLElement) =>
  !element.matches(":disabled, [inert] *") && element.checkVisibility({ visibilityProperty: true });

const findReached = (parent: Element) => [...parent.querySelectorAll<HTMLElement>(REACHED)].filter(isReached);

function placeOf(element: HTMLElement): Place {
  const parents: Place["parents"] = [];
  let child: Element = element;
  for (let parent = child.parentElement; parent; parent = child.parentElement) {
    parents.push({ parent, branch: [...parent.children].indexOf(child) });
    child = parent;
  }
  const name = nameOf(element);
  const namesakes = [...document.querySelectorAll(REACHED)].filter((other) => nameOf(other) === name);
  return { element, name, namesakes, parents };
}

/** The control itself, or the one that was drawn anew for it. `successor` allows whatever stands where it was. */
function findAgain(place: Place, successor: boolean): HTMLElement | undefined {
  const { element, name, namesakes, parents } = place;
  if (element.isConnected) return isReached(element) ? element : undefined;
  const left = parents.find(({ parent }) => parent.isConnected);
  if (!left) return undefined;
  const reached = findReached(left.parent);
  const same = reached.find((found) => nameOf(found) === name && !namesakes.includes(found));
  return (
    same ??
    (successor ? reached.find((found) => left.parent.children[left.branch]?.contains(found)) : undefined)
  );
}

/**
 * Notes what has the focus on each page. When a control is disabled, or goes away, under somebody who works by keys, he
 * goes on there as soon as it is back, or with what has taken its place. Returns what does the same for a page.
 */
export function keepFocus(findPage: FindPage, signal: AbortSignal): () => void {
  const options = { capture: true, signal };
  const places = new WeakMap<object, Place>();
  let focused: HTMLElement | undefined;
  /** Where the focus was lost. */
  let lost: Place | undefined;
  /** Has the focus for a control that may come back. */
  let successor: Element | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The last key was one that presses what has the focus. */
  let isPress = false;

  const findPlace = () => {
    const page = findPage();
    return page && places.get(page);
  };

  const note = (target: EventTarget | null) => {
    clearTimeout(timer);
    timer = undefined;
    lost = undefined;
    successor = undefined;
    // A field that gets the focus back would call up the keyboard of a phone.
    focused = target instanceof HTMLElement && !(target instanceof HTMLInputElement) ? target : undefined;
    const page = findPage();
    if (page && focused && !focused.closest(PASSING)) places.set(page, placeOf(focused));
  };

  const mend = (allowsSuccessor: boolean) => {
    const active = document.activeElement;
    if (!lost || (active !== document.body && active !== successor)) return;
    const found = findAgain(lost, allowsSuccessor);
    if (!found || found === active) return;
    successor = found;
    found.focus({ preventScroll: true });
  };
  const giveBack = () => {
    timer = undefined;
    if (document.activeElement === document.body) lost = findPlace();
    mend(true);
  };
  const changes = new MutationObserver(() => {
    if (focused && (!focused.isConnected || focused.matches(":disabled"))) lost = findPlace();
    if (!lost) return;
    // A second press on the very control that was pressed does no more than two quick ones.
    if (!isPress || successor || focused === lost.element) mend(false);
    timer ??= setTimeout(giveBack, DOUBLE_PRESS);
  });

  const visited = new WeakSet<Element>();
  /** The buttons of the message to which the Tab key has just led. */
  let visit: HTMLElement[] = [];
  const visitMessage = (event: KeyboardEvent) => {
    const { activeElement } = document;
    if (activeElement && activeElement === visit.at(event.shiftKey ? 0 : -1)) {
      visit = [];
      const place = findPlace();
      const back = place && findAgain(place, true);
      back?.focus();
      // Otherwise the browser itself goes on from there.
      if (back && (event.shiftKey || back !== place.element)) event.preventDefault();
      return;
    }
    if (event.shiftKey || activeElement?.closest(PASSING)) return;
    for (const message of document.querySelectorAll(MESSAGE)) {
      const buttons = visited.has(message) ? [] : findReached(message);
      if (buttons.length === 0) continue;
      visited.add(message);
      visit = buttons;
      buttons[0].focus();
      event.preventDefault();
      return;
    }
  };

  document.addEventListener(
    "focusin",
    ({ target }) => {
      if (target !== successor) note(target);
    },
    options,
  );
  document.addEventListener(
    "keydown",
    (event) => {
      isPress = event.key === "Enter" || event.key === " ";
      if (event.key === "Tab") {
        visitMessage(event);
        mend(false);
      } else if (successor) note(successor);
      changes.observe(document.body, { subtree: true, childList: true, attributeFilter: ["disabled"] });
    },
    options,
  );
  // A finger or a mouse doesn't need to know where the keyboard would be.
  document.addEventListener(
    "pointerdown",
    () => {
      changes.disconnect();
      lost = undefined;
    },
    options,
  );
  signal.addEventListener("abort", () => {
    changes.disconnect();
    clearTimeout(timer);
  });
  note(document.activeElement);

  return () => {
    clearTimeout(timer);
    if (isPress) timer = setTimeout(giveBack, DOUBLE_PRESS);
    else requestAnimationFrame(giveBack);
  };
}
