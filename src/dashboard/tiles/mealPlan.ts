import { DateTimeUtils } from "@/core/dateTime";
import type { MealPlan } from "@/devices/models/deviceRecord";

/** When the feeder gives the next meal of the day, in milliseconds after midnight; nothing after the last one. */
export function findNextMeal(plan: readonly MealPlan[], now = new Date()): number | undefined {
  const today = DateTimeUtils.getWeekDayAbbrv(now);
  const sinceMidnight = DateTimeUtils.getTotalSecondsFromDate(now) * 1000;
  const ahead = plan
    .filter(({ days, enabled = true }) => enabled && days.includes(today))
    .map(({ meal_time_offset_ms = 0 }) => meal_time_offset_ms)
    .filter((offset) => offset > sinceMidnight);
  return ahead.length > 0 ? Math.min(...ahead) : undefined;
}
