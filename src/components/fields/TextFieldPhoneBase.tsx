/*
 * Lets a phone number be typed in its national form, beside a button that shows the region and its
 * calling code, while the owner only deals with the international form. The region is state of
 * this component, and the text shown is worked out from value and region on each render. Typing
 * and picking a country both set the region and report a new international number in the same
 * step.
 */
import { getCountryCallingCode } from "libphonenumber-js";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { type CountryCode, moveToRegion, nationalPart, readPhoneInput, regionOf } from "./phoneNumber";
import { TextFieldBase, type TextFieldBaseProps } from "./TextFieldBase";
import { TextFieldPhoneCountryPicker } from "./TextFieldPhoneCountryPicker";

export interface TextFieldPhoneBaseProps
  extends Omit<TextFieldBaseProps, "forwardedRef" | "renderLeft" | "value" | "onChangeText"> {
  /** In international form: "+", calling code, digits. */
  value?: string;
  /** Gets the international form. */
  onChangeText?: (text: string) => void;
  /**
   * Handed on as forwardedRef, so it ends up at the native input.
   */
  ref?: TextFieldBaseProps["forwardedRef"];
}

const styles = StyleSheet.create({
  // The invisible border lines the region up with the text beside it.
  region: { minHeight: 44, justifyContent: "center", borderBottomWidth: 1 },
});

export function TextFieldPhoneBase({
  value,
  onChangeText,
  testID = "textFieldPhone",
  ref,
  ...field
}: TextFieldPhoneBaseProps) {
  const { cm, spacing, typography } = useTheme();
  // Derived from the value on the first render only. A number alone doesn't always settle the
  // region, as several share a calling code: +1 stands for the US and Canada alike.
  const [region, setRegion] = useState(() => regionOf(value));
  const [isPickerOpen, setPickerOpen] = useState(false);
  const shown = nationalPart(value, region);
  // Comes without the plus sign: for GB it is "44", and the button reads "GB▾ +44". The library
  // throws for a region it doesn't know.
  const callingCode = getCountryCallingCode(region);

  // Region and value are taken from the same reading, since the text may lead to another region
  // than the present one. Setting only the value would leave the next render to cut it by the old
  // region.
  const read = (text: string) => {
    const next = readPhoneInput(text, region);
    setRegion(next.region);
    onChangeText?.(next.value);
  };
  // Starts from the national part as shown, not from the international value, which still carries
  // the old calling code.
  const choose = (next: CountryCode) => {
    setRegion(next);
    onChangeText?.(moveToRegion(shown, next));
  };

  return (
    <>
      <TextFieldBase
        {...field}
        forwardedRef={ref}
        onChangeText={read}
        renderLeft={() => (
          <Touchable
            accessibilityLabel={`${translate("textFieldPhone.countrySelectTitle")}: ${region} +${callingCode}`}
            onPress={() => setPickerOpen(true)}
            style={[styles.region, { marginRight: spacing.sizes[2], borderColor: cm.transparent }]}
            testID={`${testID}_countryPicker_button`}
          >
            <Text
              text={`${region}▾ +${callingCode}`}
              style={{ color: cm.onsurface, fontSize: typography.sizes.h4 }}
            />
          </Touchable>
        )}
        testID={testID}
        value={shown}
      />
      <TextFieldPhoneCountryPicker
        isOpen={isPickerOpen}
        onChange={choose}
        onClose={() => setPickerOpen(false)}
        region={region}
      />
    </>
  );
}
