import { camera } from "./camera";
import { outlets } from "./outlets";

/** Buttons with which devices are controlled. */
export const controls = { ...camera, ...outlets };
