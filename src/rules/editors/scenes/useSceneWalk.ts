import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { hasLightStyle } from "@/devices/helpers";

/**
 * Leads a new scene through the states of its devices, one after the other, each page in the place of the one before.
 * `onEnd` runs when the user is back from the last.
 */
export function useSceneWalk(onEnd: () => void): () => void {
  const { devicesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();

  const pageOf = (index: number, move: "push" | "pop"): RouteParams["deviceScenesSettings"] => ({
    vornixDeviceId: scenesStore.selectedDevices[index]?.vornixDeviceId ?? "",
    isSceneAction: true,
    animationTypeForReplace: move,
    onRightButtonTapped: () => goOnFrom(index),
    // The first page simply closes.
    onBack:
      index > 0 ? () => navigation.replace("deviceScenesSettings", pageOf(index - 1, "pop")) : undefined,
  });

  const goOnFrom = (index: number) => {
    const device = devicesStore.getDeviceById(scenesStore.selectedDevices[index]?.vornixDeviceId ?? "");
    scenesStore.addActionsToPendingScene(device?.id, device && hasLightStyle(device));
    if (index + 1 < scenesStore.selectedDevices.length) {
      navigation.replace("deviceScenesSettings", pageOf(index + 1, "push"));
      return;
    }
    scenesStore.synchronizeExistingDeviceActions();
    scenesStore.setDeviceSettingsInitialised(true);
    onEnd();
    navigation.navigate("scenesCreateEdit", {});
  };

  return () => navigation.navigate("deviceScenesSettings", pageOf(0, "push"));
}
