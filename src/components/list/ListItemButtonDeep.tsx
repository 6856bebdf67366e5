/*
 * Draws a row with an optional visual, a title, a subtitle and a line of labels, and an icon or
 * text button at its end. `ListItemButtonDeep` divides its properties: some it draws itself, and
 * the remainder describes the touch and goes to `Row`. `RightElement` is given to `Row` as its
 * `action`, not among the children, and gets the full properties, because it needs the row's
 * title, test id and `onPress` besides its own item.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import type { TouchableProps } from "../pressable/Touchable";
import { hasLeftVisual, LeftVisual, type LeftVisualProps, leftVisualOf } from "./LeftVisual";
import { Row, spokenTitle } from "./Row";
import { IconButton, TextButton } from "./RowAction";
import { LabelLine, Line } from "./RowTexts";
import type {
  LabelProps,
  RightItem,
  SeparatorProps,
  SubtitleProps,
  TextStyles,
  TitleProps,
} from "./rowProps";

export interface ListItemButtonDeepProps
  extends TitleProps,
    SubtitleProps,
    LabelProps,
    TextStyles,
    LeftVisualProps,
    SeparatorProps,
    Omit<TouchableProps, "style" | "children"> {
  titleContainerStyle?: StyleProp<ViewStyle>;
  leftContentStyle?: StyleProp<ViewStyle>;
  /** An icon or a text to press; an icon without an `onPress` of its own does nothing. */
  rightItem?: RightItem;
  /**
   * Reaches text buttons alone; an icon keeps the fixed style.
   */
  rightContentStyle?: StyleProp<ViewStyle>;
  /** Centres the content and leaves out the space above and below. */
  center?: boolean;
}

const styles = StyleSheet.create({
  body: { alignItems: "center", minHeight: 44, paddingHorizontal: 12 },
  spaced: { paddingVertical: 16 },
  left: { alignSelf: "stretch", justifyContent: "center" },
  texts: { flex: 1 },
  action: { minWidth: 54, alignSelf: "stretch" },
  centered: { alignItems: "center" },
});

/**
 * Passes `title` to the button, so that it can be told from the same button in another row, and
 * tells an icon whether the row itself can be pressed.
 */
function RightElement(props: ListItemButtonDeepProps) {
  const { rightItem, testID, onPress } = props;
  // For a row with the test id "d" the button is "listItem_rightItem_button_d"; without one the
  // ending is left out together with its underscore.
  const idOf = (part: string) => `listItem_rightItem_${part}${testID ? `_${testID}` : ""}`;
  switch (rightItem?.type) {
    case "icon":
      // An icon item without a name draws nothing.
      return rightItem.iconName ? (
        <IconButton
          accessibilityLabel={rightItem.accessibilityLabel}
          iconTestID={idOf("icon")}
          isRowPressed={Boolean(onPress)}
          name={rightItem.iconName}
          onPress={rightItem.onPress}
          style={styles.action}
          testID={idOf("button")}
          title={spokenTitle(props)}
        />
      ) : null;
    // Both kinds of text button are drawn alike here. The item is spread first, so the style, ids
    // and title set after it win.
    case "textButton":
    case "textButtonHighlighted":
      return (
        <TextButton
          {...rightItem}
          style={[styles.action, props.rightContentStyle]}
          testID={idOf("button")}
          textTestID={idOf("text")}
          title={spokenTitle(props)}
        />
      );
    default:
      return null;
  }
}

/** A row that leads deeper. */
export function ListItemButtonDeep(props: ListItemButtonDeepProps) {
  const { cm, spacing } = useTheme();
  // Whatever is not listed here ends up in `touch` and so on `Row`. That is why the names with an
  // underscore are taken out although nothing reads them: their values are used through `props`. A
  // new property that the row draws itself has to be added to this list.
  const {
    title,
    titleTx,
    titleTxOptions,
    titleStyle,
    titleContainerStyle,
    subtitle,
    subtitleTx,
    subtitleStyle,
    labels,
    labelTx,
    labelTxOptions,
    labelsStyle,
    leftIconName: _leftIconName,
    leftIconProps: _leftIconProps,
    leftIllustrationName: _leftIllustrationName,
    leftImg: _leftImg,
    leftImgStyle: _leftImgStyle,
    leftContentStyle,
    rightItem: _rightItem,
    rightContentStyle: _rightContentStyle,
    separators,
    center,
    style,
    ...touch
  } = props;
  // Decides two things: whether the left column and its margin exist, and the subtitle's colour,
  // which is the fainter `onsurfacevariant` when there is no visual. `subtitleStyle` comes later
  // and can still change it.
  const hasVisual = hasLeftVisual(props);
  // `touch` is spread first, so it cannot replace the action or the styles set here. The caller's
  // `style` stands after the centring and wins over it.
  return (
    <Row
      {...touch}
      action={<RightElement {...props} />}
      bodyStyle={[styles.body, !center && styles.spaced]}
      separators={separators}
      style={[center && styles.centered, style]}
    >
      {hasVisual && (
        <View style={[styles.left, { marginRight: spacing.sizes[3] }, leftContentStyle]}>
          <LeftVisual
            {...leftVisualOf(props)}
            first="icon"
            leftIconProps={{ wrapperStyle: { marginHorizontal: spacing.sizes[1] }, ...props.leftIconProps }}
          />
        </View>
      )}
      <View style={[styles.texts, titleContainerStyle]}>
        <Line
          preset="subtitle"
          tx={titleTx}
          txOptions={titleTxOptions}
          text={title}
          style={titleStyle}
          testID={`listItem_title_${props.testID}`}
        />
        <Line
          preset="subtitle"
          tx={subtitleTx}
          text={subtitle}
          style={[{ lineHeight: 20 }, !hasVisual && { color: cm.onsurfacevariant }, subtitleStyle]}
          testID={`listItem_subtitle_text_${props.testID}`}
        />
        <LabelLine
          labels={labels}
          labelTx={labelTx}
          labelTxOptions={labelTxOptions}
          style={[{ color: cm.onsurfacevariant, lineHeight: 20 }, labelsStyle]}
          testID={`listItem_label_text_${props.testID}`}
        />
      </View>
    </Row>
  );
}
