import { keepPageFocus, returnPageFocus } from "./pageFocus";

const nextFrame = () => new Promise(requestAnimationFrame);

let page: object;
let end: () => void;

beforeEach(async () => {
  // The test's document draws nothing.
  HTMLElement.prototype.checkVisibility = () => true;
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
const pressEnter = () => document.dispatchEvent(new KeyboardEvent("keydown", { key: "Enter" }));
const focusedName = () => document.activeElement?.textContent;

test("a page that comes back has the focus where it was, unless something else has it", async () => {
  const home = page;
  const [lamp, close] = show("<button>Lamp</button><button>Close</button>");

  lamp.focus();
  page = {};
  close.focus();
  returnPageFocus(home);
  await nextFrame();
  expect(document.activeElement).toBe(close);

  close.remove();
  page = home;
  returnPageFocus(home);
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
  expect(focusedName()).toBe("Start");

  pressEnter();
  place.innerHTML = "<button>Later</button><button>Cancel</button>";
  await nextFrame();
  expect(document.activeElement).toBe(document.body);
  await new Promise((done) => setTimeout(done, 500));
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
  returnPageFocus(home);
  await nextFrame();
  expect(document.activeElement).toBe(document.body);
  await new Promise((done) => setTimeout(done, 500));
  expect(focusedName()).toBe("Edit");
});
