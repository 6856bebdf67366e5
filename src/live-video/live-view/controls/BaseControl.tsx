/*
 * Draws one round control with its picture, colours and label, and decides whether a tap on it
 * counts. The specific controls pass in their state and an `onTap`; this component adds the rules
 * they share. A tap first has to find the button enabled, then has to come late enough after the
 * previous one, and last has to be allowed in the active state. Only then does it reach `onTap`.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Image, Text } from "@/components";
import type { PictureSource } from "@/components/image/Image";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import type { Read } from "@/core/cloudRecords";
import { addAlpha } from "@/core/colors";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import type { Device } from "@/devices";
import type { PhotoControlModel } from "@/devices/models/controlConfig";
import { makeTestAttributes } from "@/platform/testAttributes";
import { ON_PICTURE } from "../colors";

const log = new VornixLogger({ name: "BaseControl" });

/** Taps that follow each other sooner are one. */
const TAP_PAUSE_MS = 400;

type ControlConfig = Read<typeof PhotoControlModel>;

/** What the bar gives to each of its controls. */
export interface ControlProps {
  config: ControlConfig;
  device: Device;
  /**
   * Matters only to controls that set `disableUntilVideoReady`; the others can be tapped before
   * there is a picture.
   */
  videoReady: boolean;
  /**
   * Hides the text on the screen only; the accessibility label stays.
   */
  hideLabel: boolean;
}

interface BaseControlProps extends Omit<ControlProps, "device"> {
  active: boolean;
  /**
   * Without it a tap on an active control is logged and dropped, which suits actions that can't be
   * switched off again.
   */
  allowTapWhenActive?: boolean;
  disabled?: boolean;
  /** The camera is being asked. */
  working?: boolean;
  disableUntilVideoReady?: boolean;
  labelTx?: TranslationKey;
  /** In place of a translated label. */
  labelText?: string;
  onTap: () => void;
  testID?: string;
}

const styles = StyleSheet.create({
  // Five of them have to fit on a phone, whichever way it is held.
  control: {
    width: 90,
    height: 90,
    minWidth: 62,
    minHeight: 62,
    flexShrink: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  circle: { width: 60, height: 60, borderRadius: 30, alignItems: "center", justifyContent: "center" },
  disabled: { opacity: 0.4 },
  icon: { width: 28, height: 28 },
  label: { marginTop: 6, textAlign: "center" },
});

/** The cloud's names of pictures carry a mark of their own. A control with one picture shows it in both states. */
function useControlPicture({ icon }: ControlConfig, active: boolean): PictureSource | undefined {
  const { images } = useTheme();
  const name = active ? icon.on || icon.off : icon.off || icon.on;
  // Without any name the key becomes "icons/undefined", which the check below turns into no
  // picture.
  const key = `icons/${name?.replace("lv_", "")}`;
  // Looks at own keys only, so that a name inherited by every object doesn't pass for a picture.
  const isKnown = (text: string): text is ImageKey => Object.hasOwn(images, text);
  return isKnown(key) ? images[key] : undefined;
}

/** A round button under, or beside, a camera's picture. */
export function BaseControl(props: BaseControlProps) {
  const { active, config, disabled, working, videoReady, hideLabel, labelTx, labelText, onTap } = props;
  const { cm, typography } = useTheme();
  // A ref, since a new time needs no new drawing. Starting at minus infinity makes the first tap's
  // distance infinite, so it is never swallowed.
  const tappedAt = useRef(Number.NEGATIVE_INFINITY);
  const picture = useControlPicture(config, active);
  const isDisabled = (props.disableUntilVideoReady && !videoReady) || disabled || working;
  // `??` lets even an empty `labelText` win over the translated label.
  const label = labelText ?? (labelTx ? translate(labelTx) : "");
  const isColored = active && Boolean(config.activeColor);
  const backgroundColor = isColored ? config.activeColor : addAlpha(cm.surfacedim.slice(0, -2), 0.8);

  const tap = () => {
    const sinceLast = performance.now() - tappedAt.current;
    // Set before the check, so that a swallowed tap starts the pause anew: of taps at 0, 300 and
    // 600 ms only the first counts, as each later one follows its predecessor by 300 ms.
    tappedAt.current = performance.now();
    if (sinceLast < TAP_PAUSE_MS) return;
    if (active && !props.allowTapWhenActive) log.warn("Control tap when active is not allowed");
    else onTap();
  };

  return (
    <Touchable
      {...makeTestAttributes(props.testID ?? "liveView_baseControl")}
      accessibilityLabel={label}
      accessibilityState={{ disabled: isDisabled, selected: active }}
      disabled={isDisabled}
      onPress={tap}
      style={styles.control}
    >
      <View style={[styles.circle, { backgroundColor }, isDisabled && styles.disabled]}>
        <Image
          source={picture}
          style={[styles.icon, { tintColor: isColored ? ON_PICTURE.light : cm.onsurface }]}
        />
      </View>
      {!hideLabel && (
        <Text
          numberOfLines={1}
          style={[
            styles.label,
            typography.styles.semiBold,
            { fontSize: typography.sizes.h6, color: ON_PICTURE.dark },
          ]}
          text={label}
        />
      )}
    </Touchable>
  );
}
