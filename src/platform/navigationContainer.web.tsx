import {
  BaseNavigationContainer,
  DefaultTheme,
  LinkingContext,
  type NavigationContainer as PhoneContainer,
} from "@react-navigation/native";
import type { ComponentProps } from "react";

/** Without it, the library's tabs would be links to their routes, with all parameters. */
const NO_ADDRESSES = { options: { enabled: false, prefixes: [] } };

/** Keeps each route and its parameters out of the browser's address bar and history. */
export const NavigationContainer = (props: ComponentProps<typeof PhoneContainer>) => (
  <LinkingContext value={NO_ADDRESSES}>
    <BaseNavigationContainer theme={DefaultTheme} {...props} />
  </LinkingContext>
);
