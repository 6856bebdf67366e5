/*
 * Draws a row whose header opens and closes a body with a text and children. One boolean in state
 * drives it all: a press flips it, the body is mounted or removed with it, and an effect turns the
 * arrow to match. The owner sets only how the row starts and isn't told of later changes.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, LayoutAnimation, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { isMotionReduced, moveTo } from "../motion";
import { Touchable } from "../pressable/Touchable";
import type { TextProps } from "../text/Text";
import { useSeparator } from "./Row";
import { Line } from "./RowTexts";
import type { SubtitleProps, TitleProps } from "./rowProps";

export interface ListItemExpandableProps extends TitleProps, SubtitleProps {
  /** Shown while the row is open, above the children. */
  text?: string;
  textTx?: TextProps["tx"];
  /** Whether the row is open at first. */
  isExpanded?: boolean;
  /**
   * Mounted only while the row is open, so state kept inside them is lost on closing.
   */
  children?: ReactNode;
}

const TURN_TIME = 200;

const styles = StyleSheet.create({
  frame: { flexGrow: 1 },
  header: { flexDirection: "row", paddingHorizontal: 12, paddingVertical: 16 },
  texts: { flex: 1 },
  body: { paddingHorizontal: 12, paddingBottom: 16 },
  muted: { marginTop: 4, lineHeight: 20 },
});

export function ListItemExpandable(props: ListItemExpandableProps) {
  const { cm, iconSizes } = useTheme();
  const [isExpanded, setExpanded] = useState(props.isExpanded ?? false);
  // Starts at the end that fits the first state, so a row open at first shows its arrow at 180
  // degrees without turning. The initialiser function makes one Animated.Value, kept for the life
  // of the row.
  const [turn] = useState(() => new Animated.Value(isExpanded ? 1 : 0));
  const muted = [styles.muted, { color: cm.onsurfacevariant }];

  useEffect(() => {
    // 0 stands for closed and 1 for open; the interpolation below makes degrees of it, so 0.5 on
    // the way is 90 degrees.
    moveTo(turn, isExpanded ? 1 : 0, { duration: TURN_TIME }).start();
  }, [turn, isExpanded]);

  const toggle = () => {
    // Must come before the state change, since it animates the next layout, here the one in which
    // the body appears or goes. With reduced motion the body changes at once.
    if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setExpanded(!isExpanded);
  };

  return (
    <View style={[styles.frame, useSeparator(true)]}>
      <Touchable
        activeOpacity={0.7}
        aria-expanded={isExpanded}
        onPress={toggle}
        style={styles.header}
        testID="ListItemExpandableTouchable"
      >
        <View style={styles.texts}>
          <Line
            tx={props.titleTx}
            txOptions={props.titleTxOptions}
            text={props.title}
            testID="listItem_expandable_title"
          />
          <Line
            tx={props.subtitleTx}
            text={props.subtitle}
            style={muted}
            testID="listItem_expandable_subtitle"
          />
        </View>
        <Animated.View
          style={{
            height: iconSizes.sizes[2],
            transform: [
              { rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "180deg"] }) },
            ],
          }}
        >
          <Icon name="chevronDown" size={iconSizes.sizes[2]} color={cm.onsurface} />
        </Animated.View>
      </Touchable>
      {isExpanded && (
        <View style={styles.body}>
          <Line tx={props.textTx} text={props.text} style={muted} testID="listItem_expandable_content" />
          {props.children}
        </View>
      )}
    </View>
  );
}
