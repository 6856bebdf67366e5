import { isCancelledError } from "@/common/deferred";
import type { TranslationKey } from "@/content/i18n";
import { Alert, type AlertButton } from "@/platform/alert";
import { GoneError } from "./gone";
import { type TranslateValues, translate } from "./i18n";
import { logger } from "./logger";

interface Choice extends Pick<AlertButton, "style" | "onPress"> {
  /** Without, the phone's own "OK". */
  tx?: TranslationKey;
}

export interface Failure {
  titleTx?: TranslationKey;
  messageTx?: TranslationKey;
  /** What both texts name. */
  values?: TranslateValues;
  /** Where the phone's own "OK" doesn't serve, or something follows: a way on, another try. */
  buttons?: readonly Choice[];
  /** What the log says before the error, unless somebody has logged it already. */
  logged?: string;
  /** Shows it, where the phone's own alert doesn't serve. */
  show?: typeof Alert.alert;
  log?: Pick<typeof logger, "error">;
}

const UNEXPECTED = {
  titleTx: "common.unexpectedErrorTitle",
  messageTx: "common.unexpectedErrorMessage",
} as const;
/** Trying again, as the other texts advise, would never help. */
const GONE = { titleTx: undefined, messageTx: "common.errorGone" } as const;

/**
 * Tells the user that something didn't work, in general words if there are no better ones. Nobody is told of what was
 * cancelled: a newer choice replaced it, or its user has signed out. Where no more is known than that it didn't work,
 * there is no error to give.
 */
export function tellFailure(error: unknown, { logged, log = logger, ...failure }: Failure = {}): void {
  if (isCancelledError(error)) return;
  if (logged && error) log.error(logged, error);
  const { values, buttons, show = Alert.alert } = failure;
  const isExplained = failure.titleTx || failure.messageTx;
  const { titleTx, messageTx } = error instanceof GoneError ? GONE : isExplained ? failure : UNEXPECTED;
  show(
    titleTx ? translate(titleTx, values) : "",
    messageTx && translate(messageTx, values),
    buttons?.map(({ tx, ...button }) => ({ ...button, text: tx && translate(tx) })),
  );
}
