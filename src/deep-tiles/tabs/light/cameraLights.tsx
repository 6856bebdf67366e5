// Controls that no page shows: `CameraLightDimmable.tsx` has the one in use.
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import {
  ControlButtons,
  CoreControlDimmable,
  type CoreControlDimmableProps,
  MotionMessage,
} from "@/deep-tiles/core-controls";
import { useBaseDeviceUIManager } from "@/devices/control";
import { useFreshDevices, useMotionSettings } from "./CameraLightDimmable";
import type { LightControlProps } from "./lightControl";

/**
 * Names the icon for both states, unlike the table in CameraLightDimmable.tsx, which leaves the
 * lit icon to SecondaryLightControl.
 */
interface Look {
  title: TranslationKey;
  iconActive: IconName;
  iconInactive: IconName;
}

/**
 * satisfies checks each entry against Look while as const keeps the exact keys and strings.
 * CameraLightControl takes its lightType from these keys, so an entry added here becomes a
 * permitted type there.
 */
const LOOKS = {
  floodlight: {
    title: "deepTiles.camera.floodlight.label",
    iconActive: "devicesStatusLightsFloodlightOn",
    iconInactive: "devicesStatusLightsFloodlightOff",
  },
  spotlight: {
    title: "deepTiles.spotlightSwitch",
    iconActive: "devicesStatusLightsLightbulbOn",
    iconInactive: "devicesStatusLightsLightbulbOff",
  },
} as const satisfies Record<string, Look>;

/** What the button below the ring is for. */
const BUTTONS = {
  detection: { title: "deepTiles.camera.setDetection", icon: "devicesControlsMotion" },
  duration: { title: "deepTiles.camera.setDuration", icon: "devicesTabBarTimer" },
} as const satisfies Record<string, { title: TranslationKey; icon: IconName }>;

const styles = StyleSheet.create({
  column: { width: "100%", alignItems: "center" },
  note: { textAlign: "center", marginHorizontal: 24 },
  badge: { position: "absolute", top: 0, right: 16, paddingHorizontal: 8, borderRadius: 10 },
});

/**
 * The ring's props are optional here because CameraLight fills in some itself and passes the
 * remaining ones on as they come.
 */
interface CameraLightProps extends Partial<CoreControlDimmableProps> {
  look: Look;
  /**
   * Decides the button's title and icon, not what it does; that is up to onButton, and without a
   * handler no button is drawn.
   */
  button: keyof typeof BUTTONS;
  onButton?: () => void;
  /** What motion does to the light, where it does anything. */
  motion?: Parameters<typeof MotionMessage>[0];
  /**
   * May be false so that callers can write a condition joined to the text with &&.
   */
  note?: string | false;
  isNew?: boolean;
}

/**
 * Takes out the props for its own layout and hands the others to the ring. Their place around the
 * spread matters: what stands before it can be replaced by the caller, while icons and title stand
 * after it, so the look wins. Button, motion message, note and badge each appear only when their
 * prop is given.
 */
function CameraLight({ look, button, onButton, motion, note, isNew, ...ring }: CameraLightProps) {
  const { cm } = useTheme();
  const { title, icon } = BUTTONS[button];
  return (
    <View style={styles.column}>
      <CoreControlDimmable
        onChange={() => undefined}
        pressable
        supportsBrightness={false}
        {...ring}
        iconActive={look.iconActive}
        iconInactive={look.iconInactive}
        topContentInactive={translate(look.title)}
      />
      {onButton && (
        <ControlButtons items={[{ title: translate(title), onPress: onButton, params: { icon } }]} />
      )}
      {motion && <MotionMessage {...motion} />}
      {note && (
        <Text
          preset="bodySmall"
          style={[styles.note, { color: cm.onsurfacevariant }]}
          text={note}
          version={2}
        />
      )}
      {isNew && (
        <View style={[styles.badge, { backgroundColor: cm.primary.surface }]}>
          <Text
            preset="status"
            style={{ color: cm.primary.onsurface }}
            tx="deepTiles.camera.newLight"
            version={2}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Brightness, motion state and the detection handler come from the caller here, whereas
 * CameraLightToggle and FloodlightToggle read the motion state from the device. Whether the light
 * is on still comes from the UI manager.
 */
interface CameraLightControlProps
  extends LightControlProps,
    Pick<
      CoreControlDimmableProps,
      "supportsBrightness" | "brightness" | "minValue" | "motionDetectionState" | "onSetDetection"
    >,
    Partial<Pick<CoreControlDimmableProps, "onChange">> {
  lightType?: keyof typeof LOOKS;
}

/** The light of a camera as its owner describes it. */
export const CameraLightControl = observer(function CameraLightControl(props: CameraLightControlProps) {
  // A caller that names no kind and no brightness gets a spotlight at 100.
  const { device, deepTileActionTranslator, lightType = "spotlight", brightness = 100 } = props;
  const { supportsBrightness = false, minValue, onChange, scrollViewRef, motionDetectionState } = props;
  const light = useBaseDeviceUIManager(device, deepTileActionTranslator);
  const navigation = useAppNavigation();
  const active = light.isSecondaryActive;
  const isFloodlight = lightType === "floodlight";
  // Used for the spotlight only; a floodlight's button calls the caller's onSetDetection instead,
  // and is left out when there is none.
  const setDuration = () =>
    navigation.navigate("deviceSpotlight", { vornixDeviceId: device.id, isSceneAction: false });
  // The note needs a spotlight that is off and has no motion state, so it never stands beside the
  // motion message. For an unlit spotlight without motion state it says that the light will not
  // turn on, and it goes away once the light is lit.
  return (
    <CameraLight
      {...{ active, brightness, minValue, onChange, scrollViewRef, supportsBrightness }}
      button={isFloodlight ? "detection" : "duration"}
      look={LOOKS[lightType]}
      motion={motionDetectionState ? { isLightOn: active, isActivated: true } : undefined}
      note={
        !isFloodlight &&
        !active &&
        !motionDetectionState &&
        translate("deepTiles.camera.spotlight.spotlightDurationOffMessage")
      }
      onButton={isFloodlight ? props.onSetDetection : setDuration}
      onPress={() => void light.toggleSecondaryActiveToActionManager()}
      testID={`CoreControl${lightType}Light`}
    />
  );
});

/** A spotlight that only goes on and off, and says for how long motion switches it on. */
export const CameraLightToggle = observer(function CameraLightToggle(props: LightControlProps) {
  const { device, deepTileActionTranslator } = props;
  const light = useBaseDeviceUIManager(device, deepTileActionTranslator);
  // The page behind the button depends on the settings schema and the model type, where
  // CameraLightControl names its page outright.
  const openMotionSettings = useMotionSettings(device, "CameraLightToggle");
  useFreshDevices();
  // Read straight from the device's data, as 1 for on, while the other two controls ask the
  // manager for isSecondaryActive. Being an observer, the component redraws when the value
  // changes.
  const active = Boolean(device.data.light.stateOn);
  // The local name formattedSpotlightDur is also the key under which translate receives the value
  // below, through the object shorthand. Renaming it alone would leave the message without its
  // duration.
  const { isLightMotionDetected: isActivated, formattedLightAutoOff: formattedSpotlightDur } = device;
  // Unlit, the light has a note in either case: an auto-off of "60" gives the text with "one
  // minute", and "off" gives the one saying it will not turn on. Lit, the note goes, but the
  // motion message stays as long as motion activation is set, now with isLightOn true.
  return (
    <CameraLight
      active={active}
      button="duration"
      isNew
      look={LOOKS.spotlight}
      motion={isActivated ? { isLightOn: active, isActivated } : undefined}
      note={
        !active &&
        (formattedSpotlightDur
          ? translate("deepTiles.camera.spotlight.spotlightDurationMessage", { formattedSpotlightDur })
          : translate("deepTiles.camera.spotlight.spotlightDurationOffMessage"))
      }
      onButton={openMotionSettings}
      onPress={() => void light.toggleSecondaryActiveToActionManager()}
      testID="CoreControlCameraLightToggle"
    />
  );
});

/** A floodlight that only goes on and off. */
export const FloodlightToggle = observer(function FloodlightToggle(props: LightControlProps) {
  const { device, deepTileActionTranslator } = props;
  const light = useBaseDeviceUIManager(device, deepTileActionTranslator);
  const navigation = useAppNavigation();
  // Motion activation and auto-off are read from the device below, and both can change on the page
  // that the button opens.
  useFreshDevices();
  const active = light.isSecondaryActive;
  // The icon is the lit one in both states; the spread makes a copy, so the shared LOOKS entry
  // stays as it is. Pressing the switch flips isActivated in the motion message: with an auto-off
  // of "120", the unlit light tells of turning on for 2 minutes, and the lit one gets a message
  // ending in "light is OFF."
  return (
    <CameraLight
      active={active}
      button="detection"
      isNew
      look={{ ...LOOKS.floodlight, iconInactive: LOOKS.floodlight.iconActive }}
      motion={
        // A light that is on already doesn't wait for motion.
        device.isLightMotionDetected
          ? { isLightOn: false, isActivated: !active, duration: device.formattedLightAutoOff }
          : undefined
      }
      onButton={() =>
        navigation.navigate("deviceFloodlight", { vornixDeviceId: device.id, isSceneAction: false })
      }
      onPress={() => void light.toggleSecondaryActiveToActionManager()}
      testID="CoreControlFloodlightLight"
    />
  );
});
