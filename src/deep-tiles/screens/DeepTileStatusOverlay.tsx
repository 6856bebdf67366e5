/*
 * Shows a sheet with a message, an optional picture and one button, for a page whose device or
 * group can't be driven. It keeps no state: the caller decides through visible when it is up and
 * what the button does.
 */
import { StyleSheet, View } from "react-native";
import { Button, Image, Overlays, Text } from "@/components";
import { useTheme } from "@/content/theme";

interface DeepTileStatusOverlayProps {
  visible: boolean;
  title: string;
  message: string;
  buttonTitle: string;
  imageUri?: string;
  /**
   * Handed on untouched together with visible, title and onRequestClose; when left out, Overlays
   * applies its own default.
   */
  dismissible?: boolean;
  onPress: () => void;
  onRequestClose?: () => void;
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  centred: { textAlign: "center" },
});

/** Says why nothing on the page works just now. */
export function DeepTileStatusOverlay(props: DeepTileStatusOverlayProps) {
  // What is taken out here is drawn by this component, and the rest goes to Overlays. A prop added
  // to the interface therefore reaches Overlays unless it is named in this list.
  const { imageUri, message, buttonTitle, onPress, ...sheet } = props;
  const { iconSizes, spacing } = useTheme();
  const size = iconSizes.sizes[10];
  return (
    <Overlays
      {...sheet}
      footerElement={
        <Button title={buttonTitle} onPress={onPress} testID="deepTileStatusOverlay_goToSettings_button" />
      }
    >
      <View style={[styles.content, { gap: spacing.sizes[4] }]}>
        {imageUri && (
          <Image
            source={{ uri: imageUri }}
            style={{ width: size, height: size }}
            testID="deepTileStatusOverlay_device_image"
          />
        )}
        <Text text={message} style={styles.centred} testID="deepTileStatusOverlay_message_text" />
      </View>
    </Overlays>
  );
}
