import type { ViewProps } from "react-native";

/** For a control whose value goes up and down in steps: phones have their own gestures for that. */
export function stepKeys(_onStep: (direction: 1 | -1) => void, _onRemove?: () => void): ViewProps {
  return {};
}
