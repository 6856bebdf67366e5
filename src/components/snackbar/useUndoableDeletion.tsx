import { type ReactElement, useCallback, useEffect, useRef, useState } from "react";
import { Deferred, isCancelledError } from "@/common/deferred";
import { inSession, keepBeforeLeaving } from "@/common/session";
import { translate } from "@/core/i18n";
import { type Failure, tellFailure } from "@/core/tellFailure";
import { Snackbar } from "./Snackbar";
import type { SnackbarProps } from "./snackbarProps";

/** How long the user can change his mind once the message is there. */
const DURATION = 5000;

type Look = Pick<SnackbarProps, "title" | "subtitle" | "preset" | "iconLeft">;

export interface Deletion extends Look {
  /** What the user is told when it can't be deleted. */
  failure: Failure;
  /** Takes it off the screen, at once. */
  hide(): void;
  /** Brings it back: the user wants it, or the cloud refused to delete it. */
  restore(): void;
  /** Deletes it for good. */
  carryOut(): Promise<unknown>;
  onUndo?(): void;
}

interface Message extends Look, Pick<SnackbarProps, "action" | "onDismiss"> {
  key: number;
}

let lastKey = 0;

/**
 * Deletes what a list shows, and lets the user take it back for a while. There is one such deletion at a time: the next
 * one carries it out, and so does the list when it goes away, or its user. Place `undoMessage` anywhere in the list.
 */
export function useUndoableDeletion(): {
  remove: (deletion: Deletion) => void;
  undoMessage: ReactElement | null;
} {
  const [message, setMessage] = useState<Message>();
  const finish = useRef<() => Promise<void>>(undefined);

  const remove = useCallback(({ failure, hide, restore, carryOut, onUndo, ...look }: Deletion) => {
    void finish.current?.();
    const choice = new Deferred<"undo" | "delete">();
    lastKey += 1;
    const key = lastKey;

    const end = (chosen: "undo" | "delete") => {
      if (finish.current === carryOutNow) finish.current = undefined;
      setMessage((shown) => (shown?.key === key ? undefined : shown));
      choice.resolve(chosen);
    };
    const carryOutNow = () => {
      end("delete");
      return outcome;
    };
    finish.current = carryOutNow;

    hide();
    setMessage({
      ...look,
      key,
      action: { label: translate("common.undo"), onPress: () => end("undo") },
      onDismiss: () => end("delete"),
    });

    const follow = async () => {
      // Nobody deletes anything for the one who has signed in since.
      if ((await inSession(choice.promise)) === "delete") await carryOut();
      else {
        restore();
        onUndo?.();
      }
    };
    const outcome = follow().catch((error: unknown) => {
      if (isCancelledError(error)) return;
      restore();
      tellFailure(error, failure);
    });
  }, []);

  useEffect(() => {
    const end = keepBeforeLeaving(() => finish.current?.());
    return () => {
      end();
      void finish.current?.();
    };
  }, []);

  if (!message) return { remove, undoMessage: null };
  const { key, ...rest } = message;
  return { remove, undoMessage: <Snackbar key={key} visible duration={DURATION} {...rest} /> };
}
