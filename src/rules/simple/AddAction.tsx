import { observer } from "mobx-react-lite";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { StringUtils } from "@/core/strings";
import { inSentence } from "../logic/sentences";
import { nameOfCommand } from "../logic/tables";
import { DevicePicker } from "./DevicePicker";

const listCommands = (commands: readonly string[]): string =>
  commands
    .map(nameOfCommand)
    .filter(Boolean)
    .map((name, index) => (index > 0 ? inSentence(name) : name))
    .join(", ");

/** The devices that can do something in the rule. One that runs by the clock is for one device. */
export const AddAction = observer(function AddAction() {
  const navigation = useAppNavigation();
  const { configStore, devicesStore, rulesStore } = useStores();
  const { actions, device_id, event_type } = rulesStore.pendingRule;
  const only = event_type === "schedule" ? actions[0]?.device_id || device_id : undefined;
  const rows = devicesStore.devices
    .filter(({ id }) => !only || id === only)
    .map((device) => {
      const action = actions.find((one) => one.device_id === device.id);
      const brand = device.fullModel ? StringUtils.sentenceCase(device.fullModel.brand ?? "") : undefined;
      return {
        id: device.id,
        title: device.name,
        subtitle: action ? listCommands(action.commands) : (brand ?? configStore.brandName ?? ""),
        img: device.fullModel?.icon,
        isSelected: action !== undefined,
        onPress: () => navigation.navigate("rulesDeviceActions", { deviceId: device.id }),
      };
    });
  return (
    <DevicePicker
      rightButtons={[
        { preset: "text", tx: "common.done", disabled: actions.length === 0, onPress: navigation.closeStack },
      ]}
      rows={rows}
      subtitleTx="rules.thenSubtitle"
      testID="addAction"
      titleTx="rules.then"
    />
  );
});
