import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useConnectionState } from "@/common/useConnectionState";
import { useLatest } from "@/common/useLatest";
import { Draggable } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { pickTextColorBasedOnBgColorAdvanced } from "@/core/colors";
import { translate } from "@/core/i18n";
import { formatPercent } from "@/core/numbers";
import { Alert } from "@/platform/alert";
import { stepKeys } from "@/platform/stepKeys";
import type { StateLine } from "./toggleKinds";
import { type LevelDrag, TREMBLING } from "./useLevelDrag";

const HOLD_MS = 100;

/** What a tile shows and sets as its level. */
export interface TileLevel {
  drag: LevelDrag;
  color: string;
  /** Brightness, unless it says otherwise. */
  nameTx?: TranslationKey;
  /** Takes the place of the state line while the level is dragged; the percentage, unless it says otherwise. */
  lineOf?: (level: number) => StateLine;
}

/** As far down as a tile's name reaches. */
const NAME_HEIGHT = 25;

const styles = StyleSheet.create({
  area: { flex: 1 },
  fill: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    overflow: "hidden",
    pointerEvents: "none",
  },
  tile: { position: "absolute", left: 0, right: 0, bottom: 0 },
  column: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  aboveHandle: { flexShrink: 1, minHeight: NAME_HEIGHT },
  // On the side that the state line seldom reaches.
  grip: {
    alignSelf: "flex-end",
    alignItems: "center",
    justifyContent: "center",
    width: 33,
    height: 10,
    borderRadius: 5,
    marginRight: 4,
  },
  besideIcon: { marginRight: 32 },
  handle: { width: 25, height: 4, borderRadius: 2 },
});

interface LevelFillProps extends TileLevel {
  /** The tile's texts as they can be read on the fill. */
  children: ReactNode;
}

/**
 * The level as a block that stands on the tile's lower edge. It covers the tile's texts and shows them again in its own
 * colours, so that its edge may run through them.
 */
export const LevelFill = observer(function LevelFill({ drag, color, children }: LevelFillProps) {
  const cancel = useLatest(drag.cancel);
  useEffect(() => cancel, [cancel]);
  return (
    drag.level > 0 && (
      <View aria-hidden style={[styles.fill, { height: `${drag.level}%`, backgroundColor: color }]}>
        <View style={[styles.tile, { height: `${10_000 / drag.level}%` }]}>{children}</View>
      </View>
    )
  );
});

interface LevelAreaProps {
  /** False while there is nothing to set. */
  level: TileLevel | false;
  children: ReactNode;
}

/** Around the whole tile: a drag may begin on its icon, too. */
export function LevelArea({ level, children }: LevelAreaProps) {
  const { isConnected } = useConnectionState();
  const drag = level ? level.drag : undefined;
  return (
    <Draggable
      longPressDelay={() => (drag ? HOLD_MS : undefined)}
      onDrag={({ grabY_h_pc, y }) => drag?.move(100 - grabY_h_pc, y)}
      onDragEnd={({ y }) => {
        if (isConnected !== false) {
          drag?.end();
          return;
        }
        drag?.cancel();
        // A press has the same to say, by itself.
        if (Math.abs(y) >= TREMBLING) Alert.alert("", translate("tiles.noInternetConnection"));
      }}
      onDragStart={({ grabY_h_pc }) => {
        if (isConnected !== false) drag?.start(100 - grabY_h_pc);
      }}
      style={styles.area}
    >
      {children}
    </Draggable>
  );
}

interface LevelHandleProps extends TileLevel {
  /** Of the tile. */
  title?: string;
  /** At the bottom right of the tile. */
  hasIcon: boolean;
  onStep: (direction: 1 | -1) => void;
}

/** Below it, the handle is among the tile's icons. */
const LOW_LEVEL = 35;

/**
 * Sits on the level's edge, below the tile's name, and is how keys and screen readers set the level. Fingers pass
 * through it.
 */
export const LevelHandle = observer(function LevelHandle({
  drag,
  color,
  nameTx = "tiles.light.brightness",
  title,
  hasIcon,
  onStep,
}: LevelHandleProps) {
  const { cm, styles: looks } = useTheme();
  const backgroundColor = pickTextColorBasedOnBgColorAdvanced(
    color,
    cm.neutral.neutral1,
    cm.neutral.neutral9,
  );
  return (
    <View style={styles.column}>
      <View style={[styles.aboveHandle, { height: `${100 - drag.level}%` }]} />
      <View
        accessible
        accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
        accessibilityLabel={[title, translate(nameTx)].filter(Boolean).join(", ")}
        accessibilityRole="adjustable"
        aria-valuemax={drag.max}
        aria-valuemin={drag.min}
        aria-valuenow={drag.level}
        aria-valuetext={formatPercent(drag.level)}
        onAccessibilityAction={({ nativeEvent }) => onStep(nativeEvent.actionName === "increment" ? 1 : -1)}
        style={[styles.grip, hasIcon && drag.level < LOW_LEVEL && styles.besideIcon]}
        {...stepKeys(onStep)}
      >
        <View style={[styles.handle, { backgroundColor }, !drag.isDragging && looks.disabled]} />
      </View>
    </View>
  );
});
