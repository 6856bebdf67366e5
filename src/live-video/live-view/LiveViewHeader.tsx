/*
 * Draws the 40-point bar over a live view: a closing icon at the left, the title in the middle and
 * a text link to the settings at the right. It holds no state, and each button hands its press
 * straight to the callback it was given. The title is laid out absolutely, 100 points from either
 * edge, so the two buttons alone share the row and a long title is cut to one line instead of
 * pushing them aside.
 */
import { StyleSheet, View } from "react-native";
import { Image, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixPlatform } from "@/core/platform";
import { makeTestAttributes } from "@/platform/testAttributes";
import { ON_PICTURE } from "./colors";

interface LiveViewHeaderProps {
  title: string;
  onBack: () => void;
  onSettings: () => void;
}

/**
 * Widens a button's touch area on every side: the 15-point icon can take presses over up to 47
 * points (15 + 2 × 16), as far as the bar's bounds allow.
 */
const SLOP = 16;

const styles = StyleSheet.create({
  header: {
    height: 40,
    marginTop: VornixPlatform.isIOS ? 0 : 8,
    paddingHorizontal: 14,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  title: { position: "absolute", left: 100, right: 100, textAlign: "center", color: ON_PICTURE.dark },
  icon: { width: 15, height: 15 },
  link: { color: ON_PICTURE.dark },
});

export function LiveViewHeader({ title, onBack, onSettings }: LiveViewHeaderProps) {
  const { images, typography } = useTheme();
  const { sizes, styles: fonts } = typography;
  return (
    <View style={styles.header}>
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        style={[styles.title, fonts.semiBold, { fontSize: sizes.h3 }]}
        text={title}
      />
      <Touchable
        {...makeTestAttributes("liveView_header_leftAction")}
        accessibilityLabel={translate("common.back")}
        hitSlop={SLOP}
        onPress={onBack}
      >
        <Image source={images["icons/close_black"]} style={styles.icon} />
      </Touchable>
      <Touchable
        {...makeTestAttributes("liveView_header_rightAction")}
        accessibilityLabel={translate("liveView.settings")}
        hitSlop={SLOP}
        onPress={onSettings}
      >
        <Text style={styles.link} tx="liveView.settings" />
      </Touchable>
    </View>
  );
}
