import { useEffect } from "react";
import { showPageTitle } from "@/platform/pageTitle";
import { useIsInSight } from "../snackbar/SnackbarHost";
import type { TextProps } from "../text/Text";

/** For whatever draws the title of a page: the browser's tab has it too while the page shows. */
export function usePageTitle(title: TextProps["text"]): void {
  const isInSight = useIsInSight();
  useEffect(() => (isInSight && title ? showPageTitle(title) : undefined), [isInSight, title]);
}
