/*
 * Loads a web view's html into a jsdom window, runs its scripts there and connects the page with
 * the app. When the view appears, the app hears of the start; after a delay the page is built,
 * listed on the phone and reported as loaded. Messages and navigation requests leave through tell,
 * in the way of the system at hand. A followed link waits in the shared requests array until the
 * app answers with its lock number.
 */
import { JSDOM, VirtualConsole } from "jsdom";
import type { App } from "../app";
import type { Phone, WebPage } from "../phone";
import type { View } from "../views";
import type { NativePackage } from "./types";

interface Source {
  html?: string;
  baseUrl?: string;
  uri?: string;
}

const LOADING_MS = 300;
/** As far as the app reads of it. */
const stateOf = (url: string) => ({ canGoBack: false, canGoForward: false, loading: false, title: "", url });

/** Of a page that wants to go elsewhere: it waits for the app's word. */
type Request = (mayLoad: boolean) => void;

class ShownPage implements WebPage {
  private readonly document: Document;

  constructor(
    private readonly phone: Phone,
    private readonly app: App,
    private readonly view: View,
    private readonly requests: Request[],
    { html = "", baseUrl = "" }: Source,
  ) {
    // With outside-only, parsing doesn't run the page's scripts but the window still has eval.
    // That leaves room to install the message bridge and the click listener before the scripts run
    // below. The console has no listeners, so the page's output goes nowhere.
    const { window } = new JSDOM(html, {
      runScripts: "outside-only",
      url: baseUrl,
      virtualConsole: new VirtualConsole(),
    });
    this.document = window.document;
    window.ReactNativeWebView = { postMessage: (data: string) => this.tell("onMessage", { data }, baseUrl) };
    // Clicks bubble up to the window last, so the page's own handlers have had their chance to
    // prevent the default by then.
    window.addEventListener("click", (event) => this.leave(event));
    // Scripts run in document order. One that has only a src has empty text, so nothing of it
    // runs.
    for (const { textContent } of this.document.scripts) window.eval(textContent ?? "");
  }

  /** Android calls the app at once, iOS sends an event of the view. */
  private tell(event: "onMessage" | "onShouldStartLoadWithRequest", details: object, url: string): void {
    const nativeEvent = { ...stateOf(url), ...details };
    const { messagingModuleName } = this.view.props;
    // The event's name changes with the way: onMessage reaches an iPhone's view as topMessage.
    if (this.phone.isIos) this.app.tell(this.view, event.replace("on", "top"), nativeEvent);
    else this.app.call("RNCWebViewMessagingModule", event, { messagingModuleName, nativeEvent });
  }

  /** What the page didn't do itself is a way to another one. */
  private leave(event: Event): void {
    const link = event.target instanceof Object && "href" in event.target ? String(event.target.href) : "";
    if (event.defaultPrevented || !link) return;
    event.preventDefault();
    // push returns the new length, so locks count from 1: the first request gets lock 1 and is
    // found again at requests[lock - 1], index 0.
    const lockIdentifier = this.requests.push((mayLoad) => {
      if (mayLoad) this.phone.note(`nobody answers at ${link}`);
    });
    this.tell("onShouldStartLoadWithRequest", { lockIdentifier, mainDocumentURL: link }, link);
  }

  findLink(name: string): (() => void) | undefined {
    const links = [...this.document.querySelectorAll<HTMLElement>("a, button")];
    // The name has to equal the label or the whole text, spaces included. Without a match the
    // result is undefined instead of a function.
    const link = links.find(({ ariaLabel, textContent }) => [ariaLabel, textContent].includes(name));
    return link && (() => link.click());
  }
}

/** Runs the pages that come with the app. Those of the web stay empty. */
export const webView: NativePackage = (phone, app) => {
  const pages = new Map<number, WebPage>();
  const requests: Request[] = [];
  const nothing = () => undefined;
  return {
    modules: {
      RNCWebViewModule: {
        isFileUploadSupported: async () => true,
        shouldStartLoadWithLockIdentifier: (mayLoad: boolean, lock: number) => requests[lock - 1]?.(mayLoad),
      },
    },
    views: {
      RNCWebView: {
        appear(view) {
          const source: Source = Object(view.props.newSource);
          const address = source.baseUrl ?? source.uri ?? "";
          app.tell(view, "topLoadingStart", stateOf(address));
          app.later(LOADING_MS, () => {
            const page = new ShownPage(phone, app, view, requests, source);
            pages.set(view.tag, page);
            phone.pages.push(page);
            app.tell(view, "topLoadingFinish", stateOf(address));
          });
        },
        disappear({ tag }) {
          phone.pages = phone.pages.filter((page) => page !== pages.get(tag));
        },
        commands: { goBack: nothing, goForward: nothing, injectJavaScript: nothing, reload: nothing },
      },
    },
  };
};
