/*
 * Checks how a call is changed on its way to a cloud module and back: arguments become text,
 * answers are parsed, failures get the cloud's data, and answers of an ended session are dropped.
 * Apart from the count of operations, the tests wrap small fake modules with `wrapModule`, so
 * `tellTruth` plays no part in them. The tests of failures also take what was logged.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { SessionEndedError, startSession } from "@/common/session";
import { errorReporter } from "../errorReporter";
import { logger } from "../logger";
import { performanceMonitor } from "../performance";
import type { CloudModule } from "./operations";
import { VornixSdk, wrapModule } from "./vornixSdk";

/**
 * With `undefined` the error gets no `userInfo` field at all, since `Object.assign` skips `false`.
 */
const failure = (userInfo?: unknown) =>
  Object.assign(new Error("Refused"), userInfo !== undefined && { userInfo });

/**
 * The name matters: the wrapper goes by it to leave addresses unparsed and to spare some calls the
 * end of a session.
 */
function withMethod(name: string, method: CloudModule[string], wrapped = false) {
  return wrapModule({ [name]: method }, wrapped);
}

it("reaches all operations of the cloud", () => {
  expect(Object.keys(VornixSdk)).toHaveLength(80);
});

// `typeof null` is "object", so null travels as the text "null", while undefined and functions
// pass untouched.
it("sends records as JSON text and everything else as it is", async () => {
  const method = jest.fn(async (..._args: unknown[]) => "{}");
  const sdk = withMethod("listActivityV2", method);
  const callback = () => undefined;
  await Reflect.apply(sdk.listActivityV2, sdk, [{ a: 1 }, [2], null, "text", 3, true, undefined, callback]);
  expect(method).toHaveBeenCalledWith('{"a":1}', "[2]", "null", "text", 3, true, undefined, callback);
});

// "OK" isn't JSON and comes back as it is; the address keeps its quotes because its operation is
// never parsed.
it.each([
  ["listDevices", "null", null],
  ["listDevices", "[]", []],
  ["listDevices", "42", 42],
  ["listDevices", "OK", "OK"],
  ["getWebsocketUrl", '"wss://cloud"', '"wss://cloud"'],
] as const)("%s answers %j as %j", async (name, text, expected) => {
  const sdk = withMethod(name, async () => text);
  expect(await sdk[name]()).toEqual(expected);
});

it("hands on what a method answers at once", () => {
  const sdk = withMethod("logout", () => "done");
  expect(sdk.logout()).toBe("done");
});

describe("a failure", () => {
  afterEach(() => {
    expect(takeComplaints()).toEqual([expect.stringContaining("VornixSDK method 'listDevices' failed:")]);
  });

  // The reported code is read from `status` alone: 1122 stands under `statusCode`, so null is
  // reported, though `data` still carries it. An empty `userInfo` gives `{}`, a missing one leaves
  // `data` unset.
  it.each([
    ["beside the error", false, { statusCode: 1122 }, { statusCode: 1122 }, null],
    ["one record deeper", true, { ResponseObject: { status: 404 } }, { status: 404 }, 404],
    ["nowhere", true, {}, {}, null],
    ["in no form at all", false, undefined, undefined, null],
  ])("finds the cloud's answer %s", async (_where, wrapped, userInfo, data, statusCode) => {
    const report = jest.spyOn(errorReporter, "captureException");
    const error = failure(userInfo);
    const sdk = withMethod("listDevices", () => Promise.reject(error), wrapped);
    // `toBe` holds callers to the very same error object, with `data` added to it.
    await expect(sdk.listDevices()).rejects.toBe(error);
    expect(Reflect.get(error, "data")).toEqual(data);
    expect(report).toHaveBeenCalledWith(error, {
      method: "listDevices",
      errorMessage: "Refused",
      statusCode,
    });
  });
});

it("drops what a session doesn't live to hear, without a word, but not the answers that serve everybody", async () => {
  let answer = (_text: string) => {};
  let refuse = (_error: Error) => {};
  const module: CloudModule = {
    listDevices: () => new Promise<string>((resolve) => (answer = resolve)),
    listScenes: () => new Promise((_resolve, reject) => (refuse = reject)),
    getAppConfig: async () => "{}",
  };
  const sdk = wrapModule(module, false);
  // The calls must come before `startSession`: they belong to the session that it ends, and only
  // by calling are `answer` and `refuse` replaced with the real ones.
  const calls = [sdk.listDevices(), sdk.listScenes(), sdk.getAppConfig("vornix", "halvo")];
  startSession();
  answer("[]");
  refuse(failure());
  const [devices, scenes, config] = await Promise.allSettled(calls);

  const dropped = { status: "rejected", reason: expect.any(SessionEndedError) };
  expect([devices, scenes]).toEqual([dropped, dropped]);
  expect(config).toEqual({ status: "fulfilled", value: {} });
  // Even a caller who logs the reason of a dropped call causes no complaint.
  if (devices.status === "rejected") logger.error("Failed to list the devices:", devices.reason);
  expect(takeComplaints()).toEqual([]);
});

it("keeps no argument of a call, as it may be a password", async () => {
  const sdk = withMethod("authenticateByEmail", async () => "{}");
  await sdk.authenticateByEmail("halvo", "somebody@halvo.example", "a-secret");
  const kept = JSON.stringify([[...performanceMonitor.sessions.values()], performanceMonitor.getReport()]);
  // Shows that the call was recorded; without it the next check would also pass on an empty
  // record.
  expect(kept).toContain("responseSize");
  expect(kept).not.toContain("secret");
});
