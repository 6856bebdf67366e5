/*
 * Creates the one demo phone on the demo's cloud and conditions when the module loads, so its
 * importers share its state.
 */
import { demoInternals } from "..";
import { DemoPhone } from "./DemoPhone";

export const demoPhone = new DemoPhone(demoInternals.cloud, demoInternals.conditions);
