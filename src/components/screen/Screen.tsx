/*
 * Lays out a full screen from top to bottom: room for the status bar, a header, a body that is
 * fixed or scrolls, and a footer that makes way for the keyboard. Page size and nesting decide
 * first whether the screen is a card with room below it, and with that which insets hold. Those
 * set the padding at the top and under the footer. What is left of them goes through InsetsInside
 * to a screen nested in the body, so that a footer's edge isn't kept clear twice.
 */
import { createContext, type ReactElement, type ReactNode, use, useState } from "react";
import {
  KeyboardAvoidingView,
  ScrollView,
  type ScrollViewProps,
  StatusBar,
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CARD_CORNER, PageFrame, usePageSize } from "@/common/pageSize";
import { useTheme } from "@/content/theme";
import { pickTextColorBasedOnBgColorAdvanced } from "@/core/colors";
import { VornixPlatform } from "@/core/platform";
import { CLIPPED } from "@/platform/clipped";
import { Shadow } from "../shadow/Shadow";
import { BottomBar } from "../snackbar/SnackbarHost";

export interface ScreenProps {
  preset?: "fixed" | "scroll";
  header?: ReactElement | null;
  /** Without it there is neither a header nor room for the status bar. */
  showHeader?: boolean;
  /** Reaches under the phone's notch and home bar. */
  unsafe?: boolean;
  /** Gains by the room of a wide window, and takes all of it. */
  isWide?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** Buttons, one below the other. */
  footer?: ReactNode;
  footerWrapperStyle?: StyleProp<ViewStyle>;
  showFooterShadow?: boolean;
  iosStatusBar?: StatusBarStyle;
  keyboardOffset?: keyof typeof KEYBOARD_OFFSETS;
  keyboardShouldPersistTaps?: ScrollViewProps["keyboardShouldPersistTaps"];
  /** Names the body. */
  testID?: string;
  children?: ReactNode;
}

/**
 * The keys are the values that keyboardOffset takes, so another entry here widens the prop with
 * it.
 */
const KEYBOARD_OFFSETS = { none: 0 };
const MIN_FOOTER_BOTTOM = 6;
/**
 * Holds instead of the phone's insets while the screen is a card. Its shape is also the type of
 * what InsetsInside carries.
 */
const CARD_INSETS = { top: 0, bottom: 16 };

const styles = StyleSheet.create({
  outer: { width: "100%", height: "100%" },
  inMiddle: { alignSelf: "center", marginVertical: "auto", ...CLIPPED },
  card: { borderRadius: CARD_CORNER },
  fullWidth: { width: "100%" },
  grow: { flex: 1 },
  inner: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0 },
  scrollContent: { minHeight: "100%", justifyContent: "flex-start", alignItems: "stretch" },
  footer: { paddingVertical: MIN_FOOTER_BOTTOM, paddingHorizontal: 16 },
  footerShadow: { width: "100%", flexDirection: "row", justifyContent: "center" },
});

/** What a screen leaves to keep clear of for one that lies in it. */
const InsetsInside = createContext<typeof CARD_INSETS | undefined>(undefined);

/** A brand may have light surfaces in the phone's dark appearance too. */
function barOver(surface: string): StatusBarStyle {
  // Seven characters keep the color and drop an alpha part: #1a2b3cff becomes #1a2b3c. Where dark
  // text is the better choice the surface is light, so the bar's content has to be dark.
  const isLight = pickTextColorBasedOnBgColorAdvanced(surface.slice(0, 7), "light", "dark") === "dark";
  return isLight ? "dark-content" : "light-content";
}

/** The frame of every full screen. One that lies in another fills what it is given. */
export function Screen({
  preset = "fixed",
  header,
  showHeader = true,
  unsafe = false,
  isWide = false,
  style,
  contentStyle,
  footer,
  footerWrapperStyle,
  showFooterShadow = false,
  iosStatusBar,
  keyboardOffset = "none",
  keyboardShouldPersistTaps = "handled",
  testID,
  children,
}: ScreenProps) {
  const { cm, spacing } = useTheme();
  const { maxWidth } = use(PageFrame);
  const { height, roomBelow } = usePageSize();
  const insetsInside = use(InsetsInside);
  // A nested screen is never a card, as it fills its place in the outer one. Without room below,
  // the phone's own insets hold.
  const isCard = !insetsInside && !isWide && roomBelow > 0;
  const phoneInsets = useSafeAreaInsets();
  // Only undefined falls through, so an outer screen's insets win even when they are 0. Above an
  // outer footer a nested screen gets 0 and 0 and adds no second gap.
  const insets = insetsInside ?? (isCard ? CARD_INSETS : phoneInsets);
  const [footerHeight, setFooterHeight] = useState(0);
  // The type rules this out already. A value that got past it would otherwise be drawn as a
  // scrolling screen.
  if (preset !== "fixed" && preset !== "scroll") throw new Error(`No screen preset found for ${preset}`);

  const background = { backgroundColor: cm.surface };
  // A bottom inset of 34 pads the footer by 34, one of 0 by the minimum of 6, and unsafe by
  // nothing. The wrapper's style can change that, but not the width and the top padding, which
  // come after it. BottomBar gets 0 until the first layout is measured, and goes when the footer
  // goes.
  const footerBlock = footer && (
    <View
      onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
      style={[
        styles.footer,
        background,
        { gap: spacing.sizes[2], paddingBottom: unsafe ? 0 : Math.max(insets.bottom, MIN_FOOTER_BOTTOM) },
        footerWrapperStyle,
        { width: "100%", paddingTop: spacing.sizes[3] },
      ]}
    >
      {footer}
      <BottomBar height={footerHeight} />
    </View>
  );

  // Body and footer are siblings in the keyboard view: its padding shrinks the body, which has the
  // flex, and lifts the footer. Only the outermost screen has the role main, since a page should
  // have one such landmark.
  return (
    <KeyboardAvoidingView
      // Android too: a window that reaches under the system's bars isn't made smaller for the keyboard.
      behavior="padding"
      keyboardVerticalOffset={KEYBOARD_OFFSETS[keyboardOffset]}
      style={[styles.outer, !isWide && [styles.inMiddle, { maxWidth }], isCard && [styles.card, { height }]]}
    >
      <StatusBar barStyle={(VornixPlatform.isIOS && iosStatusBar) || barOver(cm.surface)} />
      <View
        style={[styles.grow, background, showHeader && { paddingTop: unsafe ? 0 : insets.top }, style]}
        testID={testID}
      >
        {showHeader && header}
        <View role={insetsInside ? undefined : "main"} style={styles.grow}>
          <InsetsInside value={{ top: 0, bottom: footerBlock ? 0 : insets.bottom }}>
            {preset === "fixed" ? (
              <View style={[styles.inner, contentStyle]}>{children}</View>
            ) : (
              <ScrollView
                contentContainerStyle={[styles.scrollContent, contentStyle]}
                keyboardShouldPersistTaps={keyboardShouldPersistTaps}
                showsHorizontalScrollIndicator={false}
                showsVerticalScrollIndicator={false}
                style={styles.inner}
              >
                {children}
              </ScrollView>
            )}
          </InsetsInside>
        </View>
      </View>
      {isCard && <BottomBar height={roomBelow} isUnderKeyboard />}
      {showFooterShadow && footerBlock ? (
        <View style={styles.footerShadow}>
          <Shadow preset="top" offset={[0, -3]} style={styles.fullWidth}>
            {footerBlock}
          </Shadow>
        </View>
      ) : (
        footerBlock
      )}
    </KeyboardAvoidingView>
  );
}
