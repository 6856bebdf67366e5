import type { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { ComponentProps, ComponentType } from "react";
import { FigmaScreen } from "./designInspector";
import type { RouteName, RouteParams } from "./routes";

export { type LazyScreen, lazyScreen } from "./lazyScreen";

export type RootStack = ReturnType<typeof createNativeStackNavigator<RouteParams>>;

type Options = ComponentProps<RootStack["Screen"]>["options"];
type PlainOptions = Extract<Options, { presentation?: unknown }>;

export interface ScreenEntry {
  component: ComponentType;
  /** An iPhone lays a page that is presented over all of the app, also over its messages and sheets. */
  options?:
    | Exclude<Options, PlainOptions>
    | (Omit<PlainOptions, "presentation"> & { presentation?: "transparentModal" });
}

/** For a page that rises over the one before it. */
export const rising = { animation: "slide_from_bottom" } as const;

/** A screen for each of a feature's routes. They read their parameters with `useRouteParams`. */
export type ScreensOf<Routes> = { readonly [Name in keyof Routes]: ScreenEntry | ComponentType };

export type ScreenTable = Partial<ScreensOf<RouteParams>>;

const isEntry = (screen: ScreenEntry | ComponentType): screen is ScreenEntry => "component" in screen;

export function registerScreens(stack: RootStack, screens: ScreenTable) {
  const names = Object.keys(screens) as RouteName[];
  return (
    <stack.Group>
      {names.map((name) => {
        const screen = screens[name];
        if (!screen) return null;
        const { component, options } = isEntry(screen) ? screen : { component: screen };
        return (
          <stack.Screen key={name} name={name} component={FigmaScreen(name, component)} options={options} />
        );
      })}
    </stack.Group>
  );
}
