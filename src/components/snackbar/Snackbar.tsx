import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import {
  Animated,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Button, type ButtonProps } from "../button/Button";
import { Icon, type IconProps } from "../icon/Icon";
import { Image } from "../image/Image";
import { moveTo } from "../motion";
import { Touchable } from "../pressable/Touchable";
import { OptionalText } from "../text/OptionalText";
import { Text, type TextProps } from "../text/Text";
import { getSnackbarPresets, type SnackbarLook, type SnackbarPreset } from "./presets";

/** How long a snackbar stays once it is there. */
export const SnackbarDuration = { SHORT: 4000, MEDIUM: 7000, LONG: 10000 } as const;

export interface SnackbarAction extends Omit<ButtonProps, "title" | "tx" | "children"> {
  label: string;
}

export interface SnackbarProps extends Omit<ViewProps, "style" | "children"> {
  visible?: boolean;
  title?: string;
  titleTx?: TextProps["tx"];
  titleTxOptions?: TextProps["txOptions"];
  subtitle?: string;
  subtitleTx?: TextProps["tx"];
  subtitleTxOptions?: TextProps["txOptions"];
  preset?: SnackbarPreset;
  position?: "top" | "bottom";
  action?: SnackbarAction;
  /** Milliseconds; infinity keeps it until it is hidden. */
  duration?: number;
  /**
   * Called when the time is over; the owner then hides the snackbar. A new function starts the time anew, so hand
   * over one that stays the same.
   */
  onDismiss?: () => void;
  /** Takes the place of the action. */
  closeButton?: boolean;
  onCloseButtonClick?: () => void;
  /** Take the place of title and subtitle. */
  children?: ReactNode;
  iconLeft?: ImageKey;
  iconV2Left?: IconProps;
  wrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

const SHOW_TIME = 200;
const HIDE_TIME = 100;

const styles = StyleSheet.create({
  wrapper: { position: "absolute", left: 0, right: 0, pointerEvents: "box-none" },
  top: { top: 0 },
  bottom: { bottom: 0 },
  card: {
    flexDirection: "row",
    alignItems: "center",
    borderRadius: 6,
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

/** A message over the edge of a screen that goes by itself. */
export function Snackbar(props: SnackbarProps) {
  const {
    visible = false,
    title,
    titleTx,
    titleTxOptions: _titleTxOptions,
    subtitle,
    subtitleTx,
    subtitleTxOptions: _subtitleTxOptions,
    preset = "default",
    position = "bottom",
    action,
    duration = SnackbarDuration.MEDIUM,
    onDismiss,
    closeButton = false,
    onCloseButtonClick,
    children: _children,
    iconLeft: _iconLeft,
    iconV2Left: _iconV2Left,
    wrapperStyle,
    style,
    titleStyle: _titleStyle,
    ...rest
  } = props;
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  const presets = getSnackbarPresets(theme);
  const look = presets[preset] ?? presets.default;
  const [hidden, setHidden] = useState(!visible);
  const [progress] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another message gets its full time.
  useLayoutEffect(() => {
    const animation = moveTo(progress, visible ? 1 : 0, { duration: visible ? SHOW_TIME : HIDE_TIME });
    if (visible) setHidden(false);
    animation.start(({ finished }) => {
      if (!finished) return;
      if (!visible) setHidden(true);
      else if (Number.isFinite(duration)) {
        timer.current = setTimeout(() => (onDismiss ? onDismiss() : setHidden(true)), duration);
      }
    });
    return () => {
      animation.stop();
      clearTimeout(timer.current);
    };
  }, [visible, title, titleTx, subtitle, subtitleTx, preset, duration, position, onDismiss]);

  if (hidden) return null;

  const leave = () => {
    // Still coming in, it would start its time when it is there.
    progress.stopAnimation();
    clearTimeout(timer.current);
    setHidden(true);
  };
  const scale = visible ? progress.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] }) : 1;
  const atTop = position === "top";

  return (
    <View
      style={[
        styles.wrapper,
        atTop ? styles.top : styles.bottom,
        atTop ? { paddingTop: insets.top } : { paddingBottom: insets.bottom },
        wrapperStyle,
      ]}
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
        <SnackbarContent {...props} look={look} />
        {closeButton ? (
          <Touchable
            accessibilityLabel={translate("common.hide")}
            onPress={() => {
              onCloseButtonClick?.();
              leave();
            }}
            style={styles.close}
            testID="snackbar_close_button"
          >
            <Image source={theme.images["icons/close_circle"]} style={styles.closeIcon} />
          </Touchable>
        ) : (
          action && <SnackbarActionButton {...action} look={look} onDone={leave} />
        )}
      </Animated.View>
    </View>
  );
}

function SnackbarContent({ look, ...props }: SnackbarProps & { look: SnackbarLook }) {
  const { children, title, titleTx, subtitle, subtitleTx, iconLeft, iconV2Left } = props;
  const { images, typography } = useTheme();
  const box = [styles.content, !props.action && styles.withoutAction];
  const titleFace = [{ fontSize: typography.sizes.h4 }, typography.styles.bold];

  if (typeof children === "string") {
    return <Text text={children} style={[box, titleFace, look.title]} />;
  }
  if (children) return <View style={box}>{children}</View>;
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
          numberOfLines={4}
          text={title}
          tx={titleTx}
          txOptions={props.titleTxOptions}
          style={[styles.title, titleFace, look.title, props.titleStyle]}
        />
      </View>
      <OptionalText
        preset="subtitle"
        numberOfLines={3}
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
  onDone: () => void;
}

function SnackbarActionButton({
  label,
  onPress,
  style,
  textStyle,
  look,
  onDone,
  ...rest
}: ActionButtonProps) {
  const { cm } = useTheme();
  return (
    <View style={styles.action} testID="snackbar_action_button">
      <Button
        preset="secondary"
        testID="snackbar_action_button"
        {...rest}
        onPress={(event) => {
          onPress?.(event);
          onDone();
        }}
        style={style}
        textStyle={[{ color: cm.inverseonsurface }, look.actionText, textStyle]}
        title={label}
      />
    </View>
  );
}
