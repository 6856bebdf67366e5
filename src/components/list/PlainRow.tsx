/*
 * Draws a list row from a picture or content at the left, a title and subtitle in the middle and a
 * picture, content or arrow at the right, with a line below. PlainRow splits its properties in
 * two: those for the look are used here, and the rest go to PressArea, which takes the presses for
 * the whole row. Helpers choose what the sides show and set the texts; children replace all of
 * that, but not the press area or the line.
 */
import type { ReactNode } from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { useTheme } from "@/content/theme";
import { PressArea } from "../pressable/PressArea";
import type { TouchableProps } from "../pressable/Touchable";
import { OptionalText } from "../text/OptionalText";
import type { TextProps } from "../text/Text";
import { useLineLimit } from "../text/useLineLimit";
import { TextIcon } from "./TextIcon";

type Picture = string | ImageSourcePropType;

interface RowTextsProps {
  title?: string;
  titleTx?: TextProps["tx"];
  titleTxOptions?: TextProps["txOptions"];
  titleStyle?: StyleProp<TextStyle>;
  titleNumberOfLines?: number;
  subtitle?: string;
  subtitleTx?: TextProps["tx"];
  subtitleTxOptions?: TextProps["txOptions"];
  subtitleStyle?: StyleProp<TextStyle>;
  subtitleNumberOfLines?: number;
  testID?: string;
}

/**
 * The names left out of the touch properties are declared anew. Here style goes to the inner row
 * and not to the press area, so it has no effect when children are given.
 */
export interface PlainRowProps extends RowTextsProps, Omit<TouchableProps, "style" | "children" | "testID"> {
  /** The line below the row. */
  separators?: boolean;
  separatorStyle?: StyleProp<ViewStyle>;
  /** An address or a picture; wins over `leftContent`. */
  leftImg?: Picture;
  leftImgStyle?: StyleProp<ImageStyle>;
  leftContent?: ReactNode;
  leftContentStyle?: StyleProp<ViewStyle>;
  /** An address or a picture; wins over `rightContent`. */
  rightImg?: Picture;
  rightImgStyle?: StyleProp<ImageStyle>;
  /** Without it, a row that can be pressed shows an arrow; an empty element (`<></>` or `null`) keeps that away. */
  rightContent?: ReactNode;
  rightContentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Stand in the place of the whole row, above its separator. */
  children?: ReactNode;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  side: { flexShrink: 0 },
  // Larger letters beside the texts break into lines before these do.
  narrow: { maxWidth: "42%" },
  texts: { flex: 1 },
  subtitle: { lineHeight: 20 },
});

/**
 * Image needs an address wrapped as a uri; a bundled picture or a source object passes as it is.
 */
const sourceOf = (picture: Picture) => (typeof picture === "string" ? { uri: picture } : picture);

function RowTexts(props: RowTextsProps) {
  const { cm, spacing, typography } = useTheme();
  const { title, titleTx, subtitle, subtitleTx, testID = "listItem" } = props;
  // A title standing alone keeps the weight of its preset; with a subtitle below, it turns
  // semi-bold and gets a margin.
  const hasSubtitle = Boolean(subtitle || subtitleTx);
  // Names may be cut, the app's own words never.
  const titleLines = useLineLimit(props.titleNumberOfLines ?? (titleTx ? 0 : 1));
  // The same rule as for the title, with two lines instead of one. A given number wins in both, 0
  // included, because ?? replaces only null and undefined.
  const subtitleLines = useLineLimit(props.subtitleNumberOfLines ?? (subtitleTx ? 0 : 2));
  return (
    <View style={[styles.texts, { paddingRight: spacing.sizes[1] }]}>
      <OptionalText
        preset="listItem"
        numberOfLines={titleLines}
        tx={titleTx}
        txOptions={props.titleTxOptions}
        text={title}
        style={[
          hasSubtitle && [typography.styles.semiBold, { marginBottom: spacing.sizes[1] }],
          props.titleStyle,
        ]}
        testID={`${testID}_title`}
      />
      <OptionalText
        preset="subtitle"
        numberOfLines={subtitleLines}
        tx={subtitleTx}
        txOptions={props.subtitleTxOptions}
        text={subtitle}
        style={[
          styles.subtitle,
          { color: cm.onsurfacevariant, fontSize: typography.sizes.h4 },
          props.subtitleStyle,
        ]}
        testID={`${testID}_subtitle`}
      />
    </View>
  );
}

function leftOf({ leftImg, leftImgStyle, leftContent }: PlainRowProps): ReactNode {
  // An empty address counts as no picture, so leftContent is shown then.
  return leftImg ? <Image source={sourceOf(leftImg)} style={leftImgStyle} /> : leftContent;
}

function rightOf(props: PlainRowProps, arrowMargin: number): ReactNode {
  const { rightImg, rightContent, testID = "listItem" } = props;
  if (rightImg) {
    return <Image source={sourceOf(rightImg)} style={props.rightImgStyle} testID={`${testID}_rightIcon`} />;
  }
  // Compares with undefined instead of testing for truth, so that null counts as an answer and
  // ends the choice before the arrow.
  if (rightContent !== undefined) return rightContent;
  // Only onPress brings the arrow; a row with just onLongPress gets none.
  if (!props.onPress) return undefined;
  return (
    <TextIcon name="arrow-right" style={{ marginRight: arrowMargin }} testID={`${testID}_arrowRight_icon`} />
  );
}

/** The row of the first generation. */
export function PlainRow(props: PlainRowProps) {
  const theme = useTheme();
  // Above 1 the user has enlarged the letters, and the right side is then held to 42% of the row's
  // width, 126 of 300, to leave room for the texts.
  const { fontScale } = useWindowDimensions();
  const { sizes } = theme.spacing;
  // The names with an underscore are taken out only to keep them from touch, and so from
  // PressArea; leftOf and rightOf read them from props. Since disabled stays in touch, it both
  // changes the row's style and reaches the press area.
  const {
    title,
    titleTx,
    titleTxOptions,
    titleStyle,
    titleNumberOfLines,
    subtitle,
    subtitleTx,
    subtitleTxOptions,
    subtitleStyle,
    subtitleNumberOfLines,
    separators = true,
    separatorStyle,
    leftImg: _leftImg,
    leftImgStyle: _leftImgStyle,
    leftContent: _leftContent,
    leftContentStyle,
    rightImg: _rightImg,
    rightImgStyle: _rightImgStyle,
    rightContent: _rightContent,
    rightContentStyle,
    style,
    children,
    ...touch
  } = props;
  const left = leftOf(props);
  const right = rightOf(props, sizes[1]);
  // Added only beside a side that shows something. A side with a style but no content is still
  // drawn, empty, so a width set in leftContentStyle holds its place.
  const gap = sizes[3];
  // Becomes the border of an empty View after the press area, so the line stays outside what a
  // press dims and is there below children as well.
  const line = { borderBottomWidth: 1, borderBottomColor: theme.cm.outlinevariant ?? "gray" };

  return (
    <>
      <PressArea activeOpacity={0.2} {...touch}>
        {children ?? (
          <View
            style={[
              styles.row,
              { paddingHorizontal: sizes[2], paddingVertical: sizes[5] },
              props.disabled && theme.styles.disabled,
              style,
            ]}
          >
            {(left || leftContentStyle) && (
              <View style={[styles.side, Boolean(left) && { marginRight: gap }, leftContentStyle]}>
                {left}
              </View>
            )}
            <RowTexts
              title={title}
              titleTx={titleTx}
              titleTxOptions={titleTxOptions}
              titleStyle={titleStyle}
              titleNumberOfLines={titleNumberOfLines}
              subtitle={subtitle}
              subtitleTx={subtitleTx}
              subtitleTxOptions={subtitleTxOptions}
              subtitleStyle={subtitleStyle}
              subtitleNumberOfLines={subtitleNumberOfLines}
              testID={touch.testID}
            />
            {(right || rightContentStyle) && (
              <View
                style={[
                  styles.side,
                  fontScale > 1 && styles.narrow,
                  Boolean(right) && { marginLeft: gap },
                  rightContentStyle,
                ]}
              >
                {right}
              </View>
            )}
          </View>
        )}
      </PressArea>
      <View style={separators && [line, separatorStyle]} />
    </>
  );
}
