import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import { attempt, getMainTileActionTranslator, showFailure } from "@/devices/control";

/** Switches a device as its tile does. The user is told when that fails. */
export async function switchDevice(device: Device, on: boolean): Promise<void> {
  await attempt(getMainTileActionTranslator(device).setActive(on), () => {
    const toggle = translate(on ? "tiles.plug.on" : "tiles.plug.off").toUpperCase();
    showFailure("tiles.plug.deviceToggleError", { deviceName: device.name, toggle });
  });
}
