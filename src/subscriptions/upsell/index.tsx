import { lazyScreen, WaitingContext } from "@/core/navigation/lazyScreen";
import type { PlanUpsellCarouselProps } from "./PlanUpsellCarousel";

const Sheet = lazyScreen<PlanUpsellCarouselProps>(
  async () => (await import("./PlanUpsellCarousel")).PlanUpsellCarousel,
);

/** The sheet that sells one plan. Its code is fetched beside the page that it belongs to, which shows meanwhile. */
export const PlanUpsellCarousel = (props: PlanUpsellCarouselProps) => (
  <WaitingContext.Provider value={null}>
    <Sheet {...props} />
  </WaitingContext.Provider>
);
