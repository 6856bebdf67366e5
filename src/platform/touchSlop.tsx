import type { ReactElement } from "react";

export interface TouchSlopProps {
  /** How far the area reaches beyond the control on every side. */
  slop: number;
}

/** On phones the framework's own `hitSlop` widens a control's touch area; nothing needs to be drawn for it. */
export function TouchSlop(_props: TouchSlopProps): ReactElement | null {
  return null;
}
