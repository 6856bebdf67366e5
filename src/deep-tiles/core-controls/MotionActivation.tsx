/*
 * Tells in one or two lines what motion does to a light, below an optional button that leads to
 * the settings. linesOf turns the light's state into lines of three parts, and MotionMessage draws
 * them with the middle part set off. MotionActivation passes everything but its own two props on
 * to that message.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { ControlButtons } from "./ControlButtons";

interface MotionMessageProps {
  isLightOn: boolean;
  /** Whether motion switches the light on. */
  isActivated?: boolean;
  /** How long the light then stays on. */
  duration?: string;
}

interface Line {
  before: string;
  emphasised: string;
  after: string;
}

const styles = StyleSheet.create({
  block: { width: "100%", alignItems: "center" },
  message: { paddingHorizontal: 16 },
  line: { textAlign: "center" },
});

/** No text has it. */
const GAP = "\u0000";

const stateWord = (isOn: boolean) =>
  translate(isOn ? "deepTiles.camera.floodlight.on" : "deepTiles.camera.floodlight.off").toUpperCase();

function linesOf({ isLightOn, isActivated = false, duration = "" }: MotionMessageProps): Line[] {
  if (isActivated && isLightOn) {
    const text = translate("deepTiles.camera.floodlight.motionDetectionAlertMessage", { state: GAP });
    // Translating with a marker and splitting at it finds the place of the word in each language,
    // so that the word can be styled by itself. A text without the marker leaves after empty, and
    // the word then comes last.
    const [before, after = ""] = text.split(GAP);
    // The word is "off" although the activation is set, because the message is about the time
    // until the light is turned off again.
    return [{ before, emphasised: stateWord(false), after }];
  }
  const state: Line = {
    before: translate("deepTiles.camera.floodlight.motionDetectionState"),
    emphasised: stateWord(isActivated),
    after: ".",
  };
  // The second line needs a time to emphasise, so an empty duration counts as none. With "2
  // minutes" both lines are shown.
  if (!isActivated || !duration) return [state];
  const before = translate("deepTiles.camera.floodlight.triggeredLightMessage");
  return [state, { before, emphasised: duration, after: "." }];
}

/** Says what motion does to a light. */
export function MotionMessage(props: MotionMessageProps) {
  const { cm } = useTheme();
  // The text before the emphasis serves as the key, so two lines shown together must not begin
  // with the same text.
  return (
    <View style={[styles.block, styles.message]}>
      {linesOf(props).map(({ before, emphasised, after }) => (
        <Text
          key={before}
          preset="bodySmall"
          style={[styles.line, { color: cm.onsurfacevariant }]}
          version={2}
        >
          {before}
          <Text preset="button" style={{ color: cm.onsurface }} text={emphasised} version={2} />
          {after}
        </Text>
      ))}
    </View>
  );
}

interface MotionActivationProps extends MotionMessageProps {
  /** Opens the settings of the motion activation. */
  onPress?: () => void;
  hasMessage: boolean;
}

/** The way to a light's motion activation, and what it does at present. */
export function MotionActivation({ onPress, hasMessage, ...message }: MotionActivationProps) {
  const { spacing } = useTheme();
  return (
    <View style={[styles.block, { paddingBottom: spacing.sizes[5] }]}>
      {onPress && (
        <ControlButtons
          items={[
            {
              title: translate("deepTiles.camera.setDetection"),
              onPress,
              params: { icon: "devicesControlsMotion" },
            },
          ]}
        />
      )}
      {hasMessage && <MotionMessage {...message} />}
    </View>
  );
}
