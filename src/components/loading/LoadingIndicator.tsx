import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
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
  if (findAnimation(theme, lottieSrc)) {
    return <LottieView size={size} absolute={absolute} style={style} lottieSrc={lottieSrc} />;
  }
  return (
    <View style={[absolute && centring.overParent, absolute && styles.fill, style]}>
      <ActivityIndicator
        color={theme.cm.primary.surface}
        size={size === "extra-large" ? SIDES[size] : size}
      />
    </View>
  );
}
