/*
 * Checks how signUrl sorts what it is given: turned down, returned as it is, or passed on for
 * signing. A spy stands in for the presign call before each test, which also lets the first table
 * prove that the cloud wasn't asked.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { s3Client } from "./s3Client";
import { VornixSdk } from "./vornixSdk";

/**
 * Whole seconds, as Expires holds them; a minute either way keeps the outcome clear of the
 * rounding.
 */
const now = Math.floor(Date.now() / 1000);
const signed = (expires: number) => `https://files/clip.mp4?Signature=abc&Expires=${expires}`;

let sign: jest.SpyInstance;
beforeEach(() => {
  sign = jest.spyOn(VornixSdk, "getPresignedS3Url").mockResolvedValue("https://signed");
});
afterEach(() => jest.restoreAllMocks());

it.each([
  ["nothing", null, null],
  ["blanks", "  ", null],
  ["a signed address that holds", signed(now + 60), signed(now + 60)],
  ["a signed address that has expired", signed(now - 60), null],
  [
    "a public picture",
    "https://vornix-prod-device-metadata.s3/a.png",
    "https://vornix-prod-device-metadata.s3/a.png",
  ],
])("answers %s without asking the cloud", async (_what, url, expected) => {
  expect(await s3Client.signUrl(url)).toBe(expected);
  expect(sign).not.toHaveBeenCalled();
});

it("has the cloud sign whatever else is stored there", async () => {
  expect(await s3Client.signUrl("s3://bucket/key")).toBe("https://signed");
  // There is no scheme here: the slash alone makes it pass as an address.
  expect(await s3Client.signUrl("bucket/device/t-device.jpg")).toBe("https://signed");
});

it("warns of what is no address", async () => {
  expect(await s3Client.signUrl("abc")).toBeNull();
  expect(takeComplaints()).toEqual([expect.stringContaining("Invalid URL format for signing: abc")]);
});
