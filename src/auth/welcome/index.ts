import { lazyScreen } from "@/core/navigation/screenStack";

/** Few users ever see it, so its code waits until it is due. */
export const WelcomeCarousel = lazyScreen(async () => (await import("./WelcomeCarousel")).WelcomeCarousel);
