/*
 * Shows an on/off switch whose handle slides whenever the value prop changes. A press only asks
 * the owner for the opposite value; colours, handle and announced state follow once the prop comes
 * back changed. The second generation can add the words ON or OFF before the track and an icon in
 * the handle, around the same control.
 */
import { useEffect, useState } from "react";
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import { OWN_COLORS } from "@/platform/ownColors";
import { Icon } from "../icon/Icon";
import { moveTo } from "../motion";
import { spokenLabel } from "../pressable/spokenLabel";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";

export interface SwitchProps {
  version?: number;
  value?: boolean;
  /** Gets the wanted new value; the owner decides. */
  onToggle?: (value: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * These four are picked by value and not by the slide, so a change of style shows at once while
   * the handle is still moving.
   */
  trackOnStyle?: StyleProp<ViewStyle>;
  trackOffStyle?: StyleProp<ViewStyle>;
  handleOnStyle?: StyleProp<ViewStyle>;
  handleOffStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** What the switch is for. */
  accessibilityLabel?: string;
  /** Second generation: the state in words before the track. */
  txOn?: boolean;
  /** Second generation: an icon in the handle while off. */
  iconOn?: boolean;
}

const SLIDE_TIME = 250;
/**
 * The track's 52 points less the handle's 28 and a gap of 2 on either side leave 20.
 */
const TRAVEL = 20;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  state: { minWidth: 31, marginRight: 16, textAlign: "right" },
  track: { width: 52, height: 32, borderRadius: 21, ...OWN_COLORS },
  handle: {
    position: "absolute",
    top: 2,
    left: 2,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
    boxShadow: "0 1px 2px rgba(0, 0, 0, 0.3)",
  },
});

export function Switch(props: SwitchProps) {
  const { version, value = false, onToggle, testID, txOn, iconOn } = props;
  const { cm } = useTheme();
  // Made once and kept for the life of the switch. It starts at the given value, so a switch that
  // is on from the beginning doesn't slide into place.
  const [progress] = useState(() => new Animated.Value(value ? 1 : 0));
  const isSecond = version === 2;

  // Follows the prop and not the press, so an owner that refuses the change leaves the handle
  // where it is.
  useEffect(() => {
    const slide = moveTo(progress, value ? 1 : 0, {
      duration: SLIDE_TIME,
      easing: Easing.out(Easing.circle),
    });
    slide.start();
    // Stops a slide that is still under way when the value flips back or the switch goes away; the
    // next one then starts from where the handle stands.
    return () => slide.stop();
  }, [progress, value]);

  // The pressable has a fixed testID, while the caller's goes to the track. The handle's transform
  // comes last in its styles, so that a transform in handleOnStyle or handleOffStyle can't replace
  // the slide.
  const control = (
    <Touchable
      accessibilityLabel={spokenLabel(props)}
      accessibilityRole="switch"
      accessibilityState={{ checked: value }}
      activeOpacity={1}
      disabled={props.disabled}
      hitSlop={6}
      onPress={() => onToggle?.(!value)}
      style={props.style}
      testID="SwitchPressable"
    >
      <View
        style={[
          styles.track,
          { backgroundColor: value ? cm.primary.surface : cm.onsurfacevariant },
          value ? props.trackOnStyle : props.trackOffStyle,
        ]}
        testID={testID}
      >
        <Animated.View
          style={[
            styles.handle,
            { backgroundColor: cm.surface },
            value ? props.handleOnStyle : props.handleOffStyle,
            { transform: [{ translateX: Animated.multiply(progress, TRAVEL) }] },
          ]}
        >
          {isSecond && iconOn && !value && (
            <Icon
              name="topNavActivityOutline"
              color={cm.secondary.surface}
              size={24}
              testID={testID ? `${testID}_content` : "icon_content"}
            />
          )}
        </Animated.View>
      </View>
    </Touchable>
  );
  // The first generation gets no row around it, so txOn has no effect there.
  if (!isSecond) return control;
  return (
    <View style={styles.row}>
      {txOn && (
        <Text
          version={2}
          preset="sectionTitle"
          text={value ? "ON" : "OFF"}
          style={[styles.state, { color: cm.onsurfacevariant }]}
        />
      )}
      {control}
    </View>
  );
}
