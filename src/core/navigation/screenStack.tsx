import type { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { ComponentProps, ComponentType } from "react";
import { FigmaScreen } from "./designInspector";
import type { RouteName, RouteParams } from "./routes";

export { type LazyScreen, lazyScreen } from "./lazyScreen";

export type RootStack = ReturnType<typeof createNativeStackNavigator<RouteParams>>;

export interface ScreenEntry {
  component: ComponentType;
  options?: ComponentProps<RootStack["Screen"]>["options"];
}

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
