import type { ReactNode } from "react";
import { CenterUi, Icon } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";

interface IconCenterProps {
  topText?: string;
  bottomText: string;
  icon?: IconName;
  /** Takes the icon's place. */
  children?: ReactNode;
  /** Whether the device is on. */
  isLit: boolean;
  borderColor?: string;
  onPress?: () => void;
  testID?: string;
}

/** The button in the middle of a ring: what it is, how it is, and what a press does. */
export function IconCenter(props: IconCenterProps) {
  const { topText, bottomText, icon, children, isLit, borderColor, onPress, testID } = props;
  const { cm, iconSizes } = useTheme();
  const color = isLit ? cm.onsurface : cm.onsurfacevariant;
  return (
    <CenterUi
      backgroundColor={cm.surface}
      borderColor={borderColor ?? cm.outlinevariant}
      bottomContent={bottomText}
      bottomContentStyle={{ color }}
      centerContent={children ?? (icon && <Icon color={color} name={icon} size={iconSizes.sizes[8]} />)}
      onPress={onPress}
      testID={testID}
      topContent={topText}
      topContentStyle={{ color }}
      variant="icon"
    />
  );
}
