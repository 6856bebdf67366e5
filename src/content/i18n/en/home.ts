import { dashboard } from "./dashboard";
import { deviceNotices } from "./deviceNotices";
import { devices } from "./devices";
import { pastDue } from "./pastDue";
import { start } from "./start";

/** The texts up to the dashboard. The others come with the pages that it opens. */
export const home = {
  ...start,
  ...devices,
  ...dashboard,
  deviceSettings: deviceNotices,
  subscriptions: { pastDue },
};
