/*
 * Describes the tiles of devices that are on or off: one table entry per type holds colours, texts
 * and where a press leads, and a function picks the line below the name. The function handles what
 * all types share, namely outages, timers, the off state and dimmer levels. Only when none of
 * these applies does it ask the entry's lineWhileOn, which reads the device's own details.
 */
import type { TranslationKey } from "@/content/i18n";
import type { SemanticColors } from "@/content/semantic";
import { translate } from "@/core/i18n";
import { formatPercent } from "@/core/numbers";
import type { Device } from "@/devices";
import { MistMode } from "@/devices/enums";
import type { BaseTileProps } from "./BaseTile";
import { outageOf } from "./stateLines";

export type ToggleType = "plug" | "power_strip" | "switch" | "air_purifier" | "diffuser" | "pet_fountain";

/** What a tile says below the name of its device. */
export type StateLine = Pick<BaseTileProps, "subtitle" | "subtitleTx" | "subtitleTxOptions">;

/**
 * Just the fields that the lines are built from, so a caller needs no complete device.
 */
type ToggledDevice = Pick<Device, "online" | "updating" | "switches" | "fanSpeed" | "mistMode" | "data">;

type AccentRole = keyof SemanticColors["accent"];

/**
 * The texts value becomes the middle of translation keys such as "tiles.plug.off", so a new group
 * needs an "off" text and one for each outage.
 */
interface ToggleKind {
  /** The group of its texts. */
  texts: "plug" | "powerStrip" | "switch" | "airPurifier" | "diffuser" | "petFountain";
  /** While it is on. Without one the tile keeps the colours of the cloud's. */
  color?: AccentRole;
  textColor: AccentRole;
  iconColor: AccentRole;
  hasTimer: boolean;
  /** Where a press on the tile leads. */
  opens: "control" | "settings";
  /**
   * Called only for a device that is on, has no outage and shows neither a timer nor a level, so
   * it needs to check none of these.
   */
  lineWhileOn: (device: ToggledDevice) => StateLine;
  /** How a failure calls the state that could not be reached. */
  onWord: TranslationKey;
  isShouted: boolean;
  okay?: TranslationKey;
}

const FAN_SPEEDS: Readonly<Record<number, TranslationKey>> = {
  1: "tiles.airPurifier.fanSpeed.1",
  2: "tiles.airPurifier.fanSpeed.2",
  3: "tiles.airPurifier.fanSpeed.3",
};

/** Devices that are on or off, each with what sets its tile apart. */
export const toggleKinds: Readonly<Record<ToggleType, ToggleKind>> = {
  plug: {
    texts: "plug",
    color: "accent5",
    textColor: "onaccent5",
    iconColor: "onaccent5",
    hasTimer: true,
    opens: "control",
    // With two of three switches on, n is 2 and total is 3, which gives the "multiOn" text. When
    // all are on, the count is left out.
    lineWhileOn({ switches }) {
      const n = switches.filter(({ state }) => state).length;
      const total = switches.length;
      if (n === total) return { subtitleTx: "tiles.plug.on" };
      return { subtitleTx: "tiles.plug.multiOn", subtitleTxOptions: { n, total } };
    },
    onWord: "tiles.plug.on",
    isShouted: true,
    okay: "tiles.plug.okay",
  },
  power_strip: {
    texts: "powerStrip",
    color: "accent5",
    textColor: "onaccent5",
    iconColor: "onaccent5",
    hasTimer: true,
    opens: "control",
    lineWhileOn: () => ({ subtitleTx: "tiles.powerStrip.on" }),
    onWord: "tiles.powerStrip.on",
    isShouted: true,
    okay: "tiles.powerStrip.okay",
  },
  switch: {
    texts: "switch",
    textColor: "onaccent13",
    iconColor: "onaccent13",
    hasTimer: true,
    opens: "control",
    lineWhileOn: () => ({ subtitleTx: "tiles.switch.on" }),
    onWord: "tiles.switch.on",
    isShouted: false,
  },
  air_purifier: {
    texts: "airPurifier",
    color: "accent10",
    textColor: "onaccent10",
    iconColor: "onaccent10",
    hasTimer: true,
    opens: "settings",
    lineWhileOn({ fanSpeed }) {
      // A missing speed becomes 0, which has no entry, so it ends in the plain "on" line just as
      // an unknown speed does.
      const speed = FAN_SPEEDS[fanSpeed ?? 0];
      if (!speed) return { subtitleTx: "tiles.airPurifier.on" };
      return { subtitleTx: "tiles.airPurifier.fanOn", subtitleTxOptions: { fanStatus: translate(speed) } };
    },
    onWord: "tiles.airPurifier.on",
    isShouted: true,
    okay: "tiles.airPurifier.okay",
  },
  diffuser: {
    texts: "diffuser",
    color: "accent11",
    textColor: "onaccent11",
    iconColor: "onaccent10",
    hasTimer: false,
    opens: "settings",
    lineWhileOn({ mistMode }) {
      // The mode is compared in lower case, and only a known one becomes part of a key. A missing
      // or unknown mode leaves the line empty rather than asking for a text that may not exist.
      const mode = Object.values(MistMode).find((known) => known === mistMode?.toLowerCase());
      return mode ? { subtitleTx: `tiles.diffuser.${mode}` } : {};
    },
    onWord: "tiles.diffuser.continuous",
    isShouted: true,
    okay: "tiles.diffuser.okay",
  },
  pet_fountain: {
    texts: "petFountain",
    color: "accent10",
    textColor: "onaccent10",
    iconColor: "onaccent10",
    hasTimer: false,
    opens: "settings",
    // Only "smart" counts as interval; a missing mode or missing fountain data reads as
    // continuous.
    lineWhileOn: ({ data }) => ({
      subtitleTx: `tiles.petFountain.${data.petFountain?.mode === "smart" ? "interval" : "continuous"}`,
    }),
    onWord: "tiles.petFountain.on",
    isShouted: true,
    okay: "tiles.petFountain.okay",
  },
};

interface ToggleState {
  isOn: boolean;
  timerLine?: string;
  /** In percent, of a dimmer. */
  level?: number;
}

/**
 * The order of the checks is the order of precedence. An outage hides everything else, and a timer
 * line shows even while the device is off. A dimmer that is on at 40 shows its percentage, but the
 * timer line instead if it has one. A level of 0 still counts as a level, because only undefined
 * hands over to the kind's own line.
 */
export function getToggleLine(
  { texts, lineWhileOn }: ToggleKind,
  device: ToggledDevice,
  { isOn, timerLine, level }: ToggleState,
): StateLine {
  const outage = outageOf(device);
  if (outage) return { subtitleTx: `tiles.${texts}.${outage}` };
  if (timerLine) return { subtitle: timerLine };
  if (!isOn) return { subtitleTx: `tiles.${texts}.off` };
  return level === undefined ? lineWhileOn(device) : { subtitle: formatPercent(level) };
}
