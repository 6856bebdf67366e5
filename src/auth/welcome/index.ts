import { pageWithTexts } from "../pageWithTexts";

/** Few users ever see it, so its code waits until it is due. */
export const WelcomeCarousel = pageWithTexts(async () => (await import("./WelcomeCarousel")).WelcomeCarousel);
