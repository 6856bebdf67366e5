import type { ReactNode, Ref } from "react";
import {
  Text as PlatformText,
  type TextProps as PlatformTextProps,
  StyleSheet,
  type TextStyle,
} from "react-native";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { FittingText } from "@/platform/fittingText";
import { spokenLabel } from "../pressable/spokenLabel";
import { type TextPreset, textStyle } from "./presets";

export type TranslationValues = Parameters<typeof translate>[1];

export interface TextProps extends Omit<PlatformTextProps, "children"> {
  /** The look. One that the chosen version lacks gives the default look. */
  preset?: TextPreset;
  /** Generation of the design: 1, or 2 for any other number. */
  version?: number;
  /** Wins over `text`, which wins over the children. */
  tx?: TranslationKey | "";
  txOptions?: TranslationValues;
  text?: string | null;
  children?: ReactNode;
  ref?: Ref<PlatformText>;
}

/** Titles are large already. Much larger, they would only break within their words. */
export const MAX_TITLE_SCALE = 1.2;
const TITLE_SIZE = 24;

const styles = StyleSheet.create({
  // Browsers let no text get narrower than its longest word, which pushed what stands beside it off the page.
  text: { minWidth: 0 },
});

const isLargeTitle = ({ accessibilityRole }: PlatformTextProps, ...styles: PlatformTextProps["style"][]) =>
  accessibilityRole === "header" && (StyleSheet.flatten(styles)?.fontSize ?? 0) >= TITLE_SIZE;

function contentOf({ tx, txOptions, text, children }: TextProps): ReactNode {
  const key = tx === "" ? undefined : tx;
  const translated = key?.trim() && (txOptions ? translate(key, txOptions) : translate(key));
  return translated || text || children;
}

export function Text(props: TextProps) {
  const {
    preset,
    version,
    tx: _tx,
    txOptions: _txOptions,
    text: _text,
    children: _children,
    style,
    accessibilityLabel: _accessibilityLabel,
    ...rest
  } = props;
  const look: TextStyle = textStyle(useTheme(), version, preset);
  const Element = rest.adjustsFontSizeToFit ? FittingText : PlatformText;
  return (
    <Element
      {...(isLargeTitle(rest, look, style) && { maxFontSizeMultiplier: MAX_TITLE_SCALE })}
      {...rest}
      accessibilityLabel={spokenLabel(props)}
      style={[styles.text, look, style]}
    >
      {contentOf(props)}
    </Element>
  );
}
