import { memo, type ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { MAX_BAR_SCALE } from "../text/sideBySide";
import { Text } from "../text/Text";

export interface CenterLinesProps {
  topContent?: string;
  topContentStyle?: StyleProp<TextStyle>;
  bottomContent?: string;
  bottomContentStyle?: StyleProp<TextStyle>;
  /** Puts a dot of this colour before the last line. */
  bulletColor?: string;
  /** Of the texts, unless their styles have another one. */
  color?: string;
  children?: ReactNode;
}

/** As wide as a round middle is where its first and its last line stand. */
const LINE_WIDTH = "62%";

const styles = StyleSheet.create({
  title: { width: LINE_WIDTH },
  line: { flexShrink: 1, textAlign: "center" },
  status: { width: LINE_WIDTH, flexDirection: "row", alignItems: "center", justifyContent: "center" },
  bullet: { width: 12, height: 12, borderRadius: 6, marginRight: 4 },
});

/** What is said in the middle of a ring: a title, the main thing, and its status. */
export function CenterLines(props: CenterLinesProps) {
  const { topContent, topContentStyle, bottomContent, bottomContentStyle, bulletColor, children } = props;
  return (
    <>
      <View style={styles.title}>
        <Line color={props.color} preset="button" style={topContentStyle} text={topContent} />
      </View>
      {children}
      <View style={styles.status}>
        {bulletColor && <View style={[styles.bullet, { backgroundColor: bulletColor }]} />}
        <Line color={props.color} preset="status" style={bottomContentStyle} text={bottomContent} />
      </View>
    </>
  );
}

interface LineProps {
  preset: "button" | "status";
  text?: string;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** Its letters get smaller where it is too long; that is measured only when it changes, not in every frame of a drag. */
const Line = memo(function Line({ color, style, ...text }: LineProps) {
  return (
    <Text
      {...text}
      adjustsFontSizeToFit
      maxFontSizeMultiplier={MAX_BAR_SCALE}
      minimumFontScale={0.55}
      numberOfLines={1}
      style={[styles.line, color !== undefined && { color }, style]}
      version={2}
    />
  );
});
