/*
 * Runs a scene when its tile or icon is pressed and shows whether it is waiting, running or
 * active. A local run state covers the time from the press until shortly after success; otherwise
 * the scenes store decides whether the scene is in effect.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import type { DefaultSceneTile } from "@/auth/stores/types";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { type RootStore, useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { BaseTile } from "./BaseTile";

const log = new VornixLogger({ name: "SceneTile" });

/** How long a scene shows as active after it was run, whatever its devices report. */
const RESULT_MS = 12_000;

type Scene = RootStore["scenesStore"]["scenes"][number];

interface SceneTileProps {
  scene: Scene;
  editing: boolean;
  config: DefaultSceneTile;
}

/** Runs a scene with one touch, and tells while the household is as the scene makes it. */
export const SceneTile = observer(function SceneTile({ scene, editing, config }: SceneTileProps) {
  const { cm } = useTheme();
  const { scenesStore } = useStores();
  const [run, setRun] = useState<"running" | "active">();
  // Only a successful run starts the timer. After 12,000 ms the local state is dropped and the
  // store decides again. The cleanup stops the timer when the tile goes away.
  useEffect(() => {
    if (run !== "active") return;
    const end = setTimeout(() => setRun(undefined), RESULT_MS);
    return () => clearTimeout(end);
  }, [run]);

  // The local state wins over the store, so a scene just run shows as active even if the store
  // doesn't find it in effect yet.
  const state = run ?? (scenesStore.isInEffect(scene) ? "active" : "prompt");

  const runScene = async () => {
    // A run starts only from "prompt": presses are ignored while the scene is running or already
    // in effect.
    if (state !== "prompt") {
      log.debug("SceneTile - Icon press ignored:", state, scene.scene_id);
      return;
    }
    Analytics.logTimedEvent(AnalyticsEvent.RUN_SCENE, { page: "deep tile" });
    // Set before the await, so the tile shows the run while the request is under way.
    setRun("running");
    if (await scenesStore.updateTriggerScene(scene.scene_id, true)) {
      setRun("active");
      return;
    }
    // Back to what the store says, so the scene can be tried again.
    setRun(undefined);
    // After a sign-out there is nobody to tell.
    if (scenesStore.getScene(scene.scene_id))
      tellFailure(undefined, {
        messageTx: "tiles.scene.executingError",
        buttons: [{ tx: "tiles.scene.okay" }],
      });
  };
  const press = () => void runScene();
  const stateLine: TranslationKey = `tiles.scene.${state}`;
  return (
    <BaseTile
      config={config}
      disabled={false}
      editing={editing}
      iconsColor={state === "active" ? cm.accent.onaccent8 : undefined}
      onIconPress={press}
      onPress={press}
      style={{ backgroundColor: state === "prompt" ? cm.surfacecontainer : cm.accent.accent8 }}
      subtitleTx={stateLine}
      testID={`smartSceneTile_tile_${scene.name}`}
      title={scene.name ?? ""}
    />
  );
});
