/*
 * Offers the ready-made rules that suit the user's devices, and a button for starting without one.
 * A tapped option goes to `begin`, which takes over from there. The button empties the store's
 * pending rule and opens the editor on it.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { BackHeader, Button, Screen, Text } from "@/components";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useQuickRule } from "../editors/useQuickRule";
import { quickRules } from "../logic/templates";
import { QuickRuleListItem } from "./QuickRuleListItem";

const styles = StyleSheet.create({ content: { padding: 16, gap: 16 } });

/** Where a new rule begins: with one that is nearly done, or with none. */
export const RulesQuickAdd = observer(function RulesQuickAdd() {
  const navigation = useAppNavigation();
  const { devicesStore, rulesStore } = useStores();
  const { devices } = devicesStore;
  // Two names are enough to tell one device from several. With exactly one, each item gets that
  // device; with none or with two and more, the items get undefined.
  const [device, otherDevice] = devices;
  const { begin } = useQuickRule();

  const createManually = () => {
    // The reset comes before the page opens, because the editor's cards draw the pending rule and
    // would otherwise show what an earlier edit has left there.
    rulesStore.resetPendingRule();
    navigation.navigate("rulesCreateEdit");
  };

  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <Button
          onPress={createManually}
          preset="secondary"
          testID="rulesQuickAdd_manual_button"
          tx="rules.createRuleManual"
        />
      }
      header={<BackHeader />}
      preset="scroll"
      testID="rulesQuickAdd"
    >
      <Text accessibilityRole="header" version={2} preset="headline3" tx="rulesQuickAdd.chooseRule" />
      <Text version={2} tx="rulesQuickAdd.chooseRuleDesc" />
      {quickRules(devices).map((option, index) => (
        <QuickRuleListItem
          device={otherDevice ? undefined : device}
          key={option.event_type}
          onPress={() => begin(option)}
          option={option}
          testID={`quickAdd_option_listItem${index}`}
        />
      ))}
    </Screen>
  );
});
