/*
 * Renders a danger-styled button that hands the device's record to the caller and then goes back.
 * The button changes no scene itself, so taking the device out is left to the callback.
 */
import { StyleSheet } from "react-native";
import { Button } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import type { DeviceRecord } from "@/devices/models/deviceRecord";

const styles = StyleSheet.create({ button: { marginVertical: 24 } });

interface TakeOutButtonProps {
  device: Device;
  onDeviceRemoved?: (device: DeviceRecord) => void;
  tx: TranslationKey;
}

/** Takes the device out of what is being put together, and leaves its page. */
export function TakeOutButton({ device, onDeviceRemoved, tx }: TakeOutButtonProps) {
  const { goBack } = useAppNavigation();
  const takeOut = () => {
    // Told before the page is left; without a callback, the press merely goes back.
    onDeviceRemoved?.(device.data);
    goBack();
  };
  return (
    <Button
      onPress={takeOut}
      preset="dangerInverse"
      style={styles.button}
      testID="scenesDeviceLandings_removeDevice_button"
      tx={tx}
    />
  );
}
