import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { BackHeader, Icon, ListItem, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { summariseScene } from "../../logic/describeScene";
import { useReturnToAutomation } from "../useReturnToAutomation";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  title: { textTransform: "uppercase" },
  icons: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});

/** Has an automation run a scene. */
export const ConfigureScene = observer(function ConfigureScene() {
  const { scene_id, editingRuleId } = useRouteParams("configureScene");
  const { cm, iconSizes } = useTheme();
  const { devicesStore, rulesStore, scenesStore } = useStores();
  const returnToAutomation = useReturnToAutomation();
  const scene = scenesStore.getScene(scene_id);
  const summary = scene && summariseScene(scene, devicesStore);

  const apply = () => {
    rulesStore.putPendingRuleAction({ scene_id, commands: ["scene"] });
    returnToAutomation(editingRuleId);
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx="automation.setAnActionEvent"
          rightButtons={[{ tx: "rules.apply", disabled: !scene, onPress: apply }]}
          version={2}
        />
      }
      preset="scroll"
      testID="configureScene"
    >
      {scene && summary && (
        <View style={styles.content}>
          <Text
            accessibilityRole="header"
            preset="headSection"
            style={styles.title}
            testID="configureScene_title"
            text={scene.name}
            version={2}
          />
          <ListItem
            rightContent={
              <Icon
                color={cm.onsurface}
                name="scene"
                size={iconSizes.sizes[2]}
                testID="configureScene_item_right_icon"
              />
            }
            separators={false}
            subtitle={summary.names.join(" • ")}
            testID="configureScene"
            title={summary.count}
          />
          <View style={styles.icons}>
            {summary.icons.map((name, index) => (
              <Icon
                // biome-ignore lint/suspicious/noArrayIndexKey: two devices may have the same icon.
                key={index}
                color={cm.onsurface}
                name={name}
                size={iconSizes.sizes[2]}
                testID={`configureScene_action_icon_${index}`}
              />
            ))}
          </View>
        </View>
      )}
    </Screen>
  );
});
