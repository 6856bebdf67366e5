/*
 * Turns the space key into a click on focused controls that have one of the listed roles.
 */
import type { KeyboardEvent } from "react";
import type { ViewProps } from "react-native";

/** The framework thinks of buttons only. */
const OTHERS: ReadonlySet<string | null> = new Set(["checkbox", "radio", "switch", "tab"]);

export const pressedBySpace: ViewProps & { onKeyDownCapture: (event: KeyboardEvent<HTMLElement>) => void } = {
  onKeyDownCapture: (event: KeyboardEvent<HTMLElement>) => {
    const { key, target, currentTarget, repeat } = event;
    if (key !== " " || target !== currentTarget || !OTHERS.has(currentTarget.getAttribute("role"))) return;
    // Keeps the page from scrolling, also while the key is held; only the first press clicks.
    event.preventDefault();
    if (!repeat) currentTarget.click();
  },
};
