import { Animated, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { Icon, Text } from "@/components";
import type { IconName } from "@/content/icons";
import { makeTestAttributes } from "@/platform/testAttributes";
import type { BaseTileProps } from "./BaseTile";
import type { useTileMotion } from "./useTileMotion";

const INSET = 8;
/** Texts that grow further no longer fit a cell of the grid. */
export const MAX_TEXT_SCALE = 1.2;

const styles = StyleSheet.create({
  texts: { position: "absolute", top: INSET, left: INSET, right: INSET, pointerEvents: "none" },
  bandIcon: { marginTop: 4 },
});

interface TileTextsProps
  extends Pick<BaseTileProps, "title" | "subtitle" | "subtitleTx" | "subtitleTxOptions"> {
  bandIcon?: IconName;
  motion: Pick<ReturnType<typeof useTileMotion>, "title" | "stateLine">;
  style: StyleProp<TextStyle>;
}

/** The name and the state line at the top of a tile. */
export function TileTexts({ bandIcon, motion, style, ...texts }: TileTextsProps) {
  return (
    <Animated.View style={[styles.texts, motion.title]}>
      <Text
        {...makeTestAttributes("baseTile_title")}
        maxFontSizeMultiplier={MAX_TEXT_SCALE}
        numberOfLines={1}
        preset="bodySmall"
        style={style}
        text={texts.title}
        version={2}
      />
      <Animated.View style={motion.stateLine}>
        <Text
          maxFontSizeMultiplier={MAX_TEXT_SCALE}
          numberOfLines={2}
          preset="finePrint"
          style={style}
          text={texts.subtitle}
          tx={texts.subtitleTx}
          txOptions={texts.subtitleTxOptions}
          version={2}
        />
        {bandIcon && <Icon height={3} name={bandIcon} width="100%" wrapperStyle={styles.bandIcon} />}
      </Animated.View>
    </Animated.View>
  );
}
