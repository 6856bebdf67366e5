import { isCancelledError } from "@/common/deferred";
import type { TranslationKey } from "@/content/i18n";
import { Alert } from "@/platform/alert";
import { translate } from "./i18n";
import { logger } from "./logger";

interface FailureTexts {
  titleTx?: TranslationKey;
  messageTx?: TranslationKey;
  /** Wins over `messageTx`. */
  message?: string;
}

/** Tells the user that something didn't work, unless nobody waits for it any more. */
export function tellFailure(
  error: unknown,
  logged: string,
  {
    titleTx = "common.unexpectedErrorTitle",
    messageTx = "common.unexpectedErrorMessage",
    message = translate(messageTx),
  }: FailureTexts = {},
): void {
  if (isCancelledError(error)) return;
  logger.error(logged, error);
  Alert.alert(translate(titleTx), message);
}
