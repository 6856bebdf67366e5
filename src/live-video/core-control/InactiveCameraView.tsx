/*
 * Draws an inactive ring whose centre is a button: the caller gives the text above, the icon and
 * what a press does, while the invitation to turn the camera on is fixed.
 */
import { CenterUi, Icon, Ring } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";

interface InactiveCameraViewProps {
  topTextInactive?: string;
  iconNameInactive?: IconName;
  /**
   * Each of these may be left out; without an icon name the centre stays empty.
   */
  onPress?: () => void;
}

/** Turns on a camera that has been switched off. */
export function InactiveCameraView(props: InactiveCameraViewProps) {
  const { topTextInactive, iconNameInactive, onPress } = props;
  const { cm, iconSizes } = useTheme();
  // Shared by both texts and the icon, so they look equally muted.
  const color = cm.onsurfacevariant;
  return (
    <Ring active={false} testID="inactive_pet_camera_view" variant="default">
      <CenterUi
        backgroundColor={cm.surface}
        borderColor={cm.outlinevariant}
        bottomContent={translate("deepTiles.turnOn")}
        bottomContentStyle={{ color }}
        centerContent={
          iconNameInactive && <Icon color={color} name={iconNameInactive} size={iconSizes.sizes[8]} />
        }
        onPress={onPress}
        topContent={topTextInactive}
        topContentStyle={{ color }}
        variant="icon"
      />
    </Ring>
  );
}
