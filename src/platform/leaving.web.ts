// A phone's browser may end a page that it has hidden without another word. A page that is closed or left for another one
// hears of that before it is hidden.
let isLeft = false;
window.addEventListener("pagehide", () => {
  isLeft = true;
});
window.addEventListener("pageshow", () => {
  isLeft = false;
});

export const isAway = (): boolean => isLeft || document.visibilityState === "hidden";

export function addLeaveListener(listener: () => void): () => void {
  const hear = () => {
    if (isAway()) listener();
  };
  window.addEventListener("pagehide", hear);
  document.addEventListener("visibilitychange", hear);
  return () => {
    window.removeEventListener("pagehide", hear);
    document.removeEventListener("visibilitychange", hear);
  };
}
