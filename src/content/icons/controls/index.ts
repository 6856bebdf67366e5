import { appliances } from "./appliances";
import { camera } from "./camera";
import { lights } from "./lights";
import { outlets } from "./outlets";

/** Buttons with which devices are controlled. */
export const controls = { ...camera, ...outlets, ...lights, ...appliances };
