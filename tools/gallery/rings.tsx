/*
 * Gallery pages for the first generation of rings, in two kinds. Still pages line up cases with
 * fixed values for the photographs. Drag pages hold the ring's value in state: the ring reports a
 * gesture, the state changes, and the new value goes back into the ring. They also write the last
 * report as text below the ring, where a test can read it. Both kinds end up in one exported
 * record, and the scrolling page around the drag rings is exported for other galleries.
 */
import { type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CameraControl, CenterUi, Icon, Ring, Text, TimerRunning } from "@/components";
import type { SliderEntry } from "@/components/rings/CenterSlider";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { getTemperaturesRange } from "@/core/colors";
import type { ScrollViewRef } from "@/platform/scroll";
import { Case, Cases, ignore } from "./frame";

/**
 * Shared by several rings, which spread it and override single fields, such as the value 3 for the
 * dark case. Since all of them use this one object, it must not be changed in place.
 */
const brightness: SliderEntry = {
  value: 60,
  minValue: 1,
  borderColor: "#f7f7f7",
  topContent: "Brightness",
  centerContent: "devicesStatusBrightness",
};
const scene = ["#ff5e00", "#ffd000", "#00c2a8"];

/**
 * The centres below are shared by the pages, so that a case differs from its neighbour in the ring
 * and in a text.
 */
const Bulb = () => <Icon name="devicesStatusLightsLightbulbOff" size={64} />;
const Switch = ({ text }: { text: string }) => (
  <CenterUi
    bottomContent={text}
    centerContent={<Bulb />}
    onPress={ignore}
    topContent="Light switch"
    variant="icon"
  />
);
const Level = ({ text }: { text: string }) => (
  <CenterUi centerContent={text} topContent="Brightness" variant="text" />
);

const styles = StyleSheet.create({ page: { alignItems: "center", paddingTop: 24 } });

/** A page that scrolls, as the rings' own pages do, and shows what the ring has reported last. */
export function Page({ report, children }: { report: string; children: (page: ScrollViewRef) => ReactNode }) {
  const { cm } = useTheme();
  // The children get the ref itself and not its current value, which is still null during the
  // first render. The ring can pass it on and read it later, when a finger is down. The empty box
  // of 1500 below makes the page higher than a phone, so that there is something to scroll against
  // the ring's drag.
  const page = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={page}
      contentContainerStyle={styles.page}
      style={{ backgroundColor: cm.surface }}
      testID="page"
    >
      {children(page)}
      <Text testID="report" text={report} />
      <View style={{ height: 1500 }} />
    </ScrollView>
  );
}

/**
 * A slider that follows the finger. Values above 99 go into the ring as 99.9, while the text keeps
 * the real level: at 99.4 the ring gets 99.9 and the text says 99%, and at 100 the ring still gets
 * 99.9.
 */
function Dimmer() {
  const { cm } = useTheme();
  const [level, setLevel] = useState(10);
  const [report, setReport] = useState("");
  return (
    <Page report={report}>
      {(page) => (
        <Ring
          btnRadius={20}
          color={cm.accent.accent2}
          onDrag={({ percentage }) => setLevel(percentage)}
          onDragEnd={({ percentage }) => {
            setLevel(percentage);
            // The report changes at the end of a drag only, so a test can tell a finished gesture
            // from a running one. A level of 42.37 reads "end 42.4".
            setReport(`end ${percentage.toFixed(1)}`);
          }}
          scrollViewRef={page}
          testID="ring"
          value={level > 99 ? 99.9 : level}
          variant="slider"
        >
          <Level text={`${Math.round(level)}%`} />
        </Ring>
      )}
    </Page>
  );
}

/**
 * The colour is taken over when the drag ends, not on the way. The ring and its brightness slider
 * write to the same report, so the text shows whichever was let go last: "end" with a colour or
 * "level" with a number.
 */
function ColorWheel() {
  const [color, setColor] = useState("#00ffff");
  const [report, setReport] = useState("");
  return (
    <Page report={report}>
      {(page) => (
        <Ring
          color={color}
          onDragEnd={({ hex }) => {
            setColor(hex);
            setReport(`end ${hex}`);
          }}
          scrollViewRef={page}
          testID="ring"
          sliders={[{ ...brightness, onSlideEnd: ({ value }) => setReport(`level ${value}`) }]}
          variant="color_picker"
        />
      )}
    </Page>
  );
}

/**
 * Computed once as the module loads and shared by the pages below. They address its entries by
 * index, so its order and its length matter to them.
 */
const white = getTemperaturesRange();

/**
 * What is picked is kept as an index. The ring wants one boolean for each temperature, so the list
 * is derived at each render: with 12 picked, the entry at index 12 is true and the others are
 * false. The report shows the degrees instead of the index.
 */
function Temperatures() {
  const [picked, pick] = useState(12);
  const [report, setReport] = useState("");
  return (
    <Page report={report}>
      {(page) => (
        <Ring
          dialBorderWidth={2.5}
          onDragEnd={({ index, degrees }) => {
            pick(index);
            setReport(`end ${degrees}`);
          }}
          scrollViewRef={page}
          sliders={[brightness]}
          temperatureColors={white}
          testID="ring"
          values={white.map((_, index) => index === picked)}
          variant="temp_picker"
        />
      )}
    </Page>
  );
}

/**
 * The pad has no value to hand back, so this page collects all reports in their order instead of
 * the last one. Pressing and releasing "up" and then pressing the centre reads "up stop home".
 */
function Pad() {
  const { cm } = useTheme();
  const [reports, setReports] = useState<string[]>([]);
  // Appends to the state as it is when the update runs. A press and its release can both come from
  // handlers of the same render, and adding to the list of that render would lose the first of
  // them.
  const report = (text: string) => setReports((known) => [...known, text]);
  // Builds one segment of the pad. Every direction shares the word "stop" for its release, so a
  // test has to look at the word before it to know which one ended. The fourth segment, "right",
  // is made disabled.
  const direction = (name: string, disabled = false) => ({
    segmentColor: cm.outlinevariant,
    textColor: cm.onsurface,
    highlightState: { segmentColor: cm.inversesurface, textColor: cm.inverseonsurface },
    onPress: () => report(name),
    onPressRelease: () => report("stop"),
    disabled,
  });
  // The ring's test id sits on a box around the control, so tests find the pad by the same id as
  // the other drag rings.
  return (
    <Page report={reports.join(" ")}>
      {() => (
        <View testID="ring">
          <CameraControl
            centerButtonOnPress={() => report("home")}
            dialRadius={200}
            segments={[direction("down"), direction("left"), direction("up"), direction("right", true)]}
          />
        </View>
      )}
    </Page>
  );
}

/** Rings for hands and tests, which do what a device's page does with what they report. */
const dragged = {
  "ring drag: dimmer": Dimmer,
  "ring drag: colors": ColorWheel,
  "ring drag: temperatures": Temperatures,
  "ring drag: pad": Pad,
};

/**
 * The same switch stands in every ring, so the cases compare what the ring adds: active or not, a
 * gradient, a fixed progress and a looping one.
 */
function SwitchRings() {
  const { cm } = useTheme();
  return (
    <Cases>
      <Case name="on">
        <Ring active color={cm.accent.accent5} variant="default">
          <Switch text="Turn off" />
        </Ring>
      </Case>
      <Case name="off">
        <Ring color={cm.accent.accent5} variant="default">
          <Switch text="Turn on" />
        </Ring>
      </Case>
      <Case name="a scene">
        <Ring gradientColors={scene} variant="default">
          <Switch text="Deactivate" />
        </Ring>
      </Case>
      <Case name="progress 40">
        <Ring
          accentColor={cm.accent.accent1}
          color={cm.accent.accent4}
          progress={40}
          variant="progress_indicator"
        >
          <Switch text="Feed now" />
        </Ring>
      </Case>
      <Case name="progress, looping">
        <Ring accentColor={cm.accent.accent1} color={cm.accent.accent4} loop variant="progress_indicator">
          <Switch text="Feeding" />
        </Ring>
      </Case>
    </Cases>
  );
}

/**
 * The values cover both ends and the small steps near zero, where a handle and its arc have the
 * least room. The case name shows the exact value and the centre a rounded one: 99.9 is labelled
 * 100%. The last ring stands for a device that is off, with a switch in place of a level.
 */
function SliderRings() {
  const { cm } = useTheme();
  return (
    <Cases>
      {[0, 1, 10, 60, 99.9].map((value) => (
        <Case key={value} name={String(value)}>
          <Ring btnRadius={20} color={cm.accent.accent2} value={value} variant="slider">
            <Level text={`${Math.round(value)}%`} />
          </Ring>
        </Case>
      ))}
      <Case name="off">
        <Ring btnRadius={20} controlled onPress={ignore} value={0} variant="slider">
          <Switch text="Turn on" />
        </Ring>
      </Case>
    </Cases>
  );
}

/**
 * Covers a plain colour with a slider, the value "0" that is no hex colour, and a ring whose
 * centre is filled by children.
 */
const ColorRings = () => (
  <Cases>
    <Case name="orange with brightness">
      <Ring color="#ff8000" sliders={[brightness]} variant="color_picker" />
    </Case>
    <Case name="no colour, dark">
      <Ring color="0" sliders={[{ ...brightness, value: 3 }]} variant="color_picker" />
    </Case>
    <Case name="around a switch">
      <Ring color="#2040ff" variant="color_picker">
        <Switch text="Turn off" />
      </Ring>
    </Case>
  </Cases>
);

function CenterUis() {
  // "as const" keeps the icon's name as a literal type. Without it the name would widen to any
  // string, which a property that takes icon names refuses.
  const slide = {
    topContent: "Brightness",
    centerContent: "devicesStatusBrightness",
    initialValue: 40,
  } as const;
  const speed = { topContent: "Speed", centerContent: "devicesStatusSpeed", initialValue: 70 } as const;
  const look = { backgroundColor: "#ffcc00", textColor: "#000000" };
  return (
    <Cases>
      <Case name="texts" row>
        <Level text="75%" />
        <CenterUi centerContent="75%" centerContentUnit="lx" topContent="Light" variant="text" />
        <CenterUi bottomContent="Good" bulletColor="#00aa55" centerContent="64°" variant="text" />
      </Case>
      <Case name="a button" row>
        <Switch text="Turn on" />
      </Case>
      <Case name="levels" row>
        <CenterUi {...look} slides={[slide]} variant="slider" />
        <CenterUi {...look} slides={[slide, speed]} variant="split-slider" />
      </Case>
    </Cases>
  );
}

/**
 * Rings made of segments. In the temperature rings and the modes, the booleans in values belong to
 * the segments by position: [false, false, true] chooses the third of the colours used before. The
 * case with a single temperature passes no values, so nothing is chosen there.
 */
function SegmentRings() {
  const { cm } = useTheme();
  const history = [{ segmentColor: "#ff8000" }, { segmentColor: "#00c2a8" }, { segmentColor: "#2040ff" }];
  // A segment carries its colours twice, for its normal and its highlighted state. Both pairs come
  // from the theme, so the labels change along with light and dark.
  const button = (label: string, icon: IconName) => ({
    label,
    icon,
    segmentColor: cm.surfacecontainer,
    textColor: cm.onsurface,
    highlightState: { segmentColor: cm.accent.accent5, textColor: cm.accent.onaccent5 },
    onPress: ignore,
  });
  const outlets = [1, 2, 3, 4, 5].map((id) => button(`Outlet ${id}`, "devicesControlsPoweroutlet1"));
  return (
    <Cases>
      <Case name="temperatures">
        <Ring
          dialBorderWidth={2.5}
          sliders={[{ ...brightness, backgroundColor: "#FFEEB8" }]}
          values={white.map((_, index) => index === 12)}
          variant="temp_picker"
        />
      </Case>
      <Case name="colours used before">
        <Ring
          dialBorderWidth={2.5}
          sliders={[{ ...brightness, backgroundColor: "#2040ff" }]}
          temperatureColors={history}
          values={[false, false, true]}
          variant="temp_picker"
        />
      </Case>
      <Case name="one temperature, none chosen">
        <Ring sliders={[brightness]} temperatureColors={white.slice(0, 1)} variant="temp_picker" />
      </Case>
      <Case name="modes">
        <Ring
          segments={[
            button("Continuous", "devicesControlsContinuous"),
            button("Interval", "devicesControlsInterval"),
          ]}
          values={[true, false]}
          variant="buttons"
        >
          <Switch text="Turn off" />
        </Ring>
      </Case>
      <Case name="outlets">
        <Ring segments={outlets} toggleButtons values={[true, false, true]} variant="buttons">
          <Switch text="Turn off" />
        </Ring>
      </Case>
    </Cases>
  );
}

/**
 * Leaving both flags out gives the silent siren. Active and disabled together show the one that is
 * pending.
 */
function Siren({ active, disabled }: { active?: boolean; disabled?: boolean }) {
  const { cm } = useTheme();
  return (
    <Ring active={active} color={cm.error.surface} disabled={disabled} variant="soundwave">
      <CenterUi
        bottomContent="Turn off"
        centerContent={<TimerRunning countDown={3600} variant="center_ui" />}
        onPress={ignore}
        topContent="Siren"
        variant="icon"
      />
    </Ring>
  );
}

const WaveRings = () => (
  <Cases>
    <Case name="sounding">
      <Siren active />
    </Case>
    <Case name="pending">
      <Siren active disabled />
    </Case>
    <Case name="silent">
      <Siren />
    </Case>
    <Case name="countdown">
      <TimerRunning countDown={3600} totalCountValue={1510} />
      <TimerRunning countDown={36000} />
    </Case>
  </Cases>
);

/**
 * The ring's own selectors are copied into state after each creation and each drag, and the centre
 * lists them as text. That text is how a test sees which colours the page holds.
 */
function ManyColors() {
  const [colors, setColors] = useState(["#ff0000", "#00c2a8", "#8080ff"]);
  // Takes the whole list of selectors and leaves white ones out, so a red and a white selector are
  // kept as "#ff0000" alone. Because the list is replaced and not extended, it can't drift from
  // what the ring reports.
  const keep = (all: readonly { colors: { hex: string } }[]) =>
    setColors(all.map((each) => each.colors.hex).filter((hex) => hex !== "#ffffff"));
  return (
    <Ring
      initialColors={colors}
      onCreateSelector={(_created, all) => keep(all)}
      onDragEnd={(_color, { updatedSelectors }) => keep(updatedSelectors)}
      testID="ring"
      variant="multiple_color_picker"
    >
      <Text text={colors.join(" ")} />
    </Ring>
  );
}

/**
 * The shares add up to the text in their middle: 1 + 3 + 0.1 = 4.1. The smallest is about 2% of
 * the whole and tests a very thin slice.
 */
const OtherRings = () => (
  <Cases>
    <Case name="several colours">
      <ManyColors />
    </Case>
    <Case name="shares">
      <Ring chartSeries={[{ value: 1 }, { value: 3 }, { value: 0.1 }]} color="#00806a" variant="pie_chart">
        <Text text="4.1 kWh" />
      </Ring>
    </Case>
    <Case name="colour cycle">
      <Ring variant="cycle">
        <Switch text="Turn off" />
      </Ring>
      <Ring variant="cycle" version={2}>
        <Switch text="Turn off" />
      </Ring>
    </Case>
  </Cases>
);

/**
 * The names matter to the command line, which looks for a text inside them: among these pages
 * "ring:" picks the still ones, and "ring drag" those for gestures.
 */
export const rings = {
  "ring: switch": SwitchRings,
  "ring: slider": SliderRings,
  "ring: colors": ColorRings,
  "ring: centers": CenterUis,
  "ring: segments": SegmentRings,
  "ring: waves": WaveRings,
  "ring: others": OtherRings,
  ...dragged,
};
