import { appAddress } from "@/platform/appAddress";

type Page = "chat" | "faq" | "privacy" | "store" | "terms";

/** The brand's web site is served with the app in a browser. A phone has none, and says so where it would show a document. */
export const websitePage = (page: Page): string | undefined =>
  appAddress && `${appAddress}/website/?page=${page}`;

export const STORE = websitePage("store") ?? "https://shop.halvo.example";
