import { Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import type { TextProps } from "@/components/text/Text";
import { useTheme } from "@/content/theme";

interface ProblemProps extends Pick<TextProps, "text" | "tx" | "txOptions"> {
  /** Leads to where it can be mended. */
  onPress?: () => void;
}

/** Stands below a row and says what is wrong with it. */
export function Problem({ onPress, ...text }: ProblemProps) {
  const { cm, spacing } = useTheme();
  const words = <Text {...text} style={{ color: cm.error.surface, marginHorizontal: spacing.sizes[3] }} />;
  return onPress ? <Touchable onPress={onPress}>{words}</Touchable> : words;
}
