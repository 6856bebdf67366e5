/*
 * Draws a siren's button in a pulsing ring, with a countdown in the middle and the duration below.
 * Whether it sounds is known from the `active` prop alone; a press records the value it saw and
 * counts as pending until that prop changes or the promise from `onPress` settles. Meanwhile the
 * control takes no touches and already shows what the press asks for.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Ring, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { ControlButtons } from "./ControlButtons";
import { Countdown } from "./Countdown";
import { IconCenter } from "./IconCenter";

export interface CoreControlSirenProps {
  /** Whether it sounds. */
  active: boolean;
  /** For how many seconds it will sound; without it, nothing is said about that. */
  duration?: number;
  /** The seconds for which it still sounds. */
  countDown?: number;
  /** The siren itself knows how long it sounds, and how loud. */
  disableSirenDuration?: boolean;
  /** Tells the user of a failure. */
  onPress: () => Promise<unknown>;
  onPressSetDuration?: () => void;
  testID?: string;
}

const PULSE_MS = 2500;

const styles = StyleSheet.create({
  below: { alignItems: "center", marginTop: 16 },
  dimmed: { opacity: 0.5 },
  message: { textAlign: "center" },
});

/**
 * From 1 to 59 the seconds are named as they are. 60 becomes 1 minute, 90 becomes 1.5, and 0 is
 * worded as 0 minutes.
 */
function describe(duration: number, isFixed: boolean): string {
  if (duration !== 0 && duration < 60)
    return translate(isFixed ? "deepTiles.camera.defaultSeconds" : "deepTiles.camera.seconds", {
      seconds: duration,
    });
  return translate(isFixed ? "deepTiles.camera.defaultMinutes" : "deepTiles.camera.minutes", {
    count: duration / 60,
  });
}

/** Sounds a siren and silences it. */
export function CoreControlSiren(props: CoreControlSirenProps) {
  const { active, duration, countDown, disableSirenDuration = false, onPressSetDuration } = props;
  const { cm } = useTheme();
  /** Whether it sounded when it was pressed, until that has changed or failed. */
  const [pressedWhile, setPressedWhile] = useState<boolean>();
  // Setting state during the render makes React render again at once, before the children. It
  // cannot loop, as undefined never equals `!active`. Pressed while silent, it holds false; when
  // `active` turns true, false equals `!true` and it is cleared.
  if (pressedWhile === !active) setPressedWhile(undefined);
  // Undefined equals neither true nor false, so without a press nothing is pending.
  const isPending = pressedWhile === active;
  // A sounding siren shows the seconds left, one about to start its full duration, and a silent
  // one nothing. Both 0 and undefined leave the countdown out.
  const shownSeconds = active ? countDown : isPending ? duration : undefined;

  const press = () => {
    // `release` compares with the value seen at this press. It handles success and failure alike,
    // so a rejected promise ends the wait and is not left unhandled.
    setPressedWhile(active);
    // A late answer leaves the next press alone.
    const release = () => setPressedWhile((known) => (known === active ? undefined : known));
    props.onPress().then(release, release);
  };

  // Comparing `active` with `isPending` names the action as if the press had already worked: a
  // silent siren offers "on", and "off" as soon as it is pressed; a sounding one does the reverse.
  // The countdown's key joins `active` and the seconds, so going from "false 30" to "true 30"
  // mounts it afresh rather than carrying on the one that stood still while pending.
  return (
    <View style={{ pointerEvents: isPending ? "none" : "auto" }} testID={props.testID}>
      <Ring
        active={active}
        color={cm.error.surface}
        disabled={isPending}
        duration={PULSE_MS}
        variant="soundwave"
      >
        <IconCenter
          bottomText={translate(active === isPending ? "deepTiles.turnSirenOn" : "deepTiles.turnSirenOff")}
          icon="devicesControlsSirenOff"
          isLit={active}
          onPress={press}
          topText={translate("deepTiles.camera.siren")}
        >
          {shownSeconds ? (
            <Countdown
              key={`${active} ${shownSeconds}`}
              countDown={shownSeconds}
              isRunning={active && !isPending}
              variant="center_ui"
            />
          ) : undefined}
        </IconCenter>
      </Ring>
      <View style={[styles.below, isPending && styles.dimmed]}>
        {!disableSirenDuration && onPressSetDuration && (
          <ControlButtons
            items={[
              {
                title: translate("deepTiles.camera.setDuration"),
                onPress: onPressSetDuration,
                params: { icon: "devicesTabBarTimer" },
              },
            ]}
          />
        )}
        {duration !== undefined && (
          <Text preset="bodySmall" style={[styles.message, { color: cm.onsurfacevariant }]} version={2}>
            {translate("deepTiles.camera.sirenMessage")}
            {"\n"}
            <Text preset="bodySmall" style={{ color: cm.onsurface }} version={2}>
              {describe(duration, disableSirenDuration)}
            </Text>
          </Text>
        )}
      </View>
    </View>
  );
}
