/*
 * Ties pairing into the app: it supplies the pairing store, shares the AutoDiscover component and
 * subscribes to links, onboarding and logout. setPairingPluginRootStore gets the finished root
 * store and passes it on to the subscriptions, which need its authentication and pairing stores.
 */
import { reaction } from "mobx";
import { types } from "mobx-state-tree";
import { registerSharedComponent } from "@/components/registry";
import { registerDeepLinkHandler } from "@/core/analytics";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RootStore, SetPluginRootStore } from "@/core/rootStore";
import { AutoDiscover } from "./AutoDiscover";
import { forgetWifi, PairingStoreModel } from "./store";
import type { PairingStore } from "./types";

const log = new VornixLogger({ name: "PairingStoreSubscriptions", level: LoggerLevel.TRACE });

/** The store that this feature adds to the root store. */
export const pairingStoreModel = {
  pairingStore: types.optional(PairingStoreModel, {}),
};

/**
 * Adds the store to the root store's type only; the key has to match the one in pairingStoreModel,
 * which creates it.
 */
declare module "@/core/rootStore" {
  interface RootStore {
    readonly pairingStore: PairingStore;
  }
}

/** Leads links and new users to the catalogue, and forgets everything with the one whose it is. */
function setupRootStoreEventSubscriptions({
  authenticationStore,
  pairingStore,
}: Pick<RootStore, "authenticationStore" | "pairingStore">): void {
  log.info("Setting up root store subscriptions");
  registerDeepLinkHandler({
    id: "pairing",
    priority: 2,
    canHandle: ({ pathname }) => pathname === "/pairing",
    action: (_location, navigation) => navigation.dispatch(returnOrOpen("addDevices")),
  });
  authenticationStore.onboarding.registerOnboardingStep("pairing", {
    action: "navigate",
    name: "addDevices",
    params: { isOnboarding: true },
  });
  authenticationStore.registerPreLogoutHandler(forgetWifi);
  // MobX runs the effect on a change, not at the start, so launching signed out clears nothing.
  // The store is emptied when authenticated turns false, apart from the handler above, which is
  // registered for the time before logout.
  reaction(
    () => authenticationStore.authenticated,
    (authenticated) => {
      if (!authenticated) pairingStore.clearStore();
    },
  );
}

export const setPairingPluginRootStore: SetPluginRootStore = (rootStore) => {
  registerSharedComponent("AutoDiscover", AutoDiscover);
  setupRootStoreEventSubscriptions(rootStore);
};
