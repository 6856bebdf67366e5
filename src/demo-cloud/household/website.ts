import { appAddress } from "@/platform/appAddress";

type Page = "chat" | "faq" | "privacy" | "store" | "terms";

/** The brand's web site comes with the app. */
export const websitePage = (page: Page): string => `${appAddress}/website/?page=${page}`;
