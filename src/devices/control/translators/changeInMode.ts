import type { Device } from "../../Device";
import type { LightWorkMode } from "../../enums";

/**
 * Lights change their mode by themselves with the value that they get. Here they show it at once, and go back when they
 * refuse the value. `change` resolves to the object ids of those that did.
 */
export async function changeInMode(
  lights: readonly Device[],
  mode: LightWorkMode,
  change: () => Promise<readonly string[]>,
): Promise<readonly string[]> {
  const shown = new Map(
    lights.map((light) => [light.vornixDeviceByObjectId, light.beginChange("light.mode", mode)]),
  );
  let refused: readonly string[] = [...shown.keys()];
  try {
    refused = await change();
    return refused;
  } finally {
    for (const [id, modeChange] of shown) {
      if (refused.includes(id)) modeChange.refuse();
      else modeChange.confirm();
    }
  }
}
