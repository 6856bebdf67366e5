/*
 * Runs the same links through the text-only reader and the one that uses URL, expecting identical
 * parts from both, and checks what is cut off before logging.
 */
import { parseUrl, parseUrlFallback, withoutQuery } from "./links";

// Two or three slashes after the scheme are stripped and one is put back, so both pairing links
// give "/pairing". Without slashes, as in "mailto:pairing", the whole text becomes the path.
test.each([
  ["quenmorsmart://pairing?a=1", "quenmorsmart:", "/pairing", "?a=1", ""],
  ["quenmorsmart:///pairing?a=1", "quenmorsmart:", "/pairing", "?a=1", ""],
  ["quenmorsmart://app/subscription/ok", "quenmorsmart:", "/app/subscription/ok", "", ""],
  ["https://example.com/app/subscription/success", "https:", "/app/subscription/success", "", "example.com"],
  ["https://example.com", "https:", "/", "", "example.com"],
  ["https://example.com/?a=/b", "https:", "/", "?a=/b", "example.com"],
  ["pairing", "", "/pairing", "", ""],
  ["mailto:pairing", "mailto:", "/mailto:pairing", "", ""],
])("%s", (url, protocol, pathname, search, host) => {
  const parsed = { url, protocol, pathname, search, host };
  expect(parseUrlFallback(url)).toEqual(parsed);
  expect(parseUrl(url)).toEqual(parsed);
});

test("what can open a door is not logged", () => {
  // The line break in the query checks that the cut runs to the end of the text and not just of
  // the line.
  expect(withoutQuery("https://example.com/reset?token=1\n2#x")).toBe("https://example.com/reset");
  expect(withoutQuery("quenmorsmart://pairing#token")).toBe("quenmorsmart://pairing");
});
