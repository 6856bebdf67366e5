import type { ViewProps } from "react-native";

const DIRECTIONS: Readonly<Record<string, 1 | -1>> = {
  ArrowUp: -1,
  ArrowLeft: -1,
  ArrowDown: 1,
  ArrowRight: 1,
};

interface KeyPress {
  key: string;
  preventDefault: () => void;
}

/** In a browser the control takes the focus, and the arrow keys step. */
export function stepKeys(onStep: (direction: 1 | -1) => void): ViewProps {
  const props = {
    tabIndex: 0 as const,
    onKeyDown: (event: KeyPress) => {
      const direction = DIRECTIONS[event.key];
      if (!direction) return;
      event.preventDefault();
      onStep(direction);
    },
  };
  return props;
}
