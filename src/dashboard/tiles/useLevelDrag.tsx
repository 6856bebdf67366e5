import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Draggable } from "@/components";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import { attempt, useLatest } from "@/devices/control";

/** What reads and sets the level: the translator of a device, or of a group. */
interface Dimmer {
  readonly level: number | undefined;
  setLevel(level: number, localOnly?: boolean): Promise<void>;
}

interface LevelDragOptions {
  /** In percent. */
  min?: number;
  max?: number;
  /** The level is as it was before the drag. */
  onFailure: (error: unknown) => void;
}

/** A drag under way. */
interface Grip {
  /** Between the finger and the level, so that the level doesn't jump to the finger. */
  readonly offset: number;
  /** Where the finger has taken the level; nothing while it only rests. */
  level?: number;
}

const HOLD_MS = 100;
/** A finger that only presses the tile moves this little. */
const TREMBLING = 4;

/**
 * Sets a level by dragging up and down anywhere on a tile, by as many percent of the tile's height as the finger
 * travels. Only the level at which the finger leaves is sent.
 */
export function useLevelDrag(dimmer: Dimmer, { min = 1, max = 100, onFailure }: LevelDragOptions) {
  const [isDragging, setDragging] = useState(false);
  const grip = useRef<Grip>(undefined);

  return {
    level: dimmer.level ?? 0,
    isDragging,
    start(height: number): void {
      grip.current = { offset: height - (dimmer.level ?? 0) };
      setDragging(true);
    },
    move(height: number, way: number): void {
      if (!grip.current) return;
      if (grip.current.level === undefined && Math.abs(way) < TREMBLING) return;
      const level = Math.round(Math.min(Math.max(height - grip.current.offset, min), max));
      grip.current.level = level;
      // A level that the device doesn't take leaves the one that shows.
      dimmer.setLevel(level, true).catch(() => undefined);
    },
    end(): void {
      const level = grip.current?.level;
      grip.current = undefined;
      setDragging(false);
      if (level !== undefined) void attempt(dimmer.setLevel(level), onFailure);
    },
  };
}

type LevelDrag = ReturnType<typeof useLevelDrag>;

const styles = StyleSheet.create({
  fill: { position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "none" },
  // On the side that the state line seldom reaches.
  handle: { width: 25, height: 4, borderRadius: 2, marginTop: 3, marginRight: 8, alignSelf: "flex-end" },
});

interface LevelFillProps {
  drag: LevelDrag;
  color: string;
}

/** The level as a block that stands on the tile's lower edge, with the area that takes the drag. */
export function LevelFill({ drag, color }: LevelFillProps) {
  const { cm, styles: looks } = useTheme();
  const end = useLatest(drag.end);
  // The device may go off under the finger.
  useEffect(() => end, [end]);
  return (
    <>
      <View style={[styles.fill, { height: `${drag.level}%`, backgroundColor: color }]}>
        <View
          style={[
            styles.handle,
            { backgroundColor: getColorContrast(color, cm.neutral.neutral1, cm.neutral.neutral9) },
            !drag.isDragging && looks.disabled,
          ]}
        />
      </View>
      <Draggable
        checkInternet
        longPressDelay={HOLD_MS}
        onDrag={({ grabY_h_pc, y }) => drag.move(100 - grabY_h_pc, y)}
        onDragEnd={() => end()}
        onDragStart={({ grabY_h_pc }) => drag.start(100 - grabY_h_pc)}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}
