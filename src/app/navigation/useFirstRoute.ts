import { useEffect, useState } from "react";
import { checkAuthPref, isDeletionPending } from "@/auth";
import type { RouteName, RouteParams } from "@/core/navigation/routes";
import type { StartStores } from "@/core/rootStore";

/** How long the phone's start picture stays for a sign-in that is on its way; then the splash screen tells of it. */
const PATIENCE = 1_000;

export interface FirstRoute {
  name: RouteName;
  params?: object;
}

/** The route on which the app begins; none while that is being found out. Who is signed in goes straight home. */
export function useFirstRoute(stores: StartStores, target?: RouteName): FirstRoute | undefined {
  const [route, setRoute] = useState<FirstRoute | undefined>(target && { name: target });

  useEffect(() => {
    if (target) return;
    const decision = checkAuthPref(stores, () => {});
    const params: RouteParams["splash"] = { decision };
    const openSplash = () => setRoute((current) => current ?? { name: "splash", params });
    const timer = setTimeout(openSplash, PATIENCE);
    void decision.then((name) => {
      clearTimeout(timer);
      if (name !== "home" || isDeletionPending(stores)) openSplash();
      else setRoute((current) => current ?? { name });
    });
    return () => clearTimeout(timer);
  }, [stores, target]);

  return route;
}
