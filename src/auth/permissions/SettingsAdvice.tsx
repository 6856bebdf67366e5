import { StyleSheet, View } from "react-native";
import { Button, Image, Text } from "@/components";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";

export type SettingsPermission = "notification" | "bluetooth";

const looks: Record<SettingsPermission, { picture: ImageKey; testID: string }> = {
  notification: { picture: "notifications", testID: "notifications" },
  bluetooth: { picture: "bluetooth_permissions", testID: "bluetooth" },
};

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  picture: { width: 240, height: 240 },
  centred: { textAlign: "center" },
});

/** Why the permission matters, and that only the phone's settings can give it now. */
export function SettingsAdvice({ permission }: { permission: SettingsPermission }) {
  const { images, spacing } = useTheme();
  const { picture, testID } = looks[permission];
  return (
    <View style={[styles.content, { gap: spacing.sizes[4] }]}>
      <Image source={images[picture]} style={styles.picture} testID={`${testID}_overlay_image`} />
      <Text
        tx={`pairingPermissions.permissionInfo.appPermissions.${permission}.overlay.message1`}
        style={styles.centred}
        testID={`${testID}_overlay_message1`}
      />
      <Text
        tx={`pairingPermissions.permissionInfo.appPermissions.${permission}.overlay.message2`}
        style={styles.centred}
        testID={`${testID}_overlay_message2`}
      />
    </View>
  );
}

interface SettingsButtonProps {
  permission: SettingsPermission;
  onPress: () => void;
}

export function SettingsButton({ permission, onPress }: SettingsButtonProps) {
  return (
    <Button
      tx={`pairingPermissions.permissionInfo.appPermissions.${permission}.overlay.primaryText`}
      onPress={onPress}
      testID={`${looks[permission].testID}_overlay_primary_btn`}
    />
  );
}
