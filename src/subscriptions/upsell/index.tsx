// Offers of a plan, to be opened over a page. None does so.
import type { ReactNode } from "react";
import { type LazyScreen, lazyScreen, WaitingContext } from "@/core/navigation/lazyScreen";
import type { PlanUpsellCarouselProps } from "./PlanUpsellCarousel";
import type { PlanUpsellWrapperProps } from "./PlanUpsellWrapper";

/** What opens over a page is fetched beside it: the page shows meanwhile, and no indicator in its place. */
function besidePage<Props extends object>(Sheet: LazyScreen<Props>) {
  return (props: Props): ReactNode => (
    <WaitingContext.Provider value={null}>
      <Sheet {...props} />
    </WaitingContext.Provider>
  );
}

export const PlanUpsellCarousel = besidePage(
  lazyScreen<PlanUpsellCarouselProps>(async () => (await import("./PlanUpsellCarousel")).PlanUpsellCarousel),
);

export const PlanUpsellWrapper = besidePage(
  lazyScreen<PlanUpsellWrapperProps>(async () => (await import("./PlanUpsellWrapper")).PlanUpsellWrapper),
);
