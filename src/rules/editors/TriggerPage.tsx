/*
 * Shows which device sets off the pending rule and what it reacts to. The rule comes from the
 * store, the device is looked up from it, and one row tells either the state change or the
 * detections. The page leaves the rule as it is: done, back and remove go to callbacks, and the
 * row may open the page where detections are chosen.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { BackHeader, Button, ListItem, Screen } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { describeDetections } from "../logic/detections";
import { detectionsOf, deviceOfRule, isByClock } from "../logic/pendingTrigger";
import { titleOfState } from "../logic/tables";
import { ProductPicture } from "./pickers/ProductPicture";

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  footer: { padding: 16 },
});

interface TriggerPageProps {
  headerTx: TranslationKey;
  doneTx: TranslationKey;
  onDone: () => void;
  onBack: () => void;
  onRemove: () => void;
  /** Names special detections only while the device's plan has them. */
  isPlanNeeded?: boolean;
  /**
   * Also the prefix for the row and the button, so "page" gives "page_detections_listItem" and
   * "page_remove_button".
   */
  testID: string;
  /** Further rows. */
  children?: ReactNode;
}

/** The device that sets off the pending rule, and on what. */
export const TriggerPage = observer(function TriggerPage(props: TriggerPageProps) {
  const { isPlanNeeded = false, testID } = props;
  const { devicesStore, rulesStore } = useStores();
  const navigation = useAppNavigation();
  const { pendingRule } = rulesStore;
  const deviceId = deviceOfRule(pendingRule);
  // The picture below depends on the id alone, so it is drawn with an undefined device if the
  // store finds none.
  const device = deviceId ? devicesStore.getDeviceById(deviceId) : undefined;
  // A title here means the rule waits for a state change. It then replaces the detections as the
  // row's text.
  const state = titleOfState(pendingRule.event_type);
  // For a state trigger, or a device with an empty list of detections, onPress stays undefined and
  // the row leads nowhere.
  const hasChoice = !state && detectionsOf(device).length > 0;
  return (
    <Screen
      header={
        <BackHeader
          headerTx={props.headerTx}
          onBack={props.onBack}
          rightButtons={[{ preset: "text", tx: props.doneTx, onPress: props.onDone }]}
        />
      }
      preset="scroll"
      testID={testID}
    >
      {deviceId && <ProductPicture device={device} />}
      {!isByClock(pendingRule) && (
        <ListItem
          onPress={hasChoice ? () => navigation.navigate("rulesDetections") : undefined}
          subtitle={state || describeDetections(pendingRule, device, isPlanNeeded)}
          testID={`${testID}_detections_listItem`}
          titleTx={state ? "automation.deviceStateChange" : "rules.detects"}
          style={styles.row}
        />
      )}
      {props.children}
      <Button
        onPress={props.onRemove}
        preset="dangerInverse"
        style={styles.footer}
        testID={`${testID}_remove_button`}
        tx="rules.removeTrigger"
      />
    </Screen>
  );
});
