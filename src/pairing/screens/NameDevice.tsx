/*
 * Asks for the name of one newly paired device, suggests one to begin with and offers presets for
 * its type. The form holds the text until it is submitted; the header button and the keyboard
 * share one path, which validates and then saves. After that the user goes on to choose a location
 * or straight to the final page, as the pairing store decides. A failed rename does not block the
 * way: the message has a button that leads on as well.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { isCancelledError } from "@/common/deferred";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { useSaving } from "@/common/useSaving";
import {
  Header,
  LoadingIndicator,
  requireText,
  Screen,
  Text,
  TextField,
  TextFieldFormDefaults,
} from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { MAX_NAME_LENGTH } from "@/devices/DeviceNameEditor";
import { findNamePresets, suggestName } from "../flow/firstNames";
import { saveName } from "../flow/saveName";

const log = new VornixLogger({ name: "NameDevice" });

const styles = StyleSheet.create({
  page: { padding: 16 },
  preset: { minHeight: 44, justifyContent: "center" },
});

interface Form {
  deviceName: string;
}

/** Gives the new device a name. */
export const NameDevice = observer(function NameDevice() {
  const stores = useStores();
  const { devicesStore, pairingStore } = stores;
  const { styles: shared } = useTheme();
  const { vornixDeviceId } = useRouteParams("nameDevice");
  const navigation = useAppNavigation();
  const device = devicesStore.getDevice(vornixDeviceId);
  // True while the pairing session still carries a deviceId. DeviceReady removes it before another
  // device is paired, so the next one counts as new.
  const isPairedAnew = pairingStore.pairingSession?.deviceId !== undefined;
  // The suggestion is a starting value: a later render with a refreshed device does not replace
  // what is in the field.
  const form = useForm<Form>({
    ...TextFieldFormDefaults,
    defaultValues: { deviceName: suggestName(device, isPairedAnew) },
  });
  // The way back leads to the wait for a device that is there.
  useAndroidDisableBackButton();

  // Refreshes the list in the background, without holding up the page. A failure is merely logged,
  // because the user can go on with what the store already has.
  useEffect(() => {
    devicesStore
      .fetchDeviceList()
      .catch((error: unknown) => log.warn("Failed to refresh device list after pairing:", error));
  }, [devicesStore]);

  // Receives values that have passed validation, since it is reached through handleSubmit below.
  const { isSaving, save: rename } = useSaving(async ({ deviceName }: Form) => {
    // Decided when the save starts and kept for all exits of this function, including the button
    // in the failure message.
    const next = pairingStore.shouldDisplayAssignLocation ? "assignDeviceLocation" : "deviceReady";
    const goOn = () => navigation.navigate(next, { vornixDeviceId });
    // With no device in the store there is nothing to rename, so the user moves on and the typed
    // name is dropped.
    if (!device) {
      goOn();
      return;
    }
    const count = (event: AnalyticsEvent) =>
      Analytics.logTimedEvent(event, { deviceType: device.deviceType });
    try {
      // Spaces at both ends are cut off before saving. The success event is passed in as a
      // callback, so saveName decides when it is counted.
      await saveName(stores, device, deviceName.trim(), () => count(AnalyticsEvent.NAME_DEVICE_SUCCESS));
      goOn();
    } catch (error) {
      // A cancelled save is not a failure: it is neither counted nor reported, and the page stays
      // where it is.
      if (isCancelledError(error)) return;
      count(AnalyticsEvent.NAME_DEVICE_FAILED);
      // The page does not navigate by itself here; goOn waits for the press on the button, so the
      // message can be read first.
      tellFailure(error, {
        titleTx: "nameDevice.updateErrorTitle",
        messageTx: "nameDevice.updateError",
        buttons: [{ tx: "nameDevice.okay", onPress: goOn }],
        logged: "Error renaming device:",
        log,
      });
    }
  });
  // Validates first and calls rename only if the rules hold. That matters for the keyboard's
  // submit key, which is not disabled by an empty name as the header button is.
  const save = form.handleSubmit(rename);

  // While saving, the spinner replaces the whole form, so the name cannot be edited under a
  // running request. Choosing a preset sets the field with validation, which brings the state of
  // the header button up to date at once.
  return (
    <Screen
      preset="scroll"
      header={
        <Header
          version={2}
          rightButtons={[
            {
              preset: "text",
              tx: "nameDevice.next",
              disabled: isSaving || !form.formState.isValid,
              onPress: () => void save(),
            },
          ]}
        />
      }
      testID="nameDevice"
    >
      {isSaving ? (
        <LoadingIndicator />
      ) : (
        <View style={styles.page}>
          <Text
            accessibilityRole="header"
            style={shared.h2}
            testID="nameDevice_title_text"
            tx="nameDevice.title"
          />
          <FormProvider {...form}>
            <TextField
              labelTx="nameDevice.name"
              maxLength={MAX_NAME_LENGTH}
              name="deviceName"
              onSubmitEditing={() => void save()}
              rules={requireText(translate("nameDevice.errorName"))}
              selectTextOnFocus
              testID="nameDevice"
            />
          </FormProvider>
          {findNamePresets(device?.deviceType).map((nameTx, index) => (
            <Touchable
              key={nameTx}
              onPress={() => form.setValue("deviceName", translate(nameTx), { shouldValidate: true })}
              style={styles.preset}
              testID={`nameDevice_preset_${index}`}
            >
              <Text testID={`nameDevice_presetName_${index}`} tx={nameTx} />
            </Touchable>
          ))}
        </View>
      )}
    </Screen>
  );
});
