import { VornixPlatform } from "@/core/platform";

/** The pages of the account dashboard that sign the user in and lead on. */
export const SSO_REDIRECT_HANDLERS = {
  ISOLATED: "isolated-sso-redirect",
  STANDARD: "sso-redirect",
} as const;

export const getSsoHandlerFromPreset = (preset?: string): string =>
  preset === "isolated" ? SSO_REDIRECT_HANDLERS.ISOLATED : SSO_REDIRECT_HANDLERS.STANDARD;

export const getSubscribeSsoRedirectHandler = (): string =>
  getSsoHandlerFromPreset(VornixPlatform.isIOS ? "isolated" : undefined);

/** Some configurations name the page to sign in as well. */
export const normalizeAccountDashboardBaseUrl = (url: string): string =>
  url
    .replace(/\/+$/, "")
    .replace(/\/isolated-sso-redirect$/i, "")
    .replace(/\/sso-redirect$/i, "");
