/*
 * Draws a settings row whose title line ends in a switch, a checkbox, a picker, a text button, an
 * icon or a checkmark. `ListItemButton` first works out whether that end is a control, since this
 * changes how the row presents itself to screen readers and to touch, and `RightElement` then
 * chooses what to draw. `Toggle` and `Picker` keep the shown value in state of their own, so a
 * choice appears before the parent has answered.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useOnChange } from "@/common/useOnChange";
import { useShownValue } from "@/common/useShownValue";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixPlatform } from "@/core/platform";
import { PickerSelect, type PickerValue } from "@/platform/pickerSelect";
import { Icon } from "../icon/Icon";
import type { TouchableProps } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { Checkbox } from "../toggles/Checkbox";
import { Switch } from "../toggles/Switch";
import { LeftIcon } from "./LeftVisual";
import { Row, spokenTitle } from "./Row";
import { TextButton } from "./RowAction";
import { Line } from "./RowTexts";
import type {
  CheckboxAction,
  LeftIconProps,
  PickerAction,
  RightItem,
  SeparatorProps,
  SubtitleProps,
  SwitchAction,
  TitleProps,
} from "./rowProps";

export interface ListItemButtonProps
  extends TitleProps,
    SubtitleProps,
    LeftIconProps,
    SeparatorProps,
    Pick<TouchableProps, "onPress"> {
  /** The row shows the user's choice at once, and its `value` or `pickerValue` again whenever that changes. */
  rightItem?: RightItem | SwitchAction | PickerAction;
  /** Shows a checkmark in the place of the right element. */
  selected?: boolean;
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 12, paddingVertical: 16 },
  texts: { flex: 1 },
  titleLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  title: { flexShrink: 1 },
  // Controls are higher than the title, and the row is no higher for them.
  control: { flexDirection: "row", alignItems: "center", flexShrink: 0, marginLeft: 8, marginVertical: -10 },
  checkbox: { marginRight: -10 },
  textButton: { paddingHorizontal: 0 },
  picker: { flexShrink: 1 },
  caption: { marginRight: 8 },
  subtitle: { marginTop: 4, lineHeight: 20 },
});

/**
 * The right elements that take a press themselves. An icon is not among them, since this row
 * merely draws it. Allowing undefined in the type lets a row without a right element be looked up
 * as well, with false as the answer.
 */
const CONTROLS: ReadonlySet<string | undefined> = new Set([
  "textButton",
  "textButtonHighlighted",
  "switch",
  "checkbox",
  "picker",
]);

interface ControlProps<Item> {
  rightItem: Item;
  /** The row's title, as a screen reader says it. */
  title: string | undefined;
}

/**
 * Serves switch and checkbox alike, which differ in what is drawn but not in how they keep and
 * report their value.
 */
function Toggle({ rightItem, title }: ControlProps<SwitchAction | CheckboxAction>) {
  const { cm } = useTheme();
  // A missing value counts as off.
  const [value, setValue] = useShownValue(Boolean(rightItem.value));
  const toggle = () => {
    setValue(!value);
    // `value` is still the one from this drawing, as setting state does not alter it. A switch
    // that is off shows on after the press and reports false, so a listener has to negate what it
    // gets.
    rightItem.onToggle?.(value);
  };
  // The item is spread between the label and the rest: a label of its own replaces the row's
  // title, but its `value` and `onToggle` give way to those kept here.
  if (rightItem.type === "checkbox") {
    return (
      <View style={[styles.control, styles.checkbox]}>
        <Checkbox accessibilityLabel={title} {...rightItem} version={2} value={value} onToggle={toggle} />
      </View>
    );
  }
  return (
    <View style={styles.control}>
      <Text
        version={2}
        preset="sectionTitle"
        tx={value ? "common.on" : "common.off"}
        style={[styles.caption, { color: cm.onsurfacevariant }]}
      />
      <Switch value={value} onToggle={toggle} testID="list_item_switch" accessibilityLabel={title} />
    </View>
  );
}

/**
 * Holds the choice twice: `shown` for drawing, and the ref `chosen` for the report on closing,
 * which has to be right even before the next drawing.
 */
function Picker({ rightItem, title }: ControlProps<PickerAction>) {
  const { cm, typography } = useTheme();
  const { pickerItems = [], pickerValue, value, onValueChange } = rightItem;
  const [shown, setShown] = useShownValue(pickerValue);
  // The list may close right after the choice, before the row is drawn again.
  const chosen = useRef(pickerValue);

  // Keeps the ref in step with a new value from the parent. Otherwise closing the list without a
  // choice would report the old one.
  useOnChange(pickerValue, (latest) => {
    chosen.current = latest;
  });

  const choose = (choice: PickerValue, index: number) => {
    // `value` is a field apart from `pickerValue`. A choice equal to it is neither shown nor
    // reported here.
    if (choice === value) return;
    // The ref changes at once, whereas `setShown` takes effect with the next drawing, which may
    // come after `onClose`.
    chosen.current = choice;
    setShown(choice);
    // On Android the choice is reported right away, with its index. The report from `onClose`
    // carries the value alone.
    if (VornixPlatform.isAndroid) onValueChange?.(choice, index);
  };
  return (
    <View style={[styles.control, styles.picker]}>
      <PickerSelect
        accessibilityLabel={title}
        cancelText={translate("common.cancel")}
        items={pickerItems}
        onClose={() => onValueChange?.(chosen.current)}
        onValueChange={choose}
        testID="listItemButton_select"
        textStyle={[typography.styles.regular, { color: cm.primary.surface, fontSize: 16 }]}
        value={shown}
      />
    </View>
  );
}

interface RightElementProps extends ControlProps<ListItemButtonProps["rightItem"]> {
  /**
   * Undefined means that the row is not one of a choice; false makes it an unchosen radio button.
   */
  selected: boolean | undefined;
}

function RightElement({ rightItem, selected, title }: RightElementProps) {
  const { cm, iconSizes } = useTheme();
  const icon = { size: iconSizes.sizes[2], color: cm.onsurface };
  // Comes before the switch, so a selected row shows the checkmark whatever its `rightItem` is.
  if (selected) return <Icon name="checkmark" {...icon} />;
  switch (rightItem?.type) {
    case "icon":
      return rightItem.iconName ? <Icon name={rightItem.iconName} {...icon} /> : null;
    case "textButton":
    case "textButtonHighlighted":
      // What follows the spread wins over the item, so a text button in this row can be pressed
      // even if its item says `disabled`.
      return (
        <TextButton
          {...rightItem}
          disabled={false}
          style={[styles.control, styles.textButton]}
          testID="list_item_text_button"
        />
      );
    case "switch":
    case "checkbox":
      return <Toggle rightItem={rightItem} title={title} />;
    case "picker":
      return <Picker rightItem={rightItem} title={title} />;
    default:
      return null;
  }
}

/** A row of settings whose title line ends in a control. */
export function ListItemButton(props: ListItemButtonProps) {
  const { cm, iconSizes, spacing } = useTheme();
  const { rightItem, selected, onPress } = props;
  // A selected row shows a checkmark in place of its control and so counts as having none. A
  // switch with `selected` undefined gives true, the same switch with `selected` true gives false.
  const hasControl = !selected && CONTROLS.has(rightItem?.type);
  // The order of the two spreads matters: for a row with `selected` false and a switch, the second
  // takes the role of radio away again, so that the switch can be reached by itself. An opacity of
  // 1 keeps the row from dimming under a press when it ends in a switch, a checkbox or a text
  // button; a picker row dims like one without a control.
  return (
    <Row
      {...(selected !== undefined && { accessibilityRole: "radio", "aria-checked": selected })}
      // A button hides what lies in it from screen readers.
      {...(hasControl && { accessible: false, accessibilityRole: undefined })}
      activeOpacity={hasControl && rightItem?.type !== "picker" ? 1 : 0.2}
      bodyStyle={styles.body}
      onPress={onPress}
      separators={props.separators}
      testID="listItem_mainContent"
    >
      {props.leftIconName && (
        <View style={{ marginRight: spacing.sizes[3], paddingHorizontal: spacing.sizes[1] }}>
          <LeftIcon
            leftIconName={props.leftIconName}
            leftIconProps={{ accent: cm.onsurface, ...props.leftIconProps }}
          />
        </View>
      )}
      <View style={[styles.texts, props.style]}>
        <View style={[styles.titleLine, { minHeight: iconSizes.sizes[2] }]}>
          <Line
            preset={selected ? "button" : "subtitle"}
            tx={props.titleTx}
            txOptions={props.titleTxOptions}
            text={props.title}
            style={styles.title}
            testID="listItem_title"
          />
          <RightElement rightItem={rightItem} selected={selected} title={spokenTitle(props)} />
        </View>
        <Line
          preset="subtitle"
          tx={props.subtitleTx}
          text={props.subtitle}
          style={[styles.subtitle, { color: cm.onsurfacevariant }]}
          testID="listItem_subtitle"
        />
      </View>
    </Row>
  );
}
