/*
 * Records the links handed to `Linking.openURL` over two calls of `openStore`: the first succeeds
 * and adds one link, the second is refused and adds the store link and then the web page, hence
 * three in all.
 */
import { Linking } from "react-native";
import { openStore } from "./openStore";

afterEach(() => jest.restoreAllMocks());

it("opens the phone's own store, and its page on the web where that is missing", async () => {
  const open = jest.spyOn(Linking, "openURL").mockResolvedValue(undefined);
  await openStore("halvo.app");
  open.mockRejectedValueOnce(new Error("No app opens this link"));
  await openStore("halvo.app");
  expect(open.mock.calls.flat()).toEqual([
    "market://details?id=halvo.app",
    "market://details?id=halvo.app",
    "https://play.google.com/store/apps/details?id=halvo.app",
  ]);
});
