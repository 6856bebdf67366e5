/*
 * Shows a light strip at its large size and slides an edit button out beside it. The strip takes
 * the room that the button leaves, so it narrows as the button's box grows from 0 to 64. The
 * button stays mounted while covered, which is why it is then also disabled and hidden from screen
 * readers.
 */
import { useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useOnChange } from "@/common/useOnChange";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { iconLabel } from "../icon/iconLabel";
import { moveTo } from "../motion";
import { Touchable } from "../pressable/Touchable";
import { ColorIndicator, type ColorIndicatorProps } from "./ColorIndicator";

export interface ColorStripProps extends Omit<ColorIndicatorProps, "size"> {
  /** Uncovers the edit button. */
  editMode?: boolean;
  onPress?: () => void;
}

/**
 * Both the button's fixed width and the width its box opens to; as they are equal, the button is
 * uncovered, not squeezed.
 */
const EDIT_WIDTH = 64;

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, flexDirection: "row", height: 40, maxHeight: 40 },
  strip: { flex: 1 },
  edit: { overflow: "hidden" },
  button: { width: EDIT_WIDTH, height: "100%", alignItems: "center", justifyContent: "center" },
});

/** The colours of a light strip, with a button beside them while they can be edited. */
export function ColorStrip({ editMode = false, onPress, ...indicator }: ColorStripProps) {
  const { cm, iconSizes } = useTheme();
  const uncovered = editMode ? EDIT_WIDTH : 0;
  // Created once and kept across renders. It starts at the width for the first editMode, so a
  // strip mounted in edit mode is open at once, and only later changes are animated.
  const [width] = useState(() => new Animated.Value(uncovered));
  useOnChange(uncovered, () => moveTo(width, uncovered, { duration: 200, onScript: true }).start());
  return (
    <View style={styles.row} testID="color_strip_edit">
      <View style={styles.strip}>
        <ColorIndicator {...indicator} size="large" />
      </View>
      <Animated.View aria-hidden={!editMode} style={[styles.edit, { width, backgroundColor: cm.surfacedim }]}>
        <Touchable
          accessibilityLabel={iconLabel("edit")}
          disabled={!editMode}
          onPress={onPress}
          style={styles.button}
          testID="color_strip_edit"
        >
          <Icon name="edit" size={iconSizes.sizes[2]} />
        </Touchable>
      </Animated.View>
    </View>
  );
}
