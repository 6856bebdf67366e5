/*
 * Shows an animation of the theme, or the platform's own spinner when the theme has none by that
 * name. The outer view does the positioning and speaks for both to screen readers.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { centring, findAnimation, LottieView, type LottieViewProps, SIDES } from "./LottieView";

export type LoadingIndicatorProps = Pick<LottieViewProps, "size" | "absolute" | "style" | "lottieSrc">;

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Says that something is under way. */
export function LoadingIndicator({
  size = "large",
  absolute = true,
  style,
  lottieSrc = "lottie-loading-icon",
}: LoadingIndicatorProps) {
  const theme = useTheme();
  // Looked up here as well as in `LottieView`, which draws nothing for an unknown name and so
  // could not fall back to the spinner.
  const hasAnimation = findAnimation(theme, lottieSrc) !== undefined;
  return (
    <View
      accessible
      accessibilityLabel={translate("common.loading")}
      accessibilityRole="progressbar"
      style={[absolute && centring.overParent, absolute && !hasAnimation && styles.fill, style]}
    >
      {hasAnimation ? (
        <LottieView size={size} absolute={false} lottieSrc={lottieSrc} />
      ) : (
        <ActivityIndicator
          color={theme.cm.primary.surface}
          size={size === "extra-large" ? SIDES[size] : size}
        />
      )}
    </View>
  );
}
