import { Share } from "react-native";
import { translations } from "@/content/i18n";
import { DateTimeUtils } from "@/core/dateTime";
import { registeri18n } from "@/core/i18n";
import { ActivityModel } from "../data/records";
import { shareRecording } from "./sharing";

const NOW = Date.UTC(2026, 11, 24, 15, 5);

beforeAll(() => registeri18n(translations));
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

test.each([
  ["2026-12-24T08:30:00", Date.UTC(2026, 11, 24, 8, 30)],
  ["2026-12-24T08:30:00+02:00", Date.UTC(2026, 11, 24, 6, 30)],
  ["yesterday", NOW],
])("a recording of %s is shared with the time that the list shows", async (created, time) => {
  const share = jest.spyOn(Share, "share").mockResolvedValue({ action: "sharedAction" });
  const activity = ActivityModel.parse({ id: "a", created });
  await shareRecording(activity, undefined, { user: "Emma", brand: "Halvo" });
  expect(share.mock.lastCall?.[0].message).toContain(DateTimeUtils.formatTime(new Date(time), true));
});
