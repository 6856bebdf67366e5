import type { ViewProps } from "react-native";

export interface Arranging {
  move: (columns: number, rows: number) => void;
  resize: (columns: number, rows: number) => void;
  remove: () => void;
}

/** For something that the user arranges: phones offer that as actions of their screen readers. */
export function arrangeKeys(_arranging: Arranging): ViewProps {
  return {};
}
