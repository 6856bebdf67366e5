import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { summariseScene } from "../../logic/describeScene";
import { ChoiceRow } from "../ChoiceRow";

/** The scenes that an automation can run. */
export const AutomationSceneList = observer(function AutomationSceneList({
  editingRuleId,
}: {
  editingRuleId?: string;
}) {
  const { spacing } = useTheme();
  const { devicesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();
  useEffect(() => void scenesStore.getSceneList(), [scenesStore]);

  const scenes = scenesStore.scenes.filter(({ hidden }) => !hidden);
  if (scenes.length === 0) return null;
  return (
    <View style={{ gap: spacing.sizes[2] }}>
      <Text
        accessibilityRole="header"
        preset="headSection"
        testID="sceneList_title_text"
        text={translate("automation.scenes").toUpperCase()}
        version={2}
      />
      {scenes.map((scene, index) => (
        <ChoiceRow
          key={scene.scene_id}
          leftIconName="scene"
          onPress={() => navigation.navigate("configureScene", { scene_id: scene.scene_id, editingRuleId })}
          subtitle={summariseScene(scene, devicesStore).count}
          testID={`sceneList_scenesItem_${index}_sceneList`}
          title={scene.name}
        />
      ))}
    </View>
  );
});
