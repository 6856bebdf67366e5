/*
 * Draws what lies over or in place of a camera's picture: the wait for it, the reasons for its
 * absence, the header, the live or recording signs and short messages. The components keep no
 * state of their own; what they show follows from their props, the theme, the guided tour and the
 * safe area of the screen. Text that lies directly on the picture takes its colour from
 * `cm.scrim`, and the title and countdown add the shared shadow to it. The parts that only fill
 * space or inform let touches through to what is beneath.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BatteryLevelIndicator, Icon, Image, LoadingIndicator, Tag, Text } from "@/components";
import { TourExit } from "@/components/header/TourExit";
import { useTour } from "@/components/tour";
import { useTheme } from "@/content/theme";
import { ScreenModes } from "@/devices/control";
import { SendHelpCircle } from "../SendHelp";
import type { CoreControlCameraProps } from "./cameraProps";

const THUMBNAIL_BLUR = 16;

/** Keeps a light text legible over any picture. */
export const TEXT_SHADOW = { textShadowColor: "rgba(0, 0, 0, 0.75)", textShadowRadius: 4 } as const;

/**
 * In `row`, `box-none` lets touches pass through the row itself while the help button inside still
 * receives them; plain `none` would disable that button too. The equal side padding of `header`
 * keeps the title centred and clear of the battery, which is positioned absolutely and takes no
 * room of its own: on a screen 390 wide the title gets 390 - 192 = 198 points.
 */
const styles = StyleSheet.create({
  fill: { position: "absolute", top: 0, left: 0, right: 0, bottom: 0 },
  centred: { alignItems: "center", justifyContent: "center", gap: 8, paddingHorizontal: 24 },
  centredText: { textAlign: "center" },
  faded: { opacity: 0.5 },
  header: { height: 40, justifyContent: "center", alignItems: "center", paddingHorizontal: 96 },
  battery: { position: "absolute", right: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 12, pointerEvents: "box-none" },
  column: { width: 150, flexDirection: "column", alignItems: "flex-start", paddingLeft: 24 },
  gap: { flex: 1, pointerEvents: "none" },
  message: { alignItems: "center", padding: 12, pointerEvents: "none" },
  bubble: { backgroundColor: "rgba(0, 0, 0, 0.3)" },
});

/** Before the first picture. */
export function Waiting({ thumbnailUrl, isOver }: { thumbnailUrl?: string; isOver: boolean }) {
  // The thumbnail comes first and fills the place absolutely, so the indicator is drawn on top of
  // it. `isOver` removes only the indicator; the blurred thumbnail stays.
  return (
    <>
      {thumbnailUrl && (
        <Image
          blurRadius={THUMBNAIL_BLUR}
          resizeMode="cover"
          source={{ uri: thumbnailUrl }}
          style={styles.fill}
        />
      )}
      {!isOver && <LoadingIndicator size="extra-large" />}
    </>
  );
}

/** In place of a picture that the battery can't send. */
export function EmptyBattery() {
  const { cm, iconSizes } = useTheme();
  const color = { color: cm.scrim.onsurface };
  // The text colour is set explicitly to go with this scrim backdrop. `NoPicture` uses the
  // ordinary surface and leaves the colour to the text preset.
  return (
    <View style={[styles.fill, styles.centred, { backgroundColor: cm.scrim.surface }]}>
      <Text preset="button" style={[styles.centredText, color]} tx="liveView.lowBattery.title" version={2} />
      <View style={styles.faded}>
        <Icon color={cm.error.surface} name="attention" size={iconSizes.sizes[5]} />
      </View>
      <Text
        preset="bodySmall"
        style={[styles.centredText, color]}
        tx="liveView.lowBattery.subtitle"
        version={2}
      />
    </View>
  );
}

/**
 * These strings are also part of the translation keys in `NoPicture`, so a new or renamed reason
 * needs a `title` and a `subtitle` under the same name.
 */
export type NoPictureReason = "offline" | "restarting" | "connection_failed";

/** Why there is no picture. */
export function NoPicture({ reason }: { reason: NoPictureReason }) {
  const { cm } = useTheme();
  return (
    <View style={[styles.fill, styles.centred, { backgroundColor: cm.surface }]}>
      <Text
        preset="button"
        style={styles.centredText}
        tx={`deepTiles.camera.failMessages.${reason}.title`}
        version={2}
      />
      <Text
        preset="bodySmall"
        style={styles.centredText}
        tx={`deepTiles.camera.failMessages.${reason}.subtitle`}
        version={2}
      />
    </View>
  );
}

type BatteryProps = Pick<
  CoreControlCameraProps,
  "batteryLevel" | "batteryLowPowerThreshold" | "isBatteryCharging" | "online"
>;

/**
 * A threshold of null is handed on as undefined, as if it had not been given, while a threshold of
 * 0 is kept because `??` replaces only null and undefined.
 */
export const CameraBattery = (props: BatteryProps) => (
  <BatteryLevelIndicator
    header
    isCharging={props.isBatteryCharging}
    isOnline={props.online}
    lowBatteryThreshold={props.batteryLowPowerThreshold ?? undefined}
    useTransparency
    value={props.batteryLevel}
  />
);

/** Over a picture that fills an upright screen, in place of the page's own header. */
export function FullScreenHeader(
  props: BatteryProps & { title?: string; hasBattery: boolean; isDark: boolean },
) {
  const { cm } = useTheme();
  const { isOngoing } = useTour();
  // On a dark page the normal text colour is used without a shadow; otherwise the title gets the
  // scrim colour and the shadow that keeps it legible over the picture.
  const look = props.isDark ? { color: cm.onsurface } : [TEXT_SHADOW, { color: cm.scrim.onsurface }];
  return (
    <View style={styles.header}>
      {isOngoing && <TourExit />}
      <Text numberOfLines={1} preset="button" style={look} text={props.title} version={2} />
      {props.hasBattery && (
        <View style={styles.battery}>
          <CameraBattery {...props} />
        </View>
      )}
    </View>
  );
}

interface IndicatorsProps
  extends Pick<CoreControlCameraProps, "deviceId" | "isRecording" | "navigateDispatch"> {
  isVideoReady: boolean;
  /**
   * Adds a stretching gap before the tag. Together with the gap behind it on a screen that isn't
   * turned, it shares the free width equally, so tag and countdown sit in the middle of what the
   * help button leaves.
   */
  isCentred: boolean;
  /** How long the recording still lasts. */
  countdown: string;
  screenMode: ScreenModes;
}

/** Says that the picture is live, or recorded. */
export function Indicators(props: IndicatorsProps) {
  // Recording takes precedence over live. A ready picture alone gives LIVE; a recording gives REC
  // and the countdown, even while the picture isn't ready; with neither there is no tag. The help
  // button depends only on `navigateDispatch` being given.
  const {
    deviceId,
    isRecording = false,
    navigateDispatch,
    isVideoReady,
    isCentred,
    countdown,
    screenMode,
  } = props;
  const { cm } = useTheme();
  const insets = useSafeAreaInsets();
  const isTurned = screenMode === ScreenModes.FULL_LANDSCAPE;
  // On its side the row becomes a narrow column, moved in by the left inset to keep it clear of a
  // notch. Later styles win, so `column` overrides the direction and alignment of `row`.
  return (
    <View style={[styles.row, isTurned && styles.column, isTurned && { marginLeft: insets.left }]}>
      {isCentred && <View style={styles.gap} />}
      {(isVideoReady || isRecording) && (
        <Tag
          deviceType="CAMERA"
          status={isRecording ? "REC" : "LIVE"}
          tx={isRecording ? "deepTiles.camera.rec" : "deepTiles.camera.live"}
        />
      )}
      {isRecording && (
        <Text
          preset="button"
          style={[TEXT_SHADOW, { color: cm.scrim.onsurface }]}
          text={countdown}
          version={2}
        />
      )}
      {!isTurned && <View style={styles.gap} />}
      {navigateDispatch && <SendHelpCircle onPress={() => navigateDispatch(deviceId)} />}
    </View>
  );
}

/** What else the camera has to say, such as how warm the room is. */
export function CameraMessage({ text }: { text?: string }) {
  // Read before the early return, because hooks must run in the same order on each render, whether
  // or not there is a text.
  const { cm } = useTheme();
  if (!text) return null;
  return (
    <View style={styles.message}>
      <Tag style={[styles.bubble, { color: cm.scrim.onsurface }]} text={text} />
    </View>
  );
}
