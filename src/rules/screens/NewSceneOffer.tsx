/*
 * Shows a snackbar after a scene was made and, when its button is pressed, queues a tile for that
 * scene and moves to the dashboard. The owner decides how long the component is mounted; close is
 * its only way to ask for removal.
 */
import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { Snackbar } from "@/components";
import { translate } from "@/core/i18n";
import type { HomeTabParams } from "@/core/navigation/routes";
import { useStores } from "@/core/rootStore";
import { getConfigTileScene } from "@/dashboard";

interface NewSceneOfferProps {
  sceneId: string;
  close: () => void;
}

/** Asks whether a new scene is wanted on the dashboard. */
export function NewSceneOffer({ sceneId, close }: NewSceneOfferProps) {
  const { configStore, dashboardStore, scenesStore } = useStores();
  const navigation = useNavigation<NavigationProp<HomeTabParams>>();

  const add = () => {
    // Comes before the early return, so the offer goes away even when no default tile is
    // configured.
    close();
    const { defaultSceneTile } = configStore;
    if (!defaultSceneTile) return;
    // The name is looked up at the press, and is undefined if the store no longer has the scene.
    // The tile is queued before the navigation starts.
    dashboardStore.addPendingTiles([
      getConfigTileScene(defaultSceneTile, sceneId, scenesStore.getScene(sceneId)?.name),
    ]);
    navigation.navigate("dashboardRoot");
  };

  return (
    <Snackbar
      action={{ label: translate("scene.add"), onPress: add }}
      duration={5000}
      onDismiss={close}
      preset="secondary"
      subtitleTx="scene.createdContent"
      titleTx="scene.created"
      visible
    />
  );
}
