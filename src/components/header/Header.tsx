import { Pressable, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { Text } from "../text/Text";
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
    top: 0,
    bottom: 0,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "box-none",
  },
  title: { textAlign: "center", lineHeight: 22 },
});

/** Room that a title leaves for the buttons on each side. */
const TITLE_INSET = 56;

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

  return (
    <View style={[styles.bar, { paddingHorizontal: spacing.sizes[3] }, containerStyle]}>
      <View style={styles.row}>
        {leftButtons.map(parseLeft).map((button) => renderButton(button, DISABLED_BUTTON))}
      </View>
      <View style={[styles.titleArea, { left: TITLE_INSET, right: TITLE_INSET }]}>
        <Pressable
          accessibilityRole="header"
          disabled={!onHeaderTextPress}
          onPress={onHeaderTextPress}
          testID="header_touchable_header_title"
        >
          <Text
            adjustsFontSizeToFit
            numberOfLines={1}
            text={title}
            style={[styles.title, { fontSize: typography.sizes.h4 }, typography.styles.semiBold]}
            testID="header_title_text"
          />
        </Pressable>
      </View>
      <View style={styles.row}>
        {rightButtons.map(parseRight).map((button) => renderButton(button, DISABLED_BUTTON))}
      </View>
    </View>
  );
}
