export { DialogsProvider, useDialogs } from "./DialogsProvider";
export type { OverlayEntry, SnackbarEntry } from "./types";
