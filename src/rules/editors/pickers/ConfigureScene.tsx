/*
 * Adds one scene to the pending rule's actions or takes it out again. The scene is looked up by
 * the id in the route and summed up from the devices store for display. Applying writes the action
 * and returns to the automation, while removing goes back by one page. The remove button depends
 * on the action and not on the scene, so a scene that no longer exists can still be taken out of
 * the rule.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, Button, Icon, ListItem, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { summariseScene } from "../../logic/describeScene";
import { RuleActionType } from "../../logic/vocabulary";
import { useReturnToAutomation } from "../useReturnToAutomation";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  title: { textTransform: "uppercase" },
  gone: { margin: 16, textAlign: "center" },
  icons: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});

/** Has an automation run a scene, or no longer do so. */
export const ConfigureScene = observer(function ConfigureScene() {
  const { scene_id, editingRuleId } = useRouteParams("configureScene");
  const { cm, iconSizes } = useTheme();
  const { devicesStore, rulesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();
  const returnToAutomation = useReturnToAutomation();
  // May be undefined when the scene is gone. The page then shows a message in place of the
  // details, and Apply is disabled.
  const scene = scenesStore.getScene(scene_id);
  // Looked up once, when the page opens. Were it read on each render, applying would make the
  // remove button appear, and removing would make it vanish, while the page is still closing.
  const [existing] = useState(() =>
    rulesStore.pendingRule.actions.find((action) => action.scene_id === scene_id),
  );
  // Stays undefined without a scene, which is why the details below test both values.
  const summary = scene && summariseScene(scene, devicesStore);

  const apply = () => {
    // A scene's action carries scene_id in place of a device_id, and its only command is the one
    // that marks it as a scene.
    rulesStore.putPendingRuleAction({ scene_id, commands: [RuleActionType.SCENE] });
    returnToAutomation(editingRuleId);
  };
  const remove = () => {
    // Hands over the action found when the page opened. The button is shown only if there was one,
    // and the test also satisfies the type checker.
    if (existing) rulesStore.removePendingRuleAction(existing);
    navigation.goBack();
  };

  return (
    <Screen
      footer={
        existing && (
          <Button
            onPress={remove}
            preset="dangerInverse"
            testID="configureScene_remove_button"
            tx="automation.deleteAction"
          />
        )
      }
      header={
        <BackHeader
          headerTx="automation.setAnActionEvent"
          rightButtons={[{ tx: "rules.apply", disabled: !scene, onPress: apply }]}
        />
      }
      preset="scroll"
      testID="configureScene"
    >
      {!scene && <Text style={styles.gone} tx="rules.sceneGone" version={2} />}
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
            title={`${summary.deviceCount} ${translate("automation.devices")}`}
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
