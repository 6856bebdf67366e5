import { Image, type ImageStyle, type StyleProp, StyleSheet } from "react-native";
import type { IllustrationName } from "@/content/illustrations";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Disc } from "../marks/Disc";
import type { LeftIconProps } from "./rowProps";
import { IMAGE_SIZE } from "./variants";

export interface LeftVisualProps extends LeftIconProps {
  leftIllustrationName?: IllustrationName;
  /** An address. */
  leftImg?: string;
  leftImgStyle?: StyleProp<ImageStyle>;
}

const styles = StyleSheet.create({
  // As high as the row, which is never too low for it.
  picture: { width: IMAGE_SIZE, height: "100%", minHeight: 60 },
});

/** The part of a row's properties that its left visual needs. */
export function leftVisualOf(row: LeftVisualProps): LeftVisualProps {
  const { leftIconName, leftIconProps, leftIllustrationName, leftImg, leftImgStyle } = row;
  return { leftIconName, leftIconProps, leftIllustrationName, leftImg, leftImgStyle };
}

export const hasLeftVisual = ({ leftIconName, leftIllustrationName, leftImg }: LeftVisualProps) =>
  Boolean(leftIconName || leftIllustrationName || leftImg);

interface LeftIcon extends LeftIconProps {
  /** Draws the icon in this colour on a filled circle. */
  circle?: { fill: string; color: string };
}

export function LeftIcon({ leftIconName, leftIconProps, circle }: LeftIcon) {
  const { cm, iconSizes } = useTheme();
  if (!leftIconName) return null;
  const icon = (
    <Icon
      name={leftIconName}
      size={iconSizes.sizes[2]}
      color={circle?.color ?? cm.onsurface}
      {...leftIconProps}
    />
  );
  if (!circle) return icon;
  const side = iconSizes.sizes[5];
  return (
    <Disc color={circle.fill} size={side}>
      {icon}
    </Disc>
  );
}

/** The first of its kinds that a row was given, pictures or icons first. */
export function LeftVisual(props: LeftVisualProps & LeftIcon & { first: "picture" | "icon" }) {
  const { iconSizes } = useTheme();
  const { leftIconName, leftIllustrationName, leftImg, first } = props;
  const icon = leftIconName && <LeftIcon {...props} />;
  const illustration = leftIllustrationName && (
    <Icon type="illustration" name={leftIllustrationName} size={iconSizes.sizes[6]} />
  );
  const picture = leftImg && (
    <Image resizeMode="contain" source={{ uri: leftImg }} style={[styles.picture, props.leftImgStyle]} />
  );
  return (first === "picture" ? picture || illustration || icon : icon || illustration || picture) || null;
}
