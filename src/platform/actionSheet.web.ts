/*
 * Turns a sheet into a browser dialog: each option becomes a button that answers with its index,
 * and Escape or a tap beside the dialog answers with the cancel index, or `undefined` where there
 * is none.
 */
import type { ReactNode } from "react";
import type { ActionSheetOptions } from "./actionSheet";
import { closeDialogs, openDialog } from "./dialogElement.web";

export type { ActionSheetOptions };

export function showActionSheet(
  sheet: ActionSheetOptions,
  onChoice: (index: number | undefined) => void,
): void {
  const { title, message, options, cancelButtonIndex, destructiveButtonIndex } = sheet;
  const turnAway = () => onChoice(cancelButtonIndex);
  // Cancel is tested first, so an option named by both indexes looks like cancel.
  openDialog({
    role: "dialog",
    shape: "sheet",
    title,
    message,
    buttons: options.map((text, index) => ({
      text,
      style:
        index === cancelButtonIndex ? "cancel" : index === destructiveButtonIndex ? "destructive" : "default",
      onPress: () => onChoice(index),
    })),
    onTurnAway: turnAway,
    onTapBeside: turnAway,
  });
}

export const dismissQuestions = closeDialogs;

/** The browser's sheets need no place in the tree. */
export function ActionSheetProvider({ children }: { children: ReactNode }): ReactNode {
  return children;
}
