/*
 * Checks what callers of `shortenUrl` get when the cloud answers and when it refuses, and what the
 * log then holds.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { VornixSdk } from "./sdk/vornixSdk";
import { shortenUrl } from "./shortLinks";

test("a link that can't be shortened gives nothing, and its signature stays out of the log", async () => {
  const shorten = jest.spyOn(VornixSdk, "shortenUrl");
  shorten.mockResolvedValueOnce({ shortUrl: "https://s.example.com/1" });
  expect(await shortenUrl("https://cloud.example.com/clip.mp4")).toEqual({
    shortUrl: "https://s.example.com/1",
  });

  shorten.mockRejectedValueOnce(new Error("Offline"));
  expect(await shortenUrl("https://cloud.example.com/clip.mp4?Signature=secret")).toEqual({});
  const said = takeComplaints().join();
  expect(said).toContain("Error occurred during shorten url for https://cloud.example.com/clip.mp4");
  // The check before it would also pass with the query still in the log; this one rules the
  // signature out.
  expect(said).not.toContain("secret");
});
