import { parseUrlFallback } from "./analytics/links";
import { VornixLogger } from "./logger";

const logger = new VornixLogger({ name: "WebViewEventHandler" });

export interface WebViewMessage {
  type: string;
  payload?: unknown;
}

interface WebViewEventDelegate {
  /** A second registration under the same id replaces the first, in its place. */
  id: string;
  canHandle(message: WebViewMessage): boolean;
  handle(message: WebViewMessage): void;
}

export interface WebViewMessageEvent {
  nativeEvent: {
    /** The message as JSON text. */
    data: string;
    /** The page that sent it. */
    url: string;
  };
}

const delegates = new Map<string, WebViewEventDelegate>();

/** Scheme and host of a page. */
function originOf(url: string): string {
  // Not the phone's own URL reader: it takes "https://evil.com/?@good.com" for a page of good.com.
  const { protocol, host } = parseUrlFallback(url);
  return host && `${protocol}//${host}`;
}

/** Takes the messages of the app's own web pages to whoever is in charge of them. */
export const WebViewEventHandler = {
  registerEventDelegate(delegate: WebViewEventDelegate): void {
    delegates.set(delegate.id, delegate);
  },

  /**
   * Gives the message to the first delegate that takes it; throws when it can't be read or handled. A web view can end
   * up on any page, so only those of the site at `trustedUrl` are heard.
   */
  handle({ nativeEvent: { data, url } }: WebViewMessageEvent, trustedUrl: string): void {
    const origin = originOf(url);
    if (!origin || origin !== originOf(trustedUrl)) {
      logger.warn("Ignored a message from an unexpected page");
      return;
    }
    try {
      const message: WebViewMessage = JSON.parse(data);
      const delegate = [...delegates.values()].find((candidate) => candidate.canHandle(message));
      if (!delegate) return;
      logger.info("Handled action with delegate", delegate.id);
      delegate.handle(message);
    } catch (error) {
      const reason = error instanceof Error ? error.message : String(error);
      logger.debug(`error handling webview message: ${reason}`);
      throw new Error(reason, { cause: error });
    }
  },
};

/** Lets a page write to the app's log. */
WebViewEventHandler.registerEventDelegate({
  id: "log",
  canHandle: ({ type }) => type === "LOG",
  handle: ({ payload }) => {
    const { level, data } = readLogPayload(payload);
    if (level === undefined) logger.error("Could not log from webview");
    else logger.info(`${level.toUpperCase()}:`, ...(Array.isArray(data) ? data : [data]));
  },
});

function readLogPayload(payload: unknown): { level?: string; data?: unknown } {
  if (typeof payload !== "object" || payload === null || !("level" in payload)) return {};
  if (typeof payload.level !== "string") return {};
  return { level: payload.level, data: "data" in payload ? payload.data : undefined };
}
