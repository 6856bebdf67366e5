/*
 * Lets a user type a name for a device or tap a ready-made one, and checks the result. The caller
 * owns the form: it builds it with the resolver from here and passes it in, and the provider
 * shares it with the text field. Typed and tapped names both end up in `deviceName`, so the same
 * check covers both. The device type decides which ready-made names are offered.
 */
import { FormProvider, type Resolver, type ResolverResult, type UseFormReturn } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { requireText, Text, TextField } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { DeviceType } from "./enums";
import { findKindOnPages } from "./kindsOnPages";

export interface DeviceNameForm {
  deviceName: string;
}

/**
 * Limits the text field alone; `choose` and the resolver don't look at it.
 */
export const MAX_NAME_LENGTH = 30;

/** What makes a name for a device, for the form in which it is edited. */
export const deviceNameEditorSchema: Resolver<DeviceNameForm> = (values): ResolverResult<DeviceNameForm> => {
  // Built at each validation, so the messages are translated when they are needed and not when the
  // module loads.
  const { validate } = requireText(
    translate("deviceName.errorFieldRequired"),
    translate("deviceName.errorInvalidDeviceName"),
  );
  const message = validate(values.deviceName);
  // Compared with true itself, since a message is a truthy string as well.
  if (message === true) return { values, errors: {} };
  return { values: {}, errors: { deviceName: { type: "validate", message } } };
};

const BACK_DOOR: TranslationKey = "deviceName.cannedDeviceBackDoor";
const FRONT_DOOR: TranslationKey = "deviceName.cannedDeviceFrontDoor";

/**
 * Shown in this order, which also numbers the test IDs.
 */
const rooms: readonly TranslationKey[] = [
  BACK_DOOR,
  "deviceName.cannedDeviceDiningRoom",
  FRONT_DOOR,
  "deviceName.cannedDeviceGarage",
  "deviceName.cannedDeviceKitchen",
  "deviceName.cannedDeviceLivingRoom",
];

/**
 * A type that `findKindOnPages` doesn't know gets all the rooms; only a kind marked `isRoomless`
 * gets none.
 */
function namesFor(deviceType: string): readonly TranslationKey[] {
  if (deviceType === DeviceType.DOORBELL) return [BACK_DOOR, FRONT_DOOR];
  return findKindOnPages(deviceType)?.isRoomless ? [] : rooms;
}

const styles = StyleSheet.create({
  names: { marginHorizontal: 16 },
  name: { minHeight: 44, justifyContent: "center" },
  field: { marginHorizontal: 16 },
});

interface DeviceNameEditorProps {
  /** Made with `deviceNameEditorSchema`, and validated at each change. */
  formProvider: UseFormReturn<DeviceNameForm>;
  deviceType?: string;
  titleTx: TranslationKey;
}

/** The form in which a device gets its name, with names to choose from. */
export function DeviceNameEditor({ formProvider, deviceType = "", titleTx }: DeviceNameEditorProps) {
  const theme = useTheme();
  // `setValue` alone neither marks the field as changed nor validates it; with both options a
  // tapped name counts like a typed one and clears an earlier error.
  const choose = (deviceName: string) =>
    formProvider.setValue("deviceName", deviceName, { shouldDirty: true, shouldValidate: true });
  return (
    <FormProvider {...formProvider}>
      <Text
        accessibilityRole="header"
        style={theme.styles.contentTitle}
        testID="deviceName_title_label"
        tx={titleTx}
      />
      <View style={styles.field}>
        <TextField
          labelStyle={theme.typography.styles.bold}
          labelTx="deviceName.enterDeviceNameTitle"
          maxLength={MAX_NAME_LENGTH}
          name="deviceName"
          placeholderTx="deviceName.enterDeviceName"
          selectTextOnFocus
          testID="deviceName_textField"
        />
      </View>
      <View style={styles.names}>
        {namesFor(deviceType).map((nameTx, index) => {
          // Counts places in the list shown, not names: the front door is option 2 for a doorbell
          // but option 3 among the rooms.
          const testID = `deviceName_cannedName_option${index + 1}`;
          return (
            <Touchable
              key={nameTx}
              onPress={() => choose(translate(nameTx))}
              style={styles.name}
              testID={testID}
            >
              <Text testID={`${testID}_text`} tx={nameTx} />
            </Touchable>
          );
        })}
      </View>
    </FormProvider>
  );
}
