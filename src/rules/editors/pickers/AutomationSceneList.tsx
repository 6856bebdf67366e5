/*
 * Lists the scenes that are not hidden, each with the number of its devices, and opens
 * configureScene for the one pressed. The scenes come from the store, which is asked to load them
 * when the list mounts; the list redraws as they arrive.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { summariseScene } from "../../logic/describeScene";
import { ChoiceRow } from "../ChoiceRow";
import { ChoiceSection } from "./ChoiceSection";

/** "1 Device", "2 Devices": the plural ends in "s" in each language. */
function countDevices(count: number): string {
  const devices = translate("automation.devices");
  // Only a count of 1 loses the last letter, so 0 gives "0 Devices".
  return `${count} ${count === 1 ? devices.slice(0, -1) : devices}`;
}

/** The scenes that an automation can run. */
export const AutomationSceneList = observer(function AutomationSceneList({
  editingRuleId,
}: {
  editingRuleId?: string;
}) {
  const { devicesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();
  // The void makes the effect return undefined, since React takes whatever an effect returns for
  // its cleanup function.
  useEffect(() => void scenesStore.getSceneList(), [scenesStore]);

  // Filtering comes before the rows are numbered, so the numbers in the test names count visible
  // scenes only.
  const scenes = scenesStore.scenes.filter(({ hidden }) => !hidden);
  if (scenes.length === 0) return null;
  return (
    <ChoiceSection testID="sceneList" titleTx="automation.scenes">
      {scenes.map((scene, index) => (
        <ChoiceRow
          key={scene.scene_id}
          leftIconName="scene"
          onPress={() => navigation.navigate("configureScene", { scene_id: scene.scene_id, editingRuleId })}
          subtitle={countDevices(summariseScene(scene, devicesStore).deviceCount)}
          testID={`sceneList_scenesItem_${index}_sceneList`}
          title={scene.name}
        />
      ))}
    </ChoiceSection>
  );
});
