import { useEffect, useState } from "react";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import { attempt } from "@/core/attempt";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { type TileActionTranslator, useDeviceTimer } from "@/devices/control";

/** How much longer than its usual way a door may take to report where it is. */
const REPORT_MS = 3000;
/** For doors that don't tell how long their way is. */
const LONG_WAY_S = 30;

/**
 * Drives a door that takes its time. It counts as moving from the command until the device reports the other state, or
 * until the cloud was asked where the door has got to.
 */
export function useGarageDoor(device: Device, translator: TileActionTranslator, editing: boolean) {
  const { devicesStore } = useStores();
  const isOpen = translator.active;
  const { toggle_setting_working_id = "", toggle_setting_working_values: ways } = translator.config;
  const way = isOpen ? ways?.deactivating : ways?.activating;
  const isUnderWay = way !== undefined && device.getSetting(toggle_setting_working_id) === way;
  /** The way on which the door has been for too long to be still moving, whatever it says. */
  const [overdueWay, setOverdueWay] = useState<string>();
  const isMoving = isUnderWay && way !== overdueWay;
  if (!isUnderWay && overdueWay) setOverdueWay(undefined);

  const { timeToOpen } = device.data.garage;
  useEffect(() => {
    if (!isMoving) return;
    const arrival = setTimeout(
      async () => {
        // A failure is logged; the door has had its time all the same.
        if (timeToOpen) await devicesStore.fetchDeviceList().catch(() => undefined);
        setOverdueWay(way);
      },
      (timeToOpen || LONG_WAY_S) * 1000 + REPORT_MS,
    );
    return () => clearTimeout(arrival);
  }, [isMoving, timeToOpen, devicesStore, way]);

  const move = () => {
    setOverdueWay(undefined);
    const toggle = translate(isOpen ? "tiles.garageDoor.closed" : "tiles.garageDoor.opened").toUpperCase();
    void attempt(translator.setWorking(isOpen), {
      messageTx: isOpen ? "tiles.garageDoor.doorCloseError" : "tiles.garageDoor.doorOpenError",
      values: { deviceName: device.name, toggle },
      buttons: [{ tx: "tiles.garageDoor.okay" }],
    });
  };
  const operate = useMeantPress(() => {
    if (!editing && device.online && !device.updating && !isMoving) move();
  });

  const { isTimerActive, displayTime } = useDeviceTimer(
    device,
    isOpen,
    (remaining) => `${translate("tiles.garageDoor.closes")} ${remaining}`,
  );

  return { isOpen, isMoving, isTimerActive, displayTime, operate };
}
