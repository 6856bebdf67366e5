import { compareStructural } from "mobx";
import { useState } from "react";

/**
 * What a control shows: the user's own choice at once, and the value from outside again whenever that changes. A refused
 * change thus takes back what is shown when the device goes back.
 */
export function useShownValue<T>(value: T): [T, (value: T) => void] {
  const [shown, show] = useState(value);
  const [followed, follow] = useState(value);
  if (compareStructural(followed, value)) return [shown, show];
  follow(value);
  show(value);
  return [value, show];
}
