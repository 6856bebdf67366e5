export interface TestAttributes {
  testID?: string;
  accessibilityLabel?: string;
}

/** Spread onto an element, so that tests find it. A label of its own goes behind the spread. */
export function makeTestAttributes(testID?: string): TestAttributes {
  return { testID, accessibilityLabel: testID };
}
