import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { Text } from "../text/Text";
import { type CenterSlidesProps, SliderCenterUi, SplitCenterUi } from "./CenterSlides";
import { CircleShape, type CircleShapeProps } from "./CircleShape";

interface DisplayProps extends Omit<CircleShapeProps, "children"> {
  topContent?: string;
  topContentStyle?: StyleProp<TextStyle>;
  bottomContent?: string;
  bottomContentStyle?: StyleProp<TextStyle>;
  /** Puts a dot of this colour before the last line. */
  bulletColor?: string;
}

interface TextCenterUiProps extends DisplayProps {
  centerContent?: ReactNode;
  centerContentStyle?: StyleProp<TextStyle>;
  /** Instead of "%". */
  centerContentUnit?: string;
  /** Draws the number apart from its "%". */
  showSpecialCharacter?: boolean;
}

interface IconCenterUiProps extends DisplayProps {
  centerContent?: ReactNode;
}

export type CenterUiProps =
  | ({ variant: "text" } & TextCenterUiProps)
  | ({ variant: "icon" } & IconCenterUiProps)
  | ({ variant: "slider" | "split-slider" } & CenterSlidesProps);

const styles = StyleSheet.create({
  number: { flexDirection: "row", alignItems: "flex-end" },
  large: { fontSize: 58, lineHeight: 56 },
  unit: { bottom: 5 },
  status: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  bullet: { width: 12, height: 12, borderRadius: 6, marginRight: 4 },
  line: { textAlign: "center" },
});

/** What lies in the middle of a ring. */
export function CenterUi(props: CenterUiProps) {
  const { variant } = props;
  switch (variant) {
    case "text":
      return <TextCenterUi {...props} />;
    case "icon":
      return <IconCenterUi {...props} />;
    case "slider":
      return <SliderCenterUi {...props} />;
    case "split-slider":
      return <SplitCenterUi {...props} />;
    default:
      throw new Error(
        `Variant type (${variant}) not valid for CenterUi, try one of these: text,icon,slider,split-slider `,
      );
  }
}

/** A number, or any text, between two lines. */
export function TextCenterUi(props: TextCenterUiProps) {
  const { centerContent, centerContentStyle, centerContentUnit, showSpecialCharacter = true } = props;
  if (typeof centerContent !== "string") return <ThreeLines {...props}>{centerContent}</ThreeLines>;
  const percent = showSpecialCharacter ? centerContent.indexOf("%") : -1;
  return (
    <ThreeLines {...props}>
      {percent < 0 ? (
        <Text
          version={2}
          preset="headline1"
          style={[styles.large, centerContentStyle]}
          text={centerContent}
        />
      ) : (
        <View style={styles.number}>
          <Text version={2} preset="headline1" style={styles.large} text={centerContent.slice(0, percent)} />
          <Text version={2} preset="headline1" style={styles.unit} text={centerContentUnit || "%"} />
        </View>
      )}
    </ThreeLines>
  );
}

/** An icon between two lines. */
export function IconCenterUi({ centerContent, ...props }: IconCenterUiProps) {
  return <ThreeLines {...props}>{centerContent}</ThreeLines>;
}

function ThreeLines(props: DisplayProps & { children: ReactNode }) {
  const { topContent, topContentStyle, bottomContent, bottomContentStyle, bulletColor, children } = props;
  return (
    <CircleShape {...props}>
      <Text version={2} preset="button" style={[styles.line, topContentStyle]} text={topContent} />
      {children}
      <View style={styles.status}>
        {bulletColor && <View style={[styles.bullet, { backgroundColor: bulletColor }]} />}
        <Text version={2} preset="status" style={[styles.line, bottomContentStyle]} text={bottomContent} />
      </View>
    </CircleShape>
  );
}
