import type { ReactNode } from "react";
import type { StyleProp, TextStyle, ViewProps, ViewStyle } from "react-native";
import type { ImageKey } from "@/content/images";
import type { ButtonProps } from "../button/Button";
import type { IconProps } from "../icon/Icon";
import type { TextProps } from "../text/Text";
import type { SnackbarPreset } from "./presets";

/** How long a snackbar stays once it is there. */
export const SnackbarDuration = { SHORT: 4000, MEDIUM: 7000, LONG: 10000 } as const;

export interface SnackbarAction extends Omit<ButtonProps, "title" | "tx" | "children"> {
  label: string;
}

export interface SnackbarProps extends Omit<ViewProps, "style" | "children"> {
  visible?: boolean;
  title?: string;
  titleTx?: TextProps["tx"];
  titleTxOptions?: TextProps["txOptions"];
  subtitle?: string;
  subtitleTx?: TextProps["tx"];
  subtitleTxOptions?: TextProps["txOptions"];
  preset?: SnackbarPreset;
  /** At the top it shows where it is placed; the bottom is the host's. */
  position?: "top" | "bottom";
  action?: SnackbarAction;
  /** Milliseconds; infinity keeps it until it is hidden. */
  duration?: number;
  /**
   * Called when the time is over; the owner then hides the snackbar. A new function starts the time anew, so hand
   * over one that stays the same.
   */
  onDismiss?: () => void;
  /** Takes the place of the action. */
  closeButton?: boolean;
  onCloseButtonClick?: () => void;
  /** Take the place of title and subtitle. */
  children?: ReactNode;
  iconLeft?: ImageKey;
  iconV2Left?: IconProps;
  wrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}
