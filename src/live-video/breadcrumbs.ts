import { crashlyticsLog } from "@/common/firebase";

/** Leaves lines for the next crash report, under the name of who does. They are never worth a failure. */
export const breadcrumbsOf = (name: string) => (text: string) => {
  try {
    crashlyticsLog(`[${name}] ${text}`);
  } catch {
    // The service isn't there; nothing else depends on it.
  }
};
