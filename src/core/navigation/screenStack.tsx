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

/** The screens that a feature adds to the root stack. They read their parameters with `useRouteParams`. */
export type ScreenTable = { readonly [Name in RouteName]?: ScreenEntry | ComponentType };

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
