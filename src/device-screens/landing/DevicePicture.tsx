/*
 * Draws the top of the landing page in layers: the picture at the back, over it the reason why the
 * device can't be used, and last the children. An obstacle both fades the picture and brings the
 * text, so the two go together. The device supplies either the illustration of its kind or the
 * image of its model.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Image, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { type Device, getIllustrationForDeepTile } from "@/devices";
import type { Condition } from "./condition";

/**
 * The picture is positioned absolutely and takes up no room, so the text lies over it instead of
 * below. The minimum height keeps the area open when there is no text.
 */
const styles = StyleSheet.create({
  area: { minHeight: 200, justifyContent: "center" },
  picture: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0, alignItems: "center" },
  large: { width: "100%", height: "100%" },
  faded: { opacity: 0.1 },
  status: { gap: 8, paddingHorizontal: 56, paddingVertical: 16 },
  centred: { textAlign: "center" },
});

interface DevicePictureProps {
  device: Device;
  /** Shows the kind of device, and not the product. */
  isIllustrated?: boolean;
  /** Why the device can't be used, told over its faded picture. */
  obstacle?: Condition["obstacle"];
  /** What lies on the picture. */
  children?: ReactNode;
}

export const DevicePicture = observer(function DevicePicture(props: DevicePictureProps) {
  const { device, isIllustrated, obstacle, children } = props;
  const { iconSizes } = useTheme();
  // A model may be unknown or lack an image; then nothing is drawn and the area stays empty.
  const icon = device.fullModel?.icon;
  // Looked up on each render, though used just when the page asks for an illustration.
  const illustration = getIllustrationForDeepTile(device);
  return (
    <View style={styles.area}>
      <View style={[styles.picture, obstacle && styles.faded]}>
        {isIllustrated ? (
          <Icon
            name={illustration}
            size={iconSizes.sizes[9]}
            testID={`deviceLanding_illustration_${illustration}_icon_`}
            type="illustration"
          />
        ) : (
          icon && <Image source={{ uri: icon }} style={styles.large} testID="deviceLanding_large_image" />
        )}
      </View>
      {obstacle && (
        <View style={styles.status}>
          <Text preset="bold" style={styles.centred} tx={obstacle.titleTx} />
          <Text style={styles.centred} tx={obstacle.textTx} />
        </View>
      )}
      {children}
    </View>
  );
});
