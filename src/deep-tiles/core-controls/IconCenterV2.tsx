/*
 * Fills the raised centre button with an icon between two texts. isLit picks one colour for the
 * texts and the icon alike, while the icon's accent stays the same either way.
 */
import { Icon, IconCenterUiV2 } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";

interface IconCenterV2Props {
  topText?: string;
  bottomText: string;
  icon?: IconName;
  /** Whether the device is on. */
  isLit: boolean;
  borderColor?: string;
  onPress?: () => void;
  testID?: string;
}

/** The raised button in the middle of a ring of the second generation. */
export function IconCenterV2({ topText, bottomText, icon, isLit, ...button }: IconCenterV2Props) {
  const { cm, iconSizes } = useTheme();
  const color = isLit ? cm.onsurface : cm.onsurfacevariant;
  // The border colour, the press and the test id go through in the spread. What is set after the
  // spread has the last word over it.
  return (
    <IconCenterUiV2
      backgroundColor={cm.surface}
      {...button}
      bottomContent={bottomText}
      bottomContentStyle={{ color }}
      centerContent={
        icon && <Icon accent={cm.onsurfacevariant} color={color} name={icon} size={iconSizes.sizes[8]} />
      }
      pressable
      topContent={topText}
      topContentStyle={{ color }}
    />
  );
}
