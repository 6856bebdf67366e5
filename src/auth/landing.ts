import { withoutQuery } from "@/core/analytics/links";
import { logger } from "@/core/logger";
import { type RootRoute, resetRoot } from "@/core/navigation/rootNavigation";
import type { AuthenticationStore } from "./stores/types";

const home: RootRoute = { name: "home" };

/** The part of a link that the web account dashboard opens, when it is a link to the plans. */
function plansPath(link: string): string | undefined {
  const { pathname, search } = new URL(link);
  return pathname.startsWith("/plans") ? `${pathname}${search}` : undefined;
}

function routesFor(link: string | undefined): RootRoute[] {
  if (!link) return [home];
  try {
    const nextPath = plansPath(link);
    if (nextPath !== undefined) {
      return [
        home,
        { name: "account" },
        { name: "subscriptions" },
        { name: "accountDashboardWebScreen", params: { nextPath } },
      ];
    }
    logger.error("The link that opened the app leads to no screen:", withoutQuery(link));
  } catch {
    logger.error("The link that opened the app can't be read:", withoutQuery(link));
  }
  return [home];
}

/** Leaves everything for the sign-in form. */
export function openSignIn(email?: string): void {
  resetRoot({ index: 0, routes: [{ name: "signIn", params: email ? { email } : undefined }] });
}

/** Ends the sign-in and starts over with the form, whatever the phone failed to forget on the way. */
export async function returnToSignIn(
  authenticationStore: Pick<AuthenticationStore, "logout">,
  email?: string,
): Promise<void> {
  try {
    await authenticationStore.logout();
  } catch (error) {
    logger.error("Failed to remove everything at the sign-out:", error);
  }
  openSignIn(email);
}

/** Leaves the sign-in for the home tabs, or for the plans when a link to them opened the app. */
export function landSignedInUser(initialUrl?: string): void {
  const routes = routesFor(initialUrl);
  resetRoot({ index: routes.length - 1, routes });
}
