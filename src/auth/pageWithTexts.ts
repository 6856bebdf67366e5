import type { ComponentType } from "react";
import { addTexts } from "@/core/i18n";
import { lazyScreen } from "@/core/navigation/screenStack";

async function loadTexts() {
  const { signInPageTranslations } = await import("@/content/i18n/signInPageTranslations");
  addTexts(signInPageTranslations);
}

/** A page that the sign-in itself doesn't need: its texts come along with its code. */
export const pageWithTexts = <Props extends object = object>(load: () => Promise<ComponentType<Props>>) =>
  lazyScreen(async () => {
    const [page] = await Promise.all([load(), loadTexts()]);
    return page;
  });
