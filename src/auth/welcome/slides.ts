/*
 * Describes the pages of the welcome carousel as data, with keys for texts and pictures that are
 * looked up when a page is drawn. The order of the array is the order of the pages, and its length
 * decides how many bullets there are and where the last page lies.
 */
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";

export interface SlideItem {
  /**
   * React tells slides and bullets apart by it, so it must be unique within the list.
   */
  key: string;
  title: TranslationKey;
  subtitle: TranslationKey;
  slideImage: ImageKey;
  /** The last slide's is the button under the pages. */
  button?: TranslationKey;
}

/**
 * The pager takes the button's text from whichever entry comes last, so a slide added at the end
 * needs a `button` of its own.
 */
export const slides: readonly SlideItem[] = [
  {
    key: "welcome",
    title: "welcomeCarousel.slide1.title",
    subtitle: "welcomeCarousel.slide1.subtitle",
    slideImage: "welcome_home",
  },
  {
    key: "dashboard",
    title: "welcomeCarousel.slide2.title",
    subtitle: "welcomeCarousel.slide2.subtitle",
    slideImage: "welcome_dashboard",
  },
  {
    key: "device",
    title: "welcomeCarousel.slide3.title",
    subtitle: "welcomeCarousel.slide3.subtitle",
    slideImage: "welcome_device_control",
  },
  {
    key: "activity",
    title: "welcomeCarousel.slide4.title",
    subtitle: "welcomeCarousel.slide4.subtitle",
    slideImage: "welcome_activity",
  },
  {
    key: "unlock",
    title: "welcomeCarousel.slide5.title",
    subtitle: "welcomeCarousel.slide5.subtitle",
    slideImage: "welcome_unlock_features",
  },
  {
    key: "more",
    title: "welcomeCarousel.slide6.title",
    subtitle: "welcomeCarousel.slide6.subtitle",
    slideImage: "welcome_more_features",
    button: "welcomeCarousel.slide6.button",
  },
];
