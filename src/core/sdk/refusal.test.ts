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
  ["refuses to tell", { status: 400 }, "known"],
  ["tells", undefined, "newest"],
])("lays a change over what there is when the cloud %s", async (_case, data, expected) => {
  const reading = data ? Promise.reject(Object.assign(new Error(), { data })) : Promise.resolve("newest");
  expect(await newestOr(reading, "known")).toBe(expected);
});
