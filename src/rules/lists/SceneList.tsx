/*
 * Lists the scenes that aren't hidden, and fetches them when the list appears and on refresh.
 * `SceneList` decides between waiting, the empty state and the rows; `SceneRow` prepares the
 * deletion that both a swipe and the scene's editor can start. The steps of a deletion go to
 * `remove`, which comes from the page around the list.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { CloudWait, type Deletion } from "@/components";
import type { OpenRow } from "@/components/list/SwipeRow";
import { AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import type { Scene } from "../models/scene";
import { RulesEmptyState } from "./RulesEmptyState";
import { SceneItemComponent } from "./SceneItemComponent";
import { SwipeCard, SwipeList } from "./SwipeList";
import { useEditors, useTapEvents } from "./useEditors";

interface SceneListProps {
  remove: (deletion: Deletion) => void;
}

interface SceneRowProps extends SceneListProps {
  scene: Scene;
  index: number;
  openRow: OpenRow;
}

const SceneRow = observer(function SceneRow({ scene, index, openRow, remove }: SceneRowProps) {
  const { dashboardStore, rulesStore, scenesStore } = useStores();
  const { editScene } = useEditors();
  const countTap = useTapEvents();
  const { scene_id, home_id, name = "" } = scene;

  // Doesn't count a tap itself, because the editor gets this function too; the swipe counts its
  // own before calling it.
  const softDelete = () =>
    remove({
      failure: { messageTx: "common.errorDelete", values: { name } },
      title: translate("scene.deleted"),
      subtitle: translate("scene.deletedContent", { sceneName: name }),
      preset: "secondary",
      // A hidden scene leaves the list but stays in the store, so undoing only has to turn the
      // flag back.
      hide: () => scenesStore.setSceneHidden(scene_id, true),
      restore: () => scenesStore.setSceneHidden(scene_id, false),
      onUndo: () => countTap(AnalyticsEvent.UNDO_DELETE_SCENE_TAP),
      // The cloud comes first: if `deleteScene` throws, the scene and its dashboard tile are still
      // in place. Tiles are found by `deviceId`, which for a scene holds the scene's id.
      carryOut: async () => {
        await scenesStore.deleteScene(scene_id, home_id);
        scenesStore.removeScene(scene_id);
        dashboardStore.removeTilesById([{ deviceId: scene_id }]);
        // The rules that ran the scene are different now. Should this fail, the next list shows it.
        await rulesStore.getRulesList().catch(() => undefined);
      },
    });

  return (
    <SwipeCard
      index={index}
      isHeld={() => scenesStore.triggering}
      name={name}
      onDelete={() => {
        countTap(AnalyticsEvent.DELETE_SCENE_TAP);
        softDelete();
      }}
      openRow={openRow}
    >
      <SceneItemComponent onPress={() => editScene(scene_id, softDelete)} scene={scene} />
    </SwipeCard>
  );
});

export const SceneList = observer(function SceneList({ remove }: SceneListProps) {
  const { devicesStore, scenesStore } = useStores();
  const { createScene } = useEditors();
  // `void` keeps the promise from being returned, since React would take a returned value for the
  // effect's clean-up function.
  useEffect(() => void scenesStore.getSceneList(), [scenesStore]);

  // Empty stores say nothing before the first fetch, so the empty state has to wait for both
  // scenes and devices.
  if (!scenesStore.loaded || devicesStore.deviceListFetches === 0) return <CloudWait />;

  // If the only scene is being deleted, the filter leaves none and the empty state appears at
  // once.
  const scenes = scenesStore.scenes.filter(({ hidden }) => !hidden);
  if (scenes.length === 0 || devicesStore.devices.length === 0)
    return <RulesEmptyState onTapAction={createScene} />;

  return (
    <SwipeList
      fetch={scenesStore.getSceneList}
      items={scenes}
      keyOf={({ scene_id }) => scene_id}
      renderRow={(scene, index, openRow) => (
        <SceneRow index={index} openRow={openRow} remove={remove} scene={scene} />
      )}
      testID="sceneList"
    />
  );
});
