import { navigationRef, resetTo } from "./rootNavigation";
import type { NextRoute, RouteName } from "./routes";

const isNextRoute = (value: unknown): value is NextRoute =>
  typeof value === "object" && value !== null && "type" in value;

/** Lets a name that the cloud gives serve as a route when this build has its screen. */
export const isRegistered = (name: string): name is RouteName => {
  const screens = navigationRef.isReady() ? navigationRef.getRootState()?.routeNames : undefined;
  return !screens || screens.includes(name);
};

/** A flow leads past the screens of features that this build doesn't have, and ends at home if none is left. */
export function skipMissingScreens(action: NextRoute): NextRoute {
  const { name, params } = action.payload?.routes?.at(-1) ?? action.payload ?? {};
  if (!name || isRegistered(name)) return action;
  const next = params && "nextRoute" in params ? params.nextRoute : undefined;
  return isNextRoute(next) ? skipMissingScreens(next) : resetTo("home");
}
