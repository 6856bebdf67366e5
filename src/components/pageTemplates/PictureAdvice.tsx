import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { Image } from "../image/Image";
import { Text, type TextProps } from "../text/Text";

const styles = StyleSheet.create({
  column: { alignItems: "center" },
  corner: { position: "absolute", top: 0, right: 0 },
  centred: { textAlign: "center" },
});

interface PictureAdviceProps {
  picture: ImageKey;
  /** Lies over the picture's upper right corner. */
  corner?: ReactNode;
  lines: readonly TextProps[];
  /** Names the picture. */
  testID: string;
  children?: ReactNode;
}

/** What a sheet or a page has to say about one thing: a picture, and lines below it. */
export function PictureAdvice({ picture, corner, lines, testID, children }: PictureAdviceProps) {
  const { images, spacing } = useTheme();
  const pictureSize = useFittingSquare(240);
  return (
    <View style={[styles.column, { gap: spacing.sizes[4] }]}>
      <View>
        <Image source={images[picture]} style={pictureSize} testID={testID} />
        {corner && <View style={styles.corner}>{corner}</View>}
      </View>
      {lines.map(({ style, ...line }) => (
        <Text key={line.tx || line.text} style={[styles.centred, style]} {...line} />
      ))}
      {children}
    </View>
  );
}
