/*
 * Presents a group of lights as a single light. The translator supplies the combined state of the
 * members, and two managers built on it send the changes, one for power and brightness and one for
 * colour, temperature and scenes. From that state and the group's features the page draws one of
 * four controls: scene, colour and temperature ring, dimmer, or toggle. Below it stands at most
 * one message about how the members differ.
 */
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import type { ColorReport } from "@/components/rings/ColorPicker";
import type { SegmentReport } from "@/components/rings/SegmentPicker";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { getTemperatureIndex } from "@/core/colors";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import {
  CoreControlColorTempLight,
  CoreControlDimmableLight,
  CoreControlScene,
  CoreControlToggle,
  type LightPicker,
} from "@/deep-tiles/core-controls";
import {
  type LightGroupActionTranslator,
  useBaseGroupUIManager,
  useDeviceOrGroupActionTranslator,
  useLightGroupDeviceUIManager,
} from "@/devices/control";
import { LightFeatures, LightWorkMode } from "@/devices/enums";
import type { ScrollView } from "@/platform/scroll";
import { withHash } from "../light/ColorTempLightControl";
import { sceneLabel } from "../light/LightModeControl";
import { choosePicker } from "../light/lightControl";
import { TabPage } from "../TabPage";
import type { DeepTileTabView } from "../tabParams";
import { GroupMessage, isAllAway, offIcon } from "./groupStatus";
import { getGroupAction } from "./useGroupDeepTileBottomTx";

const WARM_WHITE = 2700;

/** Says in what the lights of a group differ. */
function getLightGroupMessage(lights: LightGroupActionTranslator): TranslationKey | undefined {
  // The order matters, since the first match wins: members out of reach hide all other
  // differences, and differing scenes hide the general message. Differing scenes count only while
  // at least one light is on.
  if (lights.offlineAndUpdateOnly) return "groupDeepTiles.offlineUpdatingMessage";
  if (lights.hasMixedScene && !lights.allDevicesOff) return "groupDeepTiles.lightGroup.mixedSceneMessage";
  const { lightMode } = lights;
  // Levels matter only for a group that can be dimmed, and colour or temperature only in the
  // matching mode. An undefined mode counts as a difference.
  const looksMixed =
    (lights.isDimmable && !lights.hasSameLevel) ||
    lightMode === undefined ||
    (lightMode === LightWorkMode.COLOUR && !lights.hasSameColor) ||
    (lightMode === LightWorkMode.WHITE && !lights.hasSameTemp);
  // A group that is partly on is mixed whatever else holds: with 3 of 5 lights on, both flags are
  // false. Differing levels or colours count only while the group is active, so lights that are
  // all off give no message.
  const isMixed = (!lights.allDevicesOn && !lights.allDevicesOff) || (lights.active && looksMixed);
  return isMixed ? "groupDeepTiles.lightGroup.mixedMessage" : undefined;
}

/** The manager has told the user already. */
const send = (change: Promise<void>) => void change.catch(() => undefined);

/** Lights that are one light here. */
export const LightGroupTabView: DeepTileTabView = observer(function LightGroupTabView({ route }) {
  const { deviceOrGroup: group, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    route.params.id,
    DeepTileTypes.LIGHT_GROUP,
  );
  const lights = deepTileActionTranslator.current;
  const power = useBaseGroupUIManager(group, lights);
  const light = useLightGroupDeviceUIManager(group, lights);
  // The mode sets this only at the first render. Later changes come from the user, from leaving a
  // scene or from switching the group on or off.
  const [wanted, setVariant] = useState<LightPicker>(
    lights.lightMode === LightWorkMode.WHITE ? "temperature" : "color",
  );
  // Members that can do more than others leave nothing to choose.
  const variant = choosePicker(group, wanted);
  const page = useRef<ScrollView>(null);
  const { cm } = useTheme();

  const { isActive, level } = power;
  const isStrip = group.type === DeepTileTypes.LIGHT_STRIP_GROUP;
  const hasColors = group.supportsFeature(LightFeatures.COLOR_MODE);
  const hasTemperatures = group.supportsFeature(LightFeatures.COLOR_TEMP);

  const leaveScene = async () => {
    const usual = hasColors ? LightWorkMode.COLOUR : LightWorkMode.WHITE;
    // Without a stored mode the group goes back to colour if it supports that, and otherwise to
    // white.
    const mode = (await light.retrievePrevModeFromLocalStorage()) ?? usual;
    if (mode === LightWorkMode.COLOUR) {
      // The picker is switched before the stored value is read and sent, so it already matches the
      // mode being restored.
      setVariant("color");
      await light.setColorToActionManager(await light.getPrevColorFromLocalStorage());
    } else {
      setVariant("temperature");
      const coolest = lights.config.temperature_setting_values?.min || WARM_WHITE;
      // A stored temperature that is missing or 0 gives way to the configured minimum, and a
      // minimum that is missing or 0 gives way to 2700.
      const degrees = (await light.getPrevTempFromLocalStorage()) || coolest;
      // The manager needs the temperature both in degrees and as its place in the list of
      // temperatures.
      const index = getTemperatureIndex(degrees, light.temperatures);
      await light.setTemperatureToActionManager({ degrees, index });
    }
  };
  const pick = (report: ColorReport | SegmentReport) => {
    if (report.pickerType === "color") {
      Analytics.logTimedEvent(AnalyticsEvent.LIGHT_COLOR_TAP, {
        newColor: report.hex,
        ingleDeviceOrGroup: "group",
      });
      // Not awaited: send swallows a rejection, so a failed change leaves no unhandled promise.
      send(light.setColorToActionManager(report.hex));
    } else if (report.degrees !== undefined) {
      // Only a report with degrees gets here; a temperature report without them is dropped, with
      // nothing logged or sent.
      const { hex, degrees, index } = report;
      const values = { newHex: hex, newDegrees: degrees, ingleDeviceOrGroup: "group" };
      Analytics.logTimedEvent(AnalyticsEvent.LIGHT_TEMPERATURE_TAP, values);
      send(light.setTemperatureToActionManager({ degrees, index }));
    }
  };
  const dim = (value: number) => send(power.setLevelToActionManager(value));

  const renderCoreControl = () => {
    // Scenes are tested first, because a group with scenes may also have colours and would
    // otherwise get the ring below. A group that is off skips this and the next two branches and
    // ends at the toggle.
    if (isActive && lights.lightMode?.includes("scene") && group.supportsFeature(LightFeatures.SCENES)) {
      // A scene without colours gets a single accent colour for its gradient, and a missing scene
      // is labelled as mixed.
      const { lightScene, sceneColors } = lights;
      return (
        <CoreControlScene
          centerIconName={isStrip ? "devicesStatusLightsLedStripOff" : "devicesStatusLightsLightbulbOff"}
          centerText="deepTiles.ledTuner"
          gradientColors={sceneColors.length > 0 ? sceneColors : [cm.accent.accent13]}
          hideInvertedCommas={lights.hasMixedScene}
          isActive
          onPress={() => send(leaveScene())}
          scene={lightScene ? sceneLabel(lightScene) : translate("deepTiles.light.mixed")}
          testID={`LightGroupTabView_CoreControlScene_${lightScene}`}
        />
      );
    }
    // One of the two features is enough for this ring, but the button that changes between colour
    // and temperature needs both.
    if (isActive && (hasColors || hasTemperatures)) {
      return (
        <CoreControlColorTempLight
          active
          bottomContent={
            lights.hasSameLevel ? undefined : translate("groupDeepTiles.lightGroup.mixedBrightness")
          }
          brightness={level}
          colors={[]}
          degrees={light.temperature}
          enableTempColor={hasTemperatures && hasColors}
          onBrightnessChanged={({ value }) => {
            const values = { newLevel: value, singleDeviceOrGroup: "group" };
            Analytics.logTimedEvent(AnalyticsEvent.LIGHT_BRIGHTNESS_TAP, values);
            dim(value);
          }}
          onDragEnd={pick}
          onPressTempColor={() => setVariant(variant === "color" ? "temperature" : "color")}
          scrollViewRef={page}
          segmentTemperatures={light.temperatures}
          selectedColor={light.color && withHash(light.color)}
          selectedTemp={light.selectedTemperatureIndex}
          temperaturesHistory={[]}
          testID="LightGroupTabView_CoreControlColorTempLight"
          variant={variant}
        />
      );
    }
    // Reached only by an active group with neither colours nor temperatures.
    if (isActive && group.supportsFeature(LightFeatures.BRIGHTNESS)) {
      return (
        <CoreControlDimmableLight
          active
          onDrag={({ percentage }) => dim(percentage)}
          onDragEnd={({ percentage }) => dim(percentage)}
          ringColor={cm.accent.accent13}
          scrollViewRef={page}
          testID="LightGroupTabView_CoreControlDimmableLight"
          value={level}
        />
      );
    }
    // Used only for an active group that can't be dimmed; in other cases the ring colour is left
    // to the control.
    const onColor = lights.allDevicesOn ? cm.accent.accent13 : cm.accent.accent4;
    return (
      <CoreControlToggle
        active={isActive}
        borderColorOverride={isAllAway(lights) ? cm.scrim.onsurface : undefined}
        bottomTxOverride={getGroupAction(lights, group.type)}
        iconNameActive="devicesStatusLightsLightbulbOn"
        iconNameInactive={
          isStrip
            ? offIcon(lights, "devicesStatusLightsLedStripOff", "devicesStatusLightsLedStripDisabled")
            : offIcon(lights, "devicesStatusLightsLightbulbOff", "devicesStatusLightsLightbulbDisabled")
        }
        onPress={() => {
          // With no member in reach a press does nothing, and the picker stays as it is too.
          if (lights.offlineAndUpdateOnly) return;
          if (hasColors || hasTemperatures)
            setVariant(lights.lightMode === LightWorkMode.COLOUR ? "color" : "temperature");
          // A partly lit group is completed first: with 2 of 3 lights on, allDevicesOn is false
          // and the press asks for on. Only when all are on does it ask for off.
          void power.toggleActiveToActionManager(!lights.allDevicesOn);
        }}
        ringColor={isActive && !lights.isDimmable ? onColor : undefined}
        testID="LightGroupTabView_CoreControlLightToggle"
        topTx={isStrip ? "groupDeepTiles.ledStrip" : "groupDeepTiles.lights"}
      />
    );
  };

  const message = getLightGroupMessage(lights);
  return (
    <TabPage scrollRef={page}>
      {renderCoreControl()}
      {message && <GroupMessage>{translate(message)}</GroupMessage>}
    </TabPage>
  );
});
