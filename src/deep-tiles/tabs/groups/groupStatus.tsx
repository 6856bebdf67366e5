/*
 * Helpers for showing the shared state of a group's members: a themed line of text, the icon of a
 * control that is off, and a test for a group that is wholly offline or updating. The last two
 * work from the status alone and keep nothing.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Text } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import type { GroupDeviceStatus } from "@/devices/control";

const styles = StyleSheet.create({
  message: { alignSelf: "center", maxWidth: 320, textAlign: "center", marginTop: 24, marginHorizontal: 16 },
});

/** Below the control of a group: in what its members differ. */
export function GroupMessage({ children }: { children: ReactNode }) {
  const { cm } = useTheme();
  return (
    <Text preset="bodySmall" style={[styles.message, { color: cm.onsurfacevariant }]} version={2}>
      {children}
    </Text>
  );
}

/** `disabled` shows while no member can be reached. */
export function offIcon(status: GroupDeviceStatus, off: IconName, disabled: IconName): IconName {
  // Tested first, so a status with both flags set shows "loading" rather than the disabled icon.
  if (status.allDevicesUpdating) return "loading";
  return status.offlineAndUpdateOnly ? disabled : off;
}

/**
 * Doesn't look at offlineAndUpdateOnly: a status with only that flag set gives false here, while
 * offIcon gives the disabled icon for it.
 */
export const isAllAway = (status: GroupDeviceStatus) => status.allDevicesOffline || status.allDevicesUpdating;
