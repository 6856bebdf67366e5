/*
 * Draws the version 2 header: buttons on both sides, a title with optional battery and subtitle
 * between them, and a progress line below. Button descriptions are parsed first, because their
 * texts and icons decide the one font size that title and text buttons share. HeaderBar then
 * places the parts. While a tour is running, its exit covers the left side and the rest of the bar
 * is locked.
 */
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { BatteryLevelIndicator } from "../indicators/BatteryLevelIndicator";
import { ProgressIndicator } from "../indicators/ProgressIndicator";
import { Touchable } from "../pressable/Touchable";
import { textStyle } from "../text/presets";
import { MAX_BAR_SCALE, sizeSideBySide } from "../text/sideBySide";
import { Text } from "../text/Text";
import { useTour } from "../tour";
import { HeaderBar } from "./HeaderBar";
import { HeaderTitle } from "./HeaderTitle";
import { countText, DISABLED_BUTTON, makeButtonParser, type ParsedHeaderButton } from "./headerButtons";
import { HEADER_HEIGHT, type HeaderProps, titleOf } from "./headerProps";
import { TOUR_EXIT_WIDTH, TourExit } from "./TourExit";

/**
 * The middle may shrink, which lets a long title give way to the clearances on both sides. The
 * badge has negative offsets, so it hangs over the button's corner without taking up room.
 */
const styles = StyleSheet.create({
  blank: { height: 24 },
  filled: { height: HEADER_HEIGHT },
  middle: { flexShrink: 1, alignItems: "center", justifyContent: "center" },
  subtitle: { flexDirection: "row", alignItems: "center", maxWidth: "100%" },
  shrink: { flexShrink: 1 },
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

/** Rough width of a letter, in parts of the font's size. */
const LETTER = 0.48;

/** The size of the letters in a bar that may be too narrow for its texts. */
function useFontSize(title: string, buttons: readonly ParsedHeaderButton[]): number {
  const theme = useTheme();
  const { width, fontScale } = usePageSize();
  // The size of the button preset, or that of h4 where the preset names none.
  const { fontSize = theme.typography.sizes.h4 } = textStyle(theme, 2, "button");
  const { iconSizes, spacing } = theme;
  const texts = buttons.filter(({ iconName }) => !iconName);
  // With icons alone the size stays as it is, and a title that is too long is left to shrink by
  // itself in HeaderTitle.
  if (texts.length === 0) return fontSize;
  const icons = (buttons.length - texts.length) * iconSizes.sizes[2];
  // What the page's width leaves for letters: the bar's padding goes off twice, then one gap per
  // button, then the icons. The padding and the gap repeat those given to HeaderBar and used in
  // Button, so they have to change together.
  const room = width - 2 * spacing.sizes[4] - buttons.length * spacing.sizes[5] - icons;
  // The title "Lamp" between the buttons "Cancel" and "Save" makes 4 + 6 + 4 = 14 letters.
  // Counting them together is what gives the title and the buttons the same size.
  const letters = [title, ...texts.map(({ text = "" }) => text)].join("").length;
  return sizeSideBySide({ fontSize, letter: LETTER, letters, room, fontScale });
}

export function HeaderV2(props: HeaderProps) {
  const { leftButtons = [], rightButtons = [], onHeaderTextPress, headerBattery, progress } = props;
  const theme = useTheme();
  const { cm, spacing } = theme;
  const { isOngoing } = useTour();
  const title = titleOf(props.headerText, props.headerTx);
  const subtitle = titleOf(props.headerSubText, props.headerSubTx);
  // The flag tells the parser which side it works for; it decides where a button's gap goes.
  const left = leftButtons.map(makeButtonParser(false, theme));
  const right = rightButtons.map(makeButtonParser(true, theme));
  // Without title and buttons the bar is 24 high in place of HEADER_HEIGHT. Subtitle and battery
  // don't count here.
  const isBlank = !title && left.length === 0 && right.length === 0;
  const fontSize = useFontSize(title, [...left, ...right]);
  const draw = (button: ParsedHeaderButton) => <Button key={button.testId} fontSize={fontSize} {...button} />;

  // In a tour, coveredWidth keeps the title clear of the exit. The title's left clearance is at
  // least the larger of that and the padding plus the left buttons: with a padding of 16, buttons
  // 60 wide and an exit reaching to 100, it is 100 and not 76. Battery and progress are compared
  // with undefined, so a value of 0 still shows.
  return (
    <>
      <HeaderBar
        cover={isOngoing && <TourExit />}
        coveredWidth={isOngoing ? TOUR_EXIT_WIDTH + spacing.sizes[2] : 0}
        isLocked={isOngoing}
        left={left.map(draw)}
        padding={spacing.sizes[4]}
        right={right.map(draw)}
        style={isBlank ? styles.blank : styles.filled}
      >
        <View style={styles.middle}>
          {title !== "" && (
            <HeaderTitle
              version={2}
              preset="button"
              maxFontSizeMultiplier={MAX_BAR_SCALE}
              onTitlePress={onHeaderTextPress}
              style={{ fontSize }}
              text={title}
            />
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
      </HeaderBar>
      {progress !== undefined && (
        <View style={styles.progress}>
          <ProgressIndicator accessibilityLabel={title} min={0} max={100} value={progress} />
        </View>
      )}
    </>
  );
}

/**
 * Draws one parsed button, as an icon or else as text. An icon wins where both are given, which
 * matches useFontSize, where a button with an icon adds no letters.
 */
function Button({ fontSize, ...button }: ParsedHeaderButton & { fontSize: number }) {
  const { cm, iconSizes, spacing } = useTheme();
  // The parsed ID already says the side and the position, as in "header_header_right_button1", and
  // the icon and text add their own endings to it.
  const testID = `header_${button.testId}`;
  const towardsMiddle = spacing.sizes[5];
  // Minimum width, height and radius in one: a single digit sits in a circle, and a wider text
  // stretches it into a pill. As the height is fixed, the count ignores the system's font scaling.
  const badge = spacing.sizes[4];
  // The press is wrapped so that the handler gets no event and a button without one does nothing.
  // The badge needs a count above 0; 12 items show as "9+".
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
          maxFontSizeMultiplier={MAX_BAR_SCALE}
          minimumFontScale={0.7}
          numberOfLines={1}
          style={{ fontSize }}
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
