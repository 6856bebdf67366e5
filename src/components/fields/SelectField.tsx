/*
 * Shows the label of the chosen option like a line of text, and opens a modal list when pressed.
 * The chosen value lives in the enclosing form; the component itself only remembers whether the
 * list is open. A choice goes to the form first, then the list closes, then the caller is told.
 */
import { useState } from "react";
import { useController } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { Option } from "../filterSelect/FilterSelect";
import { FilterSelectModal } from "../filterSelect/FilterSelectModal";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";

interface SelectFieldProps {
  /** The field's name in the enclosing form. */
  name: string;
  labelTx: TranslationKey;
  /** What shows while nothing is chosen. It heads the list, for those who want to take their choice back. */
  placeholderTx: TranslationKey;
  options: readonly Option<string>[];
  /** The form has the new value already. */
  onChosen?: () => void;
  testID: string;
}

const styles = StyleSheet.create({
  value: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 44,
    paddingVertical: 4,
    borderBottomWidth: 1,
  },
  text: { flex: 1 },
  error: { minHeight: 18, marginTop: 4 },
});

/** A field of the enclosing form whose value comes from a long list, which opens on a page of its own. */
export function SelectField({ name, labelTx, placeholderTx, options, onChosen, testID }: SelectFieldProps) {
  const { cm, iconSizes, spacing, typography } = useTheme();
  // Without a control of its own, useController takes the form from the context, so this has to be
  // rendered inside a FormProvider.
  const { field, fieldState } = useController({ name });
  const [isOpen, setOpen] = useState(false);
  const label = translate(labelTx);
  const placeholder = translate(placeholderTx);
  // Stays undefined when no option has the form's value, and the placeholder shows instead. That
  // is also what taking a choice back does: the list's first entry sets the value to "".
  const chosen = options.find(({ value }) => value === field.value)?.label;
  const errorText = fieldState.error?.message;

  // Leaving the list counts as leaving the field, whether or not something was chosen: the blur
  // marks the field as touched and lets a form that validates on blur do so.
  const close = () => {
    setOpen(false);
    field.onBlur();
  };
  // The order matters: the form has to hold the new value before the blur in close, or validation
  // on blur would judge the old one. The caller comes last and can read the new value from the
  // form.
  const choose = (value: string) => {
    field.onChange(value);
    close();
    onChosen?.();
  };

  return (
    <View style={{ marginVertical: spacing.sizes[1], paddingVertical: spacing.sizes[1] }}>
      <Text preset="inputLabel" text={label} style={{ color: cm.onsurface }} testID={`${testID}_label`} />
      <Touchable
        accessibilityLabel={`${label}, ${chosen ?? placeholder}`}
        onPress={() => setOpen(true)}
        style={[styles.value, { borderColor: errorText ? cm.error.surface : cm.outline }]}
        testID={testID}
      >
        <Text
          text={chosen ?? placeholder}
          style={[
            styles.text,
            { fontSize: typography.sizes.h4, color: chosen ? cm.onsurface : cm.onsurfacevariant },
          ]}
        />
        <Icon name="chevronDown" size={iconSizes.sizes[1]} color={cm.onsurfacevariant} />
      </Touchable>
      <View accessibilityLiveRegion="polite" style={styles.error}>
        {errorText ? (
          <Text
            preset="subtitle"
            text={errorText}
            style={{ color: cm.error.surface, fontSize: typography.sizes.h6 }}
            testID={`${testID}_error`}
          />
        ) : null}
      </View>
      <FilterSelectModal
        headerText={label}
        isOpen={isOpen}
        onChange={choose}
        onClose={close}
        options={[{ label: placeholder, value: "" }, ...options]}
        testID={testID}
        value={field.value}
      />
    </View>
  );
}
