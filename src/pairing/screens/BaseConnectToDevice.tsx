import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { Header, LottieView, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { RemotePicture } from "@/platform/remotePicture";

interface BaseConnectToDeviceProps {
  /** A thin moving strip above the title. */
  animationSrc?: string;
  title?: string;
  subtitle?: string;
  /** The address of a picture in the middle of the pulse. */
  icon?: string;
  iconSize?: number;
  /** Recorders have a header with a second line and a progress bar. */
  isDvr?: boolean;
  testID?: string;
  headerText?: string;
  headerSubText?: string;
  /** From 0 to 100. */
  progress?: number;
  /** An animation in the place of the picture. */
  animationIcon?: string;
  animationIconSize?: number;
  /** Without it the page can't be left. */
  onExitPress?: () => void;
}

/** Of the page, beside the pulse. */
const REST_HEIGHT = 180;

const styles = StyleSheet.create({
  strip: { marginBottom: 16 },
  texts: { alignItems: "center", gap: 8, paddingHorizontal: 16 },
  centred: { textAlign: "center" },
  pulse: { flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" },
});

/** Every page on which the user waits for a device. */
export function BaseConnectToDevice({
  animationSrc,
  title = "",
  subtitle,
  icon,
  iconSize = 100,
  isDvr = false,
  testID = "baseConnectToDevice",
  headerText,
  headerSubText,
  progress,
  animationIcon,
  animationIconSize = 120,
  onExitPress,
}: BaseConnectToDeviceProps) {
  const { cm, styles: shared } = useTheme();
  const { width, height } = usePageSize();
  const pulseSize = Math.min(width, height - REST_HEIGHT);
  useAndroidDisableBackButton();
  const leftButtons = onExitPress && [{ preset: "close" as const, onPress: onExitPress }];
  return (
    <Screen
      header={
        isDvr ? (
          <Header
            version={2}
            headerText={headerText}
            headerSubText={headerSubText}
            leftButtons={leftButtons}
            progress={progress}
          />
        ) : (
          <Header headerText={headerText} leftButtons={leftButtons} />
        )
      }
      testID={testID}
    >
      {animationSrc && (
        <LottieView
          absolute={false}
          height={6.4}
          lottieSrc={animationSrc}
          style={styles.strip}
          width={width}
        />
      )}
      <View accessibilityLiveRegion="polite" style={styles.texts}>
        <Text accessibilityRole="header" style={[shared.h2, styles.centred]} text={title} />
        {subtitle && <Text style={[styles.centred, { color: cm.onsurfacevariant }]} text={subtitle} />}
      </View>
      <View style={styles.pulse}>
        <LottieView height={pulseSize} lottieSrc="lottie-pulse" width={pulseSize} />
        {icon && <RemotePicture uri={icon} size={iconSize} testID={`${testID}_icon`} />}
        {animationIcon && (
          <LottieView height={animationIconSize} lottieSrc={animationIcon} width={animationIconSize} />
        )}
      </View>
    </Screen>
  );
}
