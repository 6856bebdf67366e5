import type { GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from "react-native";
import type { IconName } from "@/content/icons";
import type { PickerItem, PickerValue } from "@/platform/pickerSelect";
import type { IconProps } from "../icon/Icon";
import type { TextProps } from "../text/Text";
import type { CheckboxProps } from "../toggles/Checkbox";

type Press = (event: GestureResponderEvent) => void;

interface IconAction {
  type: "icon";
  iconName?: IconName;
  onPress?: Press;
  testID?: string;
  /** What a screen reader says, where the icon doesn't make it plain. */
  accessibilityLabel?: string;
}

export interface TextAction {
  type: "textButton" | "textButtonHighlighted";
  label?: string;
  disabled?: boolean;
  onPress?: Press;
}

export interface CheckboxAction extends CheckboxProps {
  type: "checkbox";
}

/** Draws nothing, but ticks the edit box of a selectable row. */
interface TickedAction {
  type?: undefined;
  value?: boolean;
}

/** What stands at the end of a row and is pressed by itself. */
export type RightItem = IconAction | TextAction | CheckboxAction | TickedAction;

export interface SwitchAction {
  type: "switch";
  value?: boolean;
  /** Gets the value from before the toggle. */
  onToggle?: (previous: boolean) => void;
}

export interface PickerAction {
  type: "picker";
  pickerItems?: readonly PickerItem[];
  pickerValue?: PickerValue;
  /** A choice that is ignored. */
  value?: PickerValue;
  /** The index comes along where a choice counts at once, and not where it counts when the list closes. */
  onValueChange?: (value: PickerValue | undefined, index?: number) => void;
}

export interface TitleProps {
  title?: string;
  /** Wins over `title`. */
  titleTx?: TextProps["tx"];
  titleTxOptions?: TextProps["txOptions"];
}

export interface SubtitleProps {
  subtitle?: string;
  subtitleTx?: TextProps["tx"];
}

export interface LabelProps {
  /** Facts in one line, with dots between them. */
  labels?: readonly string[];
  /** Wins over `labels`. */
  labelTx?: TextProps["tx"];
  labelTxOptions?: TextProps["txOptions"];
}

export interface LeftIconProps {
  leftIconName?: IconName;
  /** Applied last, over the row's own choices. */
  leftIconProps?: Partial<Omit<Extract<IconProps, { type?: "icon" }>, "type">>;
}

export interface TextStyles {
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  labelsStyle?: StyleProp<TextStyle>;
}

export interface SeparatorProps {
  /** The line below the row; on by default. */
  separators?: boolean;
  style?: StyleProp<ViewStyle>;
}
