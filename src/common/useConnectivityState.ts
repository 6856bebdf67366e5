import { useEffect, useState } from "react";
import { addConnectivityListener, type Connectivity, getConnectivity } from "@/platform/connectivity";

export const ConnectionStateType = {
  none: "none",
  wifi: "wifi",
  cellular: "cellular",
} as const satisfies Record<string, Connectivity["type"]>;

/** For components that look at the connection at a certain moment, or act on a change of it. No page uses it. */
export function useConnectivityState() {
  const [subscription] = useState(() => {
    const handlers: { change?: (state: Connectivity) => void } = {};
    return {
      handlers,
      members: {
        getConnectivityState: getConnectivity,
        setConnectivityChangeHandler: (handler: (state: Connectivity) => void) => {
          handlers.change = handler;
        },
      },
    };
  });

  useEffect(() => {
    let isFirst = true;
    return addConnectivityListener((state) => {
      // The first call tells the present state, which is no change.
      if (!isFirst) subscription.handlers.change?.(state);
      isFirst = false;
    });
  }, [subscription]);

  return subscription.members;
}
