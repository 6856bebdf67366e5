import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { tellFailure } from "@/core/tellFailure";
import { getErrorCode, mapLRErrorCodeToAlert } from "./stores/identityErrors";

interface IdentityAlertOptions {
  /** Fills the texts about a wrong code. */
  obfuscatedMethod?: string;
  /** Say something else than the code alone would. */
  titleTx?: TranslationKey;
  bodyTx?: TranslationKey;
  buttonTx?: TranslationKey;
  onPress?: () => void;
}

/**
 * Tells the user why the identity service refused; gives the title, for those who repeat it on the screen. Nobody is
 * told of a request whose session ended.
 */
export function showIdentityAlert(
  error: unknown,
  { obfuscatedMethod = "", titleTx, bodyTx, buttonTx, onPress }: IdentityAlertOptions = {},
): string {
  const texts = mapLRErrorCodeToAlert(getErrorCode(error));
  const title = translate(titleTx ?? texts.titleTx);
  tellFailure(error, {
    titleTx: titleTx ?? texts.titleTx,
    messageTx: bodyTx ?? texts.bodyTx,
    values: { obfuscatedMethod },
    buttons: buttonTx && [{ tx: buttonTx, onPress }],
  });
  return title;
}
