/*
 * Draws a ring with a button in its middle that switches something on or off. It keeps no state:
 * active comes from the owner and chooses the icon, the lit colours and the bottom text, which
 * names what a press would do unless bottomTxOverride replaces it.
 */
import { Ring } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { type TranslateValues, translate } from "@/core/i18n";
import { IconCenter } from "./IconCenter";

export interface CoreControlToggleProps {
  active?: boolean;
  /** While active. */
  ringColor?: string;
  topTx?: TranslationKey;
  /**
   * Has an effect only together with topTx; without that key nothing is translated for the top.
   */
  topTxOptions?: TranslateValues;
  /** Instead of what a press does. */
  bottomTxOverride?: TranslationKey;
  iconNameActive?: IconName;
  iconNameInactive?: IconName;
  borderColorOverride?: string;
  onPress?: () => void;
  testID?: string;
}

/** Switches something on and off. */
export function CoreControlToggle(props: CoreControlToggleProps) {
  const { active = false, ringColor, topTx, topTxOptions, bottomTxOverride, testID } = props;
  return (
    <Ring active={active} color={ringColor} testID={testID} variant="default">
      <IconCenter
        borderColor={props.borderColorOverride}
        bottomText={translate(bottomTxOverride ?? (active ? "deepTiles.turnOff" : "deepTiles.turnOn"))}
        icon={active ? props.iconNameActive : props.iconNameInactive}
        isLit={active}
        onPress={props.onPress}
        topText={topTx && translate(topTx, topTxOptions)}
      />
    </Ring>
  );
}
