import { isRecord } from "@/common/isRecord";

/** What an action of a scene sets, by the settings' ids; nothing when its text can't be read. */
export function parseTargetState(text?: string): Readonly<Record<string, unknown>> {
  try {
    const state: unknown = JSON.parse(text || "{}");
    return isRecord(state) ? state : {};
  } catch {
    return {};
  }
}
