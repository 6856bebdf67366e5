/*
 * Shows the large controls of the device screens, each in several fixed states, with one page for
 * each kind of control. The objects at the top hold the props that several cases share; a case
 * spreads one of them and adds or overrides what makes its state. `page` turns a record of
 * labelled elements into a component that lists them. No state is kept here, so the props of a
 * control stay as written whatever is pressed, and anything that moves comes from the control
 * itself.
 */
import type { ReactNode } from "react";
import { getTemperaturesRange } from "@/core/colors";
import {
  CoreControlAirPurifier,
  CoreControlColorTemperatureLight,
  CoreControlColorTempLight,
  CoreControlDiffuserLight,
  CoreControlDiffuserToggle,
  CoreControlDimmable,
  CoreControlDimmableLight,
  CoreControlFloodlightLight,
  CoreControlLightSegmented,
  CoreControlMusicSync,
  CoreControlOutlet,
  CoreControlOutletV2,
  CoreControlPetFeeder,
  CoreControlPetFeederStatus,
  CoreControlPetFountain,
  CoreControlScene,
  CoreControlSceneV2,
  CoreControlSegmentedLight,
  CoreControlSiren,
  CoreControlTimer,
  CoreControlToggle,
  CoreControlToggleV2,
  CoreControlWaves,
} from "@/deep-tiles/core-controls";
import { Case, Cases, ignore } from "./frame";

/**
 * Returns a component, not an element, so that the table below holds pages ready to render. The
 * elements are created once, when the module loads, but the controls mount only when their page is
 * drawn. The label serves as heading and as React key, so it must be unique within its page; the
 * cases appear in the order in which they are written.
 */
const page = (cases: Readonly<Record<string, ReactNode>>) => () => (
  <Cases>
    {Object.entries(cases).map(([name, control]) => (
      <Case key={name} name={name}>
        {control}
      </Case>
    ))}
  </Cases>
);

/**
 * For handlers that answer with a promise: it resolves to true without any device being asked.
 */
const agree = async () => true;
/**
 * The full list of whites. The samples cut their short histories from it: slice(2, 5) takes the
 * entries at 2, 3 and 4, thus three of them.
 */
const white = getTemperaturesRange();
const picks = [{ segmentColor: "#ff8000" }, { segmentColor: "#2040ff" }];
/**
 * Serves as the colours of scenes, of distributed colours and of single segments alike, so a
 * change here shows on several pages.
 */
const gradient = ["#ff5e00", "#ffd000", "#00c2a8"];
/**
 * Has no `active`, so spreading it alone gives the "off" case, and the "on" cases add the prop.
 * `as const` keeps the icon names and text keys literal; widened to string, they would no longer
 * fit a prop that accepts only certain names.
 */
const bulb = {
  iconNameActive: "devicesStatusLightsLightbulbOn",
  iconNameInactive: "devicesStatusLightsLightbulbOff",
  topTx: "deepTiles.lightTuner",
  onPress: ignore,
} as const;
/**
 * Both generations of the outlet get this list, so they can be compared with the same content: one
 * switched on, one off, and one of the type "usb".
 */
const outlets = [
  { id: "1", label: "Lamp", state: true },
  { id: "2", label: "Fan", state: false },
  { id: "3", label: "USB", state: true, type: "usb" },
];
/**
 * Active from the start, unlike `bulb`: the "off" case has to write active={false}, and after the
 * spread, since the later prop wins. All supported features are on, so that no case hides a part
 * of the control for lack of one.
 */
const tuner = {
  active: true,
  brightness: 60,
  onChange: agree,
  onSlide: ignore,
  supportedFeatures: { history: true, colors: true, temperature: true, scenes: true },
} as const;
/**
 * Used by the pages of colours and, through `strip`, by those of strips, so a prop added here
 * reaches both. It leaves `active` out; the coloured lights add it, except for "off".
 */
const picker = {
  colors: picks,
  temperaturesHistory: white.slice(2, 5),
  segmentTemperatures: white,
  brightness: 60,
  selectedColor: "#ff8000",
  selectedTemp: 12,
  enableHistory: true,
  enableTempColor: true,
} as const;
/**
 * 600 seconds are 10:00 in this format. The running and the paused timer both stand at 340, which
 * is 5:40, so they differ in their status alone.
 */
const timer = { format: "mm:ss", totalSeconds: 600, setTotalSeconds: ignore } as const;
/**
 * Builds on `picker` and adds the props under which the strips expect colour and temperature. The
 * temperature repeats the 12 of selectedTemp, and the list the same three whites as
 * temperaturesHistory; change them together to keep the sample consistent.
 */
const strip = {
  ...picker,
  color: "#ff8000",
  temperatures: white.slice(2, 5),
  temperature: 12,
} as const;
/**
 * Active like `tuner`, so "off" must override it here too. It names no variant: the temperature
 * and the painted case leave that to the control's default.
 */
const segmented = { active: true, brightness: 60, onChange: agree, onSlide: ignore } as const;
/**
 * Says nothing about `active`. The cases in a colour or in white leave it to the control's
 * default, and only "off" sets it to false.
 */
const diffuser = {
  color: "#ffcc00",
  topTx: "deepTiles.diffuserToggle.diffuser",
  bottomTxActivate: "deepTiles.turnOn",
  bottomTxDeactivate: "deepTiles.turnOff",
  enableColorCycle: true,
  enableColors: true,
  enableWhite: true,
} as const;
/**
 * Without `active` this is the "off" case. Running and cleaning both add it, and cleaning also
 * needs its own flag and time.
 */
const fountain = {
  topTx: "deepTiles.petFountain.label",
  iconNameActive: "devicesStatusFoodstatusFull",
  iconNameInactive: "devicesStatusFoodstatusLow",
  onPress: ignore,
} as const;

/**
 * The keys are the pages' names, and addressOf encodes them: "control: pets" becomes
 * "#control%3A%20pets". The feeder's cases are made from the values of its status table, so a new
 * status gets a case of its own, labelled "feeder, " and the value; they are spread first and so
 * stand above the fountain's. The other states are written out one by one, and a new one needs its
 * own line.
 */
export const controls = {
  "control: switches": page({
    on: <CoreControlToggle {...bulb} active ringColor="#ffdf85" />,
    off: <CoreControlToggle {...bulb} />,
    "second generation, on": (
      <CoreControlToggleV2
        active
        color="#ffdf85"
        iconActive="devicesStatusLightsLightbulbOn"
        onPress={ignore}
        topText="Light"
      />
    ),
    "second generation, off": (
      <CoreControlToggleV2 iconInactive="devicesStatusLightsLightbulbOff" onPress={ignore} topText="Light" />
    ),
    "following music": <CoreControlMusicSync {...bulb} active decibels={80} />,
    "not following music": <CoreControlMusicSync {...bulb} />,
    waves: <CoreControlWaves active onPress={ignore} />,
  }),
  "control: outlets": page({
    "one, on": <CoreControlOutlet active bottomTx="deepTiles.turnOff" hasNightlight online />,
    "one, offline": <CoreControlOutlet bottomTx="deepTiles.offline" />,
    several: <CoreControlOutlet active bottomTx="deepTiles.deactivateAll" online switches={outlets} />,
    "second generation, several": <CoreControlOutletV2 active online switches={outlets} />,
    "second generation, one": <CoreControlOutletV2 online />,
  }),
  "control: levels": page({
    "60%": <CoreControlDimmableLight onPress={ignore} ringColor="#ffdf85" value={60} />,
    off: <CoreControlDimmableLight active={false} onPress={ignore} />,
    "floodlight that motion switches on": (
      <CoreControlFloodlightLight
        duration="2 minutes"
        motionDetectionState
        onPress={ignore}
        onPressSetDetection={ignore}
      />
    ),
    "second generation, 60%": <CoreControlDimmable active brightness={60} onChange={ignore} />,
    "second generation, off": <CoreControlDimmable brightness={60} onChange={ignore} />,
  }),
  "control: colors": page({
    color: <CoreControlColorTempLight {...picker} active />,
    "colors of before": <CoreControlColorTempLight {...picker} active toggleHistory />,
    temperature: <CoreControlColorTempLight {...picker} active variant="temperature" />,
    "temperatures of before": (
      <CoreControlColorTempLight {...picker} active toggleHistory variant="temperature" />
    ),
    off: <CoreControlColorTempLight {...picker} />,
  }),
  "control: second colors": page({
    color: <CoreControlColorTemperatureLight {...tuner} color="#2040ff" />,
    temperature: <CoreControlColorTemperatureLight {...tuner} temperature={2700} variant="temperature" />,
    scene: (
      <CoreControlColorTemperatureLight {...tuner} scene="Aurora" sceneColors={gradient} variant="scene" />
    ),
    off: <CoreControlColorTemperatureLight {...tuner} active={false} />,
  }),
  "control: strips": page({
    "one color": <CoreControlSegmentedLight {...strip} />,
    "several colors": <CoreControlSegmentedLight {...strip} selectedStripPattern={1} />,
    "standing still": (
      <CoreControlSegmentedLight {...strip} selectedMotionPattern={0} selectedStripPattern={4} />
    ),
    "painted one by one": <CoreControlSegmentedLight {...strip} editMode />,
    temperature: <CoreControlSegmentedLight {...strip} initialView="temperature" />,
  }),
  "control: second strips": page({
    "several colors": (
      <CoreControlLightSegmented {...segmented} colors={gradient} mode="distributed" variant="color" />
    ),
    temperature: <CoreControlLightSegmented {...segmented} temperature={2700} />,
    scene: <CoreControlLightSegmented {...segmented} scene="Aurora" sceneColors={gradient} variant="scene" />,
    "painted one by one": (
      <CoreControlLightSegmented {...segmented} color="#2040ff" segments={gradient} segmentsEdit />
    ),
    off: <CoreControlLightSegmented {...segmented} active={false} />,
  }),
  "control: scenes": page({
    on: <CoreControlScene gradientColors={gradient} isActive onPress={ignore} scene="Aurora" />,
    off: <CoreControlScene isActive={false} onPress={ignore} />,
    "second generation": <CoreControlSceneV2 gradientColors={gradient} onPress={ignore} scene="Aurora" />,
  }),
  "control: times": page({
    "siren, sounding": <CoreControlSiren active countDown={45} duration={60} onPress={agree} />,
    "siren, silent": <CoreControlSiren active={false} duration={60} onPress={agree} />,
    "timer, to be set": <CoreControlTimer {...timer} currentStatus="setting" />,
    "timer, running": <CoreControlTimer {...timer} currentCount={340} currentStatus="running" />,
    "timer, paused": <CoreControlTimer {...timer} currentCount={340} currentStatus="paused" />,
  }),
  "control: pets": page({
    ...Object.fromEntries(
      Object.values(CoreControlPetFeederStatus).map((status) => [
        `feeder, ${status}`,
        <CoreControlPetFeeder key={status} cups={2} onPress={ignore} progress={60} status={status} />,
      ]),
    ),
    "fountain, off": <CoreControlPetFountain {...fountain} />,
    "fountain, running": <CoreControlPetFountain {...fountain} active mode="interval" />,
    "fountain, cleaning": <CoreControlPetFountain {...fountain} active cleaning cleaningTime={12} />,
  }),
  "control: air": page({
    "purifier, on": <CoreControlAirPurifier active mode={1} />,
    "purifier, off": <CoreControlAirPurifier onPress={ignore} />,
    "diffuser, misting": <CoreControlDiffuserToggle active mistActive onPress={ignore} />,
    "diffuser, off": <CoreControlDiffuserToggle onPress={ignore} />,
    "diffuser's light, white": (
      <CoreControlDiffuserLight {...diffuser} currentView="white" ringColor="#ffcc00" />
    ),
    "diffuser's light, in a color": <CoreControlDiffuserLight {...diffuser} currentView="colors" />,
    "diffuser's light, all colors": <CoreControlDiffuserLight {...diffuser} currentView="colorCycle" />,
    "diffuser's light, off": <CoreControlDiffuserLight {...diffuser} active={false} currentView="white" />,
  }),
};
