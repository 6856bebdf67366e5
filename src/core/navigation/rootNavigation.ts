import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
} from "@react-navigation/native";
import type { NextRoute, ParamsOf, RouteName, RouteParams } from "./routes";

type State = NavigationState | PartialState<NavigationState>;

/** The way to the navigator for code that is no screen. Until the navigator is ready all calls do nothing. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** The front one is the last. */
export const openPages = () =>
  (navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined) ?? [];

/** Lets a name that the cloud gives serve as a route when the app has its screen. */
export const isRegistered = (name: string): name is RouteName => {
  const screens = navigationRef.isReady() ? navigationRef.getRootState()?.routeNames : undefined;
  return !screens || screens.includes(name);
};

/** Goes back to the route when it is in the stack already, merging the parameters; otherwise opens it. */
export function returnOrOpen(name: RouteName, params?: object) {
  return CommonActions.navigate(name, params, { merge: true, pop: true });
}

/** Leaves everything for this route. */
export function resetTo(name: RouteName, params?: object): NextRoute {
  return CommonActions.reset({ index: 0, routes: [{ name, params }] });
}

export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>): void {
  if (navigationRef.isReady()) navigationRef.dispatch(returnOrOpen(name, params));
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Leaves everything for these screens, the last one in front. */
export function resetToAll(...routes: RootRoute[]): NextRoute {
  return CommonActions.reset({ index: routes.length - 1, routes });
}

export type RootRoute = { [Name in RouteName]: { name: Name; params?: RouteParams[Name] } }[RouteName];

export function resetRoot(state: { index: number; routes: RootRoute[] } = { index: 0, routes: [] }): void {
  if (navigationRef.isReady()) navigationRef.resetRoot(state);
}

/** The name of the deepest focused route. */
export function getActiveRouteName(state: State): string {
  const route = state.routes[state.index ?? 0];
  return route.state ? getActiveRouteName(route.state) : route.name;
}
