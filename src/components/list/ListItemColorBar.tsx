/*
 * Puts a small colour indicator into a BarRow and hands the row's other properties on; without
 * colors the bar shows one neutral outline colour, while an empty list is passed on as it is.
 */
import { useTheme } from "@/content/theme";
import { ColorIndicator, type ColorIndicatorProps } from "../led-strip/ColorIndicator";
import { BarRow, type BarRowProps } from "./BarRow";

export interface ListItemColorBarProps extends BarRowProps {
  colors?: readonly string[];
  colorBarVariant?: ColorIndicatorProps["variant"];
}

/** A light's colour or pattern. */
export function ListItemColorBar({ colors, colorBarVariant, ...row }: ListItemColorBarProps) {
  const { cm } = useTheme();
  return (
    <BarRow
      {...row}
      bar={<ColorIndicator colors={colors ?? [cm.outlinevariant]} size="small" variant={colorBarVariant} />}
      startsAtTop={Boolean(row.labels || row.labelTx || colors)}
    />
  );
}
