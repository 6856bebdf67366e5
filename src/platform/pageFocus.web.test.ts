/*
 * Checks where the keyboard's focus goes when pages change or the focused button vanishes. Each
 * test builds a small document, moves the focus, removes or replaces elements by hand and then
 * looks twice: after a frame for what happens at once, after half a second for what is held back
 * so that a second Enter doesn't press it.
 */
import { keepPageFocus, returnPageFocus } from "./pageFocus";

const nextFrame = () => new Promise(requestAnimationFrame);
const pause = () => new Promise((done) => setTimeout(done, 500));

let page: object;
let end: () => void;

beforeEach(async () => {
  // The test's document draws nothing.
  HTMLElement.prototype.checkVisibility = () => true;
  // A page is known by its identity alone, so a test changes pages by assigning another object.
  page = {};
  end = keepPageFocus(() => page);
  document.dispatchEvent(new Event("focusin"));
  await nextFrame();
});
afterEach(() => end());

function show(content: string): HTMLButtonElement[] {
  document.body.innerHTML = content;
  return [...document.querySelectorAll("button")];
}
/**
 * A made-up key event doesn't click the button, so the tests carry out themselves what the press
 * would have done.
 */
const pressEnter = () => document.dispatchEvent(new KeyboardEvent("keydown", { key: "Enter" }));
const focusedName = () => document.activeElement?.textContent;

test("a page that comes back has the focus where it was, unless something else has it", async () => {
  const home = page;
  const [lamp, close] = show("<button>Lamp</button><button>Close</button>");

  lamp.focus();
  page = {};
  close.focus();
  returnPageFocus();
  await nextFrame();
  expect(document.activeElement).toBe(close);

  // Removing the focused button leaves the focus with the body, so now nothing else has it.
  close.remove();
  page = home;
  returnPageFocus();
  await nextFrame();
  expect(document.activeElement).toBe(lamp);
});

test("who presses a button by key goes on there when it is back, or with what takes its place", async () => {
  const [, start] = show("<button>Close</button><div><button>Start</button></div>");
  const place = start.parentElement as HTMLElement;
  start.focus();
  pressEnter();
  start.remove();
  await nextFrame();
  place.innerHTML = "<button>Later</button><button>Start</button>";
  await nextFrame();
  // A button of the same name in the same place gets the focus within a frame.
  expect(focusedName()).toBe("Start");

  pressEnter();
  place.innerHTML = "<button>Later</button><button>Cancel</button>";
  await nextFrame();
  // Nothing is called Start any more. Cancel, which is second as Start was, has to wait, since a
  // repeated Enter would press it.
  expect(document.activeElement).toBe(document.body);
  await pause();
  expect(focusedName()).toBe("Cancel");
});

test("a form that the Enter key has ended isn't opened again by a second press", async () => {
  const home = page;
  const [edit] = show("<button>Edit</button><input>");
  edit.focus();
  page = {};
  document.querySelector("input")?.focus();
  pressEnter();
  document.querySelector("input")?.remove();
  page = home;
  returnPageFocus();
  await nextFrame();
  // Edit is back in reach, but Enter was pressed in the field, and pressing it again would open
  // the form anew.
  expect(document.activeElement).toBe(document.body);
  await pause();
  expect(focusedName()).toBe("Edit");
});

const rowOf = (name: string) => `<li><button>Delete ${name}</button></li>`;
const MESSAGE = "<p data-passing><button>Undo</button></p>";

test("whoever deletes something on a page that has just opened, and takes it back, goes on there", async () => {
  pressEnter();
  returnPageFocus();
  const [lamp, , undo] = show(`<ul>${rowOf("Lamp")}${rowOf("Plug")}</ul>${MESSAGE}`);
  const list = lamp.closest("ul") as HTMLElement;
  lamp.focus();
  pressEnter();
  lamp.closest("li")?.remove();
  await pause();
  expect(focusedName()).toBe("Delete Plug");

  undo.focus();
  pressEnter();
  undo.closest("p")?.remove();
  // The row is built anew, so the button that was deleted can be found only by its text, not as
  // the same element.
  list.insertAdjacentHTML("afterbegin", rowOf("Lamp"));
  await nextFrame();
  // A second press would delete it again.
  expect(document.activeElement).toBe(document.body);
  await pause();
  expect(focusedName()).toBe("Delete Lamp");
});

test("a second press doesn't delete another of the same name", async () => {
  const [first, second] = show(`<ul>${rowOf("Lamp")}${rowOf("Lamp")}</ul>`);
  first.focus();
  pressEnter();
  first.closest("li")?.remove();
  // Unlike Start above, the equal name must not bring the focus at once: the first row is gone,
  // and this is another one's button.
  await nextFrame();
  expect(document.activeElement).toBe(document.body);
  await pause();
  expect(document.activeElement).toBe(second);
});
