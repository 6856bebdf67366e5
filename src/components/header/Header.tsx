/*
 * Picks one of two header layouts by version and draws the older one itself. Its button
 * descriptions are first parsed with the theme, then rendered, and go with the title into
 * HeaderBar, which does the placing.
 */
import { StyleSheet } from "react-native";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { HeaderBar } from "./HeaderBar";
import { HeaderTitle } from "./HeaderTitle";
import { HeaderV2 } from "./HeaderV2";
import { DISABLED_BUTTON, makeButtonParser, renderButton } from "./headerButtons";
import { type HeaderProps, titleOf } from "./headerProps";

export type { HeaderProps } from "./headerProps";

const styles = StyleSheet.create({
  bar: { height: 40, marginTop: VornixPlatform.isAndroid ? 8 : 0 },
  button: { minWidth: 20, height: "100%", alignItems: "center", justifyContent: "center" },
  title: { textAlign: "center", lineHeight: 22 },
});

/**
 * Anything but the number 2 gets the older layout, also a missing version. The two are separate
 * components because they call different hooks; a change of version therefore mounts a new header.
 */
export function Header(props: HeaderProps) {
  return props.version === 2 ? <HeaderV2 {...props} /> : <HeaderV1 {...props} />;
}

/**
 * Uses just the props named here, so a subtitle, battery or progress has no effect in this
 * version.
 */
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
  // The gap lies on the side towards the middle, right of a left button and left of a right one,
  // which leaves the outer buttons flush with the bar's padding.
  const parseLeft = makeButtonParser(false, theme, icon, [styles.button, { marginRight: inner }]);
  const parseRight = makeButtonParser(true, theme, icon, [styles.button, { marginLeft: inner }]);
  // An empty title mounts no HeaderTitle, so usePageTitle isn't called either.
  const title = titleOf(headerText, headerTx);

  return (
    <HeaderBar
      left={leftButtons.map(parseLeft).map((button) => renderButton(button, DISABLED_BUTTON))}
      padding={spacing.sizes[3]}
      right={rightButtons.map(parseRight).map((button) => renderButton(button, DISABLED_BUTTON))}
      style={[styles.bar, containerStyle]}
    >
      {title !== "" && (
        <HeaderTitle
          onTitlePress={onHeaderTextPress}
          text={title}
          style={[styles.title, { fontSize: typography.sizes.h4 }, typography.styles.semiBold]}
        />
      )}
    </HeaderBar>
  );
}
