import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { isTranslationKey, translate } from "@/core/i18n";
import { Icon } from "../icon/Icon";
import { PressArea } from "../pressable/PressArea";
import { Text } from "../text/Text";
import { Effects, SegmentModes } from "./patterns";

export interface LedStripPatternSelectProps {
  /** "single": one row below the strip leads on. Any other: a choice of the mode and one of the effect, above it. */
  mode?: string;
  /** The strip. */
  children?: ReactNode;
  selectedMode?: string;
  /** A strip may have an effect that has no name, only a number. */
  selectedEffect?: string | number;
  onPress?: () => void;
  onPressPattern?: () => void;
  onPressMotion?: () => void;
  hideSelect?: boolean;
}

const styles = StyleSheet.create({
  frame: { minHeight: 80 },
  strip: { height: 40 },
  halves: { flexDirection: "row" },
  half: { width: "50%" },
  selector: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 40,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
  },
  text: { flex: 1 },
  centred: { textAlign: "center" },
});

/** The word for a mode or an effect; what has none stands for itself. */
function nameOf(group: "mode" | "effects", value: string | number): string {
  const key = `deepTiles.ledStripPatternSelect.${group}.${String(value).toLowerCase()}`;
  return isTranslationKey(key) ? translate(key) : String(value);
}

interface SelectorProps {
  type: "pattern" | "motion";
  text: string;
  icon: "chevronRight" | "chevronDown";
  isCentred?: boolean;
  onPress?: () => void;
}

function PatternSelector({ type, text, icon, isCentred, onPress }: SelectorProps) {
  const { cm, iconSizes } = useTheme();
  return (
    <PressArea
      activeOpacity={0.7}
      onPress={onPress}
      style={[styles.selector, { borderBottomColor: cm.outlinevariant }]}
      testID={`${type}_select_${text}}`}
    >
      <Text preset="bodySmall" style={[styles.text, isCentred && styles.centred]} text={text} version={2} />
      <Icon name={icon} size={iconSizes.sizes[2]} />
    </PressArea>
  );
}

/** Frames a light strip with what its colours do, and leads to the choice of that. */
export function LedStripPatternSelect(props: LedStripPatternSelectProps) {
  const { mode = "single", selectedMode = SegmentModes.DISTRIBUTED, selectedEffect = Effects.SOLID } = props;
  const { cm } = useTheme();
  const pattern = nameOf("mode", selectedMode);
  const motion = nameOf("effects", selectedEffect);
  const strip = <View style={styles.strip}>{props.children}</View>;

  if (mode === "single")
    return (
      <View style={styles.frame}>
        {strip}
        {!props.hideSelect && (
          <PatternSelector
            icon="chevronRight"
            isCentred
            onPress={props.onPress}
            text={`${pattern} • ${motion}`}
            type="pattern"
          />
        )}
      </View>
    );

  return (
    <View style={styles.frame}>
      {!props.hideSelect && (
        <View style={styles.halves}>
          <View style={[styles.half, { borderRightWidth: 1, borderRightColor: cm.outlinevariant }]}>
            <PatternSelector
              icon="chevronDown"
              onPress={props.onPressPattern}
              text={pattern}
              type="pattern"
            />
          </View>
          <View style={styles.half}>
            <PatternSelector icon="chevronDown" onPress={props.onPressMotion} text={motion} type="motion" />
          </View>
        </View>
      )}
      {strip}
    </View>
  );
}
