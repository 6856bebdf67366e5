import { type ReactNode, useCallback, useEffect, useState } from "react";
import {
  Animated,
  Dimensions,
  PanResponder,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useIsMounted } from "@/common/useIsMounted";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixPlatform } from "@/core/platform";
import { Modal } from "@/platform/modal";
import { FOLLOWS_FINGER } from "@/platform/touchAction";
import { Icon } from "../icon/Icon";
import { springTo } from "../motion";
import { Touchable } from "../pressable/Touchable";
import { Shadow } from "../shadow/Shadow";
import { Text, type TextProps } from "../text/Text";

export interface OverlaysProps {
  visible: boolean;
  children?: ReactNode;
  title?: string;
  titleTx?: TextProps["tx"];
  /** Lets the user drag the sheet down and shows the cancel button. */
  dismissible?: boolean;
  footerElement?: ReactNode;
  /** Above the footer, and only with it. */
  secondaryFooterElement?: ReactNode;
  footerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Raises everything from the window's bottom edge. */
  bottomInset?: number;
  /** The cancel button and the system's back action. */
  onRequestClose?: () => void;
  /** A drag closed the sheet; the owner then sets `visible` to false. */
  onDismiss?: () => void;
  /** Called each time that the sheet's way up or down ends, also when another one cuts it off. */
  onHideFinished?: () => void;
}

const WINDOW_HEIGHT = Dimensions.get("window").height;

/** Visible height of the sheet. `PEEK` is only where a released drag turns. */
export const SheetPosition = {
  OPEN: 0.8 * WINDOW_HEIGHT,
  PEEK: 0.5 * WINDOW_HEIGHT,
  CLOSED: 0,
} as const;

const { OPEN, PEEK, CLOSED } = SheetPosition;
const MIN_TRAVEL = 10;
const CANCEL_GAP = 24;
/** Goes on below the window, so that nothing shines through where the spring or half a pixel lifts the sheet. */
const SKIRT = 24;

const styles = StyleSheet.create({
  frame: { position: "absolute", top: 0, left: 0, right: 0, overflow: "hidden" },
  backdrop: { position: "absolute", top: 0, left: 0, right: 0, bottom: 0 },
  cancel: { position: "absolute", right: 16, bottom: OPEN + CANCEL_GAP, zIndex: 3 },
  sheet: {
    position: "absolute",
    bottom: -OPEN - SKIRT,
    zIndex: 2,
    width: "100%",
    height: OPEN + SKIRT,
    paddingBottom: SKIRT,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  title: { width: "100%", paddingHorizontal: 16, paddingVertical: 32 },
  centred: { textAlign: "center" },
  scroll: { flex: 1, width: "100%", paddingHorizontal: 16 },
  footer: { width: "100%", padding: 16 },
  secondaryFooter: { marginBottom: 8 },
  fullWidth: { width: "100%" },
});

/** The room kept for the footer when deciding whether the content fits. */
function footerReserve(hasTwoElements: boolean): number {
  return (hasTwoElements ? 0.17 : 0.12) * WINDOW_HEIGHT;
}

/** A sheet that rises from the bottom edge over a dimmed screen. */
export function Overlays(props: OverlaysProps) {
  const { visible, title, titleTx, dismissible = true, bottomInset = 0, onRequestClose } = props;
  const { cm, iconSizes, spacing } = useTheme();
  const [position, setPosition] = useState<number>(visible ? OPEN : CLOSED);
  const [isPresent, setPresent] = useState(visible);
  const [offset] = useState(() => new Animated.Value(visible ? OPEN : CLOSED));
  const latest = useLatest(() => ({ ...props, position }));
  const isMounted = useIsMounted();
  const lead = spacing.sizes[VornixPlatform.isAndroid ? 1 : 5];

  useEffect(() => {
    if (visible) setPresent(true);
    setPosition(visible ? OPEN : CLOSED);
  }, [visible]);

  const settle = useCallback(
    (target: number, onEnd?: () => void) =>
      springTo(offset, -target, ({ finished }) => {
        if (!isMounted()) return;
        if (finished && target === CLOSED) setPresent(false);
        onEnd?.();
      }),
    [isMounted, offset],
  );

  useEffect(() => settle(position, () => latest().onHideFinished?.()), [latest, position, settle]);

  const [drag] = useState(() => {
    const release = (moveY: number) => {
      const { visible: isWanted, position: rest, onDismiss } = latest();
      // The owner may have closed the sheet under the finger.
      const next = isWanted && WINDOW_HEIGHT - moveY > PEEK ? OPEN : CLOSED;
      setPosition(next);
      // Without a change of position nothing else would take the sheet from where the finger left it.
      if (next === rest) settle(next);
      if (isWanted && next === CLOSED) onDismiss?.();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dy }) =>
        latest().dismissible !== false && Math.abs(dy) >= MIN_TRAVEL,
      onPanResponderMove: (_event, { moveY }) =>
        springTo(offset, -Math.min(WINDOW_HEIGHT - moveY + lead, OPEN)),
      onPanResponderRelease: (_event, { moveY }) => release(moveY),
      onPanResponderTerminate: () => settle(latest().position),
    });
  });

  const shade = {
    opacity: offset.interpolate({ inputRange: [-OPEN, 0], outputRange: [1, 0] }),
    backgroundColor: offset.interpolate({
      inputRange: [-OPEN, 0],
      outputRange: [cm.scrim.surface, cm.transparent],
      extrapolate: "clamp",
    }),
    zIndex: position === OPEN ? 1 : -1,
  };

  return (
    <Modal
      accessibilityLabel={titleTx ? translate(titleTx) : title}
      animationType="none"
      onRequestClose={onRequestClose}
      statusBarTranslucent
      transparent
      visible={isPresent}
    >
      <View style={[styles.frame, { bottom: bottomInset }]}>
        <Animated.View {...(visible && drag.panHandlers)} style={[styles.backdrop, FOLLOWS_FINGER, shade]} />
        {dismissible && visible && (
          <Touchable
            accessibilityLabel={translate("common.cancel")}
            activeOpacity={1}
            hitSlop={CANCEL_GAP}
            onPress={onRequestClose}
            style={styles.cancel}
            testID="overlay_cancel_button"
          >
            <Icon name="cancel" size={iconSizes.sizes[2]} color={cm.scrim.onsurface} />
          </Touchable>
        )}
        <Animated.View
          style={[
            styles.sheet,
            { backgroundColor: cm.surfacecontainerlow, transform: [{ translateY: offset }] },
          ]}
        >
          {(title || titleTx) && (
            <View {...drag.panHandlers} style={[styles.title, FOLLOWS_FINGER]}>
              <Text
                accessibilityRole="header"
                version={2}
                preset="headline3"
                text={title}
                tx={titleTx}
                style={styles.centred}
              />
            </View>
          )}
          <SheetContent {...props} />
        </Animated.View>
      </View>
    </Modal>
  );
}

function SheetContent(props: OverlaysProps) {
  const { children, footerElement, secondaryFooterElement, footerStyle, style } = props;
  const { bottom } = useSafeAreaInsets();
  const [contentHeight, setContentHeight] = useState(0);
  const room = OPEN - footerReserve(Boolean(footerElement && secondaryFooterElement));
  const overflows = contentHeight > room;
  const footer = footerElement && (
    <View style={[styles.footer, { paddingBottom: Math.max(16, bottom) }, footerStyle]}>
      {secondaryFooterElement && <View style={styles.secondaryFooter}>{secondaryFooterElement}</View>}
      {footerElement}
    </View>
  );
  return (
    <>
      <ScrollView
        alwaysBounceVertical={false}
        onContentSizeChange={(_width, height) => setContentHeight(height)}
        scrollEnabled={contentHeight === 0 || overflows}
        style={[styles.scroll, style]}
      >
        {children}
      </ScrollView>
      {footer && overflows ? (
        <Shadow preset="top" style={styles.fullWidth}>
          {footer}
        </Shadow>
      ) : (
        footer
      )}
    </>
  );
}
