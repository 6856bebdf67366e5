import { useEffect, useState } from "react";
import type { RouteName, RouteParams } from "@/core/navigation/routes";

/** How long the phone's start picture stays for a sign-in that is on its way; then the splash screen tells of it. */
const PATIENCE = 1_000;

/** A route, or what the splash screen would find out. */
export type Beginning = RouteName | NonNullable<NonNullable<RouteParams["splash"]>["decision"]>;

export interface FirstRoute {
  name: RouteName;
  params?: object;
}

/** The route on which the app begins; none while that is being found out. Who is signed in goes straight home. */
export function useFirstRoute(begin: Beginning): FirstRoute | undefined {
  const [route, setRoute] = useState<FirstRoute | undefined>(
    typeof begin === "string" ? { name: begin } : undefined,
  );

  useEffect(() => {
    if (typeof begin === "string") return;
    const params: RouteParams["splash"] = { decision: begin };
    const openSplash = () => setRoute((current) => current ?? { name: "splash", params });
    const timer = setTimeout(openSplash, PATIENCE);
    void begin.then((name) => {
      clearTimeout(timer);
      if (name !== "home") openSplash();
      else setRoute((current) => current ?? { name });
    });
    return () => clearTimeout(timer);
  }, [begin]);

  return route;
}
