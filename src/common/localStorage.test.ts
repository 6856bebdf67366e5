/*
 * Sends values through `LocalStorage` and reads them back, to check that their type survives and
 * that calls made without waiting still take effect in order.
 */
import { LocalStorage } from "./localStorage";

test.each([["text"], ["false"], [false], [0], [1], [null], [[1, { a: "b" }]]])(
  "%j reads back as it was stored",
  async (value) => {
    await LocalStorage.set("key", value);
    await expect(LocalStorage.get("key")).resolves.toEqual(value);
  },
);

test("requests are served in their order, each with the value of its moment", async () => {
  const tiles = ["first"];
  void LocalStorage.setWithContext("account", "tiles", tiles);
  // Too late for the write above, which made its text during the call.
  tiles.push("second");
  const before = LocalStorage.getWithContext("account", "tiles");
  void LocalStorage.removeWithContext("account", "tiles");
  const after = LocalStorage.getWithContext("account", "tiles");

  await expect(before).resolves.toEqual(["first"]);
  await expect(after).resolves.toBeUndefined();
  await expect(LocalStorage.get("tiles")).resolves.toBeUndefined();
});
