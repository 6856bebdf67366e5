import { dispatchLink } from "@/core/analytics/deepLinks";
import { navigationRef } from "@/core/navigation/rootNavigation";

/** Goes where a link leads that came in a notification, as if the phone had opened it. */
export function followLink(url: string): void {
  void dispatchLink(url, () => navigationRef);
}
