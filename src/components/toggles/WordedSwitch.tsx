import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useTheme } from "@/content/theme";
import { Text } from "../text/Text";
import { Switch, type SwitchProps } from "./Switch";

interface WordedSwitchProps extends SwitchProps {
  /** What the switch is set to. */
  word: string;
  wordTestID?: string;
}

const styles = StyleSheet.create({
  beside: { flexDirection: "row", alignItems: "center", gap: 12 },
  above: { alignItems: "flex-end", gap: 4 },
  word: { maxWidth: 120, textAlign: "right" },
});

/** Of the window. In a narrower one, a long word leaves no room for those of the title. */
const MIN_WIDTH_BESIDE = 360;

/** The control of a row. Where the row's title needs the room, as in larger letters, the word stands below the switch. */
export function WordedSwitch({ word, wordTestID, ...props }: WordedSwitchProps) {
  const { cm } = useTheme();
  const { fontScale, width } = useWindowDimensions();
  const isBeside = fontScale <= 1 && width >= MIN_WIDTH_BESIDE;
  const text = (
    <Text
      allowFontScaling={false}
      style={[styles.word, { color: cm.onsurfacevariant }]}
      testID={wordTestID}
      text={word}
    />
  );
  return (
    <View style={isBeside ? styles.beside : styles.above}>
      {isBeside && text}
      <Switch {...props} />
      {!isBeside && text}
    </View>
  );
}
