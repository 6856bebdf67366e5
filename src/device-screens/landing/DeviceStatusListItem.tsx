/*
 * Shows a device's condition as a settings row, with a button at its right end when something can
 * be done about it. The condition supplies the subtitle, a small decision function picks between
 * restarting and pairing again, and the recovery hook carries out the press and tells whether it
 * is still busy.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import type { Device } from "@/devices";
import { SettingRow } from "../settings/items/SettingRow";
import { getCondition } from "./condition";
import { useRecovery } from "./useRecovery";

interface DeviceStatusListItemProps {
  device: Device;
  disabled?: boolean;
  separator?: boolean;
  /**
   * When false, the row only informs and has no button.
   */
  showActionButton?: boolean;
  /** The product can't be paired again from here. */
  disableRepair?: boolean;
}

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: "center", paddingLeft: 8 },
});

/**
 * Returns the button's label, or undefined for no button. The order matters: a restarting device
 * is ruled out first, as it may seem offline meanwhile and would then be offered pairing.
 */
function getRecovery(device: Device, disableRepair: boolean): TranslationKey | undefined {
  const { online, updating, isRestarting } = device;
  if (isRestarting) return undefined;
  // An update in progress hides Restart, except for products that can't be paired again from here:
  // online and updating gives no button normally, but Restart with disableRepair.
  if (online) return disableRepair || !updating ? "deviceLanding.restart" : undefined;
  // Offline leaves pairing as the one remedy, so without it there is no button.
  return disableRepair ? undefined : "deviceLanding.rePair";
}

/** How a device is, and what may bring it back. */
export const DeviceStatusListItem = observer(function DeviceStatusListItem(props: DeviceStatusListItemProps) {
  const {
    device,
    disabled = false,
    separator = false,
    showActionButton = true,
    disableRepair = false,
  } = props;
  const theme = useTheme();
  const { cm } = theme;
  const { isBusy, recover } = useRecovery(device, disabled);
  const recovery = showActionButton ? getRecovery(device, disableRepair) : undefined;
  // Follows the connection and not the label, and so does the button's colour.
  const id = `deviceStatusListItem_${device.online ? "restart" : "rePair"}`;
  return (
    <SettingRow
      disabled={disabled}
      rightContent={
        recovery && (
          <Touchable
            accessibilityState={{ disabled: isBusy }}
            disabled={isBusy}
            onPress={recover}
            style={[styles.button, isBusy && theme.styles.disabled]}
            testID={`${id}_button`}
          >
            <Text
              preset="semibold"
              style={{ color: device.online ? cm.primary.surface : cm.error.surface }}
              testID={`${id}_text`}
              tx={recovery}
            />
          </Touchable>
        )
      }
      separators={separator}
      subtitleTx={getCondition(device).statusTx}
      titleTx="deviceLanding.deviceStatus"
    />
  );
});
