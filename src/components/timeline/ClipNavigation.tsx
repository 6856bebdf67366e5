/*
 * Lays two rows over its surroundings: the time in a pill between two arrows, and an icon for each
 * kind of the selected clip. It holds no state; the caller decides which clip is selected and
 * which arrows are open, and gets the presses back. The selection also decides the pill's colours
 * and whether it shows the clip's time or noClipTime.
 */
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { getClipTypeIcon, getColors } from "./kinds";
import { type Clip, getFormattedTime } from "./timeScale";

export interface ClipNavigationProps {
  /** The clip that plays; its position counts to the time shown. */
  initialClip?: Clip;
  /** The time shown while no clip is selected. */
  noClipTime?: Date;
  selectedClip?: Clip;
  /**
   * Whether there is a clip to go to. Left out, both arrows are open.
   */
  prevClip?: boolean;
  nextClip?: boolean;
  onPrevClipPress?: () => void;
  onNextClipPress?: () => void;
}

/**
 * A minimum, so that the arrows stay put when a shorter time is shown.
 */
const NAVIGATOR_WIDTH = 120;

/**
 * Both rows span the full width. With box-none they take no touches themselves, so a drag beside
 * the buttons reaches what lies beneath.
 */
const styles = StyleSheet.create({
  row: {
    position: "absolute",
    left: 0,
    right: 0,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "box-none",
  },
  button: { marginHorizontal: 4 },
  disabled: { opacity: 0.5 },
  pill: {
    minWidth: NAVIGATOR_WIDTH,
    paddingHorizontal: 4,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
  },
  kind: {
    width: 24,
    height: 24,
    borderRadius: 12,
    marginHorizontal: 4,
    alignItems: "center",
    justifyContent: "center",
  },
});

interface ArrowProps {
  icon: IconName;
  label: string;
  isEnabled: boolean;
  onPress?: () => void;
  testID: string;
}

/**
 * A closed arrow stays in its place, dimmed and without presses, so the pill doesn't move. The
 * hitSlop lets an arrow be touched up to 10 beyond its edges.
 */
function Arrow({ icon, label, isEnabled, onPress, testID }: ArrowProps) {
  const { cm } = useTheme();
  return (
    <Touchable
      disabled={!isEnabled}
      hitSlop={10}
      onPress={onPress}
      style={[styles.button, !isEnabled && styles.disabled]}
      testID={testID}
      accessibilityLabel={label}
    >
      <Icon name={icon} size={24} color={cm.onsurface} />
    </Touchable>
  );
}

/** The time, the way to the clips beside it, and what was detected. */
export function ClipNavigation(props: ClipNavigationProps) {
  const theme = useTheme();
  const { cm, iconSizes, spacing } = theme;
  const { initialClip, noClipTime = new Date(), selectedClip, prevClip = true, nextClip = true } = props;
  // A clip without type gets the neutral colours; with one, all its kinds together decide the
  // pill's.
  const look = selectedClip?.type
    ? getColors(selectedClip.type, theme)
    : { backgroundColor: cm.surfacecontainer, color: cm.onsurface };
  const time = selectedClip
    ? getFormattedTime(selectedClip.created, initialClip?.currentSecond)
    : getFormattedTime(noClipTime);
  return (
    <>
      <View style={[styles.row, { bottom: spacing.sizes[8], height: iconSizes.sizes[4] }]}>
        <Arrow
          icon="cameraControlLeft"
          isEnabled={prevClip}
          label={translate("common.back")}
          onPress={props.onPrevClipPress}
          testID="pressable_control_left"
        />
        <View
          style={[
            styles.pill,
            {
              height: iconSizes.sizes[4],
              borderRadius: spacing.sizes[4],
              backgroundColor: look.backgroundColor,
            },
          ]}
        >
          <Icon name="devicesTabBarTimer" size={24} color={look.color} />
          <Text
            version={2}
            preset="button"
            allowFontScaling={false}
            text={time}
            style={{ color: look.color }}
          />
        </View>
        <Arrow
          icon="cameraControlRight"
          isEnabled={nextClip}
          label={translate("common.next")}
          onPress={props.onNextClipPress}
          testID="pressable_control_right"
        />
      </View>
      {selectedClip && (
        <View style={[styles.row, { bottom: spacing.sizes[5] }]}>
          {selectedClip.type?.map((kind) => {
            // Asked for one kind at a time, so each icon has its own colour where the pill has one
            // for the whole list. The kind is also the key, so a clip may not name it twice.
            const { backgroundColor, color } = getColors([kind], theme);
            return (
              <View key={kind} style={[styles.kind, { backgroundColor }]}>
                <Icon name={getClipTypeIcon(kind)} size={14} color={color} />
              </View>
            );
          })}
        </View>
      )}
    </>
  );
}
