import { observable, runInAction } from "mobx";
import { fetchCode } from "@/common/fetchCode";
import { once } from "@/common/once";
import type { BaseTheme } from "@/content/theme";

const theme = observable.box<BaseTheme | undefined>(undefined, { deep: false });

/** The theme with all drawings, once they are there; observers follow it. */
export const getCompleteTheme = (): BaseTheme | undefined => theme.get();

/** Fetches the texts and drawings that the home itself doesn't show. */
export const loadPageContent = once(async () => {
  const { addPageContent } = await fetchCode(() => import("./pageContent"));
  runInAction(() => theme.set(addPageContent()));
});
