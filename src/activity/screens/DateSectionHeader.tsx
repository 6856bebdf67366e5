/*
 * Draws a bar with a day written out in capitals in the user's language and, if onPickDay is
 * given, a button for going to another day. The height is fixed, so the text stays on one line and
 * shrinks when it is too long.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { getWrittenLocale } from "@/core/numbers";

/**
 * The bar has this height whatever the size of the letters, so a list can reckon with it. It has
 * to leave room for the button of 44 and the border of 1.
 */
export const DAY_HEIGHT = 48;

interface DateSectionHeaderProps {
  day: Date;
  /** Lets the user go to another day. */
  onPickDay?: () => void;
}

const styles = StyleSheet.create({
  header: {
    height: DAY_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  day: { flexShrink: 1 },
  button: { width: 44, height: 44, alignItems: "flex-end", justifyContent: "center" },
});

/** "THURSDAY, DECEMBER 24, 2026", and in French without commas. */
const getDateString = (day: Date) =>
  day
    .toLocaleDateString(getWrittenLocale(), {
      weekday: "long",
      day: "numeric",
      month: "long",
      year: "numeric",
    })
    .toLocaleUpperCase();

/** The title of a day's activities. */
export function DateSectionHeader({ day, onPickDay }: DateSectionHeaderProps) {
  // With letters set to twice their size the title grows to 1.5 times at most, and from there it
  // may shrink to 0.7 of that to fit.
  const { cm, iconSizes } = useTheme();
  return (
    <View style={[styles.header, { backgroundColor: cm.surface, borderColor: cm.outlinevariant }]}>
      <Text
        accessibilityRole="header"
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1.5}
        minimumFontScale={0.7}
        numberOfLines={1}
        preset="subtitle"
        style={styles.day}
        testID="activity_datePicker_text"
        text={getDateString(day)}
      />
      {onPickDay && (
        <Touchable
          accessibilityLabel={translate("activityList.pickDay")}
          onPress={onPickDay}
          style={styles.button}
          testID="activity_datePicker_button"
        >
          <Icon name="date" size={iconSizes.sizes[2]} />
        </Touchable>
      )}
    </View>
  );
}
