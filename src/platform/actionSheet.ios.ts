/*
 * Hands the sheet to the system's own action sheet, which calls back with the index of the pressed
 * option. Nothing is queued or drawn here, so the provider only passes its children through.
 */
import type { ReactNode } from "react";
import { ActionSheetIOS } from "react-native";
import type { ActionSheetOptions } from "./actionSheet";

export type { ActionSheetOptions };

export function showActionSheet(
  sheet: ActionSheetOptions,
  onChoice: (index: number | undefined) => void,
): void {
  ActionSheetIOS.showActionSheetWithOptions(sheet, onChoice);
}

export const dismissQuestions = (): void => ActionSheetIOS.dismissActionSheet();

/** The system's sheets need no place in the tree. */
export function ActionSheetProvider({ children }: { children: ReactNode }): ReactNode {
  return children;
}
