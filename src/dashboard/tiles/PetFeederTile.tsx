/*
 * Shows a pet feeder with the time of its next meal, and leads to the feeder's settings from both
 * the icon and the tile. A hook looks up the next meal again and again while the tile is mounted,
 * because the answer changes with the clock even when the plan doesn't. The state line is told
 * only whether there is such a meal; the time itself goes in as a text option.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { useTheme } from "@/content/theme";
import { DateTimeUtils } from "@/core/dateTime";
import { useTileNavigation } from "@/devices";
import { PetFeederState } from "@/devices/enums";
import type { MealPlan } from "@/devices/models/deviceRecord";
import { BaseTile } from "./BaseTile";
import { findNextMeal } from "./mealPlan";
import { getPetFeederLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";

/** In milliseconds: a meal that is being given is no longer the next one. */
const INTERVAL_TIME = 600;

/** The clock time of the day's next meal. */
function useNextMeal(plan: readonly MealPlan[]): string | undefined {
  // The initialiser looks the meal up before the first render, so the tile doesn't start by saying
  // that there is none.
  const [nextMeal, setNextMeal] = useState(() => findNextMeal(plan));
  useEffect(() => {
    const look = () => setNextMeal(findNextMeal(plan));
    // A changed plan shows at once, without waiting for the first tick. Setting the same value
    // again makes React skip the update, so most ticks cost no redraw.
    look();
    const interval = setInterval(look, INTERVAL_TIME);
    // Without this, each new plan would leave an old interval running that keeps writing the old
    // plan's meal.
    return () => clearInterval(interval);
  }, [plan]);
  // Compared with undefined and not tested for truth, so a time of 0 would still be formatted.
  return nextMeal === undefined ? undefined : DateTimeUtils.msToHoursTimeformat(nextMeal);
}

/** Tells when the pet is fed next, or whether it has been. */
export const PetFeederTile = observer(function PetFeederTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"pet_feeder">) {
  const { cm } = useTheme();
  const { navigateToSettingsFromTile } = useTileNavigation(device.id);
  const { mealPlan, feedingState } = device.petFeeder;
  const nextFeedingTime = useNextMeal(mealPlan);
  const isUsable = device.online && !device.updating;
  const hasFood = feedingState === PetFeederState.DONE || feedingState === PetFeederState.FEEDING;
  // The bowl stands for a meal that is being given or is done, and only on a feeder that is online
  // and not updating. During an update the update icon is shown instead.
  const bowl = isUsable && hasFood ? config.icon_foodbowl : undefined;
  return (
    <BaseTile
      active={translator.active}
      config={{
        ...config,
        background_color: cm.surfacecontainer,
        background_color_active: cm.accent.accent3,
        ...(isUsable && {
          icon_active: config.icon_active_function,
          icon_inactive: config.icon_active_function,
        }),
      }}
      contentStyle={{ color: cm.accent.onaccent3 }}
      disabled={!isUsable}
      editing={editing}
      iconsColor={cm.accent.onaccent3}
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      onIconPress={navigateToSettingsFromTile}
      onPress={navigateToSettingsFromTile}
      secondaryIcon={device.updating ? config.icon_firmware_update : bowl}
      subtitleTx={getPetFeederLine(device, nextFeedingTime !== undefined)}
      subtitleTxOptions={{ nextFeedingTime }}
      testID="petFeederTile_tile"
      title={device.name}
    />
  );
});
