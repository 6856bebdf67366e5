/*
 * Draws a white, a coloured or a cycling ring around one shared middle, with a row of buttons for
 * changing between them. It keeps no state: the view, the colour and whether the light is on come
 * from the props, and presses and drags only go out through callbacks. The ring and the marked
 * button therefore change once the caller passes new values back.
 */
import { StyleSheet, View } from "react-native";
import { CenterUi, Icon, Ring } from "@/components";
import type { ColorReport } from "@/components/rings/ColorPicker";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import { type TranslateValues, translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { ControlButtons } from "./ControlButtons";

type DiffuserView = "white" | "colors" | "colorCycle";

export interface CoreControlDiffuserLightProps {
  /**
   * Without it the colour cycle shows. It isn't checked against the `enable` flags, so a view can
   * be on display without having a button.
   */
  currentView?: DiffuserView;
  setCurrentView?: (view: DiffuserView) => void;
  color?: string;
  /**
   * Gets the hex value of each report, both during a drag and at its end, before `onDrag` or
   * `onDragEnd` gets the whole report.
   */
  setColor?: (hex: string) => void;
  onDrag?: (report: ColorReport) => void;
  onDragEnd?: (report: ColorReport) => void;
  /** Whether the light is on. */
  active?: boolean;
  /**
   * Of the middle, in each view and whether the light is on or off. The caller has to decide what
   * a press means.
   */
  onPress?: () => void;
  /** Of the white light. */
  ringColor?: string;
  topTx?: TranslationKey;
  /**
   * Shown while the light is off, since it names what a press will do; `bottomTxDeactivate` takes
   * its place while the light is on.
   */
  bottomTxActivate?: TranslationKey;
  bottomTxDeactivate?: TranslationKey;
  /** For all three texts. */
  topTxOptions?: TranslateValues;
  /**
   * A flag that is left out counts as false and hides its button.
   */
  enableColorCycle?: boolean;
  enableColors?: boolean;
  enableWhite?: boolean;
  scrollViewRef?: ScrollViewRef;
}

/**
 * The order here is the order of the buttons. With only `enableWhite` and `enableColors` set, the
 * row has the colours first and white second. The literal types from `as const` let `flag` be used
 * as a key of the props.
 */
const VIEWS = [
  {
    view: "colorCycle",
    flag: "enableColorCycle",
    title: "deepTiles.diffuser.colorCycle",
    icon: "devicesControlsColorCycle",
  },
  {
    view: "colors",
    flag: "enableColors",
    title: "deepTiles.ledStripPatternSelect.colors",
    icon: "devicesControlsColors",
  },
  {
    view: "white",
    flag: "enableWhite",
    title: "deepTiles.diffuser.white",
    icon: "devicesControlsWhiteLight",
  },
] as const;

const styles = StyleSheet.create({ column: { width: "100%", alignItems: "center" } });

/** A diffuser's light: white, in one colour, or running through all of them. No page shows it. */
export function CoreControlDiffuserLight(props: CoreControlDiffuserLightProps) {
  const { currentView = "colorCycle", color = "#ffffff", active = true, scrollViewRef } = props;
  const { cm, iconSizes, spacing } = useTheme();
  const isColored = currentView === "colors";
  // A text without a key stays undefined and never reaches `translate`.
  const say = (key?: TranslationKey) => key && translate(key, props.topTxOptions);
  // Stays undefined outside the colours view, so that the text and the icon fall back to the
  // theme's colours there.
  const contrast = isColored ? getColorContrast(color) : undefined;
  const textColor = contrast ?? (active ? cm.onsurface : cm.onsurfacevariant);
  // Built once and handed to whichever ring is drawn. The three conditions below exclude each
  // other, so it appears in one place at a time.
  const center = (
    <CenterUi
      backgroundColor={isColored ? (active ? color : cm.scrim.onsurface) : cm.surface}
      borderColor={isColored ? cm.scrim.onsurface : cm.outlinevariant}
      bottomContent={say(active ? props.bottomTxDeactivate : props.bottomTxActivate)}
      bottomContentStyle={{ color: textColor }}
      centerContent={
        <Icon
          accent={contrast ?? cm.onsurfacevariant}
          color={textColor}
          name={active ? "devicesStatusLightsLightbulbOn" : "devicesStatusLightsLightbulbOff"}
          size={iconSizes.sizes[8]}
        />
      }
      onPress={props.onPress}
      testID="center_ui_button_music_sync"
      topContent={say(props.topTx)}
      topContentStyle={{ color: textColor }}
      variant="icon"
    />
  );
  // Wraps one of the two drag callbacks, so that `setColor` is told in both cases, even if the
  // caller gave no callback for that step.
  const follow = (tell?: (report: ColorReport) => void) => (report: ColorReport) => {
    props.setColor?.(report.hex);
    tell?.(report);
  };
  return (
    <View style={[styles.column, { backgroundColor: cm.surface, gap: spacing.sizes[5] }]}>
      {currentView === "white" && (
        <Ring active={active} color={props.ringColor} variant="default">
          {center}
        </Ring>
      )}
      {isColored && (
        <Ring
          color={color}
          onDrag={follow(props.onDrag)}
          onDragEnd={follow(props.onDragEnd)}
          scrollViewRef={scrollViewRef}
          variant="color_picker"
        >
          {center}
        </Ring>
      )}
      {currentView === "colorCycle" && <Ring variant="cycle">{center}</Ring>}
      <ControlButtons
        items={VIEWS.filter(({ flag }) => props[flag]).map(({ view, title, icon }) => ({
          title: translate(title),
          // Only asks for the view. The button is marked when `currentView` comes back changed.
          onPress: () => props.setCurrentView?.(view),
          params: { icon, isToggle: true, isActive: view === currentView },
        }))}
      />
    </View>
  );
}
