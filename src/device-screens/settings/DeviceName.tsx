/*
 * Shows a form with one field, filled with the device's present name. The save button is enabled
 * while the text is valid and differs from that name. Saving closes the page first and then sends
 * the new name through `changeSetting`, which also gets the texts for a failure.
 */
import { observer } from "mobx-react-lite";
import { useForm } from "react-hook-form";
import { BackHeader, Screen } from "@/components";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { DeviceNameEditor, type DeviceNameForm, deviceNameEditorSchema } from "@/devices/DeviceNameEditor";
import { changeSetting } from "./changeSetting";
import { usePageDevice } from "./usePageDevice";

/** Renames a device. */
export const DeviceName = observer(function DeviceName() {
  const navigation = useAppNavigation();
  const device = usePageDevice(useRouteParams("deviceName").vornixDeviceId);
  // Validation on each change keeps `isValid` current while typing, which the save button depends
  // on.
  const form = useForm<DeviceNameForm>({
    mode: "onChange",
    defaultValues: { deviceName: device?.name ?? "" },
    resolver: deviceNameEditorSchema,
  });
  const isUnchanged = form.watch("deviceName") === device?.name;

  // `handleSubmit` calls this only when the schema accepts the text. The page doesn't wait for the
  // change, so a failure has to be reported by `changeSetting`. Spaces at both ends are cut off
  // here.
  const save = form.handleSubmit(({ deviceName }) => {
    navigation.goBack();
    if (device)
      void changeSetting(device, "name", deviceName.trim(), {
        titleTx: "deviceName.updateErrorTitle",
        messageTx: "deviceName.updateError",
        logged: "Error renaming device:",
      });
  });

  return (
    <Screen
      header={
        <BackHeader
          rightButtons={[
            {
              preset: "text",
              tx: "deviceName.save",
              disabled: !form.formState.isValid || isUnchanged,
              onPress: () => void save(),
            },
          ]}
        />
      }
      preset="scroll"
      testID="deviceName"
    >
      <DeviceNameEditor deviceType={device?.deviceType} formProvider={form} titleTx="deviceName.title" />
    </Screen>
  );
});
