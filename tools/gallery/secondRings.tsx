/*
 * Gallery pages for the second generation of rings. These rings are controlled: a small component
 * around each holds the value, passes it in and stores what the ring reports, so the photographed
 * cases also work under a finger. The drag pages do the same inside the scrolling page borrowed
 * from the first generation, and write the end of a gesture as text for tests. Still cases are
 * wrapped by one helper, and all pages leave in one record keyed by name.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import {
  DualSliderCenterUiV2,
  Icon,
  IconCenterUiV2,
  RingV2,
  SingleSliderCenterUiV2,
  TextCenterUiV2,
} from "@/components";
import type { RingButton } from "@/components/rings/second-generation/ButtonsRingV2";
import { useTheme } from "@/content/theme";
import { getTemperaturesRange } from "@/core/colors";
import { Case, Cases, ignore } from "./frame";
import { Page } from "./rings";

/**
 * The start counts at the first render only; from then on the level belongs to this component. The
 * text is rounded, but the ring gets the exact level.
 */
function Brightness({ start }: { start: number }) {
  const { cm } = useTheme();
  const [level, setLevel] = useState(start);
  return (
    <RingV2.SliderV2
      color={cm.accent.accent13}
      indicatorColor={cm.accent.onaccent13}
      onValueChange={setLevel}
      value={level}
    >
      <TextCenterUiV2
        bottomContent="Turn off"
        centerContent={level.toFixed(0)}
        centerContentUnit="%"
        onPress={ignore}
        pressable
        topContent="Brightness"
      />
    </RingV2.SliderV2>
  );
}

/**
 * A press on the centre flips the state, and the ring, the icon and the text all follow from that
 * one flag, so they can't disagree.
 */
function Power({ isOn, gradientColors }: { isOn: boolean; gradientColors?: string[] }) {
  const { cm } = useTheme();
  const [active, setActive] = useState(isOn);
  return (
    <RingV2.Default active={active} color={cm.accent.accent13} gradientColors={gradientColors}>
      <IconCenterUiV2
        bottomContent={active ? "Turn off" : "Turn on"}
        centerContent={
          <Icon
            name={active ? "devicesStatusLightsLightbulbOn" : "devicesStatusLightsLightbulbOff"}
            size={64}
          />
        }
        onPress={() => setActive(!active)}
        pressable
        topContent="Light tuner"
      />
    </RingV2.Default>
  );
}

/**
 * A centre with its own level, independent of the ring around it. Without a colour the background
 * is left to the component.
 */
function Level({ color, start = 60 }: { color?: string; start?: number }) {
  const [level, setLevel] = useState(start);
  return (
    <SingleSliderCenterUiV2
      backgroundColor={color}
      bottomContent={`${level.toFixed(0)}%`}
      centerContent={<Icon name="devicesStatusBrightness" size={64} />}
      onValueChange={setLevel}
      pressable
      topContent="Brightness"
      value={level}
    />
  );
}

/**
 * One state colours both the ring and the centre, so the centre shows a new colour as soon as the
 * ring reports it. The value is turned into a string because the state holds strings.
 */
function PickedColor({ start }: { start: string }) {
  const [color, setColor] = useState(start);
  return (
    <RingV2.ColorPickerV2 color={color} onChange={({ value }) => setColor(String(value))}>
      <Level color={color} />
    </RingV2.ColorPickerV2>
  );
}

function PickedTemperature() {
  const [temperature, setTemperature] = useState(4600);
  // The state holds degrees, and the centre's colour is looked up from them. The match must be
  // exact: degrees that are not in the range find no slot, and the centre then gets no colour
  // instead of failing.
  const slot = getTemperaturesRange().find(({ degrees }) => degrees === temperature);
  return (
    <RingV2.TemperaturePickerV2
      onChange={({ value }) => {
        setTemperature(Number(value));
        return true;
      }}
      temperature={temperature}
    >
      <Level color={slot?.segmentColor} start={25} />
    </RingV2.TemperaturePickerV2>
  );
}

/**
 * Two rings with separate states. Each starts on a value that its history contains, "#1E88E5"
 * being the second of four colours.
 */
function Histories() {
  const [color, setColor] = useState("#1E88E5");
  const [temperature, setTemperature] = useState(2700);
  // The history names its temperatures by their index in the range, 12, 0 and 4, in the order they
  // are shown. Each index has to exist there, since its degrees and its colour are read without a
  // check.
  const ring = getTemperaturesRange();
  return (
    <>
      <RingV2.ColorHistory
        color={color}
        colorHistory={["#E53935", "#1E88E5", "#FDD835", "#43A047"].map((recent) => ({ color: recent }))}
        onChange={({ value }) => setColor(String(value))}
      />
      <RingV2.TemperatureHistory
        onChange={({ value }) => setTemperature(Number(value))}
        temperature={temperature}
        temperatureHistory={[12, 0, 4].map((index) => ({
          index,
          temperature: ring[index].degrees,
          color: ring[index].segmentColor,
        }))}
      />
    </>
  );
}

/**
 * The parent owns the list of colours, and the ring only tells what happened to one of them. At
 * most three are allowed, so the case that starts with three shows a full ring.
 */
function Colors({ start }: { start: string[] }) {
  const [colors, setColors] = useState(start);
  return (
    <RingV2.MultipleColorPickerV2
      colors={colors}
      maxColors={3}
      onSelectorChange={(changed, item, event) => {
        // The order of the tests matters. A creation with an item adds its colour at the end; any
        // other event with an item replaces the colour at the changed index; without an item that
        // index is removed. With red, blue and white, a change at 1 replaces blue, and no item at
        // 1 leaves red and white.
        if (event === "create" && item) setColors([...colors, item.color]);
        else if (item) setColors(colors.map((color, index) => (index === changed ? item.color : color)));
        else setColors(colors.filter((_, index) => index !== changed));
      }}
    >
      <Level />
    </RingV2.MultipleColorPickerV2>
  );
}

/**
 * The list of buttons is the state, with the active flag inside each button. The first outlet
 * starts active, and the labels count from 1 while the index counts from 0.
 */
function Outlets({ count, toggleButtons }: { count: number; toggleButtons?: boolean }) {
  const { cm } = useTheme();
  const [buttons, setButtons] = useState(
    Array.from(
      { length: count },
      (_, index): RingButton => ({
        icon: "devicesControlsPoweroutlet1",
        label: `Outlet ${index + 1}`,
        active: index === 0,
        segmentColor: cm.surfacecontainer,
        textColor: cm.onsurfacevariant,
        highlightState: { segmentColor: cm.accent.accent5, textColor: cm.accent.onaccent5 },
      }),
    ),
  );
  // The ring hands back the whole new list, which replaces the old one as it is.
  return <RingV2.ButtonsRingV2 buttons={buttons} onChange={setButtons} toggleButtons={toggleButtons} />;
}

/**
 * The level follows every reported value, but the text is written only for a report that comes
 * with an event. So 12.34 with an event moves the ring and reads "end 12.3", and without one it
 * just moves the ring.
 */
function DraggedLevel() {
  const [level, setLevel] = useState(10);
  const [report, setReport] = useState("");
  return (
    <Page report={report}>
      {(page) => (
        <View testID="ring">
          <RingV2.SliderV2
            onValueChange={(value, event) => {
              setLevel(value);
              if (event) setReport(`end ${value.toFixed(1)}`);
            }}
            scrollViewRef={page}
            value={level}
          >
            <TextCenterUiV2 centerContent={level.toFixed(0)} centerContentUnit="%" topContent="Brightness" />
          </RingV2.SliderV2>
        </View>
      )}
    </Page>
  );
}

/**
 * Two gestures share one report. The ring writes "end" with the colour when its drag ends, and the
 * slider in the centre writes "level" when it stops. The slider's value stays at 60 because this
 * page doesn't store its level.
 */
function DraggedColor() {
  const [color, setColor] = useState("#00ffff");
  const [report, setReport] = useState("");
  return (
    <Page report={report}>
      {(page) => (
        <View testID="ring">
          <RingV2.ColorPickerV2
            color={color}
            onChange={({ value, eventType }) => {
              setColor(String(value));
              if (eventType === "onDragEnd") setReport(`end ${value}`);
            }}
            scrollViewRef={page}
          >
            <SingleSliderCenterUiV2
              backgroundColor={color}
              onValueChange={(value, phase) => phase === "stop" && setReport(`level ${value.toFixed(0)}`)}
              scrollViewRef={page}
              topContent="Brightness"
              value={60}
            />
          </RingV2.ColorPickerV2>
        </View>
      )}
    </Page>
  );
}

/**
 * The temperature is stored at each change, so the ring keeps up with the finger, while the report
 * waits for the end of the drag.
 */
function DraggedTemperature() {
  const [temperature, setTemperature] = useState(4600);
  const [report, setReport] = useState("");
  return (
    <Page report={report}>
      {(page) => (
        <View testID="ring">
          <RingV2.TemperaturePickerV2
            onChange={({ value, eventType }) => {
              setTemperature(Number(value));
              if (eventType === "onDragEnd") setReport(`end ${value}`);
              return true;
            }}
            scrollViewRef={page}
            temperature={temperature}
          />
        </View>
      )}
    </Page>
  );
}

/**
 * Makes a component out of ready elements, which are created once as the module loads. State is
 * safe with that, as it belongs to each mounted component and not to its element. Inside the drag
 * pages the same word means the scroll view's ref.
 */
const page = (children: ReactNode) => () => <Cases>{children}</Cases>;

/**
 * Among the pages with buttons, the even counts 2, 4 and 6 get toggle buttons, and 3 and 5 do not,
 * so one page shows both kinds.
 */
export const secondRings = {
  "ring v2 slider": page(
    [0, 4, 30, 100].map((start) => (
      <Case key={start} name={`${start}%`}>
        <Brightness start={start} />
      </Case>
    )),
  ),
  "ring v2 default": page(
    <>
      <Case name="on">
        <Power isOn />
      </Case>
      <Case name="off">
        <Power isOn={false} />
      </Case>
      <Case name="gradient">
        <Power gradientColors={["#E53935", "#FDD835", "#1E88E5"]} isOn />
      </Case>
    </>,
  ),
  "ring v2 color": page(
    <>
      <Case name="blue">
        <PickedColor start="#3949AB" />
      </Case>
      <Case name="white, at 3 o'clock">
        <PickedColor start="#FFFFFF" />
      </Case>
    </>,
  ),
  "ring v2 temperature": page(
    <Case name="4600 K, two histories">
      <PickedTemperature />
      <Histories />
    </Case>,
  ),
  "ring v2 several colors": page(
    <>
      <Case name="one, another can be added">
        <Colors start={["#FF0000"]} />
      </Case>
      <Case name="as many as there can be">
        <Colors start={["#FF0000", "#0000FF", "#FFFFFF"]} />
      </Case>
    </>,
  ),
  "ring v2 buttons": page(
    [2, 3, 4, 5, 6].map((count) => (
      <Case key={count} name={`${count} outlets`}>
        <Outlets count={count} toggleButtons={count % 2 === 0} />
      </Case>
    )),
  ),
  "ring v2 states": page(
    <>
      <Case name="25% filled">
        <RingV2.ProgressIndicatorV2 color="#1E88E5" value={25} />
      </Case>
      <Case name="colour cycle">
        <RingV2.Cycle color="#E53935">
          <IconCenterUiV2 topContent="Color Cycle" />
        </RingV2.Cycle>
      </Case>
      <Case name="100 dB">
        <RingV2.Waves color="#8E24AA" decibels={100}>
          <IconCenterUiV2 topContent="Music" />
        </RingV2.Waves>
      </Case>
      <Case name="two levels">
        <RingV2.Default active color="#FDD835">
          <DualSliderCenterUiV2
            borderColor="#dddddd"
            leftConfig={{ topContent: "Brightness", centerContent: "devicesStatusBrightness" }}
            leftValue={70}
            rightConfig={{ topContent: "Speed", centerContent: "devicesStatusSpeed", bottomContent: 42.6 }}
            rightValue={20}
          />
        </RingV2.Default>
      </Case>
    </>,
  ),
  "ring v2 drag: dimmer": DraggedLevel,
  "ring v2 drag: colors": DraggedColor,
  "ring v2 drag: temperature": DraggedTemperature,
};
