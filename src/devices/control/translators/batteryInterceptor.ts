import { VornixLogger } from "@/core/logger";
import { DeepTileActionTranslator } from "./DeepTileActionTranslator";

const logger = new VornixLogger({ name: "BatteryDeviceInterceptor" });

/** The cloud keeps the countdown, and what was only shown concerns the phone alone. */
const LEAVES_ASLEEP = ["cancelTimer", "preview", "dropLevel"] as const;

/**
 * A translator whose commands can wait for the device to wake, since they answer with a promise. What answers at once
 * has to be among those that leave it asleep.
 */
export type Wakeable<Translator> = {
  [Member in keyof Translator]: Member extends (typeof LEAVES_ASLEEP)[number]
    ? unknown
    : Translator[Member] extends DeepTileActionTranslator
      ? Wakeable<Translator[Member]>
      : Translator[Member] extends (...args: never[]) => unknown
        ? (...args: never[]) => Promise<unknown>
        : unknown;
};

/** Passes everything on to the translator of a battery device, and wakes the device before each command. */
export class BatteryDeviceInterceptor implements ProxyHandler<DeepTileActionTranslator> {
  static around<Translator extends DeepTileActionTranslator & Wakeable<Translator>>(
    inner: Translator,
  ): Translator {
    return new Proxy<Translator>(inner, new BatteryDeviceInterceptor());
  }

  get(inner: DeepTileActionTranslator, member: PropertyKey): unknown {
    const value: unknown = Reflect.get(inner, member, inner);
    // The light of a floodlight camera, the music of a baby monitor.
    if (value instanceof DeepTileActionTranslator) return BatteryDeviceInterceptor.around(value);
    if (typeof value !== "function" || LEAVES_ASLEEP.some((known) => known === member)) return value;
    return async (...args: unknown[]) => {
      await ensureAwake(inner);
      return Reflect.apply(value, inner, args);
    };
  }
}

/** The command is tried in any case: the device may have woken by itself. */
async function ensureAwake({ device }: DeepTileActionTranslator): Promise<void> {
  if (!device.isAsleep) return;
  logger.info(`Waking battery device ${device.id} before command`);
  const { activeState } = await device.awakeDevice();
  if (activeState === "awake") device.setDeviceActive(true);
}
