import type { FoundDeviceModel } from "../types";

interface Pack {
  type: string;
  models: FoundDeviceModel[];
}

/** Several devices of a type, unless there is no other type. */
export function findPacks(deviceModels: readonly FoundDeviceModel[]): Pack[] {
  const byType = new Map<string, FoundDeviceModel[]>();
  for (const model of deviceModels) {
    const type = model.type || "unknown";
    byType.set(type, [...(byType.get(type) ?? []), model]);
  }
  if (byType.size < 2) return [];
  return [...byType].map(([type, models]) => ({ type, models })).filter(({ models }) => models.length > 1);
}
