import { type ComponentType, createElement, type ReactNode } from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { darkenColor } from "@/core/colors";
import { draggedSideways, type ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../icon/Icon";
import { iconLabel } from "../icon/iconLabel";
import { Touchable } from "../pressable/Touchable";
import { BaseListItem, type BaseListItemProps } from "./BaseListItem";
import { useSeparator } from "./Row";
import type { Side } from "./swipe";
import { useSwipe } from "./useSwipe";

export interface SwipeAction {
  /** Does what the action stands for. */
  onSwipeableOpen: () => void;
  backgroundColor?: string;
  iconName?: IconName;
}

export interface ListItemSwipeableProps extends BaseListItemProps {
  /** Uncovered by dragging the row to the right. A row can be dragged only when it has both actions. */
  swipeableActionLeft?: SwipeAction;
  /** Uncovered by dragging the row to the left. */
  swipeableActionRight?: SwipeAction;
  enableActionLeft?: boolean;
  enableActionRight?: boolean;
  /** The scroll view around the row, which rests while the row is dragged. */
  scrollRef?: ScrollViewRef;
  /** Take the place of the row's own content. */
  children?: ReactNode;
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  row: { zIndex: 1 },
  left: { position: "absolute", top: 0, bottom: 0, left: 0, overflow: "hidden" },
  right: { position: "absolute", top: 0, bottom: 0, right: 0, overflow: "hidden" },
  button: { flex: 1, alignItems: "center", justifyContent: "center" },
});

/** The default row of the second generation; with two swipe actions it can be dragged aside. */
export function ListItemSwipeable(props: ListItemSwipeableProps) {
  const { cm } = useTheme();
  const { separators = true, children, swipeableActionLeft, swipeableActionRight } = props;
  const line = useSeparator(separators);
  if (swipeableActionLeft && swipeableActionRight) {
    return <SwipeFrame {...props} actions={{ left: swipeableActionLeft, right: swipeableActionRight }} />;
  }
  const style = [{ backgroundColor: cm.surface }, props.style];
  if (children) return <View style={[line, style]}>{children}</View>;
  return <BaseListItem {...props} separators={separators} style={style} />;
}

interface SwipeFrameProps extends ListItemSwipeableProps {
  actions: Readonly<Record<Side, SwipeAction>>;
}

const ICONS = { left: "share", right: "deleteIcon" } as const;
const TEST_IDS = {
  left: { button: "_swipeToShare_button", icon: "_swipeToShareIcon" },
  right: { button: "_swipeToDelete_button", icon: "_swipeToDelete_buttonIcon" },
} as const;
const DEFAULT_TEST_IDS = {
  left: { button: "activityItem_swipeToShare_button", icon: "activityItem_swipeToShare_buttonIcon" },
  right: { button: "activityItem_swipeToDelete_button", icon: "activityItem_swipeToDelete_buttonIcon" },
} as const;

const testIdOf = (testID: string | undefined, side: Side, part: "button" | "icon") =>
  testID ? testID + TEST_IDS[side][part] : DEFAULT_TEST_IDS[side][part];

function SwipeFrame({ actions, ...props }: SwipeFrameProps) {
  const { cm, iconSizes } = useTheme();
  const { enableActionLeft = true, enableActionRight = true, testID } = props;
  const line = useSeparator(props.separators ?? true);
  const act = (side: Side) => actions[side].onSwipeableOpen();
  const { row, offset, uncovered, panHandlers, open, close } = useSwipe({
    hasBothActions: enableActionLeft && enableActionRight,
    act,
    scrollRef: props.scrollRef,
  });

  const sides: Side[] = [];
  if (enableActionLeft) sides.push("left");
  if (enableActionRight) sides.push("right");
  const panel = (side: Side) => {
    const { iconName = ICONS[side], backgroundColor } = actions[side];
    const look = side === "left" ? cm.primary : cm.error;
    const fill = backgroundColor ?? look.surface;
    const width = uncovered.interpolate(
      side === "left"
        ? { inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: "clamp" }
        : { inputRange: [-1, 0], outputRange: [1, 0], extrapolateRight: "clamp" },
    );
    return (
      <Animated.View key={side} style={[styles[side], { width, backgroundColor: fill }]}>
        <Touchable
          activeOpacity={1}
          // The keyboard reaches the action while the row is closed, which then shows it.
          onFocus={() => open(side)}
          onBlur={close}
          onPress={() => {
            act(side);
            close();
          }}
          pressedStyle={{ backgroundColor: darkenColor(fill, -10) }}
          style={styles.button}
          testID={testIdOf(testID, side, "button")}
          accessibilityLabel={iconLabel(iconName)}
        >
          <Icon
            name={iconName}
            size={iconSizes.sizes[2]}
            color={look.onsurface}
            testID={testIdOf(testID, side, "icon")}
          />
        </Touchable>
      </Animated.View>
    );
  };

  return (
    <View style={[styles.frame, line]}>
      <Animated.View
        ref={row}
        {...panHandlers}
        style={[
          styles.row,
          { backgroundColor: cm.surface, transform: [{ translateX: offset }] },
          draggedSideways,
          props.style,
        ]}
      >
        {props.children ?? (
          <BaseListItem
            {...props}
            // A screen reader offers the actions on the row itself.
            accessibilityActions={sides.map((side) => ({
              name: side,
              label: iconLabel(actions[side].iconName ?? ICONS[side]),
            }))}
            onAccessibilityAction={({ nativeEvent: { actionName } }) => {
              const side = sides.find((name) => name === actionName);
              if (side) act(side);
            }}
            separators={false}
            style={undefined}
          />
        )}
      </Animated.View>
      {sides.length < 2 && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: cm.onsurfacevariant }]} />
      )}
      {sides.map(panel)}
    </View>
  );
}

/** A component that holds `Content` in a row with these properties. */
export function withListItemSwipeable(
  props: ListItemSwipeableProps,
  Content: ComponentType,
): () => ReactNode {
  return () => <ListItemSwipeable {...props}>{createElement(Content)}</ListItemSwipeable>;
}
