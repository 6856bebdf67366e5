import { observer } from "mobx-react-lite";
import { Animated, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { Icon, Text } from "@/components";
import type { IconName } from "@/content/icons";
import { formatPercent } from "@/core/numbers";
import { makeTestAttributes } from "@/platform/testAttributes";
import type { BaseTileProps } from "./BaseTile";
import type { StateLine } from "./toggleKinds";
import type { useTileMotion } from "./useTileMotion";

const INSET = 8;
/** Texts that grow further no longer fit a cell of the grid. */
export const MAX_TEXT_SCALE = 1.2;

const styles = StyleSheet.create({
  texts: { position: "absolute", top: INSET, left: INSET, right: INSET, pointerEvents: "none" },
  bandIcon: { marginTop: 4 },
});

const lineOfPercent = (level: number): StateLine => ({ subtitle: formatPercent(level) });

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
          maxFontSizeMultiplier={MAX_TEXT_SCALE}
          numberOfLines={2}
          preset="finePrint"
          style={style}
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
