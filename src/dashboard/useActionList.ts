/*
 * Turns a list of actions into a function that shows them in an action sheet and runs the one that
 * is chosen.
 */
import { useLatest } from "@/common/useLatest";
import { showActionSheet } from "@/platform/actionSheet";

export interface ActionListItem {
  readonly text: string;
  readonly onClick: () => void;
}

interface ActionList {
  readonly title: string;
  readonly buttons: readonly ActionListItem[];
  readonly cancelText: string;
}

/** The function that lets the user choose one of these actions, or none. */
export function useActionList({ title, buttons, cancelText }: ActionList): () => void {
  return useLatest(() => {
    // Cancel comes last, so its index is one past the actions. With two actions it is 2, where
    // `buttons[2]` is undefined and nothing runs.
    const options = [...buttons.map(({ text }) => text), cancelText];
    showActionSheet({ title, options, cancelButtonIndex: buttons.length }, (choice) => {
      if (choice !== undefined) buttons[choice]?.onClick();
    });
  });
}
