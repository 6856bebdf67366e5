import type { TestAttributes } from "./testAttributes";

/** In a browser tests find the element by its id alone, and its label stays what a screen reader should say. */
export function makeTestAttributes(testID?: string): TestAttributes {
  return { testID };
}
