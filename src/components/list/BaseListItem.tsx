/*
 * Lays out the general list row: something visual at the left, a column of title, subtitle and
 * labels, small marks in the upper corner and one control at the right. BaseListItem works out the
 * measures and the role, then gives Row the body as children and the control as its action.
 * RightElement chooses the control by the type of the right item and shares the row's title,
 * disabled state and, for icons, its onPress. No state is kept here, so whether a row is selected
 * or a box is ticked is up to the caller.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { usePageSize } from "@/common/pageSize";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Disc } from "../marks/Disc";
import type { TouchableProps } from "../pressable/Touchable";
import { Checkbox } from "../toggles/Checkbox";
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
import { IMAGE_SIZE, LIST_DEFAULT_HEIGHT } from "./variants";

/**
 * The name also serves as the React key among the marks, so one row shouldn't carry the same icon
 * twice.
 */
interface ContextualIcon {
  iconName: IconName;
  backgroundColor: string;
}

export interface BaseListItemProps
  extends TitleProps,
    SubtitleProps,
    LabelProps,
    TextStyles,
    LeftVisualProps,
    SeparatorProps,
    Pick<TouchableProps, "onPress" | "accessibilityActions" | "onAccessibilityAction"> {
  leftContentStyle?: StyleProp<ViewStyle>;
  rightContentStyle?: StyleProp<ViewStyle>;
  /** Small marks in the upper corner. */
  contextualIcons?: readonly ContextualIcon[];
  /** Draws the left icon on a circle. */
  selected?: boolean;
  /**
   * Dims the body to half and is handed to both the row and the control at the right, so they are
   * switched off together.
   */
  disabled?: boolean;
  rightItem?: RightItem;
  testID?: string;
}

/**
 * Taken off the page width to get the width of the texts: a page of 390 leaves them 240.
 */
const BESIDE_TEXTS = 150;

const styles = StyleSheet.create({
  body: { minHeight: LIST_DEFAULT_HEIGHT, overflow: "hidden" },
  dimmed: { opacity: 0.5 },
  left: { width: IMAGE_SIZE, minHeight: IMAGE_SIZE, alignItems: "center", justifyContent: "center" },
  texts: { flexShrink: 1, justifyContent: "center", paddingHorizontal: 12, paddingVertical: 16 },
  // Larger letters take what is left of the row.
  grow: { flexGrow: 1, flexBasis: 0 },
  marks: { position: "absolute", top: 16, right: 16, flexDirection: "row", gap: 4 },
  // The icon stands 16 from the edge of the row, in the middle of what can be touched.
  action: { minWidth: 60, paddingLeft: 4, alignSelf: "stretch", justifyContent: "center" },
});

interface RightElementProps extends Pick<BaseListItemProps, "disabled" | "onPress" | "rightContentStyle"> {
  rightItem: RightItem;
  /** The row's title, as a screen reader says it. */
  title: string | undefined;
}

/**
 * The switch leaves through a return for each control it can draw; what falls out of it ends at
 * the empty box below.
 */
function RightElement({ rightItem, title, disabled, onPress, rightContentStyle }: RightElementProps) {
  // The caller's style comes last, so it can override the measures of the action.
  const style = [styles.action, rightContentStyle];
  switch (rightItem.type) {
    case "icon":
      // Without a name there is nothing to draw, but the place is still kept.
      if (!rightItem.iconName) break;
      // An icon without a press handler of its own does what the row does, and isRowPressed tells
      // the button whether the row has a handler at all.
      return (
        <IconButton
          accessibilityLabel={rightItem.accessibilityLabel}
          disabled={disabled}
          iconTestID={rightItem.testID}
          isRowPressed={Boolean(onPress)}
          name={rightItem.iconName}
          onPress={rightItem.onPress ?? onPress}
          style={style}
          title={title}
          testID={
            rightItem.testID ? `${rightItem.testID}_listItem_icon_actionable` : "listItem_icon_actionable"
          }
        />
      );
    // The row's title is the label unless the item brings its own, as the item is spread after it.
    // The row's disabled is set after the spread and so replaces one in the item.
    case "checkbox":
      return (
        <View style={style}>
          <Checkbox accessibilityLabel={title} {...rightItem} version={2} disabled={disabled} isFullWidth />
        </View>
      );
    // Both kinds share one button, which tells them apart by the type in the spread item. Unlike
    // an icon, it isn't given the row's onPress.
    case "textButton":
    case "textButtonHighlighted":
      return <TextButton {...rightItem} isOff={disabled} style={style} testID="list_item_text_button" />;
  }
  // Keeps the minimum width of 60 free, so a row with an undrawable item lines up with its
  // neighbours.
  return <View style={styles.action} />;
}

/**
 * Lies over the row at the upper right, outside the flow, so the marks don't narrow the texts.
 */
function Marks({ contextualIcons = [], testID }: Pick<BaseListItemProps, "contextualIcons" | "testID">) {
  const { cm, iconSizes } = useTheme();
  if (contextualIcons.length === 0) return null;
  const side = iconSizes.sizes[2];
  return (
    <View style={styles.marks}>
      {contextualIcons.map(({ iconName, backgroundColor }) => (
        <Disc key={iconName} color={backgroundColor} size={side}>
          <Icon
            name={iconName}
            size={iconSizes.sizes[0]}
            color={cm.inverseonsurface}
            testID={testID ? `${testID}_${iconName}` : ""}
          />
        </Disc>
      ))}
    </View>
  );
}

export function BaseListItem(props: BaseListItemProps) {
  const { cm, spacing } = useTheme();
  const { width, fontScale } = usePageSize();
  const { subtitle, labels, labelTx, selected, rightItem, onPress, disabled, testID } = props;
  // Decides whether the title gets a gap below it and its titleStyle; a title standing alone gets
  // neither. The length is asked for because an empty list of labels is truthy but shows nothing.
  const hasMore = Boolean(subtitle || labels?.length || labelTx);
  // Used only while the font scale is 1 or less. With larger letters the texts instead grow into
  // whatever the row has left, since a fixed width would cut them short.
  const textWidth = width - BESIDE_TEXTS;
  // Compared with undefined because false matters too: it is a choice that isn't taken, and is
  // announced as an unchecked radio button. Without an onPress nothing can be chosen, so the role
  // is left out.
  const isChoice = selected !== undefined && onPress !== undefined;

  return (
    <Row
      {...(isChoice && { accessibilityRole: "radio", "aria-checked": selected })}
      accessibilityActions={props.accessibilityActions}
      action={
        rightItem && (
          <RightElement
            disabled={disabled}
            onPress={onPress}
            rightContentStyle={props.rightContentStyle}
            rightItem={rightItem}
            title={spokenTitle(props)}
          />
        )
      }
      bodyStyle={[styles.body, disabled && styles.dimmed]}
      disabled={disabled}
      onAccessibilityAction={props.onAccessibilityAction}
      onPress={onPress}
      separators={props.separators ?? false}
      style={props.style}
      testID={testID ? `${testID}_listItem_actionable` : "listItem_actionable_actionable"}
    >
      {hasLeftVisual(props) && (
        <View style={[styles.left, props.leftContentStyle]}>
          <LeftVisual
            {...leftVisualOf(props)}
            first="picture"
            circle={
              selected ? { fill: cm.inversesurfacecontainer, color: cm.inverseonsurfacecontainer } : undefined
            }
          />
        </View>
      )}
      <View style={[styles.texts, fontScale > 1 ? styles.grow : { width: textWidth, maxWidth: textWidth }]}>
        <Line
          preset="button"
          tx={props.titleTx}
          txOptions={props.titleTxOptions}
          text={props.title}
          style={hasMore && [{ marginBottom: spacing.sizes[1] / 2 }, props.titleStyle]}
          testID="listItem_title"
        />
        <Line
          preset="subtitle"
          tx={props.subtitleTx}
          text={subtitle}
          style={[{ lineHeight: spacing.sizes[4] }, props.subtitleStyle]}
          testID="listItem_subtitle"
        />
        <LabelLine
          labels={labels}
          labelTx={labelTx}
          labelTxOptions={props.labelTxOptions}
          style={[{ color: cm.onsurfacevariant, lineHeight: 20 }, props.labelsStyle]}
          testID="listItem_label"
        />
      </View>
      <Marks contextualIcons={props.contextualIcons} testID={testID} />
    </Row>
  );
}
