/*
 * Checks which failures count as the cloud's no, and what newestOr makes of them: what is known
 * after a refusal, a second read after silence, an error after two.
 */
import { isRefusal, newestOr } from "./refusal";

it.each([
  ["no answer at all", {}, false],
  ["a request that it can't accept", { status: 401 }, true],
  ["the identity service's own code", { statusCode: 1104 }, true],
  ["too many requests", { status: 429, statusCode: 429 }, false],
  ["a cloud that is busy", { status: 503 }, false],
])("takes %s for a refusal: %j is %s", (_case, data, expected) => {
  expect(isRefusal(Object.assign(new Error(), { data }))).toBe(expected);
});

it.each([
  ["refuses to tell", [{ status: 400 }], "known"],
  ["tells", [], "newest"],
  ["tells when it is asked again", [{}], "newest"],
  ["is silent", [{}, {}], "no change"],
])("lays a change over what there is when the cloud %s", async (_case, failures, expected) => {
  const read = jest.fn().mockResolvedValue("newest");
  // These run out before the default answer: [{}] fails the first read and lets the second one get
  // "newest".
  for (const data of failures) read.mockRejectedValueOnce(Object.assign(new Error(), { data }));
  expect(await newestOr(read, "known").catch(() => "no change")).toBe(expected);
});
