import { useState } from "react";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { HeaderTitle } from "./HeaderTitle";
import { HeaderV2 } from "./HeaderV2";
import { DISABLED_BUTTON, makeButtonParser, renderButton } from "./headerButtons";
import { type HeaderProps, titleOf } from "./headerProps";

export type { HeaderProps } from "./headerProps";

const styles = StyleSheet.create({
  bar: {
    height: 40,
    marginTop: VornixPlatform.isAndroid ? 8 : 0,
    flexDirection: "row",
    justifyContent: "space-between",
    alignItems: "center",
    zIndex: 9999,
  },
  row: { flexDirection: "row", alignItems: "center", height: "100%", zIndex: 1 },
  button: { minWidth: 20, height: "100%", alignItems: "center", justifyContent: "center" },
  titleArea: {
    position: "absolute",
    inset: 0,
    flexDirection: "row",
    alignItems: "center",
    pointerEvents: "box-none",
  },
  clearance: { flexGrow: 1, flexShrink: 1, flexBasis: 0, pointerEvents: "none" },
  title: { textAlign: "center", lineHeight: 22 },
});

export function Header(props: HeaderProps) {
  return props.version === 2 ? <HeaderV2 {...props} /> : <HeaderV1 {...props} />;
}

function HeaderV1({
  headerText,
  headerTx,
  leftButtons = [],
  rightButtons = [],
  onHeaderTextPress,
  containerStyle,
}: HeaderProps) {
  const theme = useTheme();
  const { iconSizes, spacing, typography } = theme;
  const icon = { width: iconSizes.sizes[2], height: iconSizes.sizes[2] };
  const inner = spacing.sizes[4];
  const parseLeft = makeButtonParser(false, theme, icon, [styles.button, { marginRight: inner }]);
  const parseRight = makeButtonParser(true, theme, icon, [styles.button, { marginLeft: inner }]);
  const title = titleOf(headerText, headerTx);

  // The title stands in the middle of the bar. One that is too long for that takes all the room between the buttons.
  const [sides, setSides] = useState({ left: 0, right: 0 });
  const measure = (side: keyof typeof sides) => (event: LayoutChangeEvent) => {
    const { width } = event.nativeEvent.layout;
    setSides((known) => (known[side] === width ? known : { ...known, [side]: width }));
  };
  const clearOf = (side: keyof typeof sides) => (
    <View style={[styles.clearance, { minWidth: spacing.sizes[3] + sides[side] }]} />
  );

  return (
    <View style={[styles.bar, { paddingHorizontal: spacing.sizes[3] }, containerStyle]}>
      <View onLayout={measure("left")} style={styles.row}>
        {leftButtons.map(parseLeft).map((button) => renderButton(button, DISABLED_BUTTON))}
      </View>
      <View style={styles.titleArea}>
        {clearOf("left")}
        {title !== "" && (
          <HeaderTitle
            onTitlePress={onHeaderTextPress}
            text={title}
            style={[styles.title, { fontSize: typography.sizes.h4 }, typography.styles.semiBold]}
          />
        )}
        {clearOf("right")}
      </View>
      <View onLayout={measure("right")} style={styles.row}>
        {rightButtons.map(parseRight).map((button) => renderButton(button, DISABLED_BUTTON))}
      </View>
    </View>
  );
}
