import { useState } from "react";

/**
 * What a control shows: the owner's value until a finger moves it, and the owner's again as soon as that is another one,
 * but never while the finger is still down. Compares values by identity.
 */
export function useDraggedValue<Value>(
  given: Value,
): [shown: Value, drag: (to: Value, isHeld: boolean) => void] {
  const [state, setState] = useState({ given, shown: given, isHeld: false });
  if (state.given !== given) setState({ ...state, given, shown: state.isHeld ? state.shown : given });
  return [state.shown, (shown, isHeld) => setState((known) => ({ ...known, shown, isHeld }))];
}
