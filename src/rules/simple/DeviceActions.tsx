/*
 * Edits the commands that one device carries out in the pending rule. Choices are worked out once
 * from the device and its existing action and then kept in local state, so leaving the page
 * without Apply changes nothing in the rule. Apply stores the chosen commands, the button below
 * takes the action out, and both return to the previous page.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { BackHeader, Button, Screen } from "@/components";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { ActionChoiceList } from "../editors/ActionChoiceList";
import { ProductPicture } from "../editors/pickers/ProductPicture";
import { type ActionChoice, actionChoices, chosenCommands } from "../logic/actionChoice";
import { isByClock } from "../logic/pendingTrigger";
import { titleOfDevice } from "../logic/sentences";

const styles = StyleSheet.create({ content: { padding: 16 } });

/** What one device does in the rule. */
export const DeviceActions = observer(function DeviceActions() {
  const { goBack } = useAppNavigation();
  const { devicesStore, rulesStore } = useStores();
  const { deviceId } = useRouteParams("rulesDeviceActions");
  const { pendingRule } = rulesStore;
  const device = devicesStore.getDeviceById(deviceId);
  // Held as it was when the page opened. It is the measure for whether anything changed, and the
  // very object handed to the store for removal.
  const [existing] = useState(() => pendingRule.actions.find(({ device_id }) => device_id === deviceId));
  // An unknown device gives no choices, hence no commands, and Apply stays disabled.
  const [choices, setChoices] = useState<readonly ActionChoice[]>(() =>
    device ? actionChoices(device, existing?.commands ?? [], isByClock(pendingRule)) : [],
  );
  const commands = chosenCommands(choices);
  // The comparison is by the joined text, so order counts: "a,b" differs from "b,a". Without an
  // existing action, any choice can be applied. An empty choice never can; taking everything out
  // is left to the remove button.
  const canApply = commands.length > 0 && commands.join() !== existing?.commands.join();

  const apply = () => {
    rulesStore.putPendingRuleAction({ device_id: deviceId, commands });
    goBack();
  };
  const remove = () => {
    if (existing) rulesStore.removePendingRuleAction(existing);
    goBack();
  };

  return (
    <Screen
      contentStyle={styles.content}
      header={
        <BackHeader
          headerText={titleOfDevice(device)}
          rightButtons={[{ preset: "text", tx: "common.apply", disabled: !canApply, onPress: apply }]}
        />
      }
      preset="scroll"
      testID="deviceActions"
    >
      <ProductPicture device={device} />
      <ActionChoiceList
        choices={choices}
        onChange={setChoices}
        testID="deviceActions_actionOption_listItem"
      />
      {existing && (
        <Button
          onPress={remove}
          preset="dangerInverse"
          testID="deviceActions_removeActions_button"
          tx="rules.removeActions"
        />
      )}
    </Screen>
  );
});
