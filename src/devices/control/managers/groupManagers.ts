/*
 * Turns taps on a group's page into translator calls and hands back what the page shows. Changes
 * that are awaited go through attempt or carryOut with a tellFailedMembers callback, so a failure
 * ends in a message with a count of members. The light hook also keeps the selected slot of the
 * temperature ring, in React state and in local storage, and stores the last colour or temperature
 * through lightMemory. A new temperature is selected before the request and taken back if that
 * fails; a new colour is stored after it succeeded.
 */
import { useState } from "react";
import { useOnChange } from "@/common/useOnChange";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { attempt, carryOut } from "@/core/attempt";
import {
  getTemperatureIndex,
  getTempIndexFromLocalStorage,
  saveTempIndexToLocalStorage,
} from "@/core/colors";
import { logger } from "@/core/logger";
import { tellFailure } from "@/core/tellFailure";
import { DEFAULT_MIN_TEMPERATURE_VALUE, NO_TEMPERATURE_SLOT } from "../../constants";
import { LightWorkMode } from "../../enums";
import type { Group } from "../../Group";
import {
  type BaseGroupActionTranslator,
  GroupError,
  type LightGroupActionTranslator,
} from "../translators/groupTranslators";
import { levelWithin } from "./levelWithin";
import { lightMemory } from "./lightMemory";

/** Tells how many members did not take a change. */
export const tellFailedMembers =
  (group: Group, texts: "groupDeepTiles" | "tiles.switchGroup" | "tiles.lightGroup" | "tiles.plugGroup") =>
  (error: unknown) => {
    // A GroupError brings its own count. Any other error says nothing of single members, so the
    // whole group is counted: with four devices the message says 4.
    const failedSettingsCount =
      error instanceof GroupError ? error.failedSettingsCount : group.deviceIds.length;
    tellFailure(error, {
      messageTx: `${texts}.groupUpdateError`,
      values: { failedSettingsCount },
      buttons: [{ tx: `${texts}.okay` }],
    });
  };

/** Power and level of a group. */
export function useBaseGroupUIManager(group: Group, translator: BaseGroupActionTranslator) {
  return {
    isActive: translator.active,
    /** Never rejects: the user has been told of a failure. */
    async toggleActiveToActionManager(on: boolean): Promise<void> {
      if (on) {
        Analytics.logTimedEvent(AnalyticsEvent.DEVICE_CONTROL_TOGGLE_TAP, {
          singleDeviceOrGroup: "group",
          deviceType: group.type,
        });
      }
      await attempt(translator.setActive(on), tellFailedMembers(group, "groupDeepTiles"));
    },

    level: translator.level,
    /** A failure is told, and passed on to the page. */
    async setLevelToActionManager(value: number): Promise<void> {
      // Settles fractions and values out of range before the request: without configured bounds, 0
      // becomes 1, 49.6 becomes 50 and 130 becomes 100.
      const level = levelWithin(value, translator.config.level_setting_values);
      await carryOut(translator.setLevel(level), tellFailedMembers(group, "tiles.switchGroup"));
    },
  };
}

const DEFAULT_COLOR = "#FFDDFF";

/** The members' own pages select the same slot of their rings. */
async function rememberSlot(group: Group, slot: number): Promise<void> {
  const ids = [group.id, ...group.devices.map(({ id }) => id)];
  try {
    // The caller does not wait for these saves, so a failed one has to end in the catch here and
    // not as an unhandled rejection.
    await Promise.all(ids.map((id) => saveTempIndexToLocalStorage(id, slot)));
  } catch (error) {
    logger.error("Failed to remember the color temperature of a group:", error);
  }
}

async function recallSlot(group: Group): Promise<number | undefined> {
  const slot = await getTempIndexFromLocalStorage(group.id).catch(() => undefined);
  return typeof slot === "number" ? slot : undefined;
}

/** Colour, temperature and scene of a group of lights. Failures are told, and passed on to the page. */
export function useLightGroupDeviceUIManager(group: Group, translator: LightGroupActionTranslator) {
  const { temperatures, lightMode, lightTemperature, temperatureIndex } = translator;
  const [selectedTemperatureIndex, setSelectedTemperatureIndex] = useState(NO_TEMPERATURE_SLOT);
  const memory = lightMemory(group.id, { color: DEFAULT_COLOR, temperature: 0 });
  const tell = tellFailedMembers(group, "tiles.lightGroup");

  const selectSlot = (slot: number) => {
    setSelectedTemperatureIndex(slot);
    void rememberSlot(group, slot);
  };

  useOnChange(group, async () => {
    if (lightMode === LightWorkMode.COLOUR) {
      await memory.setPrevColorTempToLocalStorage(translator.lightColour ?? DEFAULT_COLOR, "color");
      return;
    }
    if (lightMode === LightWorkMode.WHITE && temperatureIndex !== undefined) {
      const slot = await recallSlot(group);
      // The remembered slot wins while its degrees match the light, which matters when two slots
      // have the same degrees. With slots of 2700, 4000 and 4000 and a light at 4000, a stored 2
      // stays 2, but a stored 0 gives way to temperatureIndex.
      const isCurrent = slot !== undefined && temperatures[slot]?.degrees === lightTemperature;
      setSelectedTemperatureIndex(isCurrent ? slot : temperatureIndex);
    }
    await memory.setPrevColorTempToLocalStorage(lightTemperature ?? DEFAULT_MIN_TEMPERATURE_VALUE, "temp");
  });

  return {
    color: translator.lightColour,
    async setColorToActionManager(color: string): Promise<void> {
      // A refusal rejects here, so the stored colour and the selected slot stay as they were.
      await carryOut(translator.setColor(color), tell);
      void memory.setPrevColorTempToLocalStorage(color, "color");
      setSelectedTemperatureIndex(NO_TEMPERATURE_SLOT);
    },

    temperature: lightTemperature ?? 0,
    temperatures,
    selectedTemperatureIndex,
    async setTemperatureToActionManager({
      degrees,
      index,
    }: {
      degrees: number;
      index: number;
    }): Promise<void> {
      // Has to be read before selectSlot, which overwrites the stored slot. A failure goes back to
      // this value; with nothing stored, it is worked out from the light's present temperature.
      const before = (await recallSlot(group)) ?? getTemperatureIndex(lightTemperature ?? 0, temperatures);
      selectSlot(index);
      await carryOut(translator.setTemperature(degrees), (error) => {
        // Puts the earlier slot back on screen and in storage, where the members get the group's
        // slot too.
        selectSlot(before);
        tell(error);
      });
      void memory.setPrevColorTempToLocalStorage(degrees, "temp");
    },

    selectedScene: translator.lightScene ?? "",
    setSelectedScene: (scene: string) => void translator.setScene(scene, true),
    async setSceneModeToActionManager(scene: string): Promise<void> {
      await carryOut(translator.setScene(scene), tell);
    },

    async setLightModeToActionManager(mode: LightWorkMode, localOnly = false): Promise<void> {
      await carryOut(translator.setLightMode(mode, localOnly), tell);
    },
    ...memory,
  };
}
