import { type ReactNode, useCallback, useEffect, useState } from "react";
import {
  Animated,
  PanResponder,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_SHEET, PageFrame, useSideRoom } from "@/common/pageSize";
import { useIsMounted } from "@/common/useIsMounted";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixPlatform } from "@/core/platform";
import { CLIPPED } from "@/platform/clipped";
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

/** Of the window's height: what an open sheet takes where its cancel button has room, and where a released drag turns. */
const OPEN = 0.8;
const PEEK = 0.5;
const MIN_TRAVEL = 10;
const CANCEL_GAP = 24;
const CANCEL_MARGIN = 16;
/** Goes on below the window, so that nothing shines through where the spring or half a pixel lifts the sheet. */
const SKIRT = 24;

const styles = StyleSheet.create({
  frame: { ...CLIPPED, position: "absolute", top: 0, left: 0, right: 0 },
  backdrop: { position: "absolute", top: 0, left: 0, right: 0, bottom: 0 },
  cancel: { position: "absolute", zIndex: 3 },
  sheet: {
    ...IN_SHEET,
    position: "absolute",
    zIndex: 2,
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

/** A sheet that rises from the bottom edge over a dimmed screen. */
export function Overlays(props: OverlaysProps) {
  const { visible, title, titleTx, dismissible = true, bottomInset = 0, onRequestClose } = props;
  const { cm, iconSizes, spacing } = useTheme();
  const windowHeight = useWindowDimensions().height;
  const { top } = useSafeAreaInsets();
  const cancelSize = iconSizes.sizes[2];
  const openHeight = Math.min(
    Math.round(OPEN * windowHeight),
    windowHeight - bottomInset - top - cancelSize - CANCEL_GAP,
  );
  const [isOpen, setOpen] = useState(visible);
  const [isPresent, setPresent] = useState(visible);
  const [offset] = useState(() => new Animated.Value(visible ? openHeight : 0));
  const height = isOpen ? openHeight : 0;
  const latest = useLatest(() => ({ ...props, bottomInset, isOpen, height, openHeight, windowHeight }));
  const isMounted = useIsMounted();
  const sideRoom = useSideRoom(IN_SHEET);
  const lead = spacing.sizes[VornixPlatform.isAndroid ? 1 : 5];

  useEffect(() => {
    if (visible) setPresent(true);
    setOpen(visible);
  }, [visible]);

  const settle = useCallback(
    (target: number, onEnd?: () => void) => {
      springTo(offset, -target, ({ finished }) => {
        if (!isMounted()) return;
        if (finished && target === 0) setPresent(false);
        onEnd?.();
      });
    },
    [isMounted, offset],
  );

  useEffect(() => {
    settle(height, () => latest().onHideFinished?.());
  }, [height, latest, settle]);

  const [drag] = useState(() => {
    const release = (moveY: number) => {
      const now = latest();
      // The owner may have closed the sheet under the finger.
      const staysOpen = now.visible && moveY < (1 - PEEK) * now.windowHeight;
      setOpen(staysOpen);
      // Without a change nothing else would take the sheet from where the finger left it.
      if (staysOpen === now.isOpen) settle(now.height);
      if (now.visible && !staysOpen) now.onDismiss?.();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dy }) =>
        latest().dismissible !== false && Math.abs(dy) >= MIN_TRAVEL,
      onPanResponderMove: (_event, { moveY }) => {
        const now = latest();
        springTo(offset, -Math.min(now.windowHeight - now.bottomInset - moveY + lead, now.openHeight));
      },
      onPanResponderRelease: (_event, { moveY }) => release(moveY),
      onPanResponderTerminate: () => settle(latest().height),
    });
  });

  const shade = {
    opacity: offset.interpolate({ inputRange: [-openHeight, 0], outputRange: [1, 0] }),
    backgroundColor: offset.interpolate({
      inputRange: [-openHeight, 0],
      outputRange: [cm.scrim.surface, cm.transparent],
      extrapolate: "clamp",
    }),
    zIndex: isOpen ? 1 : -1,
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
            accessibilityLabel={translate("common.close")}
            activeOpacity={1}
            hitSlop={CANCEL_GAP}
            onPress={onRequestClose}
            style={[styles.cancel, { right: sideRoom + CANCEL_MARGIN, bottom: openHeight + CANCEL_GAP }]}
            testID="overlay_cancel_button"
          >
            <Icon name="cancel" size={cancelSize} color={cm.scrim.onsurface} />
          </Touchable>
        )}
        <Animated.View
          style={[
            styles.sheet,
            {
              height: openHeight + SKIRT,
              bottom: -openHeight - SKIRT,
              backgroundColor: cm.surfacecontainerlow,
              transform: [{ translateY: offset }],
            },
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
          <PageFrame value={IN_SHEET}>
            <SheetContent {...props} />
          </PageFrame>
        </Animated.View>
      </View>
    </Modal>
  );
}

function SheetContent(props: OverlaysProps) {
  const { children, footerElement, secondaryFooterElement, footerStyle, style } = props;
  const { bottom } = useSafeAreaInsets();
  const [contentHeight, setContentHeight] = useState(0);
  const [room, setRoom] = useState(0);
  // Half a point of rounding hides nothing.
  const overflows = contentHeight > room + 1;
  return (
    <>
      <ScrollView
        alwaysBounceVertical={false}
        onContentSizeChange={(_width, height) => setContentHeight(height)}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
        style={[styles.scroll, style]}
      >
        {children}
      </ScrollView>
      {footerElement && (
        // Always there, since a button that got another parent under the finger would lose the press.
        <Shadow disabled={!overflows} preset="top" style={styles.fullWidth}>
          <View style={[styles.footer, { paddingBottom: Math.max(16, bottom) }, footerStyle]}>
            {secondaryFooterElement && <View style={styles.secondaryFooter}>{secondaryFooterElement}</View>}
            {footerElement}
          </View>
        </Shadow>
      )}
    </>
  );
}
