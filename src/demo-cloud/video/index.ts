/*
 * Makes the shared cameras from the demo's own cloud and conditions.
 */
import { demoInternals } from "..";
import { DemoCameras } from "./DemoCameras";

export const demoCameras = new DemoCameras(demoInternals.cloud, demoInternals.conditions);
