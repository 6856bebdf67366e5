/*
 * Draws a tile of fixed width with an icon centred over a label. The card surface comes from the
 * theme with an inset of its own, and the tile's measures are laid over it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { Text } from "../text/Text";
import { cardSurface } from "./surface";

export interface BlockCardProps {
  primaryText?: string;
  icon?: ReactNode;
  testID?: string;
}

const styles = StyleSheet.create({
  card: { width: 168, minHeight: 120, alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center" },
});

/** An icon over a label. */
export function BlockCard({ primaryText, icon, testID }: BlockCardProps) {
  const theme = useTheme();
  // An empty testID counts as none, so the parts are then called `card_block_main_container` and
  // `card_block_text_container`.
  const idOf = (part: string) => `${testID || "card_block"}_${part}`;
  return (
    <View style={[cardSurface(theme, theme.spacing.sizes[2]), styles.card]} testID={idOf("main_container")}>
      {icon}
      <View testID={idOf("text_container")}>
        <Text version={2} preset="button" text={primaryText} style={styles.text} />
      </View>
    </View>
  );
}
