/*
 * Builds what is behind the sign-in in one synchronous call. Pictures and texts come first, then
 * the feature stores, and whatever takes the root store follows: the plugins, the dashboard, the
 * tracing and Firebase. The caller gets the theme, the home and a function that builds the
 * plugins' screens.
 */
import { createElement, Fragment } from "react";
import { homeTranslations } from "@/content/i18n";
import { homeTheme } from "@/content/theme";
import { addTexts } from "@/core/i18n";
import type { RootStack } from "@/core/navigation/screenStack";
import { setStoresContext } from "@/core/rootStore";
import { layOutDemoDashboard } from "./demoDashboard";
import { lendPicturesToDemoHome } from "./demoPictures";
import { startFirebaseServices } from "./firebaseServices";
import { Home } from "./navigation/Home";
import { Page } from "./navigation/Page";
import { UntilHome } from "./navigation/UntilHome";
import { FeatureStoresModel, plugins } from "./plugins";
import { type AppStores, RootStoreContext } from "./rootStore";
import { trackAppStartup } from "./tracing/appStartup";

export { fetchControlPages } from "@/deep-tiles";

/** Adds what is behind the sign-in. Whatever this file imports is no part of the first download. */
export function addFeatures(stores: AppStores) {
  lendPicturesToDemoHome();
  addTexts(homeTranslations);
  const rootStore = stores.addStores(FeatureStoresModel);
  setStoresContext(RootStoreContext);
  // A plugin may do without `start`, and then it is passed over.
  for (const plugin of plugins) plugin.start?.(rootStore, RootStoreContext);
  layOutDemoDashboard(rootStore);
  trackAppStartup(rootStore);
  startFirebaseServices(rootStore);
  // A group's layout takes the place of the navigator's, so `UntilHome` has to be named here
  // again. It stands outside `Page`, so that the card is there while the content is awaited.
  const getScreens = (stack: RootStack) => (
    // The library takes a plain function only, and quietly ignores an observer.
    <stack.Group
      screenLayout={({ children, navigation }) => (
        <UntilHome navigation={navigation}>
          <Page>{children}</Page>
        </UntilHome>
      )}
    >
      {createElement(Fragment, null, ...plugins.map((plugin) => plugin.screens?.(stack)))}
    </stack.Group>
  );
  return { rootStore, theme: homeTheme, Home, getScreens };
}
