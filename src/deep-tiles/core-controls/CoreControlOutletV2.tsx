/*
 * Shows a plug in one of two forms, chosen by the number of its outlets: a plain toggle for fewer
 * than two, and a ring of buttons around a middle for more. Texts, outlet icons and the small
 * light's button come from the first generation's module, so a change there shows here too. The
 * same props are spread into both halves, and no state is kept here.
 */
import { RingV2 } from "@/components";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import {
  getOutletAction,
  Nightlight,
  type NightlightProps,
  type Outlet,
  type OutletState,
  outletIcon,
} from "./CoreControlOutlet";
import { CoreControlToggleV2 } from "./CoreControlToggleV2";
import { IconCenterV2 } from "./IconCenterV2";

export interface CoreControlOutletV2Props<Switch extends Outlet> extends OutletState, NightlightProps {
  switches?: readonly Switch[];
  onPress?: () => void;
  onSwitchPressed?: (outlet: Switch) => void;
}

/** As many buttons as the ring has room for. */
const MOST_BUTTONS = 6;

/** Switches a plug and its outlets, on a ring of the second generation. No page shows it. */
export function CoreControlOutletV2<Switch extends Outlet>(props: CoreControlOutletV2Props<Switch>) {
  return (
    <>
      <Outlets {...props} />
      <Nightlight {...props} />
    </>
  );
}

function Outlets<Switch extends Outlet>(props: CoreControlOutletV2Props<Switch>) {
  const { active = false, online = false, switches = [], onPress, onSwitchPressed } = props;
  const { cm } = useTheme();
  if (switches.length < 2)
    return (
      <CoreControlToggleV2
        active={active}
        color={cm.accent.accent5}
        iconActive="devicesStatusPoweroutletPowered"
        iconInactive="devicesStatusPowerPoweroutletOff"
        onPress={onPress}
        topText={translate("deepTiles.outlet")}
      />
    );

  // With several outlets, offline gives the disabled icon, online but inactive the off icon, and
  // online and active the powered icon if some outlet is on, else the disabled one again.
  const isLit = online && active;
  const isPowered = isLit && switches.some(({ state }) => state);
  const icon = isPowered ? "devicesStatusPoweroutletPowered" : "devicesStatusPoweroutletDisabled";
  // A seventh outlet gets no button but still counts for the icon and the text of the middle,
  // which look at the whole list. With eight outlets of which the last alone is on, an active plug
  // offers to deactivate all.
  const buttons = switches.slice(0, MOST_BUTTONS).map((outlet) => ({
    icon: outletIcon(outlet),
    label: cloudText(outlet.label ?? ""),
    active: Boolean(outlet.state),
    segmentColor: cm.surfacecontainer,
    textColor: cm.onsurfacevariant,
    highlightState: { segmentColor: cm.accent.accent5, textColor: cm.accent.onaccent5 },
    onPress: () => onSwitchPressed?.(outlet),
  }));
  return (
    <RingV2.ButtonsRingV2 buttons={buttons} fillColor={cm.neutral.neutral1} toggleButtons>
      <IconCenterV2
        bottomText={translate(getOutletAction({ active, online, switches }))}
        icon={online && !active ? "devicesStatusPowerPoweroutletOff" : icon}
        isLit={isLit}
        onPress={onPress}
        testID="center_ui_button"
        topText={translate("deepTiles.outlets")}
      />
    </RingV2.ButtonsRingV2>
  );
}
