/*
 * Draws a ring of three fan speeds around a middle that depends on `active`. While the purifier is
 * off, the middle is an icon that can be pressed; while it is on, it shows place, temperature and
 * weather, and the filter button may appear below. The component keeps no state of its own: a
 * choice goes out through `setMode`, and the marked segment follows from the `mode` that comes
 * back.
 */
import { StyleSheet, View } from "react-native";
import { CenterUi } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { ControlButtons } from "./ControlButtons";
import { IconCenter } from "./IconCenter";
import { getModeButtons, ModeRing } from "./ModeRing";

/** Low, medium and high. */
type FanSpeed = 1 | 2 | 3;

export interface CoreControlAirPurifierProps {
  /** Whether the purifier is on. */
  active?: boolean;
  /** Of the middle while the purifier is off. */
  onPress?: () => void;
  /**
   * Without it no speed is found in `SPEEDS`, and the ring gets -1 as the chosen one.
   */
  mode?: FanSpeed;
  setMode?: (mode: FanSpeed) => void;
  /** Whether there is a button for it. */
  resetFilter?: boolean;
  /**
   * The button shows whether or not this is given, as `resetFilter` is true by default.
   */
  onResetFilter?: () => void;
  /** The next three show as they are, while it is on. */
  weatherCondition?: string;
  /**
   * Shown with a bare degree sign and not converted, so the caller picks the unit.
   */
  temperature?: number;
  location?: string;
}

/**
 * The order is that of the buttons on the ring, not that of the speeds. `chosen` is a position in
 * this list, not a speed: mode 2 gives 0, mode 3 gives 1 and mode 1 gives 2. Reordering the
 * entries moves buttons and mark together.
 */
const SPEEDS = [
  { value: 2, icon: "devicesControlsWingspeedMedium" },
  { value: 3, icon: "devicesControlsWingspeedHigh" },
  { value: 1, icon: "devicesStatusWindspeedLow" },
] as const;

const styles = StyleSheet.create({ column: { alignItems: "center" } });

/** Turns an air purifier on, then chooses how fast its fan turns. No page shows it. */
export function CoreControlAirPurifier(props: CoreControlAirPurifierProps) {
  const { active = false, resetFilter = true, temperature = 64 } = props;
  // These defaults, like the temperature above, appear in the middle as if they were real readings
  // when the caller leaves them out.
  const { weatherCondition = "Overcast", location = "Austin, TX" } = props;
  const theme = useTheme();
  const { cm } = theme;
  // Shared by the three texts in the middle, so that they stay alike.
  const color = { color: cm.onsurface };
  return (
    <View style={styles.column}>
      <ModeRing
        active={active}
        buttons={getModeButtons<FanSpeed>(
          theme,
          SPEEDS.map((speed) => ({
            ...speed,
            label: translate(`deepTiles.airPurifier.fanSpeed.${speed.value}`),
            segmentColor: speed.value === 2 ? cm.surfacecontainer : cm.outlinevariant,
          })),
          { segmentColor: cm.accent.accent10, textColor: cm.accent.onaccent10 },
          props.setMode,
        )}
        chosen={SPEEDS.findIndex(({ value }) => value === props.mode)}
      >
        {active ? (
          <CenterUi
            backgroundColor={cm.surface}
            borderColor={cm.surface}
            bottomContent={location}
            bottomContentStyle={color}
            centerContent={`${temperature}°`}
            centerContentStyle={color}
            testID="center_ui_button_music_sync"
            topContent={weatherCondition}
            topContentStyle={color}
            variant="text"
          />
        ) : (
          <IconCenter
            bottomText={translate("deepTiles.airPurifier.turnOn")}
            icon="devicesStatusAppliancesPurifierOff"
            isLit={false}
            onPress={props.onPress}
            testID="center_ui_button_music_sync"
            topText={translate("deepTiles.airPurifier.purifier")}
          />
        )}
      </ModeRing>
      {active && resetFilter && (
        <ControlButtons
          items={[
            {
              title: translate("deepTiles.airPurifier.resetFilter"),
              onPress: props.onResetFilter,
              params: { icon: "reset" },
            },
          ]}
        />
      )}
    </View>
  );
}
