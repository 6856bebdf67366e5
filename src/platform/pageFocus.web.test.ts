import { keepPageFocus, returnPageFocus } from "./pageFocus";

const nextFrame = () => new Promise(requestAnimationFrame);

test("a page that comes back has the focus where it was, unless something else has it", async () => {
  const [home, settings] = [{}, {}];
  let page = home;
  keepPageFocus(() => page);
  document.body.innerHTML = "<button>Lamp</button><button>Close</button>";
  const [lamp, close] = document.querySelectorAll("button");

  lamp.focus();
  page = settings;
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
