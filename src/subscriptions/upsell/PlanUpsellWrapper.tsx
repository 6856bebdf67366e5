import { PlansModalFreeTrial, type PlansModalFreeTrialProps } from "./freeTrial/PlansModalFreeTrial";
import { PlanUpsellCarousel, type PlanUpsellCarouselProps } from "./PlanUpsellCarousel";

export interface PlanUpsellWrapperProps
  extends PlansModalFreeTrialProps,
    Pick<PlanUpsellCarouselProps, "onSubscribe" | "upsellPlanId"> {
  useFreeTrialModal?: boolean;
}

/** One of the two ways to sell a plan: the sheet with its benefits, or the offer of a free month. */
export function PlanUpsellWrapper({
  useFreeTrialModal: isFreeTrial = false,
  onSubscribe,
  upsellPlanId,
  ...modal
}: PlanUpsellWrapperProps) {
  if (isFreeTrial) return <PlansModalFreeTrial {...modal} />;
  return (
    <PlanUpsellCarousel
      onClose={() => modal.onClose()}
      onSubscribe={onSubscribe}
      upsellPlanId={upsellPlanId}
      visible={modal.visible}
    />
  );
}
