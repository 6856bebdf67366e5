import { StyleSheet } from "react-native";
import { Image, Text } from "@/components";
import type { Device } from "@/devices";

const styles = StyleSheet.create({
  text: { marginVertical: 16, textAlign: "center" },
  picture: { width: 160, height: 160, alignSelf: "center", marginVertical: 8 },
});

/** What a device looks like that a rule names. The household may not have it any more. */
export function ProductPicture({ device }: { device: Device | undefined }) {
  if (!device) return <Text style={styles.text} tx="rules.deviceGone" version={2} />;
  const uri = device.fullModel?.icon;
  if (!uri) return null;
  return (
    <Image
      resizeMode="contain"
      source={{ uri }}
      style={styles.picture}
      testID="imageDeviceCondition_device_icon"
    />
  );
}
