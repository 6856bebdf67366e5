import { showAlert } from "./alert.web";

const shown = new Set<() => void>();

export function showPassingAlert(...content: Parameters<typeof showAlert>): void {
  shown.add(showAlert(...content));
}

export function endPassingAlerts(): void {
  for (const close of shown) close();
  shown.clear();
}

/** The browser's dialogs need no place in the tree. */
export const PassingAlerts = (): null => null;
