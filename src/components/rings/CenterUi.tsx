/*
 * Chooses what stands in the middle of a ring by `variant`. The text and icon forms share one
 * path: a disc from `CircleShape` with a title above and a status below from `CenterLines`, and
 * the main content between them. The slider forms bring their own disc and go straight to
 * `CenterSlides`.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { Text } from "../text/Text";
import { CenterLines, type CenterLinesProps } from "./CenterLines";
import { type CenterSlidesProps, SliderCenterUi, SplitCenterUi } from "./CenterSlides";
import { CircleShape, type CircleShapeProps } from "./CircleShape";

/**
 * Both lose their `children` because `ThreeLines` fills them itself: the lines go into the disc,
 * the main content between the lines.
 */
interface DisplayProps extends Omit<CircleShapeProps, "children">, Omit<CenterLinesProps, "children"> {}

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
    // The types rule this out; it catches a variant that is known only at run time.
    default:
      throw new Error(
        `Variant type (${variant}) not valid for CenterUi, try one of these: text,icon,slider,split-slider `,
      );
  }
}

/** A number, or any text, between two lines. */
export function TextCenterUi(props: TextCenterUiProps) {
  const { centerContent, centerContentStyle, centerContentUnit, showSpecialCharacter = true } = props;
  // Elements and numbers are drawn as they are; the large type and the split at "%" are for
  // strings.
  if (typeof centerContent !== "string") return <ThreeLines {...props}>{centerContent}</ThreeLines>;
  // Where the number ends, or -1 to draw the text in one piece. "75%" gives 2, so "75" is drawn
  // large and the unit separately; whatever follows the "%" is not drawn.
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

/**
 * The same props go to the disc and to the lines, and each takes the ones it knows. The nested
 * children replace any `children` among the spread props.
 */
function ThreeLines({ children, ...props }: DisplayProps & { children: ReactNode }) {
  return (
    <CircleShape {...props}>
      <CenterLines {...props}>{children}</CenterLines>
    </CircleShape>
  );
}
