// Browsers show notifications, and tell of a press on one, to a worker that outlives the page.

/** The press that is opening the app, until the page asks for it. */
let opener;

async function open(press) {
  const pages = await self.clients.matchAll({ type: "window", includeUncontrolled: true });
  const page = pages.find(({ visibilityState }) => visibilityState === "visible") ?? pages[0];
  if (page) {
    page.postMessage({ press });
    await page.focus();
  } else {
    opener = press;
    await self.clients.openWindow(self.registration.scope);
  }
}

self.addEventListener("notificationclick", (event) => {
  const { notification, action } = event;
  const { quietActions, ...shown } = notification.data;
  notification.close();
  if (quietActions.includes(action)) return;
  // The browser lets a page come to the front only for a real press.
  event.waitUntil(open({ notification: shown, action }).catch(() => undefined));
});

self.addEventListener("message", ({ data, source }) => {
  if (data !== "whatOpened") return;
  source.postMessage({ press: opener, isStart: true });
  opener = undefined;
});

self.addEventListener("install", () => self.skipWaiting());
self.addEventListener("activate", (event) => event.waitUntil(self.clients.claim()));
