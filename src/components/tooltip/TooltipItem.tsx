/*
 * Shows one tooltip of a stack, moves it in and takes it away after a time, a press or a swipe to
 * the left. useMotion holds the animated values and reacts to being covered or uncovered; close
 * and slideOut drive the same values on the way out. Both end in leave, which runs the chosen
 * callback and then discards the entry. Timers and the gesture handler outlive single renders, so
 * they reach current props and functions through latest.
 */
import { useEffect, useRef, useState } from "react";
import { Animated, Dimensions, PanResponder, StyleSheet, View } from "react-native";
import { IN_SHEET } from "@/common/pageSize";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { draggedSideways, type ScrollViewRef, useScrollLock } from "@/platform/scroll";
import { Icon } from "../icon/Icon";
import { moveTo } from "../motion";
import { PressArea } from "../pressable/PressArea";
import { Touchable } from "../pressable/Touchable";
import { Shadow } from "../shadow/Shadow";
import { Text } from "../text/Text";
import { type TooltipEntry, TooltipVariants } from "./useTooltip";

/**
 * Here discardTooltip takes no id, since the stack has already bound it to this entry.
 */
export interface TooltipItemProps extends TooltipEntry {
  position: "top" | "bottom";
  /** Whether it is the one in front. */
  visible: boolean;
  /** The look of the tooltip beneath; absent for the first of the stack. */
  stackColor?: TooltipVariants;
  scrollRef?: ScrollViewRef;
  discardTooltip: () => void;
}

const DEFAULT_CLOSE_TIME = 5000;
const STAYS = -1;
const MOVE_TIME = 200;
const RETURN_TIME = 100;
/**
 * Distance in points for coming in from beyond the edge and for sliding out to the side.
 */
const OUTSIDE = 500;
/**
 * Negative, because movement to the left has a negative dx.
 */
const SCROLL_LOCK_TRAVEL = -50;
/** Of the width that a tooltip has. */
const SWIPE_TRAVEL = 0.2;

const styles = StyleSheet.create({
  holder: {
    position: "absolute",
    left: 0,
    right: 0,
    paddingHorizontal: 16,
    borderRadius: 6,
    pointerEvents: "box-none",
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
  card: { flexDirection: "row", alignItems: "center", paddingRight: 16, borderRadius: 8 },
  texts: { flex: 10, flexDirection: "row", padding: 16, paddingRight: 0 },
  icon: { flex: 1, marginRight: 4 },
  lines: { flex: 9 },
  actions: { flex: 2, alignItems: "flex-end" },
  close: { alignItems: "center", justifyContent: "center" },
  edge: {
    position: "absolute",
    left: 22,
    right: 22,
    bottom: -8,
    height: 4,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
});

/**
 * Creates the animated values and runs the entrance and the reaction to being covered. The item
 * uses the same values for closing and swiping.
 */
function useMotion({ visible, stackColor, position }: TooltipItemProps) {
  const isStacked = stackColor !== undefined;
  // The start depends on the stack at mounting: on top of another, a tooltip begins 30 points
  // higher and 5 percent larger and settles down; the first one comes from beyond its edge.
  const [motion] = useState(() => ({
    fade: new Animated.Value(isStacked ? 1 : 0),
    drop: new Animated.Value(isStacked ? -30 : position === "top" ? -OUTSIDE : OUTSIDE),
    swipe: new Animated.Value(0),
    scale: new Animated.Value(1.05),
    edge: new Animated.Value(0),
  }));
  const { fade, drop, scale, edge } = motion;

  // biome-ignore lint/correctness/useExhaustiveDependencies: how it comes in depends on the stack at that moment.
  useEffect(() => {
    const timing = { duration: MOVE_TIME };
    moveTo(drop, 0, timing).start();
    // A stacked tooltip shows the edge of the one beneath only after it has shrunk to its size. If
    // that is interrupted, the edge stays hidden.
    if (!isStacked) moveTo(fade, 1, timing).start();
    else moveTo(scale, 1, timing).start(({ finished }) => finished && moveTo(edge, 1, timing).start());
  }, []);

  // When covered, it waits 200 ms, as long as the newcomer takes to arrive, and then fades out
  // behind it. When uncovered, it is back at full opacity at once, and the cleanup has dropped a
  // timer still waiting.
  useEffect(() => {
    if (visible) {
      fade.setValue(1);
      return;
    }
    const timer = setTimeout(() => moveTo(fade, 0, { duration: MOVE_TIME }).start(), MOVE_TIME);
    return () => clearTimeout(timer);
  }, [fade, visible]);

  return motion;
}

export function TooltipItem(props: TooltipItemProps) {
  const {
    variant,
    title,
    message,
    iconName,
    autoCloseTime = DEFAULT_CLOSE_TIME,
    visible,
    stackColor,
  } = props;
  const { cm, iconSizes, timing, v2 } = useTheme();
  const { fade, drop, swipe, scale, edge } = useMotion(props);
  const lockScroll = useScrollLock(props.scrollRef);
  const isStacked = stackColor !== undefined;

  // A ref and not state, so that a second call sees it at once, before any new render.
  const isLeaving = useRef(false);
  /** What the user pressed, also while the tooltip is on its way out: it can still be seen then. */
  const pressed = useRef<() => void>(undefined);
  // The callback runs before the entry is discarded, while the tooltip is still mounted.
  const leave = (then?: () => void) => {
    then?.();
    latest().discard();
  };
  // The timer calls this without a callback, buttons with one. The first callback wins, also when
  // it comes during the animation: if time runs out at 5000 ms and undo is pressed at 5100, undo
  // runs when the animation ends at 5200. The animation itself is started only once.
  const close = (then?: () => void) => {
    pressed.current ??= then;
    if (isLeaving.current) return;
    isLeaving.current = true;
    // It goes even when its fading is cut short, because the one in front left and uncovered it.
    moveTo(fade, 0, { duration: MOVE_TIME }).start(() => leave(pressed.current));
  };
  // Leaves only when the slide has run to its end. Slides cut short by a further move report
  // finished as false; without that test each of them would run the callback and discard.
  const slideOut = (then: () => void) => {
    moveTo(fade, 0, { duration: MOVE_TIME }).start();
    // Each further move of the finger starts it anew.
    moveTo(swipe, -OUTSIDE, { duration: timing.quick }).start(({ finished }) => finished && leave(then));
  };

  // The gesture handler is created on the first render and would otherwise keep that render's
  // props. isStacked in particular can change when the tooltip beneath goes away.
  const latest = useLatest(() => ({
    close,
    slideOut,
    lockScroll,
    isStacked,
    onClose: props.onClose,
    discard: props.discardTooltip,
  }));

  // Depends on the time alone, so other renders don't restart the countdown. It runs from
  // mounting, also while the tooltip is covered.
  useEffect(() => {
    if (autoCloseTime === STAYS) return;
    const timer = setTimeout(() => latest().close(), autoCloseTime);
    return () => clearTimeout(timer);
  }, [autoCloseTime, latest]);

  // Created once, so that isSwiped and a gesture under way survive the renders in between.
  const [drag] = useState(() => {
    let isSwiped = false;
    // Runs when the finger lifts and when another responder takes over. The scroll view is freed
    // in either case, and a swipe that fell short goes back to its place.
    const release = () => {
      latest().lockScroll(false);
      if (!isSwiped) moveTo(swipe, 0, { duration: RETURN_TIME }).start();
    };
    return PanResponder.create({
      // Movements of up to 2 points are left to the buttons as presses. A tooltip that lies on
      // another never claims the gesture, so only the lowest of a stack can be swiped.
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        !latest().isStacked && (Math.abs(dx) > 2 || Math.abs(dy) > 2),
      onPanResponderMove: (_event, { dx }) => {
        // Movement to the right of the starting point is ignored.
        if (dx >= 0) return;
        swipe.setValue(dx);
        // The scroll view is held from 50 points on, and not again once the swipe has counted.
        if (dx <= SCROLL_LOCK_TRAVEL && !isSwiped) latest().lockScroll(true);
        // A fifth of the tooltip's width has to be covered: at a width of 400 points, 80 to the
        // left.
        if (dx > -SWIPE_TRAVEL * Math.min(Dimensions.get("window").width, IN_SHEET.maxWidth)) return;
        // Set before sliding out, so that lifting the finger doesn't pull the tooltip back.
        isSwiped = true;
        // A swipe calls onClose, as the close button does and the timer doesn't. The scroll view
        // is freed here as well, since the tooltip can be gone before the finger lifts.
        latest().slideOut(() => {
          latest().onClose?.();
          latest().lockScroll(false);
        });
      },
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
  });

  // Serves the card with its own variant and the edge with that of the tooltip beneath. Without a
  // variant it gives the normal colour.
  const background = (look: TooltipVariants | undefined) =>
    look === TooltipVariants.ERROR ? cm.error.surface : cm.inversesurfacecontainer;
  const color = cm.inverseonsurface;

  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      {...(!isStacked && drag.panHandlers)}
      style={[
        styles.holder,
        draggedSideways,
        props.position === "top" ? styles.top : styles.bottom,
        {
          opacity: visible ? 1 : fade,
          transform: [
            { scale: isStacked ? scale : 1 },
            { translateY: drop },
            { translateX: isStacked ? 0 : swipe },
          ],
        },
      ]}
    >
      <Shadow preset="full" disabled={!visible} radius={8}>
        <View style={[styles.card, { backgroundColor: background(variant) }]}>
          <PressArea
            activeOpacity={1}
            onPress={props.onTap && (() => close(props.onTap))}
            style={styles.texts}
            testID="TooltipTouchable"
          >
            {iconName && (
              <View style={styles.icon}>
                <Icon name={iconName} size={iconSizes.sizes[1]} color={color} />
              </View>
            )}
            <View style={styles.lines}>
              {title && (
                <Text
                  version={2}
                  preset="bodySmall"
                  text={title}
                  style={[v2.typography.styles.bold, { color }]}
                />
              )}
              <Text version={2} preset="bodySmall" style={{ color }}>
                {message}
              </Text>
            </View>
          </PressArea>
          <View style={styles.actions}>
            <TooltipAction
              autoCloseTime={autoCloseTime}
              onClose={() => close(props.onClose)}
              onUndo={props.onUndo && (() => close(props.onUndo))}
            />
          </View>
        </View>
      </Shadow>
      {isStacked && (
        <Animated.View style={[styles.edge, { opacity: edge, backgroundColor: background(stackColor) }]} />
      )}
    </Animated.View>
  );
}

interface TooltipActionProps {
  autoCloseTime: number;
  onClose: () => void;
  onUndo?: () => void;
}

function TooltipAction({ autoCloseTime, onClose, onUndo }: TooltipActionProps) {
  const { cm, iconSizes } = useTheme();
  // Undo takes precedence: a lasting tooltip that can be undone gets no close button.
  if (onUndo) {
    return (
      <Touchable hitSlop={12} onPress={onUndo} testID="tooltip_undo_action">
        <Text version={2} preset="button" tx="tooltip.undo" style={{ color: cm.inverseonsurface }} />
      </Touchable>
    );
  }
  // A tooltip that goes by itself and has nothing to undo shows no button at all.
  if (autoCloseTime !== STAYS) return null;
  const side = iconSizes.sizes[2];
  return (
    <Touchable
      accessibilityLabel={translate("common.hide")}
      hitSlop={10}
      onPress={onClose}
      style={[
        styles.close,
        { width: side, height: side, borderRadius: side / 2, backgroundColor: cm.surfacecontainer },
      ]}
      testID="tooltip_close_action"
    >
      <Icon name="cancel" size={iconSizes.sizes[0]} color={cm.onsurfacevariant} />
    </Touchable>
  );
}
