/*
 * Draws the bar that stands below the list while it is edited: how many activities are chosen, and
 * a round button each for downloading and deleting. It keeps no state and decides nothing itself.
 * The screen withholds a handler when its action makes no sense, and the button takes that as the
 * sign to be disabled.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";

interface ActivityEditFooterProps {
  /**
   * Only those still in the list; 0 is possible, and the bar then stays with both buttons dimmed.
   */
  count: number;
  /** Each is missing while nothing is chosen for which it would do something. */
  onDownload?: () => void;
  onDelete?: () => void;
}

/**
 * The count takes all the width that is left and so pushes the buttons to the far edge. A radius
 * of 22 is half of 44, which makes the button a circle; change them together.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", minHeight: 72, paddingLeft: 24, paddingRight: 12 },
  count: { flex: 1 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    margin: 8,
  },
  dimmed: { opacity: 0.4 },
});

interface RoundButtonProps {
  icon: IconName;
  label: string;
  /**
   * The two colours go together, the icon's on the button's. A pair from the theme fits as it is,
   * as `cm.error` does below.
   */
  look: { surface: string; onsurface: string };
  onPress?: () => void;
  testID: string;
}

function RoundButton({ icon, label, look, onPress, testID }: RoundButtonProps) {
  const { iconSizes } = useTheme();
  // Called even without a handler, because hooks must run in the same order at every render;
  // `disabled` is what stops the press.
  const onMeantPress = useMeantPress(onPress);
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={!onPress}
      onPress={onMeantPress}
      style={[styles.circle, { backgroundColor: look.surface }, !onPress && styles.dimmed]}
      testID={testID}
    >
      <Icon color={look.onsurface} name={icon} size={iconSizes.sizes[2]} />
    </Touchable>
  );
}

/** What can be done with the chosen activities. */
export function ActivityEditFooter({
  count: activitiesSelected,
  onDownload,
  onDelete,
}: ActivityEditFooterProps) {
  const { cm } = useTheme();
  return (
    <View style={[styles.bar, { backgroundColor: cm.surface }]}>
      <Text
        accessibilityLiveRegion="polite"
        preset="semibold"
        style={styles.count}
        text={translate("activityList.activitiesSelected", { activitiesSelected })}
      />
      <RoundButton
        icon="download"
        label={translate("activityList.download")}
        look={{ surface: cm.surfacecontainer, onsurface: cm.onsurface }}
        onPress={onDownload}
        testID="activityList_download_all_button"
      />
      <RoundButton
        icon="deleteIcon"
        label={translate("activityList.delete.delete")}
        look={cm.error}
        onPress={onDelete}
        testID="activityList_button_trash"
      />
    </View>
  );
}
