import { isCancelledError } from "@/common/deferred";
import type { TranslationKey } from "@/content/i18n";
import { type TranslateValues, translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";

/**
 * Waits for a change that the user asked for. A failure is passed on after `onFailure`. A change that a newer one
 * replaced, or whose session ended, has not failed: it resolves to false.
 */
export async function carryOut(
  change: Promise<unknown>,
  onFailure?: (error: unknown) => void,
): Promise<boolean> {
  try {
    await change;
    return true;
  } catch (error) {
    if (isCancelledError(error)) return false;
    onFailure?.(error);
    throw error;
  }
}

/** The same for callers that need not know of a failure: `onFailure` has told the user. */
export function attempt(change: Promise<unknown>, onFailure: (error: unknown) => void): Promise<boolean> {
  return carryOut(change, onFailure).catch(() => false);
}

/** `okay` names the text of the button where the phone's own word doesn't serve. */
export function showFailure(message: TranslationKey, values?: TranslateValues, okay?: TranslationKey): void {
  Alert.alert("", translate(message, values), okay && [{ text: translate(okay) }]);
}

/** The whole number nearest to `level` that a device takes. A lower bound of 0 would switch it off. */
export function levelWithin(level: number, { min, max }: { min?: number; max?: number } = {}): number {
  return Math.min(Math.max(Math.round(level), min || 1), max || 100);
}
