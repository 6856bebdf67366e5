import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { Image } from "../image/Image";
import { Text, type TextProps } from "../text/Text";
import { YieldingPicture } from "./YieldingPicture";

const styles = StyleSheet.create({
  column: { alignItems: "center" },
  page: { flexGrow: 1 },
  corner: { position: "absolute", top: 0, right: 0 },
  centred: { textAlign: "center" },
});

interface PictureAdviceProps {
  picture: ImageKey;
  /** Lies over the picture's upper right corner. */
  corner?: ReactNode;
  /** Stands alone on a page, whose picture gives way to the lines. */
  isPage?: boolean;
  lines: readonly TextProps[];
  /** Names the picture. */
  testID: string;
  children?: ReactNode;
}

/** What a sheet or a page has to say about one thing: a picture, and lines below it. */
export function PictureAdvice({
  picture,
  corner,
  isPage = false,
  lines,
  testID,
  children,
}: PictureAdviceProps) {
  const { images, spacing } = useTheme();
  const { width: largest } = useFittingSquare(240);
  const gap = spacing.sizes[4];
  const drawPicture = (side: number) => (
    <View>
      <Image source={images[picture]} style={{ width: side, height: side }} testID={testID} />
      {corner && <View style={styles.corner}>{corner}</View>}
    </View>
  );
  return (
    <View style={[styles.column, isPage && styles.page, { gap }]}>
      {isPage ? (
        <YieldingPicture side={largest} gap={gap}>
          {drawPicture}
        </YieldingPicture>
      ) : (
        drawPicture(largest)
      )}
      {lines.map(({ style, ...line }) => (
        <Text key={line.tx || line.text} style={[styles.centred, style]} {...line} />
      ))}
      {children}
    </View>
  );
}
