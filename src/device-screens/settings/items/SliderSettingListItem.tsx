/*
 * Shows a number with its unit above a slider and writes the new number when the slide ends. The
 * value comes from useSetting and goes back through its change function. Nothing is written during
 * the slide, nor when it ends on the number already shown.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Slider, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { titleOf } from "../titleOf";
import { makeItemId, type SettingItemProps } from "./itemProps";
import { SettingRow } from "./SettingRow";
import { useSetting } from "./useSetting";

const styles = StyleSheet.create({
  title: { paddingBottom: 0 },
  slider: { paddingHorizontal: 8, paddingBottom: 12 },
  separated: { borderBottomWidth: 1 },
});

/** A row for a number between two bounds. What counts is where the finger lets go. */
export const SliderSettingListItem = observer(function SliderSettingListItem({
  device,
  settingItem,
  disabled = false,
  separator = false,
  isSceneAction = false,
}: SettingItemProps) {
  const { cm } = useTheme();
  const { value, change } = useSetting(device, settingItem, { isSceneAction });
  const { min, max, step, unit } = settingItem.range;
  // Without a value the slider rests at the minimum, while the text leaves the number out because
  // it reads value itself.
  const shown = Number(value ?? min);
  const idOf = makeItemId("sliderSettingListItem", settingItem);
  // The outer view draws the separating line so that it falls below the slider. The inner row has
  // its own turned off, or a line would part the title from its slider.
  return (
    <View style={separator && [styles.separated, { borderColor: cm.outlinevariant }]}>
      <SettingRow
        disabled={disabled}
        rightContent={
          <Text
            style={{ color: cm.primary.surface }}
            text={`${value ?? ""}${unit ? cloudText(unit) : ""}`}
            testID={idOf("value")}
          />
        }
        separators={false}
        style={styles.title}
        title={titleOf(settingItem)}
      />
      <View style={styles.slider}>
        <Slider
          accessibilityLabel={titleOf(settingItem)}
          disabled={disabled}
          maximumValue={max}
          minimumValue={min}
          onSlideEnd={(newValue) => void (newValue !== shown && change(newValue))}
          step={step}
          testID={idOf("slider")}
          value={shown}
        />
      </View>
    </View>
  );
});
