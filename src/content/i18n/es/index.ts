/*
 * Collects the Spanish text groups into one object, currently the regions alone.
 */
import type { en } from "../en";
import type { Translation } from "../keys";
import { regions } from "./regions";

/**
 * Partial lets whole groups be absent, so a reader must allow for undefined.
 */
export const es: Partial<Translation<typeof en>> = {
  ...regions,
};
