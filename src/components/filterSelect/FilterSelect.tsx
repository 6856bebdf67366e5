/*
 * Shows options as a radio list under a text field that filters them. The typed text is the one
 * state kept here; the chosen value belongs to the parent, which gets a new one through onChange
 * and hands it back as value. Text and options run through the filter into the list, where a row
 * ties its option's value to a press. Much of the wiring keeps props identical between renders, so
 * that memoized options can skip drawing.
 */
import { type ComponentProps, type ComponentType, memo, useCallback, useMemo, useState } from "react";
import { FlatList, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { getPresets } from "../text/presets";
import { Text } from "../text/Text";

/**
 * The value doubles as list key and as part of the test ID, both as a string. It must therefore be
 * unique among the options, and 1 and "1" would collide.
 */
export interface Option<Value extends string | number = string | number> {
  label: string;
  value: Value;
}

export interface FilterSelectOptionProps<Value extends string | number = string | number> {
  item: Option<Value>;
  /**
   * Takes no argument, since the row has already bound the option's value to it.
   */
  onSelect: () => void;
  isSelected: boolean;
  testID?: string;
}

export interface FilterSelectProps<Value extends string | number> {
  options: readonly Option<Value>[];
  value?: Value;
  onChange: (value: Value) => void;
  /**
   * Gets the text as typed, also when it is empty. It should return the same option objects it was
   * given, because copies would make memoized options draw again. A function created anew at each
   * render makes the filtering run each time.
   */
  filter?: (text: string, options: readonly Option<Value>[]) => readonly Option<Value>[];
  OptionComponent?: ComponentType<FilterSelectOptionProps<Value>>;
  filterPlaceholder?: string;
  testID?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
  ListEmptyComponent?: ComponentProps<typeof FlatList>["ListEmptyComponent"];
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  option: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 44,
    padding: 16,
  },
  header: { flexDirection: "row", alignItems: "center", paddingHorizontal: 16 },
  input: { flex: 1, minHeight: 44, paddingRight: 16, outlineStyle: "solid", outlineWidth: 0 },
  clear: { minWidth: 44, minHeight: 44, alignItems: "flex-end", justifyContent: "center" },
});

/** Keeps the options whose label or value contains the text, in whatever case. */
export function defaultFilter<Value extends string | number>(
  text: string,
  options: readonly Option<Value>[],
): readonly Option<Value>[] {
  // Hands back the very same array, so an empty field costs no pass over the options.
  if (!text) return options;
  const wanted = text.toLocaleLowerCase();
  const contains = (part: string) => part.toLocaleLowerCase().includes(wanted);
  return options.filter(({ label, value }) => contains(label) || contains(String(value)));
}

/** A list with one choice and a field that narrows it. */
export function FilterSelect<Value extends string | number>({
  options,
  value,
  onChange,
  filter = defaultFilter,
  OptionComponent = FilterSelectOption,
  filterPlaceholder,
  testID = "filterSelect",
  contentContainerStyle,
  ListEmptyComponent,
}: FilterSelectProps<Value>) {
  const { cm } = useTheme();
  const [text, setText] = useState("");
  // Filters again just when the text, the options or the filter change, and not when another value
  // is chosen.
  const shown = useMemo(() => filter(text, options), [filter, text, options]);
  const choose = useLatest(onChange);
  // A new value makes a new function, which is what gets the list to draw its rows again and move
  // the mark. The comparison is strict, so a value of "1" doesn't select the option 1.
  const renderItem = useCallback(
    ({ item }: { item: Option<Value> }) => (
      <Row
        choose={choose}
        isSelected={item.value === value}
        item={item}
        OptionComponent={OptionComponent}
        testID={`${testID}_option_${item.value}`}
      />
    ),
    [choose, OptionComponent, testID, value],
  );

  // With "handled", a press on a row counts at once while the keyboard is open; by default the
  // first tap would merely close the keyboard. ListEmptyComponent shows when nothing matches, and
  // also when there are no options to begin with.
  return (
    <View style={[styles.fill, { backgroundColor: cm.surface }]}>
      <FilterSelectHeader onChange={setText} placeholder={filterPlaceholder} value={text} />
      <View accessibilityRole="radiogroup" style={styles.fill}>
        <FlatList
          contentContainerStyle={contentContainerStyle}
          data={shown}
          keyboardDismissMode="interactive"
          keyboardShouldPersistTaps="handled"
          keyExtractor={(item) => String(item.value)}
          ListEmptyComponent={ListEmptyComponent}
          renderItem={renderItem}
        />
      </View>
    </View>
  );
}

interface RowProps<Value extends string | number> extends Omit<FilterSelectOptionProps<Value>, "onSelect"> {
  choose: (value: Value) => void;
  OptionComponent: ComponentType<FilterSelectOptionProps<Value>>;
}

/** Keeps what an option gets the same, so that one that shows already isn't drawn again while the list narrows. */
function Row<Value extends string | number>({ choose, OptionComponent, ...option }: RowProps<Value>) {
  // Taken out of the item so that the callback below depends on the plain value: an equal option
  // in a new object keeps the same onSelect.
  const { value } = option.item;
  const select = useCallback(() => choose(value), [choose, value]);
  return <OptionComponent {...option} onSelect={select} />;
}

/**
 * The memo compares props shallowly, item by identity. After a new choice, the rows that redraw
 * are those whose isSelected flips, the old one and the new one, as long as the other props stay
 * the same.
 */
export const FilterSelectOption = memo(function FilterSelectOption({
  item,
  onSelect,
  isSelected,
  testID = `filterSelect_option_${item.value}`,
}: FilterSelectOptionProps) {
  const { cm, iconSizes } = useTheme();
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={onSelect}
      style={styles.option}
      testID={`${testID}_button`}
    >
      <Text text={item.label} style={styles.fill} />
      <Icon
        name={isSelected ? "radioButtonSelected" : "radioButtonUnselected"}
        accent={cm.primary.surface}
        color={cm.onsurfacevariant}
        size={iconSizes.sizes[2]}
      />
    </Touchable>
  );
});

export interface FilterSelectHeaderProps {
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  testID?: string;
}

export function FilterSelectHeader({
  value,
  onChange,
  placeholder = translate("filterSelect.filterPlaceholder"),
  testID = "filterSelect_header",
}: FilterSelectHeaderProps) {
  // The field holds no text of its own: typing and clearing both go through onChange, and the new
  // text comes back as value.
  const theme = useTheme();
  const { cm, iconSizes } = theme;
  // The button keeps its place when there is nothing to clear, but is disabled then and shows the
  // filter icon in place of the cancel icon.
  return (
    <View style={styles.header}>
      <TextInput
        accessibilityLabel={placeholder}
        onChangeText={onChange}
        placeholder={placeholder}
        placeholderTextColor={cm.onsurfacevariant}
        selectionColor={cm.primary.surface}
        style={[getPresets(theme).default, styles.input]}
        testID={`${testID}_textInput`}
        value={value}
      />
      <Touchable
        accessibilityLabel={translate("filterSelect.filterClear")}
        disabled={!value}
        onPress={() => onChange("")}
        style={styles.clear}
        testID={`${testID}_clear_button`}
      >
        <Icon
          name={value ? "cancel" : "filterStandard"}
          color={cm.onsurfacevariant}
          size={iconSizes.sizes[2]}
        />
      </Touchable>
    </View>
  );
}
