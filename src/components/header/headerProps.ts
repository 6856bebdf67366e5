import type { StyleProp, ViewStyle } from "react-native";
import { translate } from "@/core/i18n";
import type { BatteryLevelIndicatorProps } from "../indicators/BatteryLevelIndicator";
import type { TextProps } from "../text/Text";
import type { HeaderButton } from "./headerButtons";

/** Of the second generation, unless it is blank. */
export const HEADER_HEIGHT = 56;

export interface HeaderProps
  extends Pick<
    BatteryLevelIndicatorProps,
    "powerSource" | "isCharging" | "isOnline" | "lowBatteryThreshold"
  > {
  version?: number;
  /** Wins over `headerTx`. */
  headerText?: string;
  headerTx?: TextProps["tx"];
  leftButtons?: readonly HeaderButton[];
  rightButtons?: readonly HeaderButton[];
  onHeaderTextPress?: () => void;
  /** First generation. */
  containerStyle?: StyleProp<ViewStyle>;
  /** What follows shows in the second generation only. */
  headerSubText?: string;
  headerSubTx?: TextProps["tx"];
  /** Puts a lock before the subtitle. */
  headerSubIsUrl?: boolean;
  headerBattery?: number;
  /** From 0 to 100. */
  progress?: number;
}

export const titleOf = (text: string | undefined, tx: TextProps["tx"]): string =>
  text || (tx ? translate(tx) : "");
