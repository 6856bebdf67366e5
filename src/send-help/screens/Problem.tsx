import { Text } from "@/components";
import type { TextProps } from "@/components/text/Text";
import { useTheme } from "@/content/theme";

/** Stands below a row and says what is wrong with it. */
export function Problem(props: Pick<TextProps, "tx" | "txOptions">) {
  const { cm, spacing } = useTheme();
  return <Text {...props} style={{ color: cm.error.surface, marginHorizontal: spacing.sizes[3] }} />;
}
