/*
 * Lays out a list row with an optional icon at the left, a title with labels in the middle and an
 * optional icon button at the right. The bar itself comes from the caller as a finished element;
 * here it only gets its place, two points high and along the foot of the text column. What the
 * layout doesn't use is passed on to Row, which receives the presses.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import type { TouchableProps } from "../pressable/Touchable";
import { LeftIcon } from "./LeftVisual";
import { Row, spokenTitle } from "./Row";
import { IconButton } from "./RowAction";
import { LabelLine, Line } from "./RowTexts";
import type {
  LabelProps,
  LeftIconProps,
  RightItem,
  SeparatorProps,
  TextStyles,
  TitleProps,
} from "./rowProps";
import { LIST_DEFAULT_HEIGHT } from "./variants";

export interface BarRowProps
  extends TitleProps,
    LabelProps,
    Pick<TextStyles, "titleStyle">,
    LeftIconProps,
    SeparatorProps,
    Omit<TouchableProps, "style" | "children"> {
  /** Of the box around the labels. */
  labelsStyle?: StyleProp<ViewStyle>;
  /** Draws the left icon on a circle. */
  selected?: boolean;
  /** Only an icon is drawn. */
  rightItem?: RightItem;
}

/**
 * What a concrete kind of row adds to the public props: the element to draw as the bar, and where
 * the texts stand.
 */
interface BarProps extends BarRowProps {
  /** Lies along the lower edge. */
  bar: ReactNode;
  /** Whether the texts stand at the top, not in the middle. */
  startsAtTop: boolean;
}

/**
 * The left column is 56 wide around an icon box of 40, which leaves 16 before the texts. With an
 * action, the body gives up its right padding because the action brings its own 16. The bar is
 * placed absolutely within the main column, so it takes no height from the texts and doesn't run
 * under the left icon.
 */
const styles = StyleSheet.create({
  body: { minHeight: LIST_DEFAULT_HEIGHT, padding: 16 },
  besideAction: { paddingRight: 0 },
  // A disabled row shows at a quarter; one with a look of its own at half.
  dimmed: { opacity: 0.25 },
  halfDimmed: { opacity: 0.5 },
  left: { width: 56, justifyContent: "center" },
  icon: { width: 40, height: 40, alignItems: "center", justifyContent: "center" },
  main: { flex: 1 },
  centered: { justifyContent: "center" },
  labels: { flexDirection: "row" },
  bar: { position: "absolute", left: 0, right: 0, bottom: 0, height: 2 },
  action: { width: 56, paddingRight: 16, alignItems: "flex-end" },
});

/** A row with a thin bar along the lower edge of its texts. */
export function BarRow(props: BarProps) {
  const { cm, spacing } = useTheme();
  // The style is taken out of the rest so that it can be joined with the dimming below. Props not
  // named here, such as onPress, disabled and separators, stay in touch and reach Row.
  const {
    title,
    titleTx,
    titleTxOptions,
    titleStyle,
    labels,
    labelTx,
    labelTxOptions,
    labelsStyle,
    leftIconName,
    leftIconProps,
    selected,
    rightItem,
    bar,
    startsAtTop,
    style,
    ...touch
  } = props;
  // Only a selected row gets the circle; false and undefined both leave the icon plain.
  const circle = selected ? { fill: cm.inversesurface, color: cm.inverseonsurfacecontainer } : undefined;
  // Other kinds of right item, and an icon without a name, are dropped, and the body then keeps
  // its right padding.
  const icon = rightItem?.type === "icon" && rightItem.iconName ? rightItem : undefined;
  // A row is a radio button only if it has both a selected value, even false, and an onPress.
  // These props come before the spread of touch, so a role given by the caller replaces them. The
  // caller's style comes after the dimming, so an opacity in it wins.
  return (
    <Row
      {...(selected !== undefined &&
        touch.onPress && { accessibilityRole: "radio", "aria-checked": selected })}
      {...touch}
      action={
        icon?.iconName && (
          <IconButton
            accessibilityLabel={icon.accessibilityLabel}
            title={spokenTitle(props)}
            name={icon.iconName}
            onPress={icon.onPress}
            style={styles.action}
            testID={
              icon.testID ? `${icon.testID}_listItem_bar_icon_actionable` : "listItem_bar_icon_actionable"
            }
          />
        )
      }
      bodyStyle={[styles.body, icon && styles.besideAction]}
      style={[touch.disabled && (style ? styles.halfDimmed : styles.dimmed), style]}
    >
      {leftIconName && (
        <View style={styles.left}>
          <View style={styles.icon}>
            <LeftIcon leftIconName={leftIconName} leftIconProps={leftIconProps} circle={circle} />
          </View>
        </View>
      )}
      <View style={[styles.main, !startsAtTop && styles.centered]}>
        <Line
          preset="button"
          tx={titleTx}
          txOptions={titleTxOptions}
          text={title}
          style={titleStyle}
          testID="listItem_title"
        />
        {(labels || labelTx) && (
          <View style={[styles.labels, { marginBottom: spacing.sizes[3] }, labelsStyle]}>
            <LabelLine
              labels={labels}
              labelTx={labelTx}
              labelTxOptions={labelTxOptions}
              testID="listItem_label"
            />
          </View>
        )}
        <View style={styles.bar}>{bar}</View>
      </View>
    </Row>
  );
}
