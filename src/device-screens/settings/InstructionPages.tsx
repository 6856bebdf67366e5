/*
 * Holds two pages of numbered steps, both built from `InstructionsListItem`. The filter page also
 * acts: its footer button asks for confirmation, and agreeing writes a setting, closes the page
 * and passes a message back. The voice page only shows its steps, which come from a table, and
 * needs neither the device nor the route's parameters.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { BackHeader, Button, Screen, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { Alert } from "@/platform/alert";
import { changeSetting } from "./changeSetting";
import { InstructionsListItem } from "./InstructionsListItem";
import { usePageDevice } from "./usePageDevice";

/**
 * Shared by both pages, so a change to the title or the padding shows on each.
 */
const styles = StyleSheet.create({
  content: { padding: 16 },
  title: { fontSize: 28, lineHeight: 36 },
  introduction: { marginTop: 8 },
});

/** How to change the filter of a device, and to tell it so. */
export const DeviceResetFilter = observer(function DeviceResetFilter() {
  const navigation = useAppNavigation();
  const { vornixDeviceId, showSnackbar } = useRouteParams("deviceResetFilter");
  const device = usePageDevice(vornixDeviceId);

  // A falsy result from `changeSetting` leaves the user on this page, where the reset can be tried
  // again. After a success the page closes before `showSnackbar` is called, since the message
  // belongs to the page underneath. That callback is optional, and without it the page just
  // closes.
  const reset = async () => {
    if (!device) return;
    if (!(await changeSetting(device, "alerts.filterReset", 1))) return;
    navigation.goBack();
    showSnackbar?.(translate("deviceSettings.resetFilterSnackbarMessage"));
  };
  // Nothing is written before the second button is pressed; cancelling leaves the page and the
  // device as they were.
  const ask = () =>
    Alert.alert(
      translate("deviceSettings.resetFilterAlertTitle"),
      translate("deviceSettings.resetFilterAlertMessage"),
      [
        { text: translate("deviceSettings.cancel"), style: "cancel" },
        { text: translate("deviceSettings.reset"), onPress: () => void reset() },
      ],
    );

  // The step numbers are written out by hand here, so adding or moving a step means renumbering.
  // Only the first step has a button, which leads to support and leaves the reset untouched.
  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <Button onPress={ask} testID="deviceResetFilter_reset_button" tx="deviceSettings.resetFilterButton" />
      }
      header={<BackHeader headerTx="deviceSettings.resetFilterTitle" />}
      preset="scroll"
      testID="deviceResetFilter"
    >
      <Text style={styles.title} tx="deviceSettings.resetFilterInstructionsTitle" />
      <Text style={styles.introduction} tx="deviceSettings.resetFilterInstructions" />
      <InstructionsListItem
        buttonText="deviceSettings.contactHalvo"
        hasButton
        index="1"
        instructions="deviceSettings.resetFilterInstructionsPoint1Description"
        onPress={() => navigation.navigate("contactSupport")}
        title="deviceSettings.resetFilterInstructionsPoint1"
      />
      <InstructionsListItem
        index="2"
        instructions="deviceSettings.resetFilterInstructionsPoint2Description"
        title="deviceSettings.resetFilterInstructionsPoint2"
      />
    </Screen>
  );
});

/**
 * The order of the entries is the order of the steps, and the position gives the number: position
 * 0 is shown as "1". Titles also serve as React keys, so no two entries may share one.
 */
const recordingSteps: readonly [title: TranslationKey, image: ImageKey][] = [
  ["deviceSettings.recordingInstructionsPoint1", "press_instruction"],
  ["deviceSettings.recordingInstructionsPoint2", "speak_instruction"],
  ["deviceSettings.recordingInstructionsPoint3", "release_instruction"],
  ["deviceSettings.recordingInstructionsPoint4", "play_instruction"],
];

/** How to record the voice with which a feeder calls the pet. */
export function DeviceVoiceRecordingInstructions() {
  return (
    <Screen
      contentStyle={styles.content}
      header={<BackHeader headerTx="deviceSettings.voiceRecordingInstructionsTitle" />}
      preset="scroll"
      testID="deviceVoiceRecordingInstructions"
    >
      <Text style={styles.title} tx="deviceSettings.recordingInstructionsTitle" />
      {recordingSteps.map(([title, image], position) => (
        <InstructionsListItem key={title} image={image} index={String(position + 1)} title={title} />
      ))}
    </Screen>
  );
}
