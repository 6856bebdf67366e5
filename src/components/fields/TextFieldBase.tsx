/*
 * Draws a labelled text input with an optional toggle for masked entries, an optional clear button
 * and a line for an error. The text belongs to the owner, who gets each change through
 * onChangeText and passes it back as value. Kept here are only the looks: whether the entry is
 * masked, whether the field has the focus and whether there is something to clear. What is typed
 * or pasted passes through a cleaning step first, except in secure fields.
 */
import { type ReactNode, type RefObject, useId, useState } from "react";
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { fieldError } from "@/platform/fieldError";
import { secretEntry } from "@/platform/secretEntry";
import { Image } from "../image/Image";
import { Touchable } from "../pressable/Touchable";
import { useMeantPress } from "../pressable/useMeantPress";
import { Text } from "../text/Text";

export interface TextFieldBaseProps extends Omit<TextInputProps, "style"> {
  /**
   * Without a label the placeholder is read out as the field's name and keeps its full colour.
   * With one, the placeholder fades: "#102030" becomes "#1020304D", where 4D is 77 of 255, about
   * 30%. The colour is cut after seven characters, so it has to begin with "#" and six digits.
   */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Masks the entry and offers to show it. The keyboard leaves it as it is typed, and doesn't learn it. */
  secure?: boolean;
  /** Take the place of the toggle's own look. */
  toggleMaskButtonStyle?: StyleProp<ViewStyle>;
  /**
   * Replaces the default look as a whole, including the transparent colour that hides the word
   * while the field is empty.
   */
  toggleMaskButtonTextStyle?: StyleProp<TextStyle>;
  /**
   * Goes to the outer container, around label, input and error.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Goes to the input itself and stands last in its list of styles, so it also overrides the
   * border colours for focus and error.
   */
  inputStyle?: StyleProp<TextStyle>;
  /**
   * Lets the owner reach the native input, for instance to focus it; clearing uses it too.
   */
  forwardedRef?: RefObject<TextInput | null>;
  /**
   * An empty text counts as no error.
   */
  errorText?: string;
  /**
   * Permits the button; it appears only while there is something to clear.
   */
  isClearButtonVisible?: boolean;
  renderLeft?: () => ReactNode;
  renderRight?: () => ReactNode;
}

/**
 * A focused field keeps its height: border 1 and padding 4 make 5 below the text, and so do border
 * 2 and padding 3. The error's minimum height is reserved even without an error, so a short
 * message doesn't push down what follows.
 */
const styles = StyleSheet.create({
  container: { width: "100%" },
  header: { flexDirection: "row", justifyContent: "space-between", alignItems: "flex-end" },
  label: { marginBottom: 6 },
  row: { flexDirection: "row" },
  input: {
    flex: 1,
    // Browsers give a field the room of twenty letters, whatever stands beside it.
    minWidth: 0,
    minHeight: 44,
    borderBottomWidth: 1,
    paddingVertical: 4,
    // A browser draws its own frame, of the style "auto", in whatever width.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  // The line grows into the field.
  focused: { borderBottomWidth: 2, paddingBottom: 3 },
  clear: { position: "absolute", top: 0, right: 0, marginVertical: 4, padding: 6 },
  toggle: { alignSelf: "flex-end", marginBottom: 6 },
  toggleText: { textAlign: "right" },
  error: { minHeight: 18, marginTop: 4 },
});

/**
 * Comes along when a text is pasted, and can't be seen: control characters, and those that turn the direction of whatever
 * stands behind them, as in a rule's sentence. What joins emoji and letters stays.
 */
const UNSEEN = /(?![\n\t])[\p{Cc}\u200B\u202A-\u202E\u2060\u2066-\u2069\uFEFF]/gu;

/** At about 30 %, unless the placeholder is all that says what the field is for. */
const placeholderColor = (color: string, hasLabel: boolean) => (hasLabel ? `${color.slice(0, 7)}4D` : color);

/**
 * On the TextInput the order of the props decides who wins. The remaining props of the caller
 * follow the defaults and the error's props, and override them. The props for secret entry follow
 * those of the caller, so a secure field keeps them whatever is passed in. The handlers, the style
 * and the value come last.
 */
export function TextFieldBase({
  label,
  labelStyle,
  secure = false,
  toggleMaskButtonStyle,
  toggleMaskButtonTextStyle,
  style,
  inputStyle,
  forwardedRef,
  errorText,
  isClearButtonVisible = false,
  renderLeft,
  renderRight,
  testID,
  value,
  onChangeText,
  ...input
}: TextFieldBaseProps) {
  const { cm, iconSizes, images, spacing, typography } = useTheme();
  // Reads secure on the first render only; from then on the toggle alone changes it.
  const [masked, setMasked] = useState(secure);
  // Starts from the first value and is then set by typing and clearing. The state also decides
  // whether the text leaves room at its end for the button.
  const [canClear, setCanClear] = useState(isClearButtonVisible && Boolean(value));
  const [isFocused, setFocused] = useState(false);
  // Ties the input to its error: the same id goes to fieldError and to the view that holds the
  // message, so both places have to change together.
  const errorId = useId();
  // With the testID "pin", "clear_button" becomes "pin_clear_button". Without a testID, the second
  // name is used as it stands.
  const idOf = (withPrefix: string, without: string) => (testID ? `${testID}_${withPrefix}` : without);

  const change = (entry: string) => {
    // A secret is whatever it is.
    const text = secure ? entry : entry.replace(UNSEEN, "");
    // The owner gets the cleaned text, and the clear button goes by it as well: a pasted
    // zero-width space alone counts as empty and brings up no button.
    onChangeText?.(text);
    setCanClear(isClearButtonVisible && text !== "");
  };
  // Empties the native input directly if there is a ref, and reports "" itself. Without a ref, the
  // text vanishes once the owner passes the empty value back.
  const clear = () => {
    forwardedRef?.current?.clear();
    setCanClear(false);
    onChangeText?.("");
  };
  const onMeantClear = useMeantPress(clear, String(canClear));

  return (
    <View
      style={[
        styles.container,
        { marginVertical: spacing.sizes[1], paddingVertical: spacing.sizes[1] },
        style,
      ]}
    >
      <View style={styles.header}>
        {label ? (
          <Text
            preset="inputLabel"
            text={label}
            style={[styles.label, { color: cm.onsurface }, labelStyle]}
            testID={idOf("textFieldLabel_text", "textFieldLabel_text")}
          />
        ) : (
          <View />
        )}
        {secure && (
          <Touchable
            hitSlop={14}
            onPress={() => setMasked(!masked)}
            style={toggleMaskButtonStyle ?? [styles.toggle, { backgroundColor: cm.transparent }]}
            // Nothing to show yet: the way from the field before leads straight into this one.
            tabIndex={value ? 0 : -1}
            testID={idOf("toggleMask_button", "textField_toggleMask_button")}
          >
            <Text
              text={translate(masked ? "common.show" : "common.hide")}
              style={
                toggleMaskButtonTextStyle ?? [
                  styles.toggleText,
                  { fontSize: typography.sizes.h5, color: value ? cm.onsurface : cm.transparent },
                ]
              }
              testID={idOf("textField_show", "textField_showHidePassword_text")}
            />
          </Touchable>
        )}
      </View>
      <View style={styles.row}>
        {renderLeft && <View>{renderLeft()}</View>}
        <TextInput
          accessibilityLabel={label ?? input.placeholder}
          placeholderTextColor={placeholderColor(cm.onsurfacevariant, Boolean(label))}
          secureTextEntry={masked}
          selectionColor={cm.primary.surface}
          underlineColorAndroid={cm.transparent}
          {...fieldError(errorId, errorText)}
          {...input}
          {...(secure && secretEntry(!masked))}
          ref={forwardedRef}
          onBlur={(event) => {
            // This handler stands behind the spread props and so replaces the caller's, which
            // would stay silent if it weren't called from here.
            setFocused(false);
            input.onBlur?.(event);
          }}
          onChangeText={change}
          onFocus={(event) => {
            // As with blur, the caller's handler is replaced and has to be called on.
            setFocused(true);
            input.onFocus?.(event);
          }}
          style={[
            styles.input,
            isFocused && styles.focused,
            typography.styles.regular,
            {
              borderColor: errorText ? cm.error.surface : isFocused ? cm.primary.surface : cm.outline,
              backgroundColor: cm.surface,
              color: cm.onsurface,
              fontSize: typography.sizes.h4,
              paddingEnd: canClear ? iconSizes.sizes[4] : 0,
            },
            inputStyle,
          ]}
          testID={testID ? `${testID}_textField` : undefined}
          value={value}
        />
        {renderRight && <View>{renderRight()}</View>}
        {canClear && (
          <Touchable
            accessibilityLabel={translate("filterSelect.filterClear")}
            hitSlop={8}
            onPress={onMeantClear}
            style={styles.clear}
            testID={idOf("clear_button", "textField_clear_button")}
          >
            <Image
              source={images["icons/close_circle"]}
              style={{ width: iconSizes.sizes[2], height: iconSizes.sizes[2] }}
            />
          </Touchable>
        )}
      </View>
      <View accessibilityLiveRegion="polite" nativeID={errorId} style={styles.error}>
        {errorText ? (
          <Text
            preset="subtitle"
            text={errorText}
            style={{ color: cm.error.surface, fontSize: typography.sizes.h6 }}
            testID={idOf("textField_error", "textField_error_text")}
          />
        ) : null}
      </View>
    </View>
  );
}
