import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { iconLabel } from "../icon/iconLabel";
import { Touchable, type TouchableProps } from "../pressable/Touchable";
import { Text } from "../text/Text";
import type { TextAction } from "./rowProps";

interface IconButtonProps extends Pick<TouchableProps, "onPress" | "disabled" | "accessibilityLabel"> {
  name: IconName;
  color?: string;
  /** The row's own title, which says more than "next" where the icon leads deeper. */
  title?: string;
  /** Whether the row takes presses too. */
  isRowPressed?: boolean;
  testID?: string;
  iconTestID?: string;
  style?: StyleProp<ViewStyle>;
}

/** For what does nothing, or what a press on the row does as well, since it has no name of its own: screen readers and the keyboard pass it over. */
const SILENT = { accessible: false, accessibilityRole: undefined, tabIndex: -1 } as const;

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: "center", justifyContent: "center" },
  text: { paddingHorizontal: 12 },
});

export function IconButton(props: IconButtonProps) {
  const { cm, iconSizes } = useTheme();
  const { name, onPress, disabled, title, testID } = props;
  const leadsDeeper = name === "chevronRight";
  const label = leadsDeeper ? title : (iconLabel(name) ?? title);
  const isSilent = !onPress || (leadsDeeper && props.isRowPressed && !props.accessibilityLabel);
  return (
    <Touchable
      {...(isSilent ? SILENT : { accessibilityLabel: props.accessibilityLabel ?? label })}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, props.style]}
      testID={testID}
    >
      <Icon
        name={name}
        size={iconSizes.sizes[2]}
        color={props.color ?? cm.onsurface}
        testID={props.iconTestID}
      />
    </Touchable>
  );
}

interface TextButtonProps extends Omit<TextAction, "type"> {
  type: TextAction["type"];
  /** The row's own title, which tells screen readers which of several "Edit" this is. */
  title?: string;
  /** Turns presses off without changing the look. */
  isOff?: boolean;
  testID?: string;
  textTestID?: string;
  style?: StyleProp<ViewStyle>;
}

export function TextButton(props: TextButtonProps) {
  const { cm } = useTheme();
  const { type, label, title, disabled = false, isOff = false, onPress, testID, textTestID } = props;
  return (
    <Touchable
      accessibilityLabel={label && title ? `${label}, ${title}` : undefined}
      disabled={disabled || isOff}
      onPress={onPress}
      style={[styles.button, styles.text, props.style]}
      testID={testID}
    >
      <Text
        version={2}
        preset={type === "textButton" ? "subtitle" : "button"}
        text={label}
        style={disabled ? { color: cm.onsurfacevariant, lineHeight: 20 } : { color: cm.primary.surface }}
        testID={textTestID}
      />
    </Touchable>
  );
}
