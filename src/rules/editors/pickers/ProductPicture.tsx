import { StyleSheet } from "react-native";
import { Image } from "@/components";
import type { Device } from "@/devices";

const styles = StyleSheet.create({
  picture: { width: 160, height: 160, alignSelf: "center", marginVertical: 8 },
});

export function ProductPicture({ device }: { device: Device | undefined }) {
  const uri = device?.fullModel?.icon;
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
