/*
 * Checks which meal findNextMeal picks at noon on one fixed Tuesday.
 */
import { findNextMeal } from "./mealPlan";

const HOUR = 3_600_000;
/**
 * Months count from 0, so 5 is June; the day has to match "Tue" in meal.
 */
const tuesdayNoon = new Date(2026, 5, 2, 12);
const meal = (hour: number, more = {}) => ({ days: ["Tue"], meal_time_offset_ms: hour * HOUR, ...more });

test.each([
  { plan: "the earliest of the day's, in whatever order", meals: [meal(20), meal(18), meal(7)], next: 18 },
  { plan: "none that is switched off", meals: [meal(13, { enabled: false }), meal(18, { enabled: 0 })] },
  { plan: "none of another day", meals: [meal(18, { days: ["Wed"] })] },
  { plan: "none that is being given", meals: [meal(12)] },
])("the next meal: $plan", ({ meals, next }) => {
  // A case without next expects undefined; 18 becomes 64,800,000.
  expect(findNextMeal(meals, tuesdayNoon)).toBe(next && next * HOUR);
});
