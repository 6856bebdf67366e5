import { type ReactNode, useState } from "react";
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { useConnectionState } from "@/common/useConnectionState";
import { getSharedComponent, Icon, OnboardingStatus, Text } from "@/components";
import { PressArea } from "@/components/pressable/PressArea";
import { Touchable } from "@/components/pressable/Touchable";
import { useTour } from "@/components/tour";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { type TranslateValues, translate } from "@/core/i18n";
import { getOnboardingState } from "@/deep-tiles/onboarding";
import { Alert } from "@/platform/alert";
import { OWN_COLORS } from "@/platform/ownColors";
import { makeTestAttributes } from "@/platform/testAttributes";
import { lookOfFrame } from "./frameLook";
import { LevelArea, LevelFill, LevelHandle, type TileLevel } from "./TileLevel";
import { MAX_TEXT_SCALE, TileTexts } from "./TileTexts";
import { getTileIdPropString } from "./tileOptions";
import { useTileMotion } from "./useTileMotion";

/** What the frame reads of a tile's configuration. */
interface TileLook {
  readonly type: string;
  readonly props?: object;
  readonly icon_active?: string;
  readonly icon_inactive?: string;
  readonly icon_offline?: string;
  readonly background_color?: string;
  readonly background_color_active?: string;
  readonly background_color_privacy_mode?: string;
}

export interface BaseTileProps {
  config: TileLook;
  title?: string;
  /** The state line. Wins over `subtitle`. */
  subtitleTx?: TranslationKey;
  subtitleTxOptions?: TranslateValues;
  subtitle?: string;
  /** The device is on. */
  active?: boolean;
  /** The device can't be used right now. */
  disabled?: boolean;
  editing?: boolean;
  /** A press on the tile opens something, a press on its icon acts. */
  onPress?: () => void;
  onIconPress?: () => void;
  /** A name of the cloud's, like the icons of `config`. */
  secondaryIcon?: string;
  /** Of title and state line while the device is on. */
  contentStyle?: StyleProp<TextStyle>;
  /** While the device is on; in edit mode also of the texts. */
  iconsColor?: string;
  style?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  /** Lies below the texts. */
  children?: ReactNode;
  /** Is set by dragging on the tile. */
  level?: TileLevel | false;
  groupDevicesCount?: number;
  showBottomBand?: boolean;
  bottomBandColor?: string;
  showBandIcon?: boolean;
  bandIcon?: string;
  /** For colours so light that the tile would run into the page. */
  showTileBorder?: boolean;
  resizeHandlerColor?: string;
  /** A tile that has one points out the guided tour of its control page. */
  deepTileType?: string;
  onboardingSupport?: boolean;
  testID?: string;
}

const ICON_SIZE = 32;
const SECONDARY_ICON_SIZE = 20;
/** The least that a thumb hits without looking. */
const TOUCH_TARGET = 44;
const BAND_HEIGHT = 6;
const INSET = 8;
const RADIUS = 12;

const styles = StyleSheet.create({
  // Cuts nothing off: the mark of the keyboard's place lies around the tile, where it shows on every colour.
  frame: { flex: 1, borderRadius: RADIUS, ...OWN_COLORS },
  border: { ...StyleSheet.absoluteFill, borderWidth: 1, borderRadius: RADIUS, pointerEvents: "none" },
  disabled: { opacity: 0.5 },
  body: { flex: 1, borderRadius: RADIUS },
  content: { flex: 1, borderRadius: RADIUS, overflow: "hidden" },
  actions: {
    position: "absolute",
    left: 0,
    right: INSET,
    bottom: 2,
    flexDirection: "row",
    alignItems: "center",
    pointerEvents: "box-none",
  },
  icon: { minWidth: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: "center", justifyContent: "center" },
  untouched: { pointerEvents: "none" },
  aboveBand: { bottom: BAND_HEIGHT },
  secondaryIcon: { marginLeft: "auto", pointerEvents: "none" },
  band: { position: "absolute", left: 0, right: 0, bottom: 0, height: BAND_HEIGHT },
  resizeMark: {
    position: "absolute",
    right: 5,
    bottom: 5,
    width: 14,
    height: 14,
    borderRightWidth: 3,
    borderBottomWidth: 3,
    borderBottomRightRadius: 7,
    pointerEvents: "none",
  },
});

/** The frame in which every tile of the dashboard draws itself. */
export function BaseTile(props: BaseTileProps) {
  const { level } = props;
  const frame = <Frame {...props} />;
  return level === undefined ? frame : <LevelArea level={level}>{frame}</LevelArea>;
}

function Frame(props: BaseTileProps) {
  const { config, active = false, disabled = true, editing = false, level, onPress, onIconPress } = props;
  const { cm } = useTheme();
  const { isConnected } = useConnectionState();
  const { changeTour } = useTour();
  const [showNudge, setShowNudge] = useState<boolean>();
  const motion = useTileMotion(editing, active);
  const Nudge = getSharedComponent("Nudge");

  const look = lookOfFrame(props, cm);
  const { iconColor, isUnusable } = look;
  const hasBand = props.showBottomBand && !editing;
  const texts = (style: StyleProp<TextStyle>) => (
    <TileTexts {...props} bandIcon={look.bandIcon} motion={motion} style={style} />
  );

  const isSwitch = onIconPress !== onPress;

  const iconAttributes = makeTestAttributes(`baseTile_${config.type}_primaryIcon`);
  const primaryIcon = look.icon && <Icon color={iconColor} name={look.icon} size={ICON_SIZE} />;

  const whenConnected = (act: () => void) => {
    if (isConnected === false) Alert.alert("", translate("tiles.noInternetConnection"));
    else act();
  };
  const pressIcon = () =>
    whenConnected(() => {
      if (!editing) onIconPress?.();
    });
  const { deepTileType: deviceType, onboardingSupport } = props;
  const openOrOfferTour = (isTourNew: boolean) => {
    // A device that can't be driven now keeps its tour for another day.
    if (isTourNew && deviceType && !disabled)
      changeTour((tour) => ({
        ...tour,
        deviceType,
        status: OnboardingStatus.QUEUED,
        onPress,
        onboardingSupport,
      }));
    else if (!editing) onPress?.();
  };
  const pressBody = () => {
    const isNudgeAwaited = Nudge && showNudge === undefined && !disabled;
    if (isNudgeAwaited && deviceType && onboardingSupport)
      // Whoever is quicker than the nudge is offered the tour all the same.
      getOnboardingState(deviceType, onboardingSupport).then(
        ({ status }) => openOrOfferTour(status === OnboardingStatus.INITIAL),
        () => openOrOfferTour(false),
      );
    else openOrOfferTour(showNudge === true);
  };

  const propString = getTileIdPropString(config);
  const bodyId = `base${editing ? "Edit" : ""}Tile_${config.type}${propString && `_${propString}`}`;

  return (
    <Animated.View
      testID={props.testID}
      style={[
        styles.frame,
        { backgroundColor: look.blend ? motion.blend(...look.blend) : look.background },
        props.style,
        isUnusable && [styles.disabled, props.disabledStyle],
      ]}
    >
      <PressArea
        {...makeTestAttributes(bodyId)}
        // Read as one, also where there is nothing to press.
        accessible
        activeOpacity={0.8}
        onPress={onPress || showNudge ? pressBody : undefined}
        style={styles.body}
      >
        <View style={styles.content}>
          {props.children}
          {texts(look.textStyle)}
          {level && (
            <LevelFill {...level}>{texts([look.textStyle, { color: look.over(level.color) }])}</LevelFill>
          )}
          {hasBand && <View style={[styles.band, { backgroundColor: look.bandColor }]} />}
        </View>
      </PressArea>
      {level && (
        <LevelHandle
          {...level}
          hasIcon={look.secondaryIcon !== undefined}
          onStep={(direction) => whenConnected(() => level.drag.step(direction))}
          title={props.title}
        />
      )}
      <View style={[styles.actions, hasBand && styles.aboveBand]}>
        {onIconPress ? (
          <Touchable
            {...iconAttributes}
            accessibilityLabel={props.title}
            accessibilityRole={isSwitch ? "switch" : "button"}
            accessibilityState={{ checked: isSwitch ? active : undefined, disabled: disabled || editing }}
            onPress={pressIcon}
            style={styles.icon}
          >
            {primaryIcon}
          </Touchable>
        ) : (
          // Belongs to the tile, which takes its touches.
          <View {...iconAttributes} style={[styles.icon, styles.untouched]}>
            {primaryIcon}
          </View>
        )}
        {Boolean(props.groupDevicesCount) && (
          <Text
            maxFontSizeMultiplier={MAX_TEXT_SCALE}
            preset="status"
            style={{ color: iconColor }}
            text={`× ${props.groupDevicesCount}`}
            version={2}
          />
        )}
        {look.secondaryIcon && (
          <Icon
            {...makeTestAttributes(`baseTile_${config.type}_secondaryIcon`)}
            color={iconColor}
            name={look.secondaryIcon}
            size={SECONDARY_ICON_SIZE}
            wrapperStyle={styles.secondaryIcon}
          />
        )}
      </View>
      {props.showTileBorder && active && !editing && (
        <View style={[styles.border, { borderColor: cm.onsurfacevariant }]} />
      )}
      {editing && (
        <View style={[styles.resizeMark, { borderColor: props.resizeHandlerColor ?? look.readable }]} />
      )}
      {Nudge && !disabled && (
        <Nudge
          deviceType={deviceType}
          onboardingSupport={onboardingSupport}
          setShowNudge={setShowNudge}
          showNudge={showNudge === true}
        />
      )}
    </Animated.View>
  );
}
