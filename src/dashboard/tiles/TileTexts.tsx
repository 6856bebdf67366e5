import { observer } from "mobx-react-lite";
import { use } from "react";
import { Animated, type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from "react-native";
import { Icon, Text } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { formatPercent } from "@/core/numbers";
import { makeTestAttributes } from "@/platform/testAttributes";
import type { BaseTileProps } from "./BaseTile";
import { TileHeight } from "./tileHeight";
import type { StateLine } from "./toggleKinds";
import type { useTileMotion } from "./useTileMotion";

const INSET = 8;
/** Texts that grow further no longer fit a cell of the grid. */
export const MAX_TEXT_SCALE = 1.2;

/** What the icons at the lower edge take of a tile's height. */
const ICONS = 40;
/** So that two lines stand clear of the icons on a small phone. */
const STATE_LINE = 14;

const styles = StyleSheet.create({
  texts: { position: "absolute", top: INSET, left: INSET, right: INSET, pointerEvents: "none" },
  stateLine: { lineHeight: STATE_LINE },
  bandIcon: { marginTop: 4 },
});

const lineOfPercent = (level: number): StateLine => ({ subtitle: formatPercent(level) });

/** A low tile has no room for a second line in large letters. */
function useStateLineCount(): 1 | 2 {
  const height = use(TileHeight);
  const { bodySmall } = useTheme().v2.typography.types;
  const scale = Math.min(useWindowDimensions().fontScale, MAX_TEXT_SCALE);
  const texts = (bodySmall.lineHeight + 2 * STATE_LINE) * scale;
  return INSET + texts + ICONS <= height ? 2 : 1;
}

interface TileTextsProps
  extends Pick<BaseTileProps, "title" | "subtitle" | "subtitleTx" | "subtitleTxOptions" | "level"> {
  bandIcon?: IconName;
  motion: Pick<ReturnType<typeof useTileMotion>, "title" | "stateLine">;
  style: StyleProp<TextStyle>;
}

/** The name and the state line at the top of a tile. */
export const TileTexts = observer(function TileTexts({
  bandIcon,
  level,
  motion,
  style,
  ...texts
}: TileTextsProps) {
  const lineCount = useStateLineCount();
  const { drag, lineOf = lineOfPercent } = level || {};
  const line: StateLine = drag?.isDragging ? lineOf(drag.level) : texts;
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
          adjustsFontSizeToFit={lineCount === 1}
          maxFontSizeMultiplier={MAX_TEXT_SCALE}
          minimumFontScale={0.7}
          numberOfLines={lineCount}
          preset="finePrint"
          style={[styles.stateLine, style]}
          text={line.subtitle}
          tx={line.subtitleTx}
          txOptions={line.subtitleTxOptions}
          version={2}
        />
        {bandIcon && <Icon height={3} name={bandIcon} width="100%" wrapperStyle={styles.bandIcon} />}
      </Animated.View>
    </Animated.View>
  );
});
