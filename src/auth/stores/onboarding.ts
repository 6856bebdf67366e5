/*
 * Builds the first-run path as one navigation action that carries all later ones inside it. Other
 * features register steps by key, and `onboardingAction` reads the keys `home` and `pairing`. The
 * steps are volatile, so they are in no snapshot and must be registered again for each new store.
 */
import { observable } from "mobx";
import { types } from "mobx-state-tree";
import { resetTo, returnOrOpen } from "@/core/navigation/rootNavigation";
import type { NextRoute } from "@/core/navigation/routes";
import { sibling } from "@/core/siblingStores";
import type { OnboardingStep } from "./types";

const getAuthenticationStore = sibling("authenticationStore");
const getConfigStore = sibling("configStore");

/**
 * Works from the last step back, since each action must contain the next. Steps A and B give A
 * with `nextRoute` B, whose own `nextRoute` resets to home; no steps give just that reset.
 */
function toAction(steps: readonly (OnboardingStep | undefined)[]): NextRoute {
  return steps
    .filter((step) => step !== undefined)
    .reduceRight<NextRoute>((nextRoute, { action, name, params }) => {
      const open = action === "reset" ? resetTo : returnOrOpen;
      return open(name, { ...params, nextRoute });
    }, resetTo("home"));
}

const addDevices: OnboardingStep = {
  action: "navigate",
  name: "addDevices",
  params: { isOnboarding: true },
};

/** The path of a new user from the verified address to the home tabs; other features add their steps. */
export const OnboardingStoreModel = types
  .model("OnboardingStore")
  .volatile(() => ({ steps: observable.map<string, OnboardingStep>({}, { deep: false }) }))
  .views((self) => ({
    get shouldDisplayOnboardingMfa(): boolean {
      return (
        Boolean(getConfigStore(self).auth?.mfaRegistrationPrompt) &&
        getAuthenticationStore(self).mfaData.isBrandMFAEnabled
      );
    },
  }))
  .views((self) => ({
    get onboardingAction(): NextRoute {
      // Used twice: in the path itself and in `skipRoute`, so that whoever skips the device setup
      // misses pairing but not this step.
      const home = self.steps.get("home");
      return toAction([
        { action: "reset", name: "editNewLocationAddress", params: { showLocationNameField: true } },
        self.shouldDisplayOnboardingMfa
          ? { action: "reset", name: "twoStepInitialSetupInformation" }
          : undefined,
        { action: "reset", name: "onboardingDeviceSetup", params: { skipRoute: toAction([home]) } },
        home,
        self.steps.get("pairing") ?? addDevices,
      ]);
    },
  }))
  .actions((self) => ({
    // Without a step the key is cleared, which for `pairing` brings `addDevices` back.
    registerOnboardingStep(key: string, step?: OnboardingStep): void {
      if (step) self.steps.set(key, step);
      else self.steps.delete(key);
    },
  }));
