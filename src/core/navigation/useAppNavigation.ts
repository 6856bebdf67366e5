import {
  type NavigationProp,
  NavigationRouteContext,
  type RouteProp,
  StackActions,
  useNavigation,
  useRoute,
} from "@react-navigation/native";
import { useContext, useMemo } from "react";
import { returnOrOpen } from "./rootNavigation";
import type { NextRoute, ParamsOf, RouteName, RouteParams } from "./routes";

export interface AppNavigation {
  /** Goes back to the route when it is in the stack already, merging the parameters; otherwise opens it. */
  navigate<Name extends RouteName>(name: Name, ...params: ParamsOf<Name>): void;
  /** Opens another copy on top, whatever the stack holds. */
  push<Name extends RouteName>(name: Name, ...params: ParamsOf<Name>): void;
  replace<Name extends RouteName>(name: Name, ...params: ParamsOf<Name>): void;
  /** Goes on as an earlier screen has arranged. */
  dispatch(action: NextRoute): void;
  /** Whether the screen is in front. The user may have gone elsewhere while it waited for an answer. */
  isFocused(): boolean;
  canGoBack(): boolean;
  /** Like `pop`, closes nothing once the screen has gone: what is in front then is none of its business. */
  goBack(): void;
  /** Closes the stack of pages that this screen belongs to, such as one that opened over the others. */
  closeStack(): void;
  pop(count?: number): void;
  popTo<Name extends RouteName>(name: Name, ...params: ParamsOf<Name>): void;
}

export function useAppNavigation(): AppNavigation {
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  const screenKey = useContext(NavigationRouteContext)?.key;
  return useMemo(() => {
    const hasGone = () =>
      screenKey !== undefined && !navigation.getState().routes.some(({ key }) => key === screenKey);
    return {
      navigate: (name, ...[params]) => navigation.dispatch(returnOrOpen(name, params)),
      push: (name, ...[params]) => navigation.dispatch(StackActions.push(name, params)),
      replace: (name, ...[params]) => navigation.dispatch(StackActions.replace(name, params)),
      dispatch: (action) => navigation.dispatch(action),
      isFocused: () => navigation.isFocused(),
      canGoBack: () => navigation.canGoBack(),
      goBack: () => {
        if (!hasGone() && navigation.canGoBack()) navigation.goBack();
      },
      closeStack: () => navigation.getParent()?.goBack(),
      pop: (count) => {
        if (!hasGone()) navigation.dispatch(StackActions.pop(count));
      },
      popTo: (name, ...[params]) => navigation.dispatch(StackActions.popTo(name, params)),
    };
  }, [navigation, screenKey]);
}

/** The parameters of the screen that calls it; `name` is the route that the screen is registered under. */
export function useRouteParams<Name extends RouteName>(_name: Name): RouteProp<RouteParams, Name>["params"] {
  return useRoute<RouteProp<RouteParams, Name>>().params;
}
