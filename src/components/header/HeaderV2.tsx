import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { BatteryLevelIndicator } from "../indicators/BatteryLevelIndicator";
import { ProgressIndicator } from "../indicators/ProgressIndicator";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { useTour } from "../tour";
import { HeaderTitle } from "./HeaderTitle";
import {
  countText,
  DISABLED_BUTTON,
  type HeaderButton,
  makeButtonParser,
  type ParsedHeaderButton,
} from "./headerButtons";
import { HEADER_HEIGHT, type HeaderProps, titleOf } from "./headerProps";
import { TOUR_EXIT_WIDTH, TourExit } from "./TourExit";

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", zIndex: 9999 },
  blank: { height: 24 },
  filled: { height: HEADER_HEIGHT },
  side: { flex: 1, flexDirection: "row", alignItems: "center" },
  right: { justifyContent: "flex-end" },
  withText: { minWidth: 20, flexBasis: "auto", flexShrink: 0 },
  middle: { flexShrink: 1, alignItems: "center", justifyContent: "center" },
  subtitle: { flexDirection: "row", alignItems: "center", maxWidth: "100%" },
  shrink: { flexShrink: 1 },
  locked: { pointerEvents: "none" },
  badge: {
    position: "absolute",
    top: -6,
    right: -8,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 2,
  },
  button: { minHeight: 24, justifyContent: "center" },
  progress: { height: 24, paddingHorizontal: 16, justifyContent: "center" },
});

const isTextButton = (button: HeaderButton) => !button.iconName && Boolean(button.tx || button.text);

function widthOfTitle(left: readonly HeaderButton[], right: readonly HeaderButton[]): `${number}%` {
  if (left.some(isTextButton) && right.some(isTextButton)) return "55%";
  return left.length <= 1 && right.length <= 1 ? "60%" : "50%";
}

export function HeaderV2(props: HeaderProps) {
  const { leftButtons = [], rightButtons = [], onHeaderTextPress, headerBattery, progress } = props;
  const theme = useTheme();
  const { cm, iconSizes, spacing } = theme;
  const { isOngoing } = useTour();
  const title = titleOf(props.headerText, props.headerTx);
  const subtitle = titleOf(props.headerSubText, props.headerSubTx);
  const isBlank = !title && leftButtons.length === 0 && rightButtons.length === 0;
  /** The title gives way to them, not they to the title. */
  const widthOfIcons = ({ length }: readonly HeaderButton[]) =>
    length * (iconSizes.sizes[2] + spacing.sizes[5]);
  const leftWidth = isOngoing ? TOUR_EXIT_WIDTH - spacing.sizes[2] : widthOfIcons(leftButtons);
  const hasTextButton = [...leftButtons, ...rightButtons].some(isTextButton) && styles.withText;

  return (
    <>
      <View
        style={[styles.bar, isBlank ? styles.blank : styles.filled, { paddingHorizontal: spacing.sizes[4] }]}
      >
        {isOngoing && <TourExit />}
        <View style={[styles.side, { minWidth: leftWidth }, hasTextButton]}>
          {leftButtons.map(makeButtonParser(false, theme)).map((button) => (
            <Button key={button.testId} {...button} />
          ))}
        </View>
        <View
          style={[
            styles.middle,
            { maxWidth: widthOfTitle(leftButtons, rightButtons) },
            isOngoing && styles.locked,
          ]}
        >
          {title !== "" && (
            <HeaderTitle version={2} preset="button" onTitlePress={onHeaderTextPress} text={title} />
          )}
          {headerBattery !== undefined && (
            <BatteryLevelIndicator
              header
              value={headerBattery}
              isCharging={props.isCharging}
              isOnline={props.isOnline}
              lowBatteryThreshold={props.lowBatteryThreshold}
              powerSource={props.powerSource}
            />
          )}
          {subtitle !== "" && (
            <View style={styles.subtitle}>
              {props.headerSubIsUrl && <Icon name="minilock" size={24} color={cm.onsurfacevariant} />}
              <Text
                version={2}
                preset="finePrint"
                numberOfLines={1}
                text={subtitle}
                style={styles.shrink}
                testID="header_subtitle_text"
              />
            </View>
          )}
        </View>
        <View
          style={[
            styles.side,
            styles.right,
            { minWidth: widthOfIcons(rightButtons) },
            hasTextButton,
            isOngoing && styles.locked,
          ]}
        >
          {rightButtons.map(makeButtonParser(true, theme)).map((button) => (
            <Button key={button.testId} {...button} />
          ))}
        </View>
      </View>
      {progress !== undefined && (
        <View style={styles.progress}>
          <ProgressIndicator accessibilityLabel={title} min={0} max={100} value={progress} />
        </View>
      )}
    </>
  );
}

function Button(button: ParsedHeaderButton) {
  const { cm, iconSizes, spacing } = useTheme();
  const testID = `header_${button.testId}`;
  const towardsMiddle = spacing.sizes[5];
  const badge = spacing.sizes[4];
  return (
    <Touchable
      accessibilityLabel={button.label}
      disabled={button.disabled}
      hitSlop={10}
      onPress={() => button.onPress?.()}
      style={[
        styles.button,
        button.isRight ? { marginLeft: towardsMiddle } : { marginRight: towardsMiddle },
        button.disabled && DISABLED_BUTTON,
      ]}
      testID={testID}
    >
      {button.iconName ? (
        <Icon
          name={button.iconName}
          color={button.iconColor}
          size={iconSizes.sizes[2]}
          hasShadow={button.iconHasShadow}
          wrapperStyle={button.iconWrapperStyle}
          testID={`${testID}_icon`}
        />
      ) : (
        <Text
          version={2}
          preset="button"
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          numberOfLines={1}
          text={button.text}
          testID={`${testID}_text`}
        />
      )}
      {button.itemCount > 0 && (
        <View
          style={[
            styles.badge,
            {
              minWidth: badge,
              height: badge,
              borderRadius: badge,
              backgroundColor: cm.primary.surface,
              borderColor: cm.surface,
            },
          ]}
        >
          <Text
            version={2}
            preset="finePrint"
            allowFontScaling={false}
            text={countText(button.itemCount)}
            style={{ color: cm.primary.onsurface }}
          />
        </View>
      )}
    </Touchable>
  );
}
