/*
 * Shows the benefits of a plan page by page in an overlay, with a button that leads to the
 * checkout in the account dashboard. The plan is looked up in the store by its id, and together
 * with its trial it shapes the slides and the button's text. The owner decides whether the sheet
 * is visible: closing and subscribing only report to it through the callbacks. Where payment is
 * gated, a hint takes the place of the button.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOneAtATime } from "@/common/useOneAtATime";
import { Carousel, Image, Overlays, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { buildCheckoutNavParams, WebPaths } from "../planRules/checkoutPaths";
import { formatDuration } from "../planRules/dates";
import { useAccountDashboard } from "../useAccountDashboard";
import { useAndroidPaymentGate } from "../useAndroidPaymentGate";
import { getSlides, type Slide } from "./slides";

export interface PlanUpsellCarouselProps {
  visible: boolean;
  onClose: () => void;
  /** The user has been led to the checkout; the sheet stays until its owner hides it. */
  onSubscribe?: () => void;
  /** The plan to sell; without one the sheet leads to all plans. */
  upsellPlanId?: string;
}

const styles = StyleSheet.create({
  slide: { width: "100%", alignItems: "center", gap: 24, padding: 16, paddingTop: 32 },
  centred: { textAlign: "center" },
  picture: { width: "100%", height: 220 },
});

/**
 * `promise` is an extra headline between the picture and the message, left out when there is none.
 */
function SlidePage({ slide, promise }: { slide: Slide; promise?: string }) {
  const { images } = useTheme();
  return (
    <View style={styles.slide}>
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline3"
        style={styles.centred}
        tx={slide.titleTx}
      />
      <Image source={images[slide.picture]} style={styles.picture} />
      {promise && <Text version={2} preset="headline2" style={styles.centred} text={promise} />}
      <Text version={2} style={styles.centred} text={slide.message} />
    </View>
  );
}

/** A sheet that sells one plan, a benefit on each page. */
export const PlanUpsellCarousel = observer(function PlanUpsellCarousel({
  visible,
  onClose,
  onSubscribe,
  upsellPlanId,
}: PlanUpsellCarouselProps) {
  const { configStore, subscriptionsStore } = useStores();
  const openDashboard = useAccountDashboard();
  const isGated = useAndroidPaymentGate();
  const [page, setPage] = useState(0);

  // Undefined without an id, but also while the plans are not loaded or the id is not among them;
  // what follows has to do without a plan then.
  const plan = subscriptionsStore.plans.find(({ id }) => id === upsellPlanId);
  const code = plan?.external_plan_code;
  const isTrialOffered = Boolean(code && subscriptionsStore.trialPlanCodes.includes(code));
  // Set only when a trial is offered and the plan states its length. This one value switches both
  // the promise and the button to their trial texts, so the two can't disagree.
  const trialDuration = isTrialOffered && plan?.trial ? formatDuration(plan.trial) : undefined;
  const slides = getSlides({ plan, trialDuration, hasSendHelp: configStore.displaySendHelp });

  const close = () => {
    // The page can lie past the end once the slides have become fewer, hence the check. The exit
    // is logged with the slide seen last; going to the checkout is not logged as an exit.
    const slide = slides[page];
    if (slide) Analytics.logEvent(AnalyticsEvent.UPSELL_CAROUSEL_EXIT, { slide: slide.key });
    onClose();
  };
  const subscribe = useOneAtATime(async () => {
    // Goes by the id, not by the plan found above, so it leads to the checkout even if the store
    // doesn't hold the plan.
    const params = upsellPlanId ? buildCheckoutNavParams(upsellPlanId) : { nextPath: WebPaths.PLANS };
    await openDashboard(params, "upsell_carousel");
    // After the await, so that a rejected call is not reported to the owner as a visit to the
    // checkout.
    onSubscribe?.();
  });

  return (
    <Overlays
      visible={visible}
      onDismiss={close}
      onRequestClose={close}
      footerElement={
        isGated ? (
          <Text
            version={2}
            preset="inputLabel"
            style={styles.centred}
            tx="subscriptions.root.androidPairDeviceToSubscribe"
            txOptions={{ brandName: configStore.brandName }}
          />
        ) : (
          <IdentifiedButton
            testID="upsell_carousel_try_button"
            title={
              trialDuration
                ? translate("upsellCarousel.freeTrialButton", { trialDuration })
                : translate("upsellCarousel.tryButton")
            }
            isGrave
            onPress={() => void subscribe()}
          />
        )
      }
    >
      <Carousel
        currentPage={page}
        onChangePage={setPage}
        items={slides.map((slide) => (
          <SlidePage
            key={slide.key}
            slide={slide}
            promise={
              slide.key === "recommendedForYou" && trialDuration
                ? translate("upsellCarousel.freeTrialMessage", { planName: plan?.name ?? "", trialDuration })
                : undefined
            }
          />
        ))}
      />
    </Overlays>
  );
});
