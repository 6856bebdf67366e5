import { cloudText } from "@/core/cloudText";
import type { Outlet } from "@/deep-tiles/core-controls";

/** "Outlet 2", whether or not the label that the device reports has the number already. */
export function nameOfOutlet({ id, label = "" }: Pick<Outlet, "id" | "label">): string {
  return cloudText(label.endsWith(id) ? label : `${label} ${id}`.trim());
}
