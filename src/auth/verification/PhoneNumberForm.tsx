/*
 * Draws a phone number field under an optional title and subtitle. It holds no state: the number
 * and its error come in as props, and edits and blurs go back through the callbacks, so the caller
 * decides what counts as valid and when to complain.
 */
import { View } from "react-native";
import { Text, TextFieldPhoneBase } from "@/components";
import { useTheme } from "@/content/theme";

interface PhoneNumberFormProps {
  formTitle?: string;
  formSubtitle?: string;
  inputLabel?: string;
  inputPlaceholder?: string;
  /** In international form. */
  value: string;
  onChangeText: (value: string) => void;
  onBlur?: () => void;
  inputError?: string;
  /**
   * Turns `editable` off, so that the number on show stays the one in use, for instance while a
   * code is being sent to it.
   */
  readonly?: boolean;
  testID?: string;
}

export function PhoneNumberForm({
  formTitle,
  formSubtitle,
  inputLabel,
  inputPlaceholder,
  value,
  onChangeText,
  onBlur,
  inputError,
  readonly = false,
  testID = "phoneNumberForm",
}: PhoneNumberFormProps) {
  const { spacing } = useTheme();
  return (
    <View style={{ gap: spacing.sizes[3] }}>
      {formTitle && <Text accessibilityRole="header" version={2} preset="headline1" text={formTitle} />}
      {formSubtitle && <Text version={2} preset="subtitle" text={formSubtitle} />}
      <TextFieldPhoneBase
        value={value}
        onChangeText={onChangeText}
        onBlur={onBlur}
        label={inputLabel}
        placeholder={inputPlaceholder}
        errorText={inputError}
        returnKeyType="done"
        autoComplete="tel"
        textContentType="telephoneNumber"
        keyboardType="phone-pad"
        editable={!readonly}
        testID={testID}
      />
    </View>
  );
}
