import { useRef, useState } from "react";
import { useConnectionState } from "@/common/useConnectionState";
import { attempt, carryOut } from "@/core/attempt";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { type Failure, tellFailure } from "@/core/tellFailure";
import type { Device } from "../../Device";
import type { Group } from "../../Group";
import type { DeepTileActionTranslator } from "../translators/DeepTileActionTranslator";
import type { BaseGroupActionTranslator } from "../translators/groupTranslators";
import type { TranslatorRef } from "../useActionTranslator";

const logger = new VornixLogger({ name: "GroupTimerUIManager" });

/** Whether the timer page sets a duration or shows one that runs. */
type TimerPageStatus = "setting" | "running";

/** What the timer pages of devices and groups share. */
function useTimerPage() {
  const [totalSeconds, setTotalSeconds] = useState(0);
  const [currentStatus, setCurrentStatus] = useState<TimerPageStatus>("setting");
  const [timerLoading, setTimerLoading] = useState(false);
  const state = { totalSeconds, setTotalSeconds, currentStatus, setCurrentStatus, timerLoading };

  const load = async <Result>(work: Promise<Result>): Promise<Result> => {
    setTimerLoading(true);
    try {
      return await work;
    } finally {
      setTimerLoading(false);
    }
  };
  return { state, load };
}

/** The countdown of a device, or of one of its outlets. Failures are told, and passed on to the page. */
export function useTimerDeviceUIManager(device: Device, translator: TranslatorRef<DeepTileActionTranslator>) {
  const { state, load } = useTimerPage();
  const { isConnected } = useConnectionState();
  const failure = (messageTx: "timer.timerStartError" | "timer.timerStopError"): Failure => ({
    messageTx: isConnected === false ? "timer.noInternetConnection" : messageTx,
    values: { deviceName: device.name },
  });

  return {
    ...state,
    async createTimer(durationSeconds: number, switchIndex: number, outletCount: number): Promise<void> {
      const created = translator.current.createTimer(durationSeconds, switchIndex, outletCount);
      const isRunning = await load(
        carryOut(created, (error) => {
          state.setCurrentStatus("setting");
          tellFailure(error, failure("timer.timerStartError"));
        }),
      );
      if (isRunning) state.setCurrentStatus("running");
    },

    async cancelTimer(timerId?: string): Promise<void> {
      await load(carryOut(translator.current.cancelTimer(timerId), failure("timer.timerStopError")));
    },
  };
}

/** The countdown of a group. Failures are told, and the calls never reject. */
export function useGroupTimerUIManager(group: Group, translator: TranslatorRef<BaseGroupActionTranslator>) {
  const { groupsStore } = useStores();
  const { state, load } = useTimerPage();
  const isBusy = useRef(false);
  const failure = { messageTx: "app.uncaughtErrorTitle", log: logger } as const;

  return {
    ...state,
    async createTimer(durationSeconds: number): Promise<void> {
      logger.debug("***** Creating device group timer duration:", durationSeconds);
      state.setTotalSeconds(durationSeconds);
      if (isBusy.current) {
        // A second tap asks for nothing more, but gives the page back to the user.
        await load(Promise.resolve());
        return;
      }
      isBusy.current = true;
      const { allDevicesOn, config } = translator.current;
      const created = group.createTimer(durationSeconds, allDevicesOn, config.toggle_setting_id ?? "");
      await load(attempt(created, { ...failure, logged: "Error while creating the group timer" }));
      isBusy.current = false;
    },

    /** True when it is cancelled. */
    cancelTimer(): Promise<boolean> {
      const cancelled = group.cancelTimer(groupsStore.groups);
      return load(attempt(cancelled, { ...failure, logged: "Error while cancelling the group timer" }));
    },
  };
}
