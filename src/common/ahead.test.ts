/*
 * Tests `ahead` with a counter that numbers each start, so the results show who began anew.
 */
import { ahead } from "./ahead";

test("only the first owner takes over what has begun, since he may have ended it", () => {
  let begun = 0;
  const work = ahead((name: string) => `${name} ${++begun}`);
  work.begin("early");
  expect([work.take("first"), work.take("second"), work.take("third")]).toEqual([
    "early 1",
    "second 2",
    "third 3",
  ]);
});
