import { useState } from "react";
import { useOneAtATime } from "./useOneAtATime";

/** Runs one change at a time. It tells of its own failures; true while it is under way. */
export function useSaving<Args extends unknown[]>(change: (...args: Args) => Promise<void>) {
  const [isSaving, setSaving] = useState(false);
  const save = useOneAtATime(async (...args: Args) => {
    setSaving(true);
    try {
      await change(...args);
    } finally {
      setSaving(false);
    }
  });
  return { isSaving, save };
}
