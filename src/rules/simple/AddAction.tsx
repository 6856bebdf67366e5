/*
 * Lists what a pending rule can act on: scenes already in it, then devices. The rows are derived
 * from pendingRule on each render, and observer redraws them when the stores change. A tap only
 * navigates; the page it opens edits the rule, and on return the row shows the new commands. Done
 * stays disabled while the rule has no action.
 */
import { observer } from "mobx-react-lite";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { StringUtils } from "@/core/strings";
import { canAct } from "../logic/actionChoice";
import { sentencesOf } from "../logic/describeRule";
import { deviceOfRule, isByClock } from "../logic/pendingTrigger";
import { inSentence, titleOfDevice } from "../logic/sentences";
import { nameOfCommand } from "../logic/tables";
import { DevicePicker, type DeviceRow } from "./DevicePicker";

/**
 * Commands without a name are dropped before the index is taken, so the first name that remains
 * keeps its own form. If the first of three has no name, the second stands as it is and only the
 * third goes through inSentence.
 */
const listCommands = (commands: readonly string[]): string =>
  commands
    .map(nameOfCommand)
    .filter(Boolean)
    .map((name, index) => (index > 0 ? inSentence(name) : name))
    .join(", ");

/** The devices that can do something in the rule. One that runs by the clock is for one device. */
export const AddAction = observer(function AddAction() {
  const navigation = useAppNavigation();
  const stores = useStores();
  const { configStore, devicesStore, rulesStore } = stores;
  const { pendingRule } = rulesStore;
  const { actions } = pendingRule;
  const isSchedule = isByClock(pendingRule);
  // Left undefined for a rule that isn't run by the clock, or whose device isn't known yet; the
  // filter below then restricts nothing by device.
  const only = isSchedule ? deviceOfRule(pendingRule) : undefined;
  const actionOf = (deviceId: string) => actions.find(({ device_id }) => device_id === deviceId);

  const rowOf = (deviceId: string): DeviceRow => {
    const device = devicesStore.getDeviceById(deviceId);
    const action = actionOf(deviceId);
    // Stays undefined for a device without a model, which lets the subtitle fall back to the brand
    // name of the configuration. Once the rule has an action for the device, its commands are
    // shown instead.
    const brand = device?.fullModel ? StringUtils.sentenceCase(device.fullModel.brand ?? "") : undefined;
    return {
      id: deviceId,
      title: titleOfDevice(device),
      subtitle: action ? listCommands(action.commands) : (brand ?? configStore.brandName ?? ""),
      img: device?.fullModel?.icon,
      isSelected: action !== undefined,
      onPress: () => navigation.navigate("rulesDeviceActions", { deviceId }),
    };
  };
  // The set below joins these with the devices of existing actions and drops repeats, in order:
  // offered a and b with actions for b and c give a, b, c. Actions without a device id, such as
  // those for scenes, add nothing.
  const offered = devicesStore.devices.filter(
    (device) => (!only || device.id === only) && canAct(device, isSchedule),
  );
  // Also what the rule has already, so that it can be taken out.
  const ids = new Set([
    ...offered.map(({ id }) => id),
    ...actions.flatMap(({ device_id }) => device_id || []),
  ]);
  // These rows are selected by definition, as they come from the rule itself. A tap opens the
  // scene's page by its id.
  const scenes = sentencesOf(pendingRule, stores)
    .descriptionItemActionScene()
    .map(({ sceneId, description }) => ({
      id: sceneId,
      title: description,
      subtitle: translate("scene.title"),
      isSelected: true,
      onPress: () => navigation.navigate("configureScene", { scene_id: sceneId }),
    }));

  return (
    <DevicePicker
      rightButtons={[
        { preset: "text", tx: "common.done", disabled: actions.length === 0, onPress: navigation.closeStack },
      ]}
      rows={[...scenes, ...[...ids].map(rowOf)]}
      subtitleTx="rules.thenSubtitle"
      testID="addAction"
      titleTx="rules.then"
    />
  );
});
