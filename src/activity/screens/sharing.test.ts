/*
 * Checks shareMediaActivity with a spied share sheet and a stubbed link shortener. A shared
 * message must carry the time of the recording, and a refused link must end in an alert with
 * nothing shared. The clock is frozen at NOW, which makes the fallback for unreadable dates
 * predictable.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { Alert, Share } from "react-native";
import { translations } from "@/content/i18n";
import { DateTimeUtils } from "@/core/dateTime";
import { registeri18n } from "@/core/i18n";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { ActivityModel } from "../data/records";
import { shareMediaActivity } from "./sharing";

const NOW = Date.UTC(2026, 11, 24, 15, 5);

beforeAll(() => registeri18n(translations));
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const share = jest.spyOn(Share, "share").mockResolvedValue({ action: "sharedAction" });
const shorten = jest.spyOn(VornixSdk, "shortenUrl");
const user = { user: "Emma", brand: "Halvo" };

// A time without an offset counts as UTC, 08:30 at +02:00 is 06:30 UTC, and a text that is no date
// gives the current time, here NOW.
test.each([
  ["2026-12-24T08:30:00", Date.UTC(2026, 11, 24, 8, 30)],
  ["2026-12-24T08:30:00+02:00", Date.UTC(2026, 11, 24, 6, 30)],
  ["yesterday", NOW],
])("a recording of %s is shared with the time that the list shows", async (created, time) => {
  shorten.mockResolvedValueOnce({ shortUrl: "https://halvo.test/a" });
  await shareMediaActivity(ActivityModel.parse({ id: "a", created }), "bucket/home/a.mp4", user);
  expect(share.mock.lastCall?.[0].message).toContain(DateTimeUtils.formatTime(new Date(time), true));
});

test("without a link nothing is shared, and the user hears of it", async () => {
  // The spy is shared by the whole file, so calls from the rows above would otherwise still count.
  share.mockClear();
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  shorten.mockRejectedValueOnce(new Error("refused"));
  await shareMediaActivity(ActivityModel.parse({ id: "a" }), "bucket/home/a.mp4", user);
  expect(share).not.toHaveBeenCalled();
  expect(alert.mock.lastCall?.[1]).toMatch(/link/);
  takeComplaints();
});
