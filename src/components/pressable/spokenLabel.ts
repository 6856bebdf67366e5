/**
 * What a screen reader says for an element. Screens hand over an element's identifier as its label too; read out,
 * "header_title_text" would tell nobody anything, so such a label counts as none and the element's content speaks.
 */
export function spokenLabel(props: { testID?: string; accessibilityLabel?: string }): string | undefined {
  return props.accessibilityLabel === props.testID ? undefined : props.accessibilityLabel;
}
