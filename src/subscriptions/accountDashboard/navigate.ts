/*
 * Decides whether a page of the dashboard opens in the browser, in the app or not at all. The
 * block on purchases comes first, then the check for token and address, and only then is the
 * browser tried. The app's own page takes over when one of these values is missing or the browser
 * reports that it did not launch. A plan id inside nextPath turns the request into a checkout,
 * which has its own opener.
 */
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { AppNavigation } from "@/core/navigation/useAppNavigation";
import { shouldBlockAndroidWebPurchase } from "@/core/platform";
import { type DashboardPage, QueryParams } from "../planRules/checkoutPaths";
import { type DashboardAccess, openExternalBrowserCheckout, openExternalBrowserUrl } from "./externalBrowser";

const log = new VornixLogger({ name: "NavigateToAccountDashboard", level: LoggerLevel.TRACE });

/** What leads there, for the log and the analytics. */
export type DashboardSource =
  | "deep_link"
  | "my_plan_view_details"
  | "manage_devices"
  | "past_due_alert"
  | "plan_selection_screen"
  | "plan_selection"
  | "upsell_carousel"
  | "post_pairing_upsell"
  | "post_pairing_manage_devices"
  | "dashboard_past_due_snackbar";

export interface DashboardRequest extends DashboardAccess {
  navigation: Pick<AppNavigation, "navigate">;
  params: DashboardPage;
  source?: DashboardSource;
  /**
   * Counts as 0 when left out, so the purchase block then treats the account as one without
   * devices.
   */
  pairedDeviceCount?: number;
}

/** The plan that a page of the dashboard sells. */
function planIdOf(nextPath: string): string | undefined {
  const [, query = ""] = /\?(.*)/s.exec(nextPath) ?? [];
  // The key has to start the query or follow an ampersand, so it is not found at the end of a
  // longer key. plans?planId=plus_yearly gives plus_yearly; an empty value gives undefined.
  const [, value] = new RegExp(`(?:^|&)${QueryParams.PLAN_ID}=([^&]+)`).exec(query) ?? [];
  try {
    return value && decodeURIComponent(value);
  } catch {
    // decodeURIComponent throws on a broken escape, as in "plus%". The raw text is kept, so the
    // request still counts as a checkout.
    return value;
  }
}

/**
 * Opens a page of the account dashboard, where everything about plans is bought and changed: in the phone's browser, or
 * else in the app. Where nothing may be sold, nothing happens. Rejects only when the session ends meanwhile.
 */
export async function navigateToAccountDashboard({
  navigation,
  params,
  lrToken,
  accountDashboardUrl,
  source,
  pairedDeviceCount = 0,
}: DashboardRequest): Promise<void> {
  const { nextPath, preset, gateway, promo } = params;
  const about = { source: source ?? "unknown", nextPath };
  // Token and address are logged only as present or absent.
  log.debug("navigateToAccountDashboard called", {
    ...about,
    preset,
    hasToken: Boolean(lrToken),
    hasDashboardUrl: Boolean(accountDashboardUrl),
  });
  // Returns before openInApp can be reached, since the block holds for the app's own page as well.
  if (shouldBlockAndroidWebPurchase(nextPath, pairedDeviceCount)) {
    log.warn("Blocked Android purchase navigation (no paired devices)", about);
    return;
  }

  const openInApp = (reason: string) => {
    log.info(`→ WebView navigation (reason: ${reason})`, about);
    navigation.navigate("accountDashboardWebScreen", params);
  };
  if (!lrToken) return openInApp("missing lrToken");
  if (!accountDashboardUrl) return openInApp("missing accountDashboardUrl");

  const planId = planIdOf(nextPath);
  const mode = planId ? "checkout" : "generic";
  log.info("→ Attempting external browser redirect", {
    ...about,
    preset: preset ?? "none",
    mode,
    planId: planId ?? "none",
    gateway: gateway ?? "default",
    promo: promo ?? "none",
  });
  const request = { accountDashboardUrl, lrToken, preset, promo, gateway, source };
  // A rejection is left uncaught on purpose of the contract above: when the session ends, the
  // fallback below must not run.
  const { launched, error } = planId
    ? await openExternalBrowserCheckout({ ...request, planId })
    : await openExternalBrowserUrl({ ...request, nextPath });
  if (launched) {
    log.info("✓ External browser launched successfully", { ...about, mode });
    return;
  }
  // A refusal by the remote configuration carries no error, so the log gets a reason from here.
  const reason =
    error ?? (planId ? "checkout launcher returned launched:false" : "remote config off or launcher failed");
  log.warn("External browser did not launch; falling back to WebView", { ...about, mode, reason });
  openInApp(`external browser did not launch (${reason})`);
}
