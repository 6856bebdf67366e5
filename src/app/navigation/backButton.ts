import { useEffect } from "react";
import { useLatest } from "@/common/useLatest";
import { getActiveRouteName, navigationRef } from "@/core/navigation/rootNavigation";
import { addBackPressListener } from "@/platform/backButton";

const exitRoutes: ReadonlySet<string> = new Set(["splash", "home"]);

/** Whether the back button leaves the app from this route. */
export const canExit = (routeName: string): boolean => exitRoutes.has(routeName);

/** Lets the back button go one screen back, and leave the app where there is none. */
export function useBackButtonHandler(canExitFrom: (routeName: string) => boolean): void {
  const isExit = useLatest(canExitFrom);

  useEffect(
    () =>
      addBackPressListener(() => {
        const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
        if (!state || isExit(getActiveRouteName(state)) || !navigationRef.canGoBack()) return false;
        navigationRef.goBack();
        return true;
      }),
    [isExit],
  );
}
