import type { ViewProps } from "react-native";

interface KeyPress {
  key: string;
  preventDefault: () => void;
}

/**
 * In a browser the control takes the focus, and the arrow keys step. `up` is where the upper one leads: a list counts its
 * rows downwards, a level rises.
 */
export function stepKeys(onStep: (direction: 1 | -1) => void, up: 1 | -1 = -1): ViewProps {
  const directions = new Map<string, 1 | -1>([
    ["ArrowUp", up],
    ["ArrowDown", up === 1 ? -1 : 1],
    ["ArrowLeft", -1],
    ["ArrowRight", 1],
  ]);
  const props = {
    tabIndex: 0 as const,
    onKeyDown: (event: KeyPress) => {
      const direction = directions.get(event.key);
      if (!direction) return;
      event.preventDefault();
      onStep(direction);
    },
  };
  return props;
}
