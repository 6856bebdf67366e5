/*
 * Fills the picture's place with a dark panel while privacy mode is on: a label and a faded icon
 * in the middle, and a button below that asks the caller to turn the mode off.
 */
import { StyleSheet, View } from "react-native";
import { Button, Icon, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { makeTestAttributes } from "@/platform/testAttributes";

interface PrivacyModeViewProps {
  /**
   * LiveCamera passes the height of its picture box, so the page doesn't jump when the mode
   * changes; 200 serves callers that give none.
   */
  height?: number;
  onPressTurnOffPrivacyMode?: () => unknown;
}

/**
 * The middle takes all the height that is left, which pushes the button to the lower edge.
 */
const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "space-between", padding: 12 },
  middle: { flex: 1, alignItems: "center", justifyContent: "center", gap: 8 },
  icon: { opacity: 0.5 },
});

/** Stands in for the picture of a camera that its household has covered. */
export function PrivacyModeView({ height = 200, onPressTurnOffPrivacyMode }: PrivacyModeViewProps) {
  const { cm, iconSizes } = useTheme();
  const { neutral1, neutral6, neutral9 } = cm.neutral;
  return (
    <View style={[styles.box, { height, backgroundColor: neutral9 }]}>
      <View style={styles.middle}>
        <Text preset="bodySmall" style={{ color: neutral1 }} tx="deepTiles.camera.privacyMode" version={2} />
        <View style={styles.icon}>
          <Icon
            accent={neutral1}
            color={neutral6}
            name="devicesControlsPrivacyOn"
            size={iconSizes.sizes[7]}
          />
        </View>
      </View>
      <Button
        {...makeTestAttributes("privacyModeView_disable_button")}
        accessibilityLabel={undefined}
        onPress={() => void onPressTurnOffPrivacyMode?.()}
        preset="secondary"
        tx="deepTiles.camera.tapToTurnOff"
        version={2}
      />
    </View>
  );
}
