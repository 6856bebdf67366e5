/*
 * Plays a double click on a page that changes with each press that gets through.
 */
import { keepClicksOnTheirPage } from "./doubleClick.web";

test("a double click presses nothing on the page that its first click has opened", () => {
  let page = "rules";
  const presses: string[] = [];
  const end = keepClicksOnTheirPage(() => page);
  // `detail` is the browser's count of quick clicks; the result is false once a listener has
  // prevented the default.
  const click = (detail: number) =>
    document.body.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, detail }));
  document.body.addEventListener("click", () => {
    presses.push(page);
    page = page === "rules" ? "time" : "saved";
  });

  click(1);
  // Nor does it follow a link there.
  expect(click(2)).toBe(false);
  expect(presses).toEqual(["rules"]);
  // A count of 1 is let through on whatever page.
  click(1);
  expect(presses).toEqual(["rules", "time"]);
  end();
});
