import type { ViewProps } from "react-native";

interface KeyPress {
  key: string;
  preventDefault: () => void;
}

/**
 * In a browser the control takes the focus, and the arrow keys step. What can be removed goes with the keys that delete.
 */
export function stepKeys(onStep: (direction: 1 | -1) => void, onRemove?: () => void): ViewProps {
  const step = (direction: 1 | -1) => () => onStep(direction);
  const actions = new Map([
    ["ArrowUp", step(1)],
    ["ArrowDown", step(-1)],
    ["ArrowLeft", step(-1)],
    ["ArrowRight", step(1)],
    ["Delete", onRemove],
    ["Backspace", onRemove],
  ]);
  const props = {
    tabIndex: 0 as const,
    "aria-keyshortcuts": onRemove && "Delete",
    onKeyDown: (event: KeyPress) => {
      const act = actions.get(event.key);
      if (!act) return;
      event.preventDefault();
      act();
    },
  };
  return props;
}
