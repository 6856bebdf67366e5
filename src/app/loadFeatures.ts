import { observable, runInAction } from "mobx";
import { prepareSorting } from "@/common/byText";
import { idleMoment } from "@/common/idleMoment";
import { once } from "@/common/once";
import { startTranslations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { loadPageContent } from "./loadPageContent";
import type { AppStores } from "./rootStore";

// Behind the way to the sign-in the app arrives in two parts, so that each screen waits for no more than it shows: the home
// with its dashboard, and the content of the pages that open from there.

type Features = ReturnType<typeof import("./features").addFeatures>;

/** How long the dashboard has the network for itself. */
const HEAD_START = 2_000;

const arrived = observable.box<Features | undefined>(undefined, { deep: false });

/** What is behind the sign-in, once it is there; observers follow it. */
export const getFeatures = (): Features | undefined => arrived.get();

/** The user's language, with the texts of the way to the sign-in. */
export const loadTexts = once(() => registeri18n(startTranslations));

/** Fetches the home and all stores behind the sign-in. */
export const loadFeatures = once(async (stores: AppStores) => {
  // The home adds its texts to those, and may be here before the app is drawn.
  const [{ addFeatures, fetchControlPages }] = await Promise.all([import("./features"), loadTexts()]);
  runInAction(() => arrived.set(addFeatures(stores)));
  // The cloud is being asked for the devices, which will come in their order.
  void idleMoment().then(prepareSorting);
  setTimeout(() => void loadPageContent().then(fetchControlPages), HEAD_START);
});
