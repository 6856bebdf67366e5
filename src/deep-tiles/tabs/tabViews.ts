import { lazyScreen } from "@/core/navigation/screenStack";
import type { DeepTileTabView } from "./tabParams";

const plain: DeepTileTabView = lazyScreen(async () => (await import("./PlainTabView")).PlainTabView);

/** The views of all tabs. Each is fetched when its tab is first opened. */
export const tabViews = {
  BabyMonitor: plain,
  Camera: plain,
  DoorbellCamera: plain,
  Light: plain,
  LightGroup: plain,
  LightStrip: plain,
  PetCamera: plain,
  Plug: plain,
  PlugGroup: plain,
  PowerStrip: plain,
  SegmentedLightStrip: plain,
  Switch: plain,
  SwitchGroup: plain,

  MultiTimer: undefined,
  Music: undefined,
  Rules: undefined,
  Scene: undefined,
  Siren: undefined,
  Timer: undefined,
} satisfies Record<string, DeepTileTabView | undefined>;
