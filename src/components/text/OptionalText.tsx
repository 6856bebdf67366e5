import { Text, type TextProps } from "./Text";

/** A text that takes no place where there is nothing to say. */
export function OptionalText(props: TextProps) {
  return props.text || props.tx || props.children ? <Text {...props} /> : null;
}
