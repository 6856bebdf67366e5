import { type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CenterUi, Icon, Ring, Text } from "@/components";
import type { SliderEntry } from "@/components/rings/CenterSlider";
import { useTheme } from "@/content/theme";
import type { ScrollViewRef } from "@/platform/scroll";
import { Case, Cases, ignore } from "./frame";

const brightness: SliderEntry = {
  value: 60,
  minValue: 1,
  borderColor: "#f7f7f7",
  topContent: "Brightness",
  centerContent: "devicesStatusBrightness",
};
const scene = ["#ff5e00", "#ffd000", "#00c2a8"];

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
function Page({ report, children }: { report: string; children: (page: ScrollViewRef) => ReactNode }) {
  const { cm } = useTheme();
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

/** Rings for hands and tests, which do what a device's page does with what they report. */
const dragged = { "ring drag: dimmer": Dimmer, "ring drag: colors": ColorWheel };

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

export const rings = {
  "ring: switch": SwitchRings,
  "ring: slider": SliderRings,
  "ring: colors": ColorRings,
  "ring: centers": CenterUis,
  ...dragged,
};
