import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { toSentence, translate } from "@/core/i18n";
import type { PlanConfig } from "../types";

/** One benefit of a plan. */
export interface Slide {
  /** By which the analytics know it. */
  key: string;
  titleTx: TranslationKey;
  picture: ImageKey;
  message: string;
}

export interface Offer {
  plan?: PlanConfig;
  /** "30 days", for an account that may still try the plan. */
  trialDuration?: string;
  /** The brand has help that can be sent. */
  hasSendHelp: boolean;
}

/** Days of history that have a picture of their own. */
const HISTORY_PICTURES = new Map<number, ImageKey>([
  [14, "subscription_camera_history_14_days"],
  [30, "subscription_camera_history_30_days"],
]);

/** What makes the plan worth trying, in one phrase. */
function listFeatures(retention: number, isSmart: boolean): string {
  const features: TranslationKey[] = [];
  if (retention > 0) features.push("upsellCarousel.secureVideoHistory");
  if (isSmart) features.push("upsellCarousel.smartDetection", "upsellCarousel.enhancedNotifications");
  if (features.length === 0) features.push("upsellCarousel.premiumFeatures");
  return toSentence(features.map((key) => translate(key)));
}

/** The benefits that a plan has, in the order in which they are shown. */
export function getSlides({ plan, trialDuration, hasSendHelp }: Offer): Slide[] {
  const { retention = 0, smartAlerts: isSmart = false, sendHelp = false } = plan?.features ?? {};
  const slides: (Slide & { isShown: boolean })[] = [
    {
      key: "recommendedForYou",
      isShown: trialDuration !== undefined,
      titleTx: "upsellCarousel.recommendedForYouTitle",
      picture: "subscription_recommended_for_you",
      message: translate("upsellCarousel.recommendedForYouMessage", {
        featuresList: listFeatures(retention, isSmart),
      }),
    },
    {
      key: "extendedVideoStorage",
      isShown: retention > 0,
      titleTx: "upsellCarousel.extendedVideoTitle",
      picture: HISTORY_PICTURES.get(retention) ?? "subscription_camera_history_generic",
      message: translate("upsellCarousel.extendedVideoMessage", { retention }),
    },
    {
      key: "smarterMotionDetection",
      isShown: isSmart,
      titleTx: "upsellCarousel.motionDetectionTitle",
      picture: "subscription_smart_detection",
      message: translate("upsellCarousel.motionDetectionMessage"),
    },
    {
      key: "enhancedNotifications",
      isShown: isSmart,
      titleTx: "upsellCarousel.enhancedNotificationsTitle",
      picture: "subscription_rich_notifications",
      message: translate("upsellCarousel.enhancedNotificationsMessage"),
    },
    {
      key: "sendHelp",
      isShown: sendHelp && hasSendHelp,
      titleTx: "upsellCarousel.sendHelpTitle",
      picture: "subscription_send_help",
      message: translate("upsellCarousel.sendHelpMessage"),
    },
    {
      key: "downloadAndShare",
      isShown: isSmart,
      titleTx: "upsellCarousel.downloadAndShareTitle",
      picture: "subscription_download_and_share_video",
      message: translate("upsellCarousel.downloadAndShareMessage"),
    },
  ];
  return slides.filter(({ isShown }) => isShown);
}
