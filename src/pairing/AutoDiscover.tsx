import { useIsFocused } from "@react-navigation/native";
import { lazy, Suspense, useEffect, useState } from "react";
import { idleMoment } from "@/common/idleMoment";
import type { AutoDiscoverProps } from "@/components/registry";
import { useStores } from "@/core/rootStore";

const NearbyDevices = lazy(async () => ({
  default: (await import("./screens/NearbyDevices")).NearbyDevices,
}));

/**
 * Looks for new devices nearby while the page that holds it is in front. Only who has paired before and had his Wi-Fi
 * remembered can be offered any, so that nobody else loads the code.
 */
export function AutoDiscover({ isCovered = false }: AutoDiscoverProps) {
  const { pairingStore } = useStores();
  const isFocused = useIsFocused();
  const [isWanted, setWanted] = useState(false);

  useEffect(() => {
    if (!isFocused || isWanted) return undefined;
    let isOver = false;
    idleMoment()
      .then(() => (isOver ? undefined : pairingStore.getWifiCredentials()))
      .then(
        (wifi) => {
          if (wifi?.ssid && !isOver) setWanted(true);
        },
        // The storage has told, or the session is over.
        () => undefined,
      );
    return () => {
      isOver = true;
    };
  }, [isFocused, isWanted, pairingStore]);

  return isWanted ? (
    <Suspense>
      <NearbyDevices isCovered={isCovered} />
    </Suspense>
  ) : null;
}
