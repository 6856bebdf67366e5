/*
 * Shows a switch as an icon button inside a ring, with a light's label and icons where the owner
 * gives none. It holds no state, so a press only calls onPress, and the picture changes once
 * active comes back changed.
 */
import { RingV2 } from "@/components";
import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import { IconCenterV2 } from "./IconCenterV2";

export interface CoreControlToggleV2Props {
  active?: boolean;
  /** While active. */
  color?: string;
  topText?: string;
  iconActive?: IconName;
  iconInactive?: IconName;
  borderColorOverride?: string;
  onPress?: () => void;
}

/** Switches something on and off, on a ring of the second generation. */
export function CoreControlToggleV2(props: CoreControlToggleV2Props) {
  // The defaults stand in for undefined only; an empty topText is passed on as it is.
  const { active = false, color, topText = translate("deepTiles.lightTuner") } = props;
  const { iconActive = "devicesStatusLightsLightbulbOn", iconInactive = "devicesStatusLightsLightbulbOff" } =
    props;
  return (
    <RingV2.Default active={active} color={color}>
      <IconCenterV2
        borderColor={props.borderColorOverride}
        bottomText={translate(active ? "deepTiles.turnOff" : "deepTiles.turnOn")}
        icon={active ? iconActive : iconInactive}
        isLit={active}
        onPress={props.onPress}
        topText={topText}
      />
    </RingV2.Default>
  );
}
