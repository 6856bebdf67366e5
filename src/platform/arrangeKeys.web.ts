import type { ViewProps } from "react-native";
import type { Arranging } from "./arrangeKeys";

const DIRECTIONS: Readonly<Record<string, readonly [columns: number, rows: number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

interface KeyPress {
  key: string;
  shiftKey: boolean;
  preventDefault: () => void;
}

/** In a browser it takes the focus; the arrow keys move it, with Shift they resize it, and Delete removes it. */
export function arrangeKeys({ move, resize, remove }: Arranging): ViewProps {
  const props = {
    tabIndex: 0 as const,
    "aria-keyshortcuts":
      "ArrowLeft ArrowRight ArrowUp ArrowDown Shift+ArrowLeft Shift+ArrowRight Shift+ArrowUp Shift+ArrowDown Delete",
    onKeyDown: (event: KeyPress) => {
      const direction = DIRECTIONS[event.key];
      if (!direction && event.key !== "Delete") return;
      event.preventDefault();
      if (!direction) remove();
      else if (event.shiftKey) resize(...direction);
      else move(...direction);
    },
  };
  return props;
}
