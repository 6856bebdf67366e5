import { Pressable, StyleSheet, View } from "react-native";
import { Text, type TextProps } from "../text/Text";
import { usePageTitle } from "./usePageTitle";

interface HeaderTitleProps extends TextProps {
  /** Named apart from the text's own: the whole title is the button. */
  onTitlePress?: () => void;
}

const styles = StyleSheet.create({ shrink: { maxWidth: "100%", flexShrink: 1 } });

export function HeaderTitle({ onTitlePress, ...text }: HeaderTitleProps) {
  usePageTitle(text.text);
  const title = (
    <Text
      adjustsFontSizeToFit
      accessibilityRole="header"
      minimumFontScale={0.7}
      numberOfLines={1}
      testID="header_title_text"
      {...text}
    />
  );
  // A title that does nothing takes no focus.
  if (!onTitlePress) {
    return (
      <View style={styles.shrink} testID="header_touchable_header_title">
        {title}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onTitlePress}
      style={styles.shrink}
      testID="header_touchable_header_title"
    >
      {title}
    </Pressable>
  );
}
