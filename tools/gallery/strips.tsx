/*
 * Draws the light-strip components next to each other under captions, so that their variants can
 * be compared on one gallery page. One palette of three colours feeds the cases, either as it is
 * or spread into a pattern that is worked out once, when the module loads. Where a component needs
 * a parent to hold its state, a small wrapper here does so; the rest are drawn with fixed props.
 */
import { useState } from "react";
import { ColorIndicator, ColorStrip, LedStripPatternSelect, LedStripSegmentEdit } from "@/components";
import { ColorStripPattern, calcColorArrayByPattern } from "@/components/led-strip/patterns";
import { Case, Cases, ignore } from "./frame";

const colors = ["#E53935", "#FDD835", "#1E88E5"];
const stripes = calcColorArrayByPattern(colors, ColorStripPattern.THIN).colorsArray;

/**
 * Starts in edit mode and leaves it at the first press. Nothing sets it back, so the edited look
 * returns only when the page is mounted anew.
 */
function EditedStrip() {
  const [isEdited, setEdited] = useState(true);
  return <ColorStrip colors={stripes} editMode={isEdited} onPress={() => setEdited(false)} />;
}

/**
 * White, at most thirteen stripe colours and one last entry make up to 15 segments; variant 16
 * gets the same list.
 */
function Segments({ variant }: { variant?: 15 | 16 }) {
  const [selected, setSelected] = useState([1, 4, 11]);
  return (
    <LedStripSegmentEdit
      segments={["#FFFFFF", ...stripes.slice(0, 13), ""]}
      selectedSegments={selected}
      setSelectedSegments={setSelected}
      variant={variant}
    />
  );
}

export const strips = {
  "light strips": () => (
    <Cases>
      {Object.values(ColorStripPattern).map((pattern) => (
        <Case key={pattern} name={pattern}>
          <ColorIndicator colors={calcColorArrayByPattern(colors, pattern).colorsArray} />
        </Case>
      ))}
      <Case name="gradient; small; one colour, placeholders">
        <ColorIndicator colors={colors} variant="gradient" />
        <ColorIndicator colors={colors} size="small" />
        <ColorIndicator colors={["#E53935", "", "#E53935", ""]} />
      </Case>
      <Case name="strip, edited strip">
        <ColorStrip colors={stripes} />
        <EditedStrip />
      </Case>
      <Case name="one row; two choices; hidden">
        <LedStripPatternSelect onPress={ignore} selectedEffect="Breathing">
          <ColorStrip colors={stripes} />
        </LedStripPatternSelect>
        <LedStripPatternSelect
          mode="multiple"
          onPressMotion={ignore}
          onPressPattern={ignore}
          selectedEffect={0}
          selectedMode="cycle"
        >
          <ColorStrip colors={stripes} />
        </LedStripPatternSelect>
        <LedStripPatternSelect hideSelect>
          <ColorStrip colors={stripes} />
        </LedStripPatternSelect>
      </Case>
      <Case name="segments: 15, 16, without colours">
        <Segments />
        <Segments variant={16} />
        <LedStripSegmentEdit setSelectedSegments={ignore} />
      </Case>
    </Cases>
  ),
};
