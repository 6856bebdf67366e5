/*
 * Shows the page on which the states of one device in a scene are chosen, and holds them back
 * until they are applied. On opening, unless editing, the usual states go into the store's
 * temporary actions. Applying completes these and either calls the caller's callback or moves them
 * into the pending scene and goes back. Leaving the page empties the temporary actions, so
 * applying has to come first. The same page serves a first pass through several devices, the
 * editing of a scene, and a device outside scenes, which gets no button.
 */
import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { Fragment, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { SceneSettingId } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { type Device, DeviceType } from "@/devices";
import { getCurrentSettingValue, hasLightStyle } from "@/devices/helpers";
import { useSettingsSchema } from "@/devices/useSettingsSchema";
import { SettingsList } from "../../settings/SettingsList";
import { usePageDevice } from "../../settings/usePageDevice";
import { getCondition } from "../condition";
import { DevicePicture } from "../DevicePicture";
import { TakeOutButton } from "../TakeOutButton";
import { useWayBack } from "../useWayBack";
import { noteDefaults, noteWhatShows, sceneEntriesOf } from "./deviceStates";
import { LightStyleSection } from "./LightStyleSection";
import { StateRow } from "./StateRow";

const SCENE_SETTINGS = "deviceSettings.sceneSettings";

/** In percent of the way to a new scene: the devices are chosen before, and shown together after. */
const progressOf = (current: number, total: number) => 100 * (2 / 3 + current / (total + 1) / 3);

const styles = StyleSheet.create({
  heading: { padding: 16, gap: 4 },
  // The rows have room of their own beside their texts.
  states: { paddingHorizontal: 8 },
});

/** Begins with the usual states, and drops what isn't applied by the time the page closes, whichever way it does. */
function useChoices(device: Device | undefined, isActive: boolean, isEditing: boolean): void {
  const { scenesStore } = useStores();
  const page = useNavigation();
  // Kept as a boolean, so that the effect below runs again once entries turn up but not for each
  // new array.
  const hasEntries = device !== undefined && sceneEntriesOf(device).length > 0;

  // Once: the walk through the devices ends while the page of the last is still there.
  useEffect(() => {
    // Skipped while editing, since canApply takes any temporary action for a choice: Update would
    // be on before anything was touched. noteWhatShows adds the usual states on applying instead.
    if (isActive && !isEditing && device && hasEntries) noteDefaults(device, scenesStore);
  }, [device, hasEntries, isActive, isEditing, scenesStore]);

  // addListener returns its unsubscribe function, which the effect hands on as its cleanup.
  useEffect(
    () => (isActive ? page.addListener("beforeRemove", scenesStore.resetTemporarySceneActions) : undefined),
    [isActive, page, scenesStore],
  );
}

interface StatesProps {
  device: Device;
  isSceneAction: boolean;
}

/** The device's own rows for scenes, and for products without any those that its document names. */
const States = observer(function States({ device, isSceneAction }: StatesProps) {
  const { settingsSchema } = useSettingsSchema(
    useNavigation(),
    device,
    "deviceSettings.noSettingsFound",
    "DeviceScenesSettings",
  );
  const settings = settingsSchema?.settings.filter(({ category }) => category === SCENE_SETTINGS) ?? [];
  // Rows of the product's own schema win. Only outside a scene does an offline device disable
  // them.
  if (settings.length > 0)
    return (
      <SettingsList
        device={device}
        disabled={!device.online && !isSceneAction}
        getSettingValue={(settingItem) => getCurrentSettingValue(device, settingItem)}
        isSceneAction={isSceneAction}
        settings={settings}
      />
    );
  // The rows below write to a scene, so there are none without one.
  if (!isSceneAction) return null;
  // The light section comes right after the row that turns the light on, and hides itself while
  // the light is off.
  return sceneEntriesOf(device).map((entry) => (
    <Fragment key={entry.settingId}>
      <StateRow device={device} entry={entry} />
      {entry.settingId === SceneSettingId.POWER_STATE_ON && hasLightStyle(device) && (
        <LightStyleSection device={device} />
      )}
    </Fragment>
  ));
});

/** Chooses the states that a device takes in the scene that is being made. The device itself is left alone. */
export const DeviceScenesSettings = observer(function DeviceScenesSettings() {
  const params = useRouteParams("deviceScenesSettings");
  const { vornixDeviceId, isSceneAction = false, isEditing = false } = params;
  const { scenesStore } = useStores();
  const navigation = useAppNavigation();
  const theme = useTheme();
  const device = usePageDevice(vornixDeviceId);
  const goBack = useWayBack(device, params.onBack);
  useChoices(device, isSceneAction, isEditing);

  const { deviceSettingsInitialised, pendingScene, selectedDevices, temporarySceneActions } = scenesStore;
  const isFirstPass = isSceneAction && !deviceSettingsInitialised;
  // A device with no action in the pending scene can be applied untouched; one that has some needs
  // a temporary change first, save in the first pass.
  const isSet = pendingScene.actions.some(({ device_id }) => device_id === vornixDeviceId);
  // For a device that is new in the scene, the state that shows may be the wanted one.
  const canApply = isFirstPass || !isSet || temporarySceneActions.length > 0;
  const name = device?.name ?? "";
  const total = selectedDevices.length;
  // Counts from 1. For the second of three devices, progressOf gives 100 * (2/3 + 2/4/3), about 83
  // percent; the last gives about 92, so the bar isn't full yet. A device that isn't among the
  // chosen ones gets 0.
  const current = 1 + selectedDevices.findIndex((chosen) => chosen.vornixDeviceId === vornixDeviceId);
  const titleOf = () => {
    if (isFirstPass) return translate("deviceScenesSettings.deviceSetupTitle", { current, total });
    return isSceneAction && device?.deviceType === DeviceType.BULB
      ? translate("deviceScenesSettings.setDeviceLight", { deviceName: name })
      : name;
  };

  const apply = () => {
    if (!device) return;
    // Goes first, so that both the callback and the store find the complete choices, such as the
    // kind of light that merely showed.
    noteWhatShows(device, scenesStore, isEditing);
    // The callback takes over applying and moving on, so the page mustn't do either after it.
    if (params.onRightButtonTapped) {
      params.onRightButtonTapped();
      return;
    }
    // Has to come before goBack, whose beforeRemove event clears the temporary actions.
    scenesStore.addActionsToPendingScene(device.id, hasLightStyle(device));
    navigation.goBack();
  };
  // Only used when not editing; Update takes precedence.
  const applyTx = isFirstPass ? "deviceSettings.next" : "deviceSettings.apply";

  return (
    <Screen
      header={
        <BackHeader
          headerText={titleOf()}
          onBack={goBack}
          progress={isFirstPass ? progressOf(current, total) : undefined}
          rightButtons={
            isSceneAction
              ? [
                  {
                    preset: "text",
                    tx: isEditing ? "deviceSettings.update" : applyTx,
                    disabled: !canApply,
                    onPress: apply,
                  },
                ]
              : []
          }
        />
      }
      preset="scroll"
      testID="deviceScenesSettings"
    >
      {device && (
        <>
          {isFirstPass && (
            <View style={styles.heading}>
              <Text
                accessibilityRole="header"
                numberOfLines={2}
                preset="headline3"
                testID="deviceLanding_deviceName_text"
                text={name}
                version={2}
              />
              <Text
                style={{ color: theme.cm.onsurfacevariant }}
                tx="scenesCreateEdit.deviceStates.sectionSubTitle"
                version={2}
              />
            </View>
          )}
          <DevicePicture
            device={device}
            isIllustrated={params.showIllustration}
            // A scene can wait for a device to come back.
            obstacle={isSceneAction && !device.updating ? undefined : getCondition(device).obstacle}
          />
          <View style={styles.states}>
            <States device={device} isSceneAction={isSceneAction} />
            {isEditing && (
              <TakeOutButton
                device={device}
                onDeviceRemoved={params.onDeviceRemoved}
                tx="deviceScenesSettings.removeDevice"
              />
            )}
          </View>
        </>
      )}
    </Screen>
  );
});
