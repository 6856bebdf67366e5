/*
 * Serves several routes with one page, each standing for one command that a camera can be given.
 * The route name picks the command and the texts, and the edit parameter picks between saving and
 * deleting. Both ways change the camera's action in the pending rule first and then return to the
 * automation. Nothing is kept in local state, so leaving by the back button changes nothing.
 */
import { type RouteProp, useRoute } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { BackHeader, Button, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { RouteParams } from "@/core/navigation/routes";
import { useStores } from "@/core/rootStore";
import { DeviceType } from "@/devices";
import { useReturnToAutomation } from "../useReturnToAutomation";
import { addCameraAction, type CameraActionPage, cameraActionOf } from "./cameraActions";
import { ProductPicture } from "./ProductPicture";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  name: { textAlign: "center" },
  title: { textTransform: "uppercase" },
});

/** The page on which the camera that starts an automation gets one thing to do then, or loses it again. */
export const CameraAction = observer(function CameraAction() {
  // The name is the key into the table of camera actions, so the page works only on routes that
  // have an entry there.
  const { name: route, params } = useRoute<RouteProp<RouteParams, CameraActionPage>>();
  const { command, textsOf } = cameraActionOf(route);
  const { deviceId, editingRuleId, edit = false } = params;
  const { cm } = useTheme();
  const stores = useStores();
  const { devicesStore, rulesStore } = stores;
  const returnToAutomation = useReturnToAutomation();
  const camera = devicesStore.getDeviceById(deviceId);
  // Anything but a floodlight gets the spotlight texts, also a camera that is no longer found. On
  // automationSpotlightOn a floodlight gives "FloodlightOn", and the title key becomes
  // automation.titleFloodlightOn.
  const texts = textsOf(camera?.deviceType === DeviceType.FLOODLIGHT ? "Floodlight" : "Spotlight");

  const save = () => {
    addCameraAction(stores, deviceId, route);
    returnToAutomation(editingRuleId);
  };
  // Takes out this page's command only and keeps the camera's others. With record and notify
  // stored, deleting on the notification page leaves record.
  const remove = () => {
    const existing = rulesStore.pendingRule.actions.find(({ device_id }) => device_id === deviceId);
    // A camera without an action gives an empty list and so takes the same path as one that loses
    // its last command.
    const others = existing?.commands.filter((one) => one !== command) ?? [];
    const action = { device_id: deviceId, commands: others };
    // An action must not stay behind without commands, so the last one takes the whole action with
    // it.
    if (others.length > 0) rulesStore.updatePendingRuleAction(action);
    else rulesStore.removePendingRuleAction(action);
    returnToAutomation(editingRuleId);
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx={edit ? "automation.editAction" : "automation.setAnActionEvent"}
          leftIcon={edit ? "cancel" : "back"}
          rightButtons={edit ? [] : [{ tx: "rules.save", onPress: save }]}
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
