import { type ReactNode, type RefObject, useState } from "react";
import {
  type AccessibilityProps,
  Animated,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { darkenColor } from "@/core/colors";
import { draggedSideways, type ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../icon/Icon";
import { iconLabel } from "../icon/iconLabel";
import { Touchable } from "../pressable/Touchable";
import type { Opens, Side, SwipeReach } from "./swipe";
import { useSwipe } from "./useSwipe";

export interface SwipeAction {
  /** Does what the action stands for. */
  onSwipeableOpen: () => void;
  backgroundColor?: string;
  iconName?: IconName;
}

interface PlacedAction extends SwipeAction {
  side: Side;
  testID?: string;
}

/** Of the one row in a list that stands open. */
export type OpenRow = RefObject<(() => void) | undefined>;

interface SwipeRowProps {
  /** What the row shows, which tells screen readers which of several "Delete" this is. */
  name: string;
  actions: readonly PlacedAction[];
  opens: Opens;
  reach?: SwipeReach;
  /** Holds the row in its place for a while. */
  isFixed?: boolean;
  /** Asked when a finger starts to drag the row: true lets it stay where it is. */
  isHeld?: () => boolean;
  /** For long lists, whose rows have to be there quickly: the actions are drawn when the row is first touched or focused. */
  isLight?: boolean;
  /** Shared by the rows of a list, so that each closes the one before it. */
  openRow?: OpenRow;
  /** The scroll view around the row, which rests while the row is dragged. */
  scrollRef?: ScrollViewRef;
  frameStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  row: { zIndex: 1 },
  left: { position: "absolute", top: 0, bottom: 0, left: 0, overflow: "hidden" },
  right: { position: "absolute", top: 0, bottom: 0, right: 0, overflow: "hidden" },
  button: { flex: 1, alignItems: "center", justifyContent: "center" },
});

const REACH: SwipeReach = { actionWidth: 75, fullSwipe: 200 };

const ICONS = { left: "share", right: "deleteIcon" } as const;

/** For the row itself, on which a screen reader offers the actions. */
export const spokenActions = (
  actions: readonly PlacedAction[],
): Pick<AccessibilityProps, "accessibilityActions" | "onAccessibilityAction"> => ({
  accessibilityActions: actions.map(({ side, iconName = ICONS[side] }) => ({
    name: side,
    label: iconLabel(iconName),
  })),
  onAccessibilityAction: ({ nativeEvent: { actionName } }) =>
    actions.find(({ side }) => side === actionName)?.onSwipeableOpen(),
});

/** Something that is dragged aside to uncover what can be done with it. */
export function SwipeRow({
  name,
  actions,
  opens,
  reach = REACH,
  isFixed,
  isHeld,
  isLight = false,
  openRow,
  scrollRef,
  frameStyle,
  style,
  children,
}: SwipeRowProps) {
  const { cm, iconSizes } = useTheme();
  const [hasActions, setHasActions] = useState(!isLight);
  const drawActions = () => setHasActions(true);
  const { row, offset, uncovered, panHandlers, open, close } = useSwipe({
    opens,
    reach,
    isFixed,
    isHeld,
    onTouch: drawActions,
    act: (side) => actions.find((action) => action.side === side)?.onSwipeableOpen(),
    onMoveAside: (closeThis) => {
      if (!openRow) return;
      if (openRow.current !== closeThis) openRow.current?.();
      openRow.current = closeThis;
    },
    scrollRef,
  });

  const panel = ({
    side,
    iconName = ICONS[side],
    backgroundColor,
    onSwipeableOpen,
    testID,
  }: PlacedAction) => {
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
            onSwipeableOpen();
            close();
          }}
          pressedStyle={{ backgroundColor: darkenColor(fill, -10) }}
          style={styles.button}
          testID={testID}
          accessibilityLabel={`${iconLabel(iconName) ?? ""} ${name}`.trim()}
        >
          <Icon
            name={iconName}
            size={iconSizes.sizes[2]}
            color={look.onsurface}
            testID={testID && `${testID}Icon`}
          />
        </Touchable>
      </Animated.View>
    );
  };

  return (
    <View onFocus={drawActions} style={[styles.frame, frameStyle]}>
      <Animated.View
        ref={row}
        {...panHandlers}
        style={[
          styles.row,
          { backgroundColor: cm.surface, transform: [{ translateX: offset }] },
          draggedSideways,
          style,
        ]}
      >
        {children}
      </Animated.View>
      {opens === "none" && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: cm.onsurfacevariant }]} />
      )}
      {hasActions && !isFixed && actions.map(panel)}
    </View>
  );
}
