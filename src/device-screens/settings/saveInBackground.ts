import { isCancelledError } from "@/common/deferred";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import type { Device } from "@/devices";
import { Alert } from "@/platform/alert";

interface FailureTexts {
  titleTx: TranslationKey;
  messageTx: TranslationKey;
  logged: string;
}

/** Saves what a page has edited, after the page has closed: a refusal is told wherever the user is by then. */
export async function saveInBackground(
  device: Device,
  settingId: string,
  value: unknown,
  { titleTx, messageTx, logged }: FailureTexts,
): Promise<void> {
  try {
    await device.updateSetting(settingId, value);
  } catch (error) {
    if (isCancelledError(error)) return;
    logger.error(logged, error);
    Alert.alert(translate(titleTx), translate(messageTx), [{ text: translate("deviceSettings.ok") }]);
  }
}
