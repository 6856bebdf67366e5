const inNewTab = ["http:", "https:"];
const inOtherApp = ["mailto:", "tel:", "sms:"];

function schemeOf(url: string): string {
  return URL.canParse(url) ? new URL(url).protocol : "";
}

/** Asking for a tab without an opener would leave open whether the browser has blocked it. */
function openTab(url: string): void {
  const tab = window.open("", "_blank");
  if (!tab) throw new Error("The browser has blocked the new tab");
  tab.opener = null;
  tab.location.replace(url);
}

export async function openURL(url: string): Promise<void> {
  const scheme = schemeOf(url);
  if (inNewTab.includes(scheme)) openTab(url);
  else if (inOtherApp.includes(scheme)) window.location.assign(url);
  else throw new Error("A browser can't open this address");
}

export async function canOpenURL(url: string): Promise<boolean> {
  return [...inNewTab, ...inOtherApp].includes(schemeOf(url));
}

// A page can't open the browser's settings: nothing happens, as when a user turns round at once.

export const HAS_SETTINGS_PAGE = false;

export async function openSettings(): Promise<void> {}

export async function openSystemSettings(_page: "bluetooth" | "wifi" | "location"): Promise<void> {}

/** A page opened at the app's own address was not opened by a link into it. */
export async function getInitialURL(): Promise<string | null> {
  const { href, pathname, search } = window.location;
  return pathname === "/" && search === "" ? null : href;
}

/** The address bar keeps it, and would open the same page again at each reload. */
export function forgetInitialURL(): void {
  window.history.replaceState(window.history.state, "", "/");
}

/** A link to this app opens a page of its own, so a running one hears of none. */
export function addUrlListener(_listener: (url: string) => void): () => void {
  return () => undefined;
}
