import { computed, createAtom } from "mobx";
import { addFocusListener } from "@/platform/appFocus";

let stop: (() => void) | undefined;

const minute = createAtom(
  "minute",
  () => {
    const tick = () => minute.reportChanged();
    const timer = setInterval(tick, 60_000);
    // A phone that has slept has missed some, and may have been carried into another time zone.
    const endListener = addFocusListener(tick);
    stop = () => {
      clearInterval(timer);
      endListener();
    };
  },
  () => stop?.(),
);

/** For what depends on the time that has gone by: observers of the caller look again every minute. */
export function observeMinutes(): void {
  minute.reportObserved();
}

const today = computed(() => {
  observeMinutes();
  return new Date().setHours(0, 0, 0, 0);
});

/** When today began. Observers of the caller look again on the next day, and in another time zone. */
export const observeToday = (): Date => new Date(today.get());
