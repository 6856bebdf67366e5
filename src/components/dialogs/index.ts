export { DialogsProvider, useDialogs } from "./DialogsProvider";
export { GlobalOverlay } from "./GlobalOverlay";
export { GlobalSnackbar } from "./GlobalSnackbar";
export type { OverlayEntry, SnackbarEntry } from "./types";
