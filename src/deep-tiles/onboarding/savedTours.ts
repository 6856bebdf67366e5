import { LocalStorage } from "@/common/localStorage";
import { createQueue } from "@/common/queue";
import { replaceAt } from "@/common/replaceAt";
import type { OnboardingInfo } from "@/components/tour";
import { defaultOnboardingConfig } from "./tourRecords";

const KEY = "tutorials";

/** What is read again of a stored tour: nobody goes on with one that an earlier run of the app has begun. */
type SavedTour = Pick<OnboardingInfo, "deviceType" | "status">;

/** Each change reads the whole list and writes it back. */
const inOrder = createQueue();

const isSavedTour = (row: unknown): row is SavedTour =>
  typeof row === "object" && row !== null && "deviceType" in row && "status" in row;

export async function getTutorials(): Promise<SavedTour[]> {
  const stored = await LocalStorage.get(KEY);
  return Array.isArray(stored) ? stored.filter(isSavedTour) : [];
}

/** How far this phone's users have come with the tour of a kind of device. */
export async function getOnboardingState(
  deviceType: string,
  onboardingSupport?: boolean,
): Promise<SavedTour> {
  const saved = await inOrder(getTutorials);
  return (
    saved.find((tour) => tour.deviceType === deviceType) ??
    defaultOnboardingConfig(deviceType, onboardingSupport)
  );
}

export const saveChanges = (record: OnboardingInfo): Promise<void> =>
  inOrder(async () => {
    const saved = await getTutorials();
    const place = saved.findIndex(({ deviceType }) => deviceType === record.deviceType);
    await LocalStorage.set(KEY, place < 0 ? [...saved, record] : replaceAt(saved, place, record));
  });
