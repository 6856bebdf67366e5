/*
 * Shows a scene with its device count, names and icons, and runs it from the switch. The switch
 * reflects only `isRunning`, which `run` sets before it calls the store and clears after the
 * answer, so it springs back by itself. Pressing the card elsewhere is left to `onPress`.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { AnalyticsEvent } from "@/core/analytics";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { summariseScene } from "../logic/describeScene";
import type { Scene } from "../models/scene";
import { SwitchedCard } from "./SwitchedCard";
import { useTapEvents } from "./useEditors";

interface SceneItemProps {
  scene: Scene;
  onPress: () => void;
}

/**
 * The scrim is slightly see-through, so the card remains faintly visible behind the text about
 * running.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 8 },
  scrim: { alignItems: "center", justifyContent: "center", opacity: 0.9 },
});

/** A scene, with a switch that runs it and is on as long as that takes. */
export const SceneItemComponent = observer(function SceneItemComponent({ scene, onPress }: SceneItemProps) {
  const { cm, iconSizes } = useTheme();
  const { devicesStore, scenesStore } = useStores();
  const countTap = useTapEvents();
  // Kept in the row and not in the scene, because a scene has no lasting state of being on.
  const [isRunning, setRunning] = useState(false);
  // `names` may be empty, in which case the line for them is left out; otherwise they are joined
  // into one line, cut off where it gets too long.
  const { count, names, icons } = summariseScene(scene, devicesStore);

  // Runs the scene whichever way the switch was moved, since the new value isn't passed on. The
  // tap is counted first, so it counts even if the scene then fails.
  const run = async () => {
    countTap(AnalyticsEvent.RUN_SCENE);
    setRunning(true);
    // A false answer means the scene hasn't run. The user hears of it only if the store still has
    // the scene.
    const hasRun = await scenesStore.updateTriggerScene(scene.scene_id, true, scene.home_id);
    setRunning(false);
    // After a sign-out there is nobody to tell.
    if (!hasRun && scenesStore.getScene(scene.scene_id))
      tellFailure(undefined, {
        messageTx: "tiles.scene.executingError",
        buttons: [{ tx: "tiles.scene.okay" }],
      });
  };

  // The scrim comes after the card and fills the same space, so it lies on top for as long as the
  // scene runs.
  return (
    <View>
      <SwitchedCard
        isOn={isRunning}
        onPress={onPress}
        onToggle={() => void run()}
        switchLabel={scene.name}
        testIDs={{ button: "SceneItem_navigation_SceneEditDetails", toggle: "SceneItem_enabled_switch" }}
        title={<Text version={2} preset="button" numberOfLines={1} text={scene.name} />}
      >
        <Text version={2} preset="bodySmall" text={count} style={{ color: cm.onsurfacevariant }} />
        {names.length > 0 && (
          <Text
            version={2}
            preset="bodySmall"
            numberOfLines={1}
            text={names.join(" • ")}
            style={{ color: cm.onsurfacevariant }}
            testID="listItem_label"
          />
        )}
        <View style={styles.icons}>
          {icons.map((name, place) => (
            <Icon
              // biome-ignore lint/suspicious/noArrayIndexKey: two devices may have the same icon.
              key={place}
              name={name}
              color={cm.onsurface}
              size={iconSizes.sizes[2]}
            />
          ))}
        </View>
      </SwitchedCard>
      {isRunning && (
        <View
          accessibilityLiveRegion="polite"
          style={[StyleSheet.absoluteFill, styles.scrim, { backgroundColor: cm.surfacecontainer }]}
        >
          <Text version={2} preset="button" tx="rules.running" />
        </View>
      )}
    </View>
  );
});
