/*
 * Builds the dashboard's sign-in address and opens it in the phone's browser. Both openers check
 * their values, build the address and hand it to launch, which logs the analytics event once the
 * opening has succeeded. A missing value or a failed opening comes back as launched: false, so
 * that the caller can turn to another way; the end of the session is thrown instead. Only the
 * opener for general pages asks the remote configuration first.
 */
import { Platform } from "react-native";
import { isCancelledError } from "@/common/deferred";
import { inSession } from "@/common/session";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { withoutQuery } from "@/core/analytics/links";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { VornixPlatform } from "@/core/platform";
import { canOpenURL, openURL } from "@/platform/linking";
import { buildSubscribeNextPath, type DashboardPage } from "../planRules/checkoutPaths";
import { isExternalBrowserCheckoutEnabled } from "../planRules/remoteSettings";
import {
  getSsoHandlerFromPreset,
  getSubscribeSsoRedirectHandler,
  normalizeAccountDashboardBaseUrl,
} from "./sso";

const log = new VornixLogger({ name: "ExternalBrowserCheckout", level: LoggerLevel.TRACE });

/** Who signs in, and where. The token is in the address and nowhere else: no log and no event may hold either. */
export interface DashboardAccess {
  accountDashboardUrl?: string;
  lrToken?: string;
}

type PageOptions = Pick<DashboardPage, "preset" | "promo" | "gateway">;
type PageRequest = DashboardAccess & PageOptions & { source?: string };

interface LaunchResult {
  launched: boolean;
  /**
   * Also undefined when the remote configuration keeps the page out of the browser, so success has
   * to be read from launched.
   */
  error?: string;
}

/**
 * Leaves out undefined and empty values together with their keys, and keeps the order of the rest.
 * Only values are encoded: { a: "x y", b: undefined } gives a=x%20y.
 */
const query = (values: Record<string, string | undefined>): string =>
  Object.entries(values)
    .flatMap(([key, value]) => (value ? [`${key}=${encodeURIComponent(value)}`] : []))
    .join("&");

export function buildExternalBrowserUrl({
  nextPath,
  accountDashboardUrl,
  lrToken,
  gateway,
  promo,
  preset,
}: Required<DashboardAccess> & PageOptions & { nextPath: string }): string {
  // A given preset decides alone, so any but "isolated" leads to the standard handler even on iOS.
  // Without a preset the platform decides.
  const handler = preset ? getSsoHandlerFromPreset(preset) : getSubscribeSsoRedirectHandler();
  log.info("Built external browser SSO URL", {
    handler,
    preset: preset ?? "none",
    platform: Platform.OS,
    nextPath,
  });
  // nextPath is encoded as a whole, which keeps its own query inside this one value:
  // plans?planId=plus becomes plans%3FplanId%3Dplus.
  const values = { disableGTM: "true", nextPath, source: Platform.OS, token: lrToken, gateway, promo };
  return `${normalizeAccountDashboardBaseUrl(accountDashboardUrl)}/${handler}?${query(values)}`;
}

/** What an opener is missing, in the order in which it looks. */
const MISSING = {
  lrToken: "Missing authentication token",
  accountDashboardUrl: "Missing account dashboard URL",
  nextPath: "Missing nextPath",
  planId: "Missing plan ID",
} as const;

/**
 * Logs the name of the field and returns the matching text, which the caller uses as its reason
 * for falling back.
 */
function fail(caller: string, missing: keyof typeof MISSING): LaunchResult {
  log.error(`${caller}: missing ${missing}`);
  return { launched: false, error: MISSING[missing] };
}

async function launch(
  caller: string,
  url: string,
  event: AnalyticsEvent,
  facts: Record<string, string>,
): Promise<LaunchResult> {
  try {
    // Android answers the question for browsers only to apps that list them.
    const isAsked = !VornixPlatform.isAndroid || !/^https?:/i.test(url);
    // Where the question is skipped, a missing browser shows itself as a rejection of openURL
    // below. Where it is asked, inSession ends the wait if the session ends.
    if (isAsked && !(await inSession(canOpenURL(url)))) {
      log.error(`${caller}: cannot open URL`, withoutQuery(url));
      return { launched: false, error: "Cannot open browser" };
    }
    await openURL(url);
  } catch (error) {
    // Has to come before the fallback result: launched: false would make the caller open the page
    // in the app for somebody who has signed out.
    if (isCancelledError(error)) throw error;
    // The error itself may name the whole address.
    log.error(`${caller}: failed to open URL:`, withoutQuery(url));
    return { launched: false, error: "Failed to open browser" };
  }
  // Reached only after openURL has resolved, so a failed opening is not counted.
  Analytics.logEvent(event, { mode: "external_browser", ...facts });
  return { launched: true };
}

const factsOf = ({ source, gateway }: PageRequest) => ({
  source: source ?? "unknown",
  gateway: gateway ?? "default",
});

/** Opens a page of the account dashboard, where the remote configuration leaves that to the browser. */
export async function openExternalBrowserUrl(
  request: PageRequest & { nextPath?: string },
): Promise<LaunchResult> {
  const caller = "openExternalBrowserUrl";
  // Comes before the checks of the values, so a page that is not meant for the browser returns no
  // error and logs none.
  if (!(await inSession(isExternalBrowserCheckoutEnabled()))) return { launched: false };
  const { lrToken, accountDashboardUrl, nextPath } = request;
  if (!lrToken) return fail(caller, "lrToken");
  if (!accountDashboardUrl) return fail(caller, "accountDashboardUrl");
  if (!nextPath) return fail(caller, "nextPath");
  // The checked values follow the spread because the request's own types still allow undefined.
  return launch(
    caller,
    buildExternalBrowserUrl({ ...request, lrToken, accountDashboardUrl, nextPath }),
    AnalyticsEvent.ACCOUNT_DASHBOARD_EXTERNAL_REDIRECT,
    { ...factsOf(request), nextPath },
  );
}

/** Opens the checkout of a plan, which always belongs in the browser. */
export async function openExternalBrowserCheckout(
  request: PageRequest & { planId?: string },
): Promise<LaunchResult> {
  const caller = "openExternalBrowserCheckout";
  const { lrToken, accountDashboardUrl, planId } = request;
  if (!lrToken) return fail(caller, "lrToken");
  if (!accountDashboardUrl) return fail(caller, "accountDashboardUrl");
  // An empty plan id counts as missing too, so no checkout is opened without a plan.
  if (!planId) return fail(caller, "planId");
  return launch(
    caller,
    buildExternalBrowserUrl({
      ...request,
      lrToken,
      accountDashboardUrl,
      nextPath: buildSubscribeNextPath(planId),
    }),
    AnalyticsEvent.SUBSCRIPTION_CHECKOUT_REDIRECT,
    { ...factsOf(request), planId },
  );
}
