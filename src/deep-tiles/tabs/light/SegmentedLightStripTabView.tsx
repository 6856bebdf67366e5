/*
 * The page of a light strip with separately coloured pieces. Its header shows the strip's colours,
 * pattern and motion, read from the action translator's current value, and opens the page for
 * segment modes when pressed. Below it stands the same LightModeControl that other lights use,
 * sharing the page's scroll ref.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { ColorStrip, LedStripPatternSelect } from "@/components";
import { useTheme } from "@/content/theme";
import { DeepTileTypes } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useDeviceOrGroupActionTranslator } from "@/devices/control";
import { SegmentModes } from "@/devices/enums";
import type { ScrollView } from "@/platform/scroll";
import { TabPage } from "../TabPage";
import type { DeepTileTabView } from "../tabParams";
import { LightModeControl } from "./LightModeControl";

/**
 * Used both as the effect when the translator has none and as the selected effect when no preset
 * motion matches.
 */
const SOLID = 0;

/** A light strip whose pieces have colours of their own. */
export const SegmentedLightStripTabView: DeepTileTabView = observer(function SegmentedLightStripTabView({
  route,
}) {
  const { id, deepTileType } = route.params;
  const { deviceOrGroup: device, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.LIGHT_STRIP,
  );
  // The defaults replace undefined only. segments has none, and its length is read below, so it
  // must be a list; an empty one is drawn as a single surface-coloured piece.
  const {
    segments,
    segmentMode = SegmentModes.DISTRIBUTED,
    effect = SOLID,
  } = deepTileActionTranslator.current;
  const motions = device.fullModel?.display_config.presetMotions ?? [];
  // Either key may identify a motion, and the first match in the list wins.
  const motion = motions.find(({ key, secondary_key }) => key === effect || secondary_key === effect);
  const navigation = useAppNavigation();
  const page = useRef<ScrollView>(null);
  const { cm } = useTheme();
  return (
    <TabPage
      header={
        <LedStripPatternSelect
          mode="single"
          onPress={() => navigation.navigate("deepTileSegmentModes", { id, deepTileType })}
          selectedEffect={motion?.name ?? SOLID}
          selectedMode={segmentMode}
        >
          <ColorStrip colors={segments.length > 0 ? segments : [cm.surface]} />
        </LedStripPatternSelect>
      }
      scrollRef={page}
    >
      <LightModeControl
        device={device}
        deepTileActionTranslator={deepTileActionTranslator}
        scrollViewRef={page}
      />
    </TabPage>
  );
});
