/**
 * The browser's back button acts as Android's does. A browser tells of a press only by going back one step in its
 * history, so the page keeps a step of its own there to be taken, without an address or any data.
 */
const STEP = "step for the back button";

const listeners: (() => boolean)[] = [];

function keepStep(): void {
  // A reloaded page still has the step of its former self.
  if (window.history.state !== STEP) window.history.pushState(STEP, "");
}

function onBack(): void {
  const isHandled = [...listeners].reverse().some((listener) => listener());
  if (isHandled) keepStep();
  else leaveApp();
}

export function addBackPressListener(listener: () => boolean): () => void {
  if (listeners.length === 0) {
    keepStep();
    window.addEventListener("popstate", onBack);
  }
  listeners.push(listener);
  return () => {
    const place = listeners.indexOf(listener);
    if (place >= 0) listeners.splice(place, 1);
  };
}

function leaveApp(): void {
  window.history.back();
  // Where there is no page to go back to, this one stays, and needs its step again.
  setTimeout(keepStep, 1000);
}
