import { Platform } from "react-native";
import { getSsoHandlerFromPreset, normalizeAccountDashboardBaseUrl } from "../accountDashboard/sso";
import type { DashboardPage } from "../planRules";

interface DashboardVisit extends Omit<DashboardPage, "headerText"> {
  accountDashboard: string;
  lrToken?: string;
  email?: string;
  /** The page as the A/B test has it, with where the user comes from. */
  isVariantA: boolean;
}

/** As forms encode what they send. */
const toFormValue = (value: string): string =>
  encodeURIComponent(value)
    .replace(/[!'()~]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll("%20", "+");

/**
 * The page of the account dashboard as the app itself shows it. The path in it is encoded twice, which the dashboard
 * expects. The address signs the user in: nothing may log or keep it.
 */
export function buildDashboardAddress(visit: DashboardVisit): string {
  const { accountDashboard, nextPath, preset, promo, gateway, lrToken = "", email = "", isVariantA } = visit;
  const values: Record<string, string | undefined> = {
    disableGTM: String(!isVariantA),
    nextPath: encodeURIComponent(nextPath),
    source: Platform.OS,
    token: lrToken,
    promo,
    gateway,
    ...(isVariantA && {
      utm_source: "app",
      utm_medium: "referral",
      utm_id: email,
      utm_content: "freeTrial",
    }),
  };
  const query = Object.entries(values)
    .flatMap(([key, value]) => (value === undefined ? [] : [`${key}=${toFormValue(value)}`]))
    .join("&");
  return `${normalizeAccountDashboardBaseUrl(accountDashboard)}/${getSsoHandlerFromPreset(preset)}?${query}`;
}
