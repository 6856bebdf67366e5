/*
 * Joins the features' stores to those that exist already, hands the finished root store to the
 * setters and the startup tracing, and returns what the navigator draws: the theme, the home and a
 * function that builds the feature screens.
 */
import { createElement, Fragment } from "react";
import { translations } from "@/content/i18n";
import { Theme } from "@/content/theme";
import { completeTexts } from "@/core/i18n";
import type { RootStack } from "@/core/navigation/screenStack";
import { lendPicturesToDemoHome } from "./demoPictures";
import { Home } from "./navigation/Home";
import { rootStoreSetters, screenStacks, storeSlices } from "./plugins";
import { type AppStores, RootStoreContext } from "./rootStore";
import { trackAppStartup } from "./tracing/appStartup";

/** Makes the app whole. Whatever this file imports is behind the sign-in and no part of the first download. */
export function addFeatures(stores: AppStores) {
  lendPicturesToDemoHome();
  completeTexts(translations);
  const rootStore = stores.addStores(storeSlices);
  // The setters take the whole tree, so they wait until `addStores` has returned it.
  for (const setRootStore of rootStoreSetters) setRootStore(rootStore, RootStoreContext);
  trackAppStartup(rootStore);
  const getScreens = (stack: RootStack) =>
    createElement(Fragment, null, ...screenStacks.map((getScreenStack) => getScreenStack(stack)));
  return { rootStore, theme: Theme, Home, getScreens };
}
