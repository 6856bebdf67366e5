/*
 * Names what the two queues hold; GlobalOverlay itself sets `visible` on a sheet.
 */
import type { ReactNode } from "react";
import type { OverlaysProps } from "../overlays/Overlays";
import type { SnackbarProps } from "../snackbar/snackbarProps";

export type OverlayEntry = Omit<OverlaysProps, "visible"> & { children?: ReactNode };
export type SnackbarEntry = SnackbarProps;
