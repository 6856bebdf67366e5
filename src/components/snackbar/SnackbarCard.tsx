/*
 * Shows the current message of a line as a card that fades in and out. SnackbarCard follows the
 * line and remembers the last message, since the line no longer shows it when the fading out
 * begins. Card runs the animation and reports back: touch and focus go to the line, which decides
 * on the time, while a press on either button takes the message out and skips the fading. When
 * another owner's message gets its turn, its card replaces the old one at once.
 */
import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from "react";
import { Animated, StyleSheet, View, type ViewStyle } from "react-native";
import { IN_SHEET } from "@/common/pageSize";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { OWN_COLORS } from "@/platform/ownColors";
import { comesNext } from "@/platform/pageFocus";
import { Button } from "../button/Button";
import { Icon } from "../icon/Icon";
import { Image } from "../image/Image";
import { moveTo } from "../motion";
import { Touchable } from "../pressable/Touchable";
import { OptionalText } from "../text/OptionalText";
import { Text } from "../text/Text";
import { useLineLimit } from "../text/useLineLimit";
import { getSnackbarPresets, type SnackbarLook } from "./presets";
import { type Message, SHOW_TIME, type SnackbarLine } from "./SnackbarLine";
import type { SnackbarAction, SnackbarProps } from "./snackbarProps";

const HIDE_TIME = 100;

/**
 * The wrapper lets touches beside the card through to the page. A leaving card takes none, so its
 * buttons can't be pressed while it fades.
 */
const styles = StyleSheet.create({
  wrapper: { ...IN_SHEET, position: "absolute", pointerEvents: "box-none" },
  leaving: { pointerEvents: "none" },
  card: {
    flexDirection: "row",
    alignItems: "center",
    borderRadius: 6,
    ...OWN_COLORS,
    boxShadow: "0 4px 6px rgba(0, 0, 0, 0.24)",
  },
  content: { flex: 1, marginLeft: 16, marginVertical: 12 },
  withoutAction: { marginRight: 16 },
  titleRow: { flexDirection: "row", alignItems: "center" },
  icon: { width: 24, height: 24, marginRight: 12 },
  title: { flexShrink: 1, flexWrap: "wrap" },
  subtitle: { marginTop: 4, fontSize: 16 },
  close: { padding: 10 },
  closeIcon: { width: 30, height: 30 },
  action: { flexShrink: 0 },
});

interface LineProps {
  line: SnackbarLine;
  /** Distance from the edge that it shows over. */
  place: Pick<ViewStyle, "top" | "bottom">;
}

/** Draws the message whose turn it is, and the one before it while that leaves. */
export function SnackbarCard({ line, place }: LineProps) {
  // React compares what getShown returns by identity, so the line has to return the same object
  // until something changes.
  const shown = useSyncExternalStore(line.subscribe, line.getShown);
  const [drawn, setDrawn] = useState(shown);
  // Setting state while rendering makes React start over with the new message before anything is
  // drawn. When shown turns undefined, drawn keeps the old message, and that difference is what
  // makes the card leave. The key is the owner: a new text from the same owner changes the card in
  // place, another owner's gets a card of its own.
  if (shown && shown !== drawn) setDrawn(shown);
  if (!drawn) return null;

  const forget = () => setDrawn(undefined);
  return (
    <Card
      key={drawn.owner}
      message={drawn}
      isLeaving={!shown}
      onGone={forget}
      onPressed={() => {
        // Both steps are needed: without the removal the next render would take the message up
        // again from the line, and without forgetting it the card would still fade out.
        line.remove(drawn.owner);
        forget();
      }}
      onTouch={() => line.keepForTouch(drawn)}
      onFocus={() => line.hold(drawn)}
      place={place}
    />
  );
}

interface CardProps {
  message: Message;
  isLeaving: boolean;
  onGone: () => void;
  onPressed: () => void;
  onTouch: () => void;
  /** Returns what is to be called when the focus leaves. */
  onFocus: () => () => void;
  place: ViewStyle;
}

function Card({ message, isLeaving, onGone, onPressed, onTouch, onFocus, place }: CardProps) {
  // Takes out what isn't meant for the animated view. What remains, such as a testID or an
  // accessibility hint, goes to the card; the content gets the whole props again further down.
  const {
    visible: _visible,
    title: _title,
    titleTx: _titleTx,
    titleTxOptions: _titleTxOptions,
    subtitle: _subtitle,
    subtitleTx: _subtitleTx,
    subtitleTxOptions: _subtitleTxOptions,
    preset = "default",
    position: _position,
    action,
    duration: _duration,
    onDismiss: _onDismiss,
    closeButton = false,
    onCloseButtonClick,
    children: _children,
    iconLeft: _iconLeft,
    iconV2Left: _iconV2Left,
    wrapperStyle,
    style,
    titleStyle: _titleStyle,
    ...rest
  } = message.props;
  const theme = useTheme();
  const presets = getSnackbarPresets(theme);
  // An unknown preset falls back to the default instead of throwing.
  const look = presets[preset] ?? presets.default;
  const [progress] = useState(() => new Animated.Value(0));

  // biome-ignore lint/correctness/useExhaustiveDependencies: only coming and leaving move it.
  useLayoutEffect(() => {
    // Starts from wherever progress is, so a message that returns while it leaves fades in from
    // there.
    const animation = moveTo(progress, isLeaving ? 0 : 1, { duration: isLeaving ? HIDE_TIME : SHOW_TIME });
    animation.start(({ finished }) => {
      // Stopping an animation calls this too, with finished false. Without the check a message
      // that came back in time would be forgotten.
      if (finished && isLeaving) onGone();
    });
    return () => animation.stop();
  }, [isLeaving, progress]);

  // A card that goes away isn't told that it loses the focus.
  const letGo = useRef<() => void>(undefined);
  // Reads the ref at the unmount and not at the mount, so it finds the hold that exists then.
  useEffect(() => () => letGo.current?.(), []);

  // Coming in, the card grows along with the fading: halfway it has a scale of 0.95. Leaving, it
  // keeps its full size and only fades.
  const scale = isLeaving ? 1 : progress.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] });
  return (
    <View
      ref={comesNext}
      onBlur={() => {
        letGo.current?.();
        // Cleared so that the unmount doesn't let go a second time.
        letGo.current = undefined;
      }}
      onFocus={() => {
        // Focus events of the buttons bubble up to here. While there is a hold, another one isn't
        // taken, as the first would then never be let go.
        letGo.current ??= onFocus();
      }}
      // Only listens: the button beneath the finger takes the touch.
      onStartShouldSetResponderCapture={() => {
        onTouch();
        return false;
      }}
      style={[styles.wrapper, place, isLeaving && styles.leaving, wrapperStyle]}
    >
      <Animated.View
        accessibilityLiveRegion="polite"
        {...rest}
        style={[
          styles.card,
          { margin: theme.spacing.sizes[2], opacity: progress, transform: [{ scale }] },
          look.container,
          style,
        ]}
      >
        <SnackbarContent {...message.props} look={look} />
        {closeButton ? (
          <Touchable
            accessibilityLabel={translate("common.hide")}
            onPress={() => {
              // The caller hears of the press before the message is taken out.
              onCloseButtonClick?.();
              onPressed();
            }}
            style={styles.close}
            testID="snackbar_close_button"
          >
            <Image source={theme.images["icons/close_circle"]} style={styles.closeIcon} />
          </Touchable>
        ) : (
          action && <SnackbarActionButton {...action} look={look} onPressed={onPressed} />
        )}
      </Animated.View>
    </View>
  );
}

function SnackbarContent({ look, ...props }: SnackbarProps & { look: SnackbarLook }) {
  const { children, title, titleTx, subtitle, subtitleTx, iconLeft, iconV2Left } = props;
  const { images, typography } = useTheme();
  const titleLines = useLineLimit(5);
  const subtitleLines = useLineLimit(5);
  // Without an action the text itself has to keep its distance from the right edge.
  const box = [styles.content, !props.action && styles.withoutAction];
  const titleFace = [{ fontSize: typography.sizes.h4 }, typography.styles.bold];

  // A string as children takes the place of title, subtitle and icons, and gets the title's look.
  if (typeof children === "string") {
    return <Text text={children} style={[box, titleFace, look.title]} />;
  }
  // Other children get the margins only and bring their own text styles.
  if (children) return <View style={box}>{children}</View>;
  // An icon alone isn't enough to draw this part; it needs a title or a subtitle beside it.
  if (!title && !titleTx && !subtitle && !subtitleTx) return null;
  return (
    <View style={box}>
      <View style={styles.titleRow}>
        {iconLeft && <Image source={images[iconLeft]} style={styles.icon} />}
        {iconV2Left && (
          <View style={styles.icon}>
            <Icon {...iconV2Left} />
          </View>
        )}
        <OptionalText
          preset="listItem"
          numberOfLines={titleLines}
          text={title}
          tx={titleTx}
          txOptions={props.titleTxOptions}
          style={[styles.title, titleFace, look.title, props.titleStyle]}
        />
      </View>
      <OptionalText
        preset="subtitle"
        numberOfLines={subtitleLines}
        text={subtitle}
        tx={subtitleTx}
        txOptions={props.subtitleTxOptions}
        style={[styles.subtitle, look.subtitle]}
      />
    </View>
  );
}

interface ActionButtonProps extends SnackbarAction {
  look: SnackbarLook;
  onPressed: () => void;
}

function SnackbarActionButton({
  label,
  onPress,
  style,
  textStyle,
  look,
  onPressed,
  ...rest
}: ActionButtonProps) {
  // The action's own props can replace the preset and the testID, but not the press handler, which
  // has to end the message. For the text color the caller's style wins over the look's, and that
  // over the theme's.
  const { cm } = useTheme();
  return (
    <View style={styles.action} testID="snackbar_action_button">
      <Button
        preset="secondary"
        testID="snackbar_action_button"
        {...rest}
        isGrave
        onPress={(event) => {
          // An action without a handler still ends the message.
          onPress?.(event);
          onPressed();
        }}
        style={style}
        textStyle={[{ color: cm.inverseonsurface }, look.actionText, textStyle]}
        title={label}
      />
    </View>
  );
}
