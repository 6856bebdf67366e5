/*
 * Runs web alerts in a simulated page and checks what stands in the document. Dialogs open after a
 * frame and a timer, so each test asks first, waits with `untilAsked`, and only then looks or
 * answers.
 */
import { Alert } from "./alert.web";
import { endPassingAlerts, showPassingAlert } from "./passingAlert.web";

const tick = () => new Promise((resolve) => setTimeout(resolve, 50));

/** A second dialog would have come by then. */
async function untilAsked(): Promise<void> {
  do await tick();
  while (!document.querySelector("dialog"));
  await tick();
}

function addButton(onClick: () => void): HTMLButtonElement {
  const button = document.createElement("button");
  button.addEventListener("click", onClick);
  document.body.append(button);
  return button;
}

// The test's browser knows the element without its methods.
Object.assign(HTMLDialogElement.prototype, { showModal: jest.fn(), close: jest.fn() });

test("a double tap asks once, and the page takes taps again after the answer", async () => {
  const leave = jest.fn();
  const ask = addButton(() => Alert.alert("Sign out?", undefined, [{ text: "Sign out", onPress: leave }]));
  const answer = () => document.querySelector<HTMLElement>("dialog button")?.click();

  // The second round proves that the answer gave the page its taps back: `leave` has run once
  // after the first round and twice after the second.
  for (const times of [1, 2]) {
    ask.click();
    // Comes before the dialog is drawn, while a capturing listener on the window still stops
    // clicks, so `ask` doesn't hear it.
    ask.click();
    await untilAsked();
    expect(document.querySelectorAll("dialog")).toHaveLength(1);
    // Screen readers read each text node by itself.
    expect(document.querySelector("dialog h2")?.childNodes).toHaveLength(1);
    answer();
    expect(document.querySelector("dialog")).toBeNull();
    expect(leave).toHaveBeenCalledTimes(times);
  }
});

test("what is no longer true goes, and leaves what the user is asked meanwhile", async () => {
  Alert.alert("Sign out?");
  showPassingAlert("Unable to request help");
  await untilAsked();
  // Both are open by now, so this must pick out the passing one.
  endPassingAlerts();
  const titles = Array.from(document.querySelectorAll("dialog h2"), (title) => title.textContent);
  expect(titles).toEqual(["Sign out?"]);
});
