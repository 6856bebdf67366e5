import { VornixPlatform } from "@/core/platform";

/** Pages of the account dashboard. */
export const WebPaths = {
  CHECKOUT: "checkout",
  PLANS: "plans",
  MANAGE_DEVICES: "manage-devices",
  SUBSCRIPTIONS: "subscriptions",
} as const;

export const QueryParams = { PLAN_ID: "planId", PROMO: "promo", GATEWAY: "gateway" } as const;

/** A page of the account dashboard, and how it is opened. */
export interface DashboardPage {
  /** With its own query: "plans?planId=plus". */
  nextPath: string;
  /** "isolated" signs the user in without the rest of the site. */
  preset?: string;
  promo?: string;
  /** Who takes the payment, such as "stripe". */
  gateway?: string;
  /** The title of the app's own page around it. */
  headerText?: string;
}

/** Reads a query; the returned function gives the value of a key. */
export function parseQueryParams(search = ""): (key: string) => string | undefined {
  const pieces = search.replace(/^\?/, "").split("&").filter(Boolean);
  return (key) => {
    const value = pieces.find((piece) => piece.startsWith(`${key}=`))?.split("=")[1];
    if (value === undefined) return undefined;
    try {
      return decodeURIComponent(value);
    } catch {
      return undefined;
    }
  };
}

/** The id goes into the path as it is: see `isSafePlanId` for one that comes from outside. */
export const buildSubscribeNextPath = (planId: string): string =>
  `${VornixPlatform.isIOS ? WebPaths.CHECKOUT : WebPaths.PLANS}?${QueryParams.PLAN_ID}=${planId}`;

export const buildCheckoutNavParams = (planId: string): DashboardPage => ({
  nextPath: buildSubscribeNextPath(planId),
  ...(VornixPlatform.isIOS && { preset: "isolated" }),
});

/** An id that could add something to the path of a page on which the user is signed in is none. */
export const isSafePlanId = (planId: string): boolean => !/[&=?#/%]/.test(planId);
