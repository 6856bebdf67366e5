import type { TranslationKey } from "@/content/i18n";

/** Every route of the root stack with its parameters. Each feature declares its own in its `routes.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Routes {}

/** The tabs of the home, declared in the same way. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface HomeTabs {}

/** They stay in memory: some carry passwords or callbacks, so none may reach the address bar or a stored state. */
export type RouteParams = { [Name in keyof Routes]: Routes[Name] };

export type HomeTabParams = { [Name in keyof HomeTabs]: HomeTabs[Name] };

export type RouteName = keyof Routes;

/** A route's parameters as the last arguments of a call: left out where the route needs none. */
export type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** A way on that a screen hands to the next one; the last screen of a flow dispatches it. */
export interface NextRoute {
  readonly type: string;
  readonly payload?: {
    readonly name?: string;
    readonly params?: object;
    readonly routes?: readonly { readonly name: string; readonly params?: object }[];
  };
}

/** What the screens of a flow pass along. */
export type FlowParams = {
  nextRoute?: NextRoute;
  skipRoute?: NextRoute;
  /** The title of the header. */
  headerTx?: TranslationKey;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
