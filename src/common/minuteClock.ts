import { createAtom } from "mobx";

let timer: ReturnType<typeof setInterval> | undefined;

const minute = createAtom(
  "minute",
  () => {
    timer = setInterval(() => minute.reportChanged(), 60_000);
  },
  () => clearInterval(timer),
);

/** For what depends on the time that has gone by: observers of the caller look again every minute. */
export function observeMinutes(): void {
  minute.reportObserved();
}
