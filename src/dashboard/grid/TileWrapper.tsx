/*
 * Draws a tile that shrinks a little in edit mode and shows a remove button over its corner.
 * `editing` drives two animated values, one for the scale and one for the button's opacity.
 * `hasButton` outlives `editing`, so that the button stays mounted until it has faded out.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { Icon } from "@/components";
import { Disc } from "@/components/marks/Disc";
import { moveTo } from "@/components/motion";
import { Touchable } from "@/components/pressable/Touchable";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import { timing } from "@/content/scales";
import { useTheme } from "@/content/theme";
import { makeTestAttributes } from "@/platform/testAttributes";
import { TileHeight } from "../tiles/tileHeight";

/** What a tile gives up of its width and height for the buttons around it. */
const EDIT_INSET = 8;
const BUTTON_DELAY = 100;
const BUTTON_FADE = 200;

const styles = StyleSheet.create({
  frame: { flex: 1 },
  button: { position: "absolute", top: -4, left: -4, width: 44, height: 44 },
  touch: { flex: 1, alignItems: "flex-start" },
});

interface TileWrapperProps {
  editing: boolean;
  /** The tile's size in pixels. */
  w: number;
  h: number;
  onRemovePress?: () => void;
  removeLabel?: string;
  children: ReactNode;
}

/**
 * Gives the factor that takes `EDIT_INSET` off a length: 160 becomes 152, so 0.95. A length of 0
 * gives 1, which avoids a division by zero.
 */
const shrink = (length: number) => (length > 0 ? (length - EDIT_INSET) / length : 1);

/** The frame around a tile: in edit mode the tile is a little smaller and can be removed. */
export function TileWrapper({ editing, w, h, onRemovePress, removeLabel, children }: TileWrapperProps) {
  const { cm, iconSizes } = useTheme();
  const onMeantRemove = useMeantPress(onRemovePress, String(editing));
  /** From 0, the tile at work, to 1, the tile in edit mode. */
  const [edit] = useState(() => new Animated.Value(Number(editing)));
  const [buttonOpacity] = useState(() => new Animated.Value(Number(editing)));
  const [hasButton, setHasButton] = useState(editing);
  // Set while rendering, so the button is mounted before the effect starts to fade it in. The
  // check on `hasButton` keeps this from repeating.
  if (editing && !hasButton) setHasButton(true);

  useEffect(() => {
    // Coming in, the button waits for `BUTTON_DELAY` and fades slowly; going out, it keeps pace
    // with the scale.
    const duration = editing ? BUTTON_FADE : timing.quick;
    const fade = moveTo(buttonOpacity, Number(editing), { duration });
    const animation = Animated.parallel([
      moveTo(edit, Number(editing), { duration: timing.quick }),
      editing ? Animated.sequence([Animated.delay(BUTTON_DELAY), fade]) : fade,
    ]);
    // A stopped animation reports `finished` as false, so a return to edit mode during the fade
    // doesn't unmount the button.
    animation.start(({ finished }) => finished && !editing && setHasButton(false));
    return () => animation.stop();
  }, [edit, buttonOpacity, editing]);

  // Width and height need factors of their own to lose the same number of pixels: 320 by 160 takes
  // 0.975 and 0.95.
  const scaleTo = (factor: number) => edit.interpolate({ inputRange: [0, 1], outputRange: [1, factor] });
  return (
    <Animated.View
      style={[styles.frame, { transform: [{ scaleX: scaleTo(shrink(w)) }, { scaleY: scaleTo(shrink(h)) }] }]}
    >
      <TileHeight value={h}>{children}</TileHeight>
      {hasButton && (
        <Animated.View
          style={[styles.button, { opacity: buttonOpacity, pointerEvents: editing ? "auto" : "none" }]}
        >
          <Touchable
            {...makeTestAttributes("tileWrapper_remove_button")}
            accessibilityLabel={removeLabel}
            onPress={onMeantRemove}
            style={styles.touch}
          >
            <Disc color={cm.surfacecontainer} size={24}>
              <Icon color={cm.onsurfacevariant} name="cancel" size={iconSizes.sizes[0]} />
            </Disc>
          </Touchable>
        </Animated.View>
      )}
    </Animated.View>
  );
}
