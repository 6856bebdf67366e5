/*
 * Turns the state of a plug into a ring around a pressable middle, with one button per outlet when
 * the plug is online and has several. Whether there are several outlets, and whether one of them
 * is on, decides the ring, the icon and the texts alike. Power states come in as props and presses
 * go out through callbacks; the small light's button is the exception, as it keeps its own on and
 * off.
 */
import { useState } from "react";
import { Ring } from "@/components";
import type { ButtonSegment } from "@/components/rings/SegmentButtons";
import type { TranslationKey } from "@/content/i18n";
import { type IconName, toIconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import { ControlButtons } from "./ControlButtons";
import { IconCenter } from "./IconCenter";

export interface Outlet {
  /** Counts from 1. */
  readonly id: string;
  readonly label?: string;
  /**
   * Judged by truthiness throughout, so 0 and a missing state count as off, and 1 as on.
   */
  readonly state?: boolean | number;
  /** "usb" for a USB port. */
  readonly type?: string;
}

export interface OutletState {
  active?: boolean;
  online?: boolean;
  switches?: readonly Outlet[];
}

export interface NightlightProps {
  online?: boolean;
  hasNightlight?: boolean;
  onNightlightToggle?: (isOn: boolean) => void;
}

export interface CoreControlOutletProps<Switch extends Outlet> extends OutletState, NightlightProps {
  switches?: readonly Switch[];
  onPress?: () => void;
  onSwitchPressed?: (outlet: Switch) => void;
  isPowerStrip?: boolean;
  /** What a press on the middle does. */
  bottomTx?: TranslationKey;
  testID?: string;
}

/**
 * A missing or empty list and a single outlet give false; two outlets are the first to give true.
 */
const hasSeveral = (switches: readonly Outlet[] = []) => switches.length > 1;
const isAnyOn = (switches: readonly Outlet[] = []) => switches.some(({ state }) => state);

/**
 * Id "2" asks for `devicesControlsPoweroutlet2`, while a USB port asks for
 * `devicesControlsPoweroutletUsb` whatever its id.
 */
export const outletIcon = ({ id, type }: Outlet): IconName | undefined =>
  toIconName(`devicesControlsPoweroutlet${type === "usb" ? "Usb" : id}`);

/** What the middle of a plug offers. */
export function getOutletAction({ active, online, switches }: OutletState): TranslationKey {
  if (!online) return "deepTiles.offline";
  // An active plug whose outlets are all off still offers to activate all; one outlet that is on
  // is enough to turn the offer round.
  if (hasSeveral(switches))
    return active && isAnyOn(switches) ? "deepTiles.deactivateAll" : "deepTiles.activateAll";
  return active ? "deepTiles.turnOff" : "deepTiles.turnOn";
}

/**
 * Offline is tested first, so an `active` left over from before does not show. Once the plug is
 * online and active, the power strip no longer matters: several outlets that are all off get the
 * disabled icon, anything else the powered one.
 */
function centerIcon({ active, online, switches }: OutletState, isPowerStrip?: boolean): IconName {
  if (!online)
    return isPowerStrip ? "devicesStatusPowerPowerstripDisabled" : "devicesStatusPowerPoweroutletDisabled";
  if (!active) return isPowerStrip ? "devicesStatusPowerPowerstripOff" : "devicesStatusPowerPoweroutletOff";
  return hasSeveral(switches) && !isAnyOn(switches)
    ? "devicesStatusPoweroutletDisabled"
    : "devicesStatusPoweroutletPowered";
}

/** Switches a plug or a power strip as a whole, and each of several outlets. */
export function CoreControlOutlet<Switch extends Outlet>(props: CoreControlOutletProps<Switch>) {
  const { active = false, online = false, switches = [], isPowerStrip, onSwitchPressed, testID } = props;
  const { cm } = useTheme();
  const isLit = online && active;
  // The bottom text does not follow the state by itself. Without `bottomTx` it reads "turn on"
  // even for a plug that is on, so a caller passes the key that fits, such as the result of
  // `getOutletAction`.
  const center = (
    <IconCenter
      bottomText={translate(props.bottomTx ?? "deepTiles.turnOn")}
      icon={centerIcon({ active, online, switches }, isPowerStrip)}
      isLit={isLit}
      onPress={props.onPress}
      topText={translate(hasSeveral(switches) ? "deepTiles.outlets" : "deepTiles.outlet")}
    />
  );
  const segments = switches.map(
    (outlet): ButtonSegment => ({
      icon: outletIcon(outlet),
      label: outlet.label && cloudText(outlet.label),
      segmentColor: cm.outlinevariant,
      textColor: cm.onsurfacevariant,
      highlightState: { segmentColor: cm.accent.accent6, textColor: cm.accent.onaccent6 },
      // Hands back the caller's own object with its full type, which is why the component is
      // generic.
      onPress: () => onSwitchPressed?.(outlet),
    }),
  );
  // `segments` and `values` are mapped from the same list, so their places match. An offline plug
  // gets the plain ring even with several outlets, which leaves no button to switch one of them.
  return (
    <>
      {hasSeveral(switches) && online ? (
        <Ring
          segments={segments}
          testID={testID}
          toggleButtons
          values={switches.map(({ state }) => Boolean(state))}
          variant="buttons"
        >
          {center}
        </Ring>
      ) : (
        <Ring active={isLit} color={cm.accent.accent5} testID={testID} variant="default">
          {center}
        </Ring>
      )}
      <Nightlight {...props} />
    </>
  );
}

/** The button for a plug's own small light, below the ring. */
export function Nightlight({ online, hasNightlight, onNightlightToggle }: NightlightProps) {
  const { iconSizes } = useTheme();
  // No prop tells whether the light is on, so this starts as off on each mount and follows the
  // presses.
  const [isOn, setOn] = useState(false);
  return (
    hasNightlight && (
      <ControlButtons
        items={[
          {
            title: translate("deepTiles.nightlight"),
            // `isOn` keeps its old value within this call, so both lines work out the same new
            // state.
            onPress: () => {
              setOn(!isOn);
              onNightlightToggle?.(!isOn);
            },
            params: {
              icon: "devicesControlsLight",
              iconSize: iconSizes.sizes[3],
              isToggle: true,
              isActive: isOn,
              disabled: !online,
            },
          },
        ]}
      />
    )
  );
}
