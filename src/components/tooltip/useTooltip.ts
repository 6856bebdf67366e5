import { type ReactNode, useCallback, useState } from "react";
import { guid } from "@/common/guid";
import type { IconName } from "@/content/icons";

export const TooltipVariants = { NORMAL: "normal", ERROR: "error" } as const;
export type TooltipVariants = (typeof TooltipVariants)[keyof typeof TooltipVariants];

export interface TooltipEntry {
  id: string;
  variant?: TooltipVariants;
  title?: string;
  /** A text, or pieces of one in different looks. */
  message: ReactNode;
  iconName?: IconName;
  /** Milliseconds; -1 keeps it until the user closes it. */
  autoCloseTime?: number;
  /** The user closed it or swiped it away. */
  onClose?: () => void;
  onUndo?: () => void;
  onTap?: () => void;
}

export type NewTooltip = Omit<TooltipEntry, "id">;

/** From back to front: plain messages, errors, then whatever can be undone. */
function rank({ onUndo, variant }: NewTooltip): number {
  if (onUndo) return 2;
  return variant === TooltipVariants.ERROR ? 1 : 0;
}

function stackTooltip(stack: readonly TooltipEntry[], tooltip: NewTooltip): TooltipEntry[] {
  return [...stack, { ...tooltip, id: guid() }].sort((a, b) => rank(a) - rank(b));
}

/** Holds a screen's tooltips. The last one is in front. */
export function useTooltip(initial: readonly TooltipEntry[] = []) {
  const [tooltips, setTooltips] = useState(initial);
  const pushTooltip = useCallback((tooltip: NewTooltip | null | undefined) => {
    if (tooltip) setTooltips((stack) => stackTooltip(stack, tooltip));
  }, []);
  const discardTooltip = useCallback((id: string) => {
    setTooltips((stack) =>
      stack.some((entry) => entry.id === id) ? stack.filter((entry) => entry.id !== id) : stack,
    );
  }, []);
  return { tooltips, pushTooltip, discardTooltip };
}
