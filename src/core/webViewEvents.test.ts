/*
 * Checks who gets a page's message: delegates are asked in the order of their registration, and
 * only pages of the site's own origin are heard. The registry outlives each test, so the delegates
 * that take messages are replaced at the end by ones that take none.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { WebViewEventHandler, type WebViewMessage } from "./webViewEvents";

const SITE = "https://account.example.com/dashboard";
const send = (data: string, url = "https://account.example.com/checkout") =>
  WebViewEventHandler.handle({ nativeEvent: { data, url } }, SITE);

test("the first delegate that takes a message gets it, and the others are not asked", () => {
  const asked: string[] = [];
  const register = (id: string, takes: boolean, name = id) =>
    WebViewEventHandler.registerEventDelegate({
      id,
      // `push` returns the new length, which is at least 1, so `takes` alone decides.
      canHandle: () => Boolean(asked.push(`${name}?`)) && takes,
      handle: ({ type }: WebViewMessage) => void asked.push(`${name} ${type}`),
    });
  register("checkout", false);
  register("account", true);
  register("other", true);
  // A map keeps the place of a key whose value is replaced, so this one is still asked before
  // "account".
  register("checkout", false, "new checkout");

  // The "log" delegate, registered at load, comes first but passes over this type, so it leaves no
  // trace in `asked`.
  send('{"type":"PAID"}');
  expect(asked).toEqual(["new checkout?", "account?", "account PAID"]);
  for (const id of ["account", "other"]) register(id, false);
  // With nobody to take it, the message is dropped without an error.
  send('{"type":"PAID"}');
});

test("a message that can't be read is an error", () => {
  expect(() => send("{")).toThrow(/JSON/);
});

test.each([
  "https://evil.example.com/",
  "https://account.example.com.evil.com/",
  "https://account.example.com@evil.com/",
  "https://evil.com/?@account.example.com",
  "http://account.example.com/",
  "account.example.com",
  "",
])("a page at %j is not heard", (url) => {
  const handle = jest.fn();
  // Takes whatever comes, so only the check of the page's origin can keep `handle` from being
  // called.
  WebViewEventHandler.registerEventDelegate({ id: "any", canHandle: () => true, handle });
  send('{"type":"PAID"}', url);
  expect(handle).not.toHaveBeenCalled();
  expect(takeComplaints()).toHaveLength(1);
  WebViewEventHandler.registerEventDelegate({ id: "any", canHandle: () => false, handle });
});
