import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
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

const styles = StyleSheet.create({
  line: { textAlign: "center" },
  status: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  bullet: { width: 12, height: 12, borderRadius: 6, marginRight: 4 },
});

/** What is said in the middle of a ring: a title, the main thing, and its status. */
export function CenterLines(props: CenterLinesProps) {
  const { topContent, topContentStyle, bottomContent, bottomContentStyle, bulletColor, children } = props;
  const color = props.color !== undefined && { color: props.color };
  return (
    <>
      <Text preset="button" style={[styles.line, color, topContentStyle]} text={topContent} version={2} />
      {children}
      <View style={styles.status}>
        {bulletColor && <View style={[styles.bullet, { backgroundColor: bulletColor }]} />}
        <Text
          preset="status"
          style={[styles.line, color, bottomContentStyle]}
          text={bottomContent}
          version={2}
        />
      </View>
    </>
  );
}
