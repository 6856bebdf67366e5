import { LocalStorage } from "@/common/localStorage";
import type { CloudRefusal } from "@/core/sdk/operations";

const STORAGE_KEY = "demoConditions";

/** What happens to one call, instead of or besides its answer. */
export interface Mishap {
  delayMs?: number;
  /** What takes so long is the answer, not the request. */
  isHeardAtOnce?: boolean;
  /** The cloud turns the request down. */
  refusal?: CloudRefusal;
  /** The request never reaches the cloud. */
  lost?: boolean;
  /** The cloud does what it was asked for, and its answer gets lost. */
  unanswered?: boolean;
}

/** What any call may meet. The shares go from 0 to 1. */
export interface Weather {
  lost?: number;
  /** The cloud does what it is asked for, and nobody hears of it. */
  unanswered?: number;
  refused?: number;
  /** Each request, or its answer, takes up to so much longer. */
  slowestMs?: number;
}

interface Plans {
  mishaps: Record<string, Mishap[]>;
  weather: Weather;
}

const isPlans = (value: unknown): value is Plans =>
  typeof value === "object" && value !== null && "mishaps" in value && "weather" in value;

/** How the network and the cloud behave. It stays so over a reload, so that the calls of a start can be hit too. */
export class Conditions {
  latencyMs = 60;

  private plans: Plans = { mishaps: {}, weather: {} };
  private loading: Promise<void> | undefined;
  private isLoaded = false;
  private persistent = true;

  /** For tests: fine weather and quick answers, in memory only. */
  reset(): void {
    this.latencyMs = 0;
    this.plans = { mishaps: {}, weather: {} };
    this.persistent = false;
    this.isLoaded = true;
  }

  arrange(operation: string, mishap: Mishap): void {
    this.plans.mishaps[operation] = [...(this.plans.mishaps[operation] ?? []), mishap];
    this.store();
  }

  setWeather(weather: Weather): void {
    this.plans.weather = weather;
    this.store();
  }

  /** What happens to a call that is made now. */
  async meet(operation: string): Promise<Mishap> {
    // At once where possible: what is arranged after a call is meant for the next.
    if (!this.isLoaded) {
      this.loading ??= this.load();
      await this.loading;
    }
    const mishap = this.plans.mishaps[operation]?.shift();
    if (mishap) this.store();
    return mishap ?? this.chance();
  }

  private chance(): Mishap {
    const { lost = 0, unanswered = 0, refused = 0, slowestMs = 0 } = this.plans.weather;
    const luck = Math.random();
    const isBetween = (from: number, share: number) => luck >= from && luck < from + share;
    return {
      delayMs: Math.random() * slowestMs,
      isHeardAtOnce: Math.random() < 0.5,
      lost: isBetween(0, lost),
      unanswered: isBetween(lost, unanswered),
      refusal: isBetween(lost + unanswered, refused)
        ? { status: 503, description: "The cloud is busy" }
        : undefined,
    };
  }

  private async load(): Promise<void> {
    const stored = await LocalStorage.get(STORAGE_KEY).catch(() => undefined);
    if (isPlans(stored)) {
      const { mishaps, weather } = this.plans;
      this.plans = { mishaps: { ...stored.mishaps, ...mishaps }, weather: { ...stored.weather, ...weather } };
    }
    this.isLoaded = true;
  }

  private store(): void {
    if (!this.persistent) return;
    LocalStorage.set(STORAGE_KEY, this.plans).catch((error: unknown) =>
      console.warn("The demo cloud could not keep its conditions", error),
    );
  }
}
