/*
 * Checks where a request for the dashboard ends, through the real navigation, launcher and address
 * code. Only the opening of links, the logger and single methods of the remote configuration are
 * replaced. Each test goes through follow, which reports the first address opened and the first
 * call to navigate, except the last one, which calls the address helpers directly. After each test
 * the collected log lines are searched for the token.
 */
import { format } from "node:util";
import { remoteConfigManager } from "@/common/firebase";
import { startSession } from "@/common/session";
import { canOpenURL, openURL } from "@/platform/linking";
import { buildCheckoutNavParams } from "../planRules/checkoutPaths";
import { type DashboardRequest, navigateToAccountDashboard } from "./navigate";
import { getSsoHandlerFromPreset, normalizeAccountDashboardBaseUrl } from "./sso";

jest.mock("@/platform/linking", () => ({
  canOpenURL: jest.fn(() => Promise.resolve(true)),
  openURL: jest.fn(() => Promise.resolve()),
}));

const mockLog = jest.fn();

jest.mock("@/core/logger", () => ({
  ...jest.requireActual<object>("@/core/logger"),
  VornixLogger: class {
    /**
     * The arrow looks mockLog up only when a line is logged. The modules under test create their
     * loggers while they are imported, before mockLog has its value.
     */
    debug = (...line: unknown[]) => mockLog(...line);
    info = this.debug;
    warn = this.debug;
    error = this.debug;
  },
}));

const TOKEN = "refresh/token";
const BASE = "https://account.halvo.test/";

const opened = jest.mocked(openURL);
let isForBrowser: jest.SpyInstance;

beforeEach(() => {
  isForBrowser = jest.spyOn(remoteConfigManager, "getBoolean").mockReturnValue(false);
});

afterEach(() => {
  // Only the part before the slash is searched for, so the encoded form refresh%2Ftoken would be
  // found too. This has to run before the calls are cleared.
  expect(format(...mockLog.mock.calls.flat())).not.toMatch(/refresh/);
  mockLog.mockClear();
  jest.restoreAllMocks();
  // mockClear forgets the calls but keeps the behaviour, so the rejection that one case sets up is
  // replaced here.
  opened.mockClear().mockResolvedValue();
});

/** Where a request ended: at an address in the browser, at the app's own page, or nowhere. */
async function follow(request: Partial<DashboardRequest> & Pick<DashboardRequest, "params">) {
  const navigate = jest.fn();
  await navigateToAccountDashboard({
    navigation: { navigate },
    lrToken: TOKEN,
    accountDashboardUrl: BASE,
    pairedDeviceCount: 1,
    ...request,
  });
  // Both are undefined when nothing opened, and toEqual({}) accepts that, as it ignores undefined
  // properties.
  return { address: opened.mock.calls[0]?.[0], inApp: navigate.mock.calls[0] };
}

test("a plan's checkout opens in the browser, with the plan that was asked for", async () => {
  // The remote configuration says false here as well, since a checkout does not ask it. The promo
  // shows the encoding: "20 %" arrives as 20%20%25.
  const params = { ...buildCheckoutNavParams("plus_yearly"), gateway: "stripe", promo: "20 %" };
  const { address = "", inApp } = await follow({ params });
  expect(inApp).toBeUndefined();
  expect(address).toBe(
    "https://account.halvo.test/sso-redirect?disableGTM=true&nextPath=plans%3FplanId%3Dplus_yearly" +
      "&source=android&token=refresh%2Ftoken&gateway=stripe&promo=20%20%25",
  );
});

test("other pages open in the app, unless the remote configuration leaves them to the browser", async () => {
  const params = { nextPath: "manage-devices", headerText: "Devices" };
  // The request that stays in the app has to come first: opened keeps its calls until the test
  // ends, and follow reads the first one.
  expect(await follow({ params })).toEqual({ inApp: ["accountDashboardWebScreen", params] });
  isForBrowser.mockReturnValue(true);
  expect(await follow({ params })).toMatchObject({
    address: expect.stringContaining("nextPath=manage-devices"),
  });
});

test.each([
  { what: "the browser", arrange: () => opened.mockRejectedValue(new Error(`No app for ?token=${TOKEN}`)) },
  { what: "a token", request: { lrToken: undefined } },
  { what: "a dashboard", request: { accountDashboardUrl: undefined } },
])("without $what the app's own page takes over", async ({ arrange, request }) => {
  // An undefined token or address in the request still overrides the default in follow, because a
  // spread copies the key.
  arrange?.();
  const params = buildCheckoutNavParams("plus");
  expect((await follow({ params, ...request })).inApp).toEqual(["accountDashboardWebScreen", params]);
});

test("on Android nothing is sold to somebody without a device", async () => {
  for (const nextPath of ["plans", "billing?mode=update", "manage-devices?planId=plus"])
    expect(await follow({ params: { nextPath }, pairedDeviceCount: 0 })).toEqual({});
  expect((await follow({ params: { nextPath: "subscriptions" }, pairedDeviceCount: 0 })).inApp).toBeDefined();
});

test("nothing opens for somebody who has signed out meanwhile", async () => {
  jest.spyOn(remoteConfigManager, "isReady").mockReturnValue(false);
  // A promise that never settles holds the request at the remote configuration until the new
  // session ends the wait.
  jest.spyOn(remoteConfigManager, "initialize").mockReturnValue(new Promise(() => undefined));
  // The expectation is attached before the session changes, so that the rejection already has a
  // handler when it comes.
  const end = expect(follow({ params: { nextPath: "subscriptions" } })).rejects.toThrow(/session/);
  startSession();
  await end;
  expect(canOpenURL).not.toHaveBeenCalled();
});

test("a configured address may name the page to sign in as well", () => {
  const bases = ["", "/", "/sso-redirect", "/SSO-redirect/", "/isolated-sso-redirect"];
  expect(new Set(bases.map((end) => normalizeAccountDashboardBaseUrl(`https://a.test${end}`))).size).toBe(1);
  expect(["isolated", "other", undefined].map(getSsoHandlerFromPreset)).toEqual([
    "isolated-sso-redirect",
    "sso-redirect",
    "sso-redirect",
  ]);
});
