import { type RouteProp, useRoute } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Button, Header, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { DeviceType } from "@/devices";
import { useReturnToAutomation } from "../useReturnToAutomation";
import { ProductPicture } from "./ProductPicture";

type Lamp = "Floodlight" | "Spotlight";

interface CameraActionEntry {
  command: string;
  /** What a camera does from then on that did something already. */
  commands: readonly string[];
  textsOf: (lamp: Lamp) => "PushNotification" | "Recording" | `${Lamp}${"On" | "Off"}`;
}

const actions = {
  automationPushNotification: {
    command: "notify",
    commands: ["record", "notify"],
    textsOf: () => "PushNotification",
  },
  automationRecordVideo: {
    command: "record",
    commands: ["notify", "record"],
    textsOf: () => "Recording",
  },
  automationSpotlightOn: {
    command: "light_on",
    commands: ["light_on", "record", "notify"],
    textsOf: (lamp) => `${lamp}On`,
  },
  automationSpotlightOff: {
    command: "light_off",
    commands: ["light_off", "record", "notify"],
    textsOf: (lamp) => `${lamp}Off`,
  },
} satisfies Record<string, CameraActionEntry>;

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  name: { textAlign: "center" },
  title: { textTransform: "uppercase" },
});

/** The page on which the camera that starts an automation gets one thing to do then, or loses it again. */
export const CameraAction = observer(function CameraAction() {
  const { name: route, params } = useRoute<RouteProp<RouteParams, keyof typeof actions>>();
  const { command, commands, textsOf }: CameraActionEntry = actions[route];
  const { deviceId, editingRuleId, edit = false } = params;
  const { cm } = useTheme();
  const { devicesStore, rulesStore } = useStores();
  const navigation = useAppNavigation();
  const returnToAutomation = useReturnToAutomation();
  const camera = devicesStore.getDeviceById(deviceId);
  const existing = rulesStore.pendingRule.actions.find(({ device_id }) => device_id === deviceId);
  const texts = textsOf(camera?.deviceType === DeviceType.FLOODLIGHT ? "Floodlight" : "Spotlight");

  const save = () => {
    if (existing) rulesStore.updatePendingRuleAction({ device_id: deviceId, commands: [...commands] });
    else rulesStore.addPendingRuleAction({ device_id: deviceId, commands: [command] });
    returnToAutomation(editingRuleId);
  };
  const remove = () => {
    const others = existing?.commands.filter((one) => one !== command) ?? [];
    const action = { device_id: deviceId, commands: others };
    if (others.length > 0) rulesStore.updatePendingRuleAction(action);
    else rulesStore.removePendingRuleAction(action);
    returnToAutomation(editingRuleId);
  };

  return (
    <Screen
      header={
        <Header
          headerTx={edit ? "automation.editAction" : "automation.setAnActionEvent"}
          leftButtons={[{ iconName: edit ? "cancel" : "back", onPress: navigation.goBack }]}
          rightButtons={edit ? [] : [{ tx: "rules.save", onPress: save }]}
          version={2}
        />
      }
      preset="scroll"
      testID={route}
    >
      <View style={styles.content}>
        <Text preset="headline3" style={styles.name} text={camera?.name} version={2} />
        <ProductPicture device={camera} />
        <Text
          accessibilityRole="header"
          preset="headSection"
          style={styles.title}
          testID={`${route}_title_text`}
          text={translate(`automation.title${texts}`)}
          version={2}
        />
        <Text
          style={{ color: cm.onsurfacevariant }}
          testID={`${route}_subtitle_text`}
          text={translate(`automation.subTitle${texts}`)}
          version={2}
        />
        {edit && (
          <Button
            onPress={remove}
            preset="dangerInverse"
            testID={`${route}_button`}
            tx="automation.deleteAction"
          />
        )}
      </View>
    </Screen>
  );
});
