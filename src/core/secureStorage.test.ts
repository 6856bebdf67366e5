/*
 * Checks that values survive the way into protected storage and back, and that leftovers in plain
 * storage move or vanish. A map stands in for the protected store, while `LocalStorage` is used
 * without a mock here.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { LocalStorage } from "@/common/localStorage";
import { secureStore } from "@/platform/secureStore";
import { SecureStorage } from "./secureStorage";

const kept = new Map<string, string>();

beforeEach(() => {
  kept.clear();
  // A missing key has to read as null, for only then does `SecureStorage` look into plain storage.
  jest.spyOn(secureStore, "get").mockImplementation(async (key) => kept.get(key) ?? null);
  jest.spyOn(secureStore, "set").mockImplementation(async (key, text) => void kept.set(key, text));
  jest.spyOn(secureStore, "remove").mockImplementation(async (key) => void kept.delete(key));
});

// Each row is a list of arguments, hence the double brackets around the list.
test.each([[{ a: 1 }], [["a", 1]], ["x"], [5], [true], [null]])("%j comes back as it was", async (value) => {
  await SecureStorage.set("k", value);
  expect(await SecureStorage.get("k")).toEqual(value);
});

test("a context sets its keys apart", async () => {
  await SecureStorage.setWithContext("pairing-wifi", "wifi-creds", { ssid: "Home" });
  // The text is encoded twice: the record becomes marked JSON, and that string is made JSON again.
  expect(kept).toEqual(new Map([["pairing-wifi--wifi-creds", JSON.stringify('json--{"ssid":"Home"}')]]));
  expect(await SecureStorage.get("wifi-creds")).toBeNull();
  await SecureStorage.removeWithContext("pairing-wifi", "wifi-creds");
  expect(await SecureStorage.getWithContext("pairing-wifi", "wifi-creds")).toBeNull();
});

test("a value that an earlier version left in plain storage moves to the protected one", async () => {
  await LocalStorage.set("refreshToken", 'json--{"token":"abc"}');
  expect(await SecureStorage.get("refreshToken")).toEqual({ token: "abc" });
  expect(await LocalStorage.get("refreshToken")).toBeUndefined();
  // Plain storage is empty by now, so this second answer can only come from the protected store.
  expect(await SecureStorage.get("refreshToken")).toEqual({ token: "abc" });
});

// A leftover would come back after a removal, because the next `get` finds nothing protected and
// moves the old value over. After `set` only the look into plain storage would reveal it.
test.each([
  ["removed", () => SecureStorage.remove("pushToken"), null],
  ["set anew", () => SecureStorage.set("pushToken", "new"), "new"],
])("what an earlier version left in plain storage goes when the value is %s", async (_how, change, left) => {
  await LocalStorage.set("pushToken", "old");
  await change();
  expect(await LocalStorage.get("pushToken")).toBeUndefined();
  expect(await SecureStorage.get("pushToken")).toBe(left);
});

test("a failure reaches the caller, and the log without the value", async () => {
  // Replaces the working `set` from `beforeEach`, so that the write fails.
  jest.spyOn(secureStore, "set").mockRejectedValue(new Error("Locked"));
  await expect(SecureStorage.set("pushToken", "very secret")).rejects.toThrow("Locked");
  const said = takeComplaints().join("\n");
  expect(said).toContain("Failed to set key:  pushToken");
  expect(said).not.toContain("very secret");
});
