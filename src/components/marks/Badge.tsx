/*
 * Draws an icon, an illustration or a number in a circle whose measures come from the theme's icon
 * sizes. `Badge` asks `getPresetBadges` for the sides of circle and icon, then leaves the drawing
 * to `BadgeContent`. The variant decides what `content` may be, so the two travel together as one
 * union.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import type { IconName } from "@/content/icons";
import type { IllustrationName } from "@/content/illustrations";
import { type AppTheme, useTheme } from "@/content/theme";
import { OWN_COLORS } from "@/platform/ownColors";
import { Icon } from "../icon/Icon";
import { iconLabel } from "../icon/iconLabel";
import { PressArea } from "../pressable/PressArea";
import type { TouchableProps } from "../pressable/Touchable";
import { Text } from "../text/Text";

export const BadgeType = { ICON: "icon", NUMBER: "number", ILLUSTRATION: "illustration" } as const;
export type BadgeType = (typeof BadgeType)[keyof typeof BadgeType];

export const BadgeSize = {
  TINY: "tiny",
  SMALL: "small",
  MEDIUM: "medium",
  LARGE: "large",
  EXTRA_LARGE: "extra_large",
} as const;
export type BadgeSize = (typeof BadgeSize)[keyof typeof BadgeSize];

/**
 * An absent `variant` means an icon. Only a number must have its content; the other two have a
 * stand-by name.
 */
type BadgeContents =
  | { variant?: "icon"; content?: IconName }
  | { variant: "illustration"; content?: IllustrationName }
  | { variant: "number"; content: number };

export type BadgeProps = Omit<TouchableProps, "children" | "style"> & {
  size?: BadgeSize;
  style?: StyleProp<ViewStyle>;
} & BadgeContents;

const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "center", ...OWN_COLORS },
});

/** What is drawn where no name is given. */
const UNNAMED = { icon: "add", illustration: "lighting" } as const;

interface BadgePreset {
  /** The name of the icon or illustration to draw. */
  formatedContent: IconName | IllustrationName;
  badgeSize: number;
  iconSize: number;
}

/** What a badge draws, with its own side and that of the icon in it. */
export function getPresetBadges(
  variant: BadgeType,
  content: BadgeContents["content"],
  size: BadgeSize | undefined,
  { iconSizes: { sizes } }: AppTheme,
): BadgePreset {
  const isIllustration = variant === BadgeType.ILLUSTRATION;
  const unnamed = isIllustration ? UNNAMED.illustration : UNNAMED.icon;
  // A number is no name, so it gets the icon's stand-by here. `Badge` takes only the sizes from
  // the result, and the number itself is drawn by `BadgeContent`.
  const formatedContent = typeof content === "string" ? content : unnamed;
  // Illustrations come in one measure, whatever `size` says.
  if (isIllustration) return { formatedContent, badgeSize: 2 * sizes[7], iconSize: sizes[8] };
  const bySize = {
    tiny: { badgeSize: sizes[2], iconSize: sizes[4] / 2 },
    small: { badgeSize: sizes[4], iconSize: sizes[2] },
    medium: { badgeSize: sizes[5], iconSize: sizes[2] },
    large: { badgeSize: sizes[6], iconSize: sizes[4] },
    extra_large: { badgeSize: sizes[8], iconSize: sizes[6] },
  };
  // A size outside the table, which untyped callers could pass, is treated as small.
  return { formatedContent, ...(bySize[size ?? "small"] ?? bySize.small) };
}

function BadgeContent({ id, iconSize, ...badge }: BadgeContents & { id: string; iconSize: number }) {
  const drawing = { size: iconSize, testID: `${id}_icon` };
  // Tested on `badge` as a whole, so that the compiler narrows `content` along with the variant.
  if (badge.variant === "number") {
    return <Text version={2} preset="button" text={String(badge.content)} testID={`${id}_number`} />;
  }
  return badge.variant === "illustration" ? (
    <Icon type="illustration" name={badge.content ?? UNNAMED.illustration} {...drawing} />
  ) : (
    <Icon name={badge.content ?? UNNAMED.icon} {...drawing} />
  );
}

/**
 * Only icons yield a label; for a pressable number or illustration the caller has to pass
 * `accessibilityLabel`.
 */
const labelOf = (badge: BadgeContents) =>
  badge.variant === undefined || badge.variant === "icon"
    ? iconLabel(badge.content ?? UNNAMED.icon)
    : undefined;

/** An icon, an illustration or a number in a circle, which may be pressed. */
export function Badge({ size, style, testID = "", ...rest }: BadgeProps) {
  const theme = useTheme();
  // `rest` is kept whole beside its parts, because `labelOf` and `BadgeContent` need variant and
  // content as one union.
  const { variant, content, ...touchable } = rest;
  const { badgeSize, iconSize } = getPresetBadges(variant ?? "icon", content, size, theme);
  // A `testID` of "x" gives "x_badge_main_container" for the circle and "x_badge_icon" or
  // "x_badge_number" for what is in it.
  const id = testID ? `${testID}_badge` : "badge";
  // The hit slop widens a small badge to 44 across: one of 24 gets (44 - 24) / 2 = 10 on each
  // side, and one of 44 or more gets 0. The caller's props are spread after the label and the slop
  // and can replace them, but before the style and the test ID.
  return (
    <PressArea
      accessibilityLabel={rest.onPress ? labelOf(rest) : undefined}
      hitSlop={Math.max((44 - badgeSize) / 2, 0)}
      {...touchable}
      style={[
        styles.circle,
        {
          width: badgeSize,
          height: badgeSize,
          borderRadius: badgeSize / 2,
          backgroundColor: theme.cm.surfacecontainer,
        },
        style,
      ]}
      testID={`${id}_main_container`}
    >
      <BadgeContent {...rest} id={id} iconSize={iconSize} />
    </PressArea>
  );
}
