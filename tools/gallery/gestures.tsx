/*
 * Holds interactive pages that turn callbacks into visible text, so that a person or a test can
 * read what a gesture caused. A component calls its handler, the handler calls `report` or a state
 * setter, and the page renders the new text under a test id. Where a component takes a
 * `scrollRef`, the page gives it the ref of its own scroll view.
 */
import { useRef, useState } from "react";
import { ScrollView, View } from "react-native";
import { Button, Carousel, Draggable, Overlays, RollPicker, Text, Tooltip, useTooltip } from "@/components";
import { useTheme } from "@/content/theme";

/** Shows what a component has reported, in order. */
function useReports() {
  const [reports, setReports] = useState<string[]>([]);
  return {
    // The updater form builds on the latest list, so two reports made before the next render are
    // both kept. After `start 0.5` and `end` the page shows `start 0.5 end`; before the first
    // report it shows `none`.
    report: (text: string) => setReports((known) => [...known, text]),
    shown: <Text testID="reports" text={reports.join(" ") || "none"} />,
  };
}

function Wheel() {
  const { report, shown } = useReports();
  // Starts at 0 although the wheel starts at 3, so the text shows whether `parentControlCallback`
  // has delivered a value.
  const [rolled, setRolled] = useState(0);
  // The picker gets the same ref as the scroll view around it. The 1500 high filler below makes
  // the page long enough to scroll, so both movements can compete.
  const page = useRef<ScrollView>(null);
  return (
    <ScrollView ref={page} testID="page">
      {shown}
      <Text testID="rolled" text={String(rolled)} />
      <RollPicker
        end={30}
        initialValue={3}
        label="hrs"
        onRollEnd={(value) => report(String(value))}
        parentControlCallback={(_label, value) => setRolled(value)}
        scrollRef={page}
      />
      <View style={{ height: 1500 }} />
    </ScrollView>
  );
}

function Sheet() {
  const { report, shown } = useReports();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {shown}
      <Button title="Open" onPress={() => setOpen(true)} />
      <Overlays
        visible={isOpen}
        onDismiss={() => {
          // Both handlers close the sheet; only the reported word tells which of the two ways was
          // taken.
          report("dismissed");
          setOpen(false);
        }}
        onRequestClose={() => {
          report("closed");
          setOpen(false);
        }}
        title="A sheet"
      >
        <Button title="Its button" />
      </Overlays>
    </>
  );
}

function SwipedTooltip() {
  const { report, shown } = useReports();
  const page = useRef<ScrollView>(null);
  const { tooltips, pushTooltip, discardTooltip } = useTooltip();
  const push = () =>
    pushTooltip({ message: "The lamp is off.", autoCloseTime: -1, onClose: () => report("closed") });
  // The tooltip is a sibling of the scroll view, not its child, so it doesn't scroll away with the
  // content. It still gets the page's ref.
  return (
    <>
      <ScrollView ref={page} testID="page">
        {shown}
        <Button title="Push" onPress={push} />
        <View style={{ height: 1500 }} />
      </ScrollView>
      <Tooltip discardTooltip={discardTooltip} position="bottom" scrollRef={page} tooltips={tooltips} />
    </>
  );
}

function Drag() {
  const { cm } = useTheme();
  const { report, shown } = useReports();
  // Holds only the latest position, as `x y`, and is overwritten by each `onDrag`. Start, end and
  // presses go to the reports instead, where their order matters.
  const [travel, setTravel] = useState("0 0");
  return (
    <ScrollView testID="page">
      {shown}
      <Text testID="travel" text={travel} />
      <Draggable
        longPressDelay={150}
        onDrag={({ x, y }) => setTravel(`${x} ${y}`)}
        onDragEnd={() => report("end")}
        onDragStart={({ grabX_w_pc }) => report(`start ${grabX_w_pc}`)}
        style={{ width: 200, height: 200, backgroundColor: cm.surfacecontainer }}
        testID="dragged"
      >
        <Button title="Press" onPress={() => report("pressed")} />
      </Draggable>
      <View style={{ height: 1500 }} />
    </ScrollView>
  );
}

function Pages() {
  const [page, setPage] = useState(0);
  // The page number lives here and goes back in as `currentPage`. The text under `reports` is that
  // number, so it begins with `0` and not with `none`.
  return (
    <>
      <Text testID="reports" text={String(page)} />
      <Carousel
        currentPage={page}
        items={["One", "Two", "Three"].map((text) => (
          <View key={text} style={{ height: 100 }}>
            <Text text={text} />
          </View>
        ))}
        onChangePage={setPage}
      />
    </>
  );
}

/** Pages for hands and tests: they show what the components report. */
export const gestures = {
  "gesture: wheel": Wheel,
  "gesture: sheet": Sheet,
  "gesture: tooltip": SwipedTooltip,
  "gesture: drag": Drag,
  "gesture: carousel": Pages,
};
