/*
 * Holds the campaign's wording and fixed prices, and derives from these prices what the footer
 * shows beside them. Prices are display strings, and the arithmetic reads the amounts back out of
 * them, so a changed price carries through to the monthly equivalent and the badge. The feature
 * entries feed both the list in the modal and the details that open from it.
 */
import type { IconName } from "@/content/icons";

/*
 * The offer of a free trial as it is worded for the campaign: in English, and with the prices of the campaign.
 */

export const featureTexts = {
  sectionTitle: "What's included",
  closeButtonLabel: "Close feature details",
  modalContentLabel: "Feature details modal content",
  modalOverlayLabel: "Close feature details modal",
};

/**
 * Drops everything but digits and dots: "$59.99/yr" gives 59.99, and "$1,299.00/yr" gives 1299.
 * The decimal sign must therefore be a dot, since "59,99" would be read as 5999. The unit isn't
 * checked, so callers must pass the right period.
 */
const amountIn = (price: string) => Number(price.replace(/[^\d.]/g, ""));

/** "$59.99/yr" is "$4.99/mo": a part of a cent is left out. */
export function calculateMonthlyFromYearly(yearly: string): string {
  // 59.99 / 12 is 4.99916…, or 499.9 cents, cut to 499. Rounding would show $5.00, more than a
  // twelfth of the yearly price.
  const cents = Math.trunc((amountIn(yearly) / 12) * 100);
  return `$${(cents / 100).toFixed(2)}/mo`;
}

/**
 * Compares a year paid by the month with the yearly price: 12 × 5.99 is 71.88, the difference to
 * 59.99 is 11.89, and that is 16.5% of 71.88, shown as "Save 17%". Unlike the monthly price, this
 * is rounded to the nearest whole. The monthly amount is the divisor and mustn't be zero.
 */
export function calculateSavingsPercentage(monthly: string, yearly: string): string {
  const monthByMonth = 12 * amountIn(monthly);
  return `Save ${Math.round(((monthByMonth - amountIn(yearly)) / monthByMonth) * 100)}%`;
}

/**
 * The title parts are joined as they stand, so the spaces at their ends are needed: "The Plus plan
 * is free for 30 days, then". The rows of the footer finish the sentence.
 */
export const planSelectionTexts = {
  titleParts: {
    prefix: "The ",
    boldPart1: "Plus plan",
    middle: " is ",
    boldPart2: "free for 30 days",
    suffix: ", then",
  },
  monthlyLabel: "1 month",
  monthlyPrice: "$5.99/mo",
  yearlyLabel: "12 months",
  yearlyPrice: "$59.99/yr",
  // Worked out at each reading, so it can't fall behind the two prices above.
  get saveBadge() {
    return calculateSavingsPercentage(this.monthlyPrice, this.yearlyPrice);
  },
  startTrialButton: "Start 30-day free trial",
  easyToCancel: "2 taps to start, super easy to cancel",
};

export interface IncludedFeature {
  title: string;
  titleBold: string;
  /**
   * Also the key of the feature's row in the list, so no two features may share an icon.
   */
  img: IconName;
  subTitle: string;
  text: string;
}

export const includedFeatures: readonly IncludedFeature[] = [
  {
    title: "Video History",
    titleBold: "for 14 days",
    img: "videoFile",
    subTitle: "Keep your memories safe",
    text: "View and download clips from the past 14 days. All your camera recordings are stored for longer.",
  },
  {
    title: "Smart",
    titleBold: "Alerts",
    img: "detections",
    subTitle: "Intelligent notifications",
    text: "Get tailored notifications for people, animals and vehicles, and fewer that you don't need.",
  },
  {
    title: "Activity",
    titleBold: "Zones",
    img: "devicesStatusSensorsMotionDetected",
    subTitle: "Customize your monitoring",
    text: "Be alerted only to motion in the areas that you define, such as doorways and driveways.",
  },
  {
    title: "Rich",
    titleBold: "Notifications",
    img: "chat",
    subTitle: "See what's happening instantly",
    text: "Your notifications come with a picture, so you know at a glance.",
  },
  {
    title: "Cloud",
    titleBold: "Storage",
    img: "download",
    subTitle: "Secure and accessible",
    text: "Your recordings are kept in the cloud. Reach them from any device, without a memory card.",
  },
  {
    title: "Supports up to",
    titleBold: "2 cameras",
    img: "devicesTabBarCamera",
    subTitle: "Expand your security",
    text: "Use up to two cameras with your subscription at no extra cost.",
  },
  {
    title: "Person",
    titleBold: "Detection",
    img: "detectedPerson",
    subTitle: "Advanced AI recognition",
    text: "People are told apart from everything else that moves, for fewer false alarms.",
  },
  {
    title: "Vehicle",
    titleBold: "Detection",
    img: "custom",
    subTitle: "Monitor traffic",
    text: "Get alerted when vehicles enter your property.",
  },
  {
    title: "Animal",
    titleBold: "Detection",
    img: "history",
    subTitle: "Pet and wildlife awareness",
    text: "Get notified when pets or wild animals are seen.",
  },
];

/**
 * Joins what the row shows in two weights into one name for screen readers, such as "Video History
 * for 14 days".
 */
export const nameOf = ({ title, titleBold }: IncludedFeature): string => `${title} ${titleBold}`;
