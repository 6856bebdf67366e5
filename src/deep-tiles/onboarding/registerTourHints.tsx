/*
 * Registers the tour's drawings under shared names, so that controls and bars needn't import them.
 * The hints are wrapped to load their module only when first drawn in an ONGOING tour.
 */
import type { ComponentType } from "react";
import { registerSharedComponent } from "@/components";
import { OnboardingStatus, useTour } from "@/components/tour";
import { lazyScreen, WaitingContext } from "@/core/navigation/lazyScreen";
import { Nudge } from "./Nudge";

type Hints = typeof import("./Hints");

/** Draws nothing, and fetches nothing, until a tour runs. */
function duringTour<Props extends object>(
  pick: (hints: Hints) => ComponentType<Props>,
): ComponentType<Props> {
  // Made once per registration, outside the component: a new lazy type on each render would mount
  // the hint afresh and lose its state.
  const Hint = lazyScreen(async () => pick(await import("./Hints")));
  return (props) =>
    useTour().tour.status === OnboardingStatus.ONGOING && (
      <WaitingContext value={null}>
        <Hint {...props} />
      </WaitingContext>
    );
}

/** Offers what the tour draws to tiles, controls and bars. */
export function registerTourHints(): void {
  // Registered unwrapped, because the dot has to show while no tour runs.
  registerSharedComponent("Nudge", Nudge);
  registerSharedComponent(
    "OnboardingProcessCoreControl",
    duringTour((hints) => hints.CoreControlHint),
  );
  registerSharedComponent(
    "OnboardingProcessSubControl",
    duringTour((hints) => hints.SubControlHint),
  );
  registerSharedComponent(
    "OnboardingProcessTabBarControl",
    duringTour((hints) => hints.TabBarHint),
  );
}
