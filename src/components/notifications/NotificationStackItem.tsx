/*
 * Draws one message of the stack, and decides when it can be pressed and when it asks to go. The
 * owner moves the animated value: interpolations of it place, scale and fade the item, while a
 * listener turns it into the flags that allow presses and start the timer. The item doesn't remove
 * itself. Timer, press, action and hide button all end in onDismiss, and the owner then moves the
 * value on to Dismissed and drops the item.
 */
import { memo, useEffect, useState } from "react";
import { Animated, StyleSheet, View, type ViewProps } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Icon } from "../icon/Icon";
import { Image } from "../image/Image";
import { LoadingIndicator } from "../loading/LoadingIndicator";
import { PressArea } from "../pressable/PressArea";
import { Touchable } from "../pressable/Touchable";
import { useMeantPress } from "../pressable/useMeantPress";
import { Text } from "../text/Text";
import { useLineLimit } from "../text/useLineLimit";

/** Where an item's animated value rests. */
export const NotificationStackItemVisibility = { New: 0, Inactive: 1, Active: 2, Dismissed: 3 } as const;
const { New, Inactive, Active, Dismissed } = NotificationStackItemVisibility;

interface NotificationAction {
  /**
   * Counts for temporary items only: "text" gives a button with the text, "dismiss" the hide
   * button. Lasting items get the hide button whatever stands here.
   */
  variant: "text" | "dismiss";
  text?: string;
  /**
   * May return a promise; the item then shows a loading indicator until it settles.
   */
  onPress?: () => unknown;
}

export interface NotificationContent {
  title?: string;
  text: string;
  icon?: IconName;
  /**
   * Only "danger" makes a difference, by giving the card the error surface.
   */
  variant?: string;
  /** Goes by itself after a while. */
  temporary?: boolean;
  action?: NotificationAction;
  onPress?: () => void;
}

export interface NotificationStackItemProps extends NotificationContent {
  id: string;
  /**
   * Moved by the owner; the item only listens to it and interpolates it.
   */
  visibility: Animated.Value;
  /** Of the item in front of it, beyond which it must not reach. */
  maxHeight?: number;
  /**
   * The stack passes this for the front item only, and hands the measured height to those behind
   * as their maxHeight.
   */
  onLayout?: ViewProps["onLayout"];
  /** Asks for the item's removal; tells whether the user wanted it. */
  onDismiss: (byUser: boolean) => void;
}

const AUTO_CLOSE_TIME = 5000;

const styles = StyleSheet.create({
  item: { position: "absolute", width: "100%" },
  card: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    borderRadius: 10,
    boxShadow: "0 4px 6px rgba(0, 0, 0, 0.24)",
  },
  content: { flex: 1, flexDirection: "row", alignItems: "center", paddingLeft: 12 },
  icon: { marginRight: 8 },
  body: { flex: 1, paddingVertical: 12 },
  action: {
    alignSelf: "stretch",
    minWidth: 44,
    alignItems: "center",
    justifyContent: "center",
    paddingLeft: 8,
    paddingRight: 12,
  },
  gap: { width: 12 },
});

/**
 * Has to ascend, as interpolate demands of an input range. Every outputRange below lists its
 * values in this same order.
 */
const positions = [New, Inactive, Active, Dismissed];
/**
 * Halfway from Inactive to Active the value is 1.5, so [6, 6, 0, 20] gives an offset of 3 and
 * [0.9, 0.95, 1, 1] a scale of 0.975.
 */
const follow = (visibility: Animated.Value, outputRange: number[]) =>
  visibility.interpolate({ inputRange: positions, outputRange, extrapolate: "clamp" });

export const NotificationStackItem = memo(function NotificationStackItem(props: NotificationStackItemProps) {
  const { id, visibility, temporary = false, title, text, icon, variant, action, onPress, onDismiss } = props;
  const { cm, v2 } = useTheme();
  const [isActive, setActive] = useState(false);
  /** On its way out it can still be seen, and pressed. */
  const [isLeaving, setLeaving] = useState(false);
  const [isBusy, setBusy] = useState(false);
  // False on the way in and while covered. It stays true when a resting item starts to leave,
  // because one flag takes over from the other.
  const canPress = isActive || isLeaving;
  const testID = `NotificationStackItem_${id}`;
  const color = cm.inverseonsurface;
  const lines = useLineLimit(5);

  // A listener hears changes only, not the current value, so it must be in place before the move
  // begins. The stack starts its moves in an effect of its own, which runs after those of its
  // children. At 1.9 neither flag is set, at 2 isActive, at 2.5 isLeaving.
  useEffect(() => {
    const listener = visibility.addListener(({ value }) => {
      setActive(value === Active);
      setLeaving(value > Active && value < Dismissed);
    });
    return () => visibility.removeListener(listener);
  }, [visibility]);

  useEffect(() => {
    // Time runs only while the item rests in front. One that gets covered loses its timer and has
    // the full five seconds again once uncovered, and a running action stops the clock. A new
    // onDismiss on each render would restart it too, so the owner must pass a stable one.
    if (!isActive || !temporary || isBusy) return;
    const timer = setTimeout(() => onDismiss(false), AUTO_CLOSE_TIME);
    return () => clearTimeout(timer);
  }, [isActive, temporary, isBusy, onDismiss]);

  const open = useMeantPress(
    onPress &&
      (() => {
        // Runs before the removal, so a handler that throws leaves the message where it is.
        onPress();
        onDismiss(true);
      }),
    String(canPress),
  );

  const act = async () => {
    // Swaps the button for the loading indicator, so the action can't be started twice, and clears
    // the auto-close timer. It isn't set back, since the item is asked to go in either case.
    setBusy(true);
    try {
      // Inside the try, await covers a handler that throws at once as well as a promise that
      // rejects.
      await action?.onPress?.();
    } catch {
      // Whoever pushed the item tells of a failure.
    } finally {
      onDismiss(true);
    }
  };
  const onMeantAct = useMeantPress(() => void act(), String(canPress));
  // A whole stack may be cleared in a hurry, but nobody has read what has only just come.
  const onMeantClose = useMeantPress(() => onDismiss(true), undefined, true);

  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      style={[
        styles.item,
        {
          pointerEvents: canPress ? "auto" : "none",
          opacity: follow(visibility, [1, 1, 1, 0]),
          transform: [
            { translateY: follow(visibility, [6, 6, 0, 20]) },
            { scale: follow(visibility, [0.9, 0.95, 1, 1]) },
          ],
        },
      ]}
      testID={testID}
    >
      <View
        onLayout={props.onLayout}
        style={[
          styles.card,
          { backgroundColor: variant === "danger" ? cm.error.surface : cm.inversesurfacecontainer },
          props.maxHeight !== undefined && { height: props.maxHeight, overflow: "hidden" },
        ]}
      >
        <PressArea disabled={!canPress} onPress={open} style={styles.content} testID={`${testID}_button`}>
          {icon && (
            <View style={styles.icon}>
              <Icon name={icon} size={20} color={color} />
            </View>
          )}
          <View style={styles.body}>
            {title ? (
              <Text
                version={2}
                preset="bodySmall"
                numberOfLines={1}
                text={title}
                style={[v2.typography.styles.bold, { color }]}
              />
            ) : null}
            <Text version={2} preset="bodySmall" numberOfLines={lines} text={text} style={{ color }} />
          </View>
        </PressArea>
        <RightEnd
          action={action}
          canPress={canPress}
          isBusy={isBusy}
          onAct={onMeantAct}
          onClose={onMeantClose}
          temporary={temporary}
          testID={testID}
        />
      </View>
    </Animated.View>
  );
});

interface RightEndProps {
  action?: NotificationAction;
  canPress: boolean;
  isBusy: boolean;
  onAct: () => void;
  onClose: () => void;
  temporary: boolean;
  testID: string;
}

/**
 * The order of the checks matters: busy wins over everything, then comes the text button, then a
 * bare gap for a temporary item that has neither button. What is left, a lasting item or a
 * "dismiss" action, gets the hide button.
 */
function RightEnd({ action, canPress, isBusy, onAct, onClose, temporary, testID }: RightEndProps) {
  const { cm, iconSizes, images } = useTheme();
  if (isBusy) {
    return (
      <View style={styles.action}>
        <LoadingIndicator size="small" absolute={false} />
      </View>
    );
  }
  if (temporary && action?.variant === "text") {
    return (
      <Touchable
        disabled={!canPress}
        onPress={onAct}
        style={styles.action}
        testID={`${testID}_action_button`}
      >
        <Text
          version={2}
          preset="button"
          numberOfLines={1}
          text={action.text}
          style={{ color: cm.inverseonsurface }}
        />
      </Touchable>
    );
  }
  // Without a control at the right, the gap keeps the text 12 points from the card's edge, as far
  // as it is from the left one.
  if (temporary && action?.variant !== "dismiss") return <View style={styles.gap} />;
  const side = iconSizes.sizes[2];
  return (
    <Touchable
      accessibilityLabel={translate("common.hide")}
      disabled={!canPress}
      onPress={onClose}
      style={styles.action}
      testID={`${testID}_close_button`}
    >
      <Image source={images["icons/close_circle"]} style={{ width: side, height: side }} />
    </Touchable>
  );
}
