import { navigationRef } from "./rootNavigation";
import type { NextRoute } from "./routes";

const isNextRoute = (value: unknown): value is NextRoute =>
  typeof value === "object" && value !== null && "type" in value;

/** A flow leads past the screens of features that this build doesn't have. */
export function skipMissingScreens(action: NextRoute): NextRoute {
  const { name, params } = action.payload?.routes?.at(-1) ?? action.payload ?? {};
  const screens = navigationRef.isReady() ? navigationRef.getRootState()?.routeNames : undefined;
  if (!name || !screens || screens.includes(name)) return action;
  const next = params && "nextRoute" in params ? params.nextRoute : undefined;
  return isNextRoute(next) ? skipMissingScreens(next) : action;
}
