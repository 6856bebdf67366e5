import { isRefusal } from "./refusal";

it.each([
  ["no answer at all", {}, false],
  ["a request that it can't accept", { status: 401 }, true],
  ["the identity service's own code", { statusCode: 1104 }, true],
  ["too many requests", { status: 429, statusCode: 429 }, false],
  ["a cloud that is busy", { status: 503 }, false],
])("takes %s for a refusal: %j is %s", (_case, data, expected) => {
  expect(isRefusal(Object.assign(new Error(), { data }))).toBe(expected);
});
