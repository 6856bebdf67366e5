/*
 * Provides two pages for a segmented light strip: one chooses how the colours are arranged, the
 * other which effect plays and in which direction. Both are wrapped so that they render only once
 * the strip is found, and both read the light's state and setters through the same hook. The
 * selected arrangement leads on to the effects, whose list depends on the arrangement and on the
 * number of colours. Choices go to the strip at once; there is no step for saving.
 */
import { observer } from "mobx-react-lite";
import { type ComponentType, useMemo } from "react";
import { BackHeader, ListItem, ListItemVariants, Screen, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { DeepTileTypes } from "@/core/enums";
import { isTranslationKey, translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import { DEFAULT_SEGMENTED_CYCLE_EFFECT_VALUE, DEFAULT_SEGMENTED_EFFECT_VALUE } from "@/devices/constants";
import { getDeepTileActionTranslator, useLightDeviceUIManager } from "@/devices/control";
import { SegmentModes } from "@/devices/enums";
import { usePageDevice } from "../settings/usePageDevice";
import { createEffectsListByMode, isReversible } from "./segmentEffects";

interface Mode {
  mode: SegmentModes;
  title: TranslationKey;
  description: TranslationKey;
  /** What the strip does at first with its colours arranged like this. */
  effect: number;
}

/**
 * The order here is the order of the rows. The first two arrangements start with the same effect,
 * while the cycle has its own, as its effects use other numbers.
 */
const MODES: readonly Mode[] = [
  {
    mode: SegmentModes.DISTRIBUTED,
    title: "deepTiles.ledStripPatternSelect.mode.distributed",
    description: "deepTiles.ledStripPatternSelect.mode.distributedDescription",
    effect: DEFAULT_SEGMENTED_EFFECT_VALUE,
  },
  {
    mode: SegmentModes.STRIPES,
    title: "deepTiles.ledStripPatternSelect.mode.stripes",
    description: "deepTiles.ledStripPatternSelect.mode.stripesDescription",
    effect: DEFAULT_SEGMENTED_EFFECT_VALUE,
  },
  {
    mode: SegmentModes.CYCLE,
    title: "deepTiles.ledStripPatternSelect.mode.cycle",
    description: "deepTiles.ledStripPatternSelect.mode.cycleDescription",
    effect: DEFAULT_SEGMENTED_CYCLE_EFFECT_VALUE,
  },
];

interface StripProps {
  strip: Device;
}

function useStrip(strip: Device) {
  // Made anew only for another strip, so the same holder lasts across renders and an async handler
  // can still read its current translator after waiting.
  const translator = useMemo(
    () => ({ current: getDeepTileActionTranslator(DeepTileTypes.LIGHT_STRIP, strip) }),
    [strip],
  );
  // A strip that reports no arrangement is treated as distributed, here and so on both pages.
  const { segmentMode = SegmentModes.DISTRIBUTED, ...light } = useLightDeviceUIManager(strip, translator);
  return { ...light, segmentMode, translator };
}

/**
 * Names come from the product's data: Fading is looked up under the key ending in fading, and a
 * name without a translation is shown as it stands.
 */
function translateEffectName(name: string): string {
  const key = `deepTiles.ledStripPatternSelect.effects.${name.toLowerCase()}`;
  return isTranslationKey(key) ? translate(key) : name;
}

const Modes = observer(function Modes({ strip }: StripProps) {
  const { segmentMode, userColors, setSegmentModeToActionManager, setEffectToActionManager, translator } =
    useStrip(strip);
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  const { deepTileType } = useRouteParams("deepTileSegmentModes");

  // Sets the arrangement first and its starting effect after it, as two requests. From distributed
  // to cycle that means the mode, then effect 6; sending the effect without waiting could leave it
  // on a strip whose mode was refused.
  const choose = async ({ mode, effect }: Mode) => {
    await setSegmentModeToActionManager(mode, false);
    // The cloud may have refused, or the user have chosen anew.
    const { segmentMode: arrived, effect: current } = translator.current;
    // Skips the second request if the effect is already right, as when going from stripes at
    // effect 0 to distributed.
    if (arrived === mode && current !== effect) await setEffectToActionManager(effect, false);
  };
  return (
    <Screen
      header={<BackHeader headerTx="deepTiles.ledStripPatternSelect.mode.modeTitle" />}
      preset="scroll"
      testID="deepTileSegmentModes"
    >
      {MODES.map((row) => {
        // Only the selected row gets the chevron, because the page of effects goes by the
        // arrangement that the strip has, not by one passed to it.
        const selected = row.mode === segmentMode;
        return (
          <ListItem
            disabled={row.mode === SegmentModes.CYCLE && userColors.length === 1}
            key={row.mode}
            leftIconName="devicesStatusLightsLedStripOn"
            onPress={() => void choose(row)}
            rightItem={
              selected
                ? {
                    type: "icon",
                    iconName: "chevronRight",
                    accessibilityLabel: translate("deepTiles.ledStripPatternSelect.effects.options"),
                    onPress: () =>
                      navigation.navigate("deepTileSegmentEffects", { id: strip.id, deepTileType }),
                  }
                : undefined
            }
            selected={selected}
            subtitle={translate(row.description)}
            subtitleStyle={{ color: cm.onsurfacevariant }}
            titleTx={row.title}
            version={2}
          />
        );
      })}
    </Screen>
  );
});

const Effects = observer(function Effects({ strip }: StripProps) {
  const light = useStrip(strip);
  const { segmentMode, effect = DEFAULT_SEGMENTED_EFFECT_VALUE } = light;
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  const choices = createEffectsListByMode(light.effectsPresetList, segmentMode, light.userColors.length);
  // The motion that the number belongs to, whether it is the main or the secondary key.
  const selected = light.getEffectData(effect);
  // The picker needs the value from the list, which can differ from the strip's: Flowing in
  // reverse is 11, but its entry has 10. The list passes the motions through uncopied, so they can
  // be compared by identity. If the motion isn't among the choices, nothing is picked.
  const shown = choices.find(({ motion }) => motion === selected)?.value;
  const change = (value: number) => void light.setEffectToActionManager(value, false);
  return (
    <Screen
      header={
        <BackHeader
          headerTx={`deepTiles.ledStripPatternSelect.mode.${segmentMode}`}
          // To the control page: the choice of the mode was only a way station.
          onBack={() => navigation.pop(2)}
        />
      }
      preset="scroll"
      testID="deepTileSegmentEffects"
    >
      <Text
        accessibilityRole="header"
        preset="sectionTitle"
        style={{ margin: spacing.sizes[4] }}
        tx="deepTiles.ledStripPatternSelect.effects.options"
        version={2}
      />
      <ListItem
        rightItem={{
          type: "picker",
          pickerItems: choices.map(({ motion, value }) => ({
            label: translateEffectName(motion.name),
            value,
          })),
          pickerValue: shown,
          onValueChange: (value) => {
            // Compares with the entry's value and not with the effect, so picking Flowing again
            // while it runs in reverse sends nothing and keeps the direction.
            if (value !== undefined && value !== shown) change(Number(value));
          },
        }}
        titleTx="deepTiles.ledStripPatternSelect.effects.subtitle"
        variant={ListItemVariants.BUTTON_GENERAL}
        version={2}
      />
      {selected && isReversible(selected) && (
        <ListItem
          rightItem={{
            type: "switch",
            value: effect === selected.secondary_key,
            // Gets the state before the press: from forwards it sends the secondary key, from
            // reverse the main one, so 10 becomes 11 and back.
            onToggle: (wasReversed) => change(wasReversed ? selected.key : selected.secondary_key),
          }}
          titleTx="deepTiles.ledStripPatternSelect.effects.reverseDirection"
          variant={ListItemVariants.BUTTON_GENERAL}
          version={2}
        />
      )}
    </Screen>
  );
});

/**
 * Keeps the lookup of the device apart from the page, so the page's hooks can count on a strip.
 * Until there is one, nothing is rendered.
 */
const ofDevice = (Page: ComponentType<StripProps>) =>
  observer(function StripPage() {
    // Both pages read their id under this route's name; the page of arrangements passes the same
    // id on when it opens the effects.
    const strip = usePageDevice(useRouteParams("deepTileSegmentModes").id);
    return strip ? <Page strip={strip} /> : null;
  });

/** How the colours of a light strip are arranged on it. */
export const DeepTileSegmentModes = ofDevice(Modes);

/** How they move. */
export const DeepTileSegmentEffects = ofDevice(Effects);
